/*
 * Joins a proved phone number to the account details carried in the route and sends both through
 * the social login call. The answer is saved to the store before the user is reported, while the
 * submit hook supplies the busy state and the error that the form shows.
 */
import AuthApi from "@/core/api/AuthApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { ScreenProps } from "@/core/navigation";
import { dispatch } from "@/core/store/index";

import { readDeviceFields } from "../parts/deviceFields";
import { PhoneProofForm, type ProvedPhone } from "../parts/PhoneProofForm";
import { reportUser } from "../parts/reportUser";
import { useFcmToken } from "../parts/useFcmToken";
import { saveAuthentication } from "../shared/AuthActions";

/** Completes a new account from elsewhere with a phone number. */
export default function AuthSocialSetPhoneScreen({
  route,
}: ScreenProps<"AuthSocialSetPhoneScreen">) {
  const { location, ...account } = route.params;
  const { fcmToken } = useFcmToken();
  const { submit, isBusy, error, clearError } = useSubmit();

  const signIn = ({ phone, countryCode, proof }: ProvedPhone) =>
    submit(async () => {
      // Later entries win, so a device field would replace a route field of the same name, while
      // the token, phone number, country code and proof come last and can't be replaced. An absent
      // location spreads to nothing.
      const answer = await AuthApi.loginWithSocail({
        ...account,
        ...location,
        ...(await readDeviceFields()),
        fcmToken,
        phoneNumber: phone,
        countryCode,
        otp_token: proof,
      });
      await dispatch(saveAuthentication(answer.data.fullname, answer));
      reportUser(answer.data);
    });

  return (
    <PhoneProofForm
      email={account.email}
      busy={isBusy}
      error={error}
      onErrorDismiss={clearError}
      onProved={signIn}
    />
  );
}
