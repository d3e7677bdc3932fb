/*
 * Gives the shared password form the request for a phone number, with the token that
 * ConfirmPhoneOTPScreen handed on as the proof.
 */
import AuthApi from "@/core/api/AuthApi";
import type { ScreenProps } from "@/core/navigation";

import { ResetPasswordForm } from "./ResetPasswordForm";

/** Sets a new password for a phone number that is verified. */
export default function ResetPasswordScreen({ route }: ScreenProps<"ResetPasswordScreen">) {
  // The phone and its country code travel separately and aren't changed here.
  const { phone, countryCode, firebaseToken = "" } = route.params;
  return (
    <ResetPasswordForm
      save={(passwords) =>
        AuthApi.resetPasswordWidthFirebaseToken(firebaseToken, {
          phone,
          country_code: countryCode,
          ...passwords,
        })
      }
    />
  );
}
