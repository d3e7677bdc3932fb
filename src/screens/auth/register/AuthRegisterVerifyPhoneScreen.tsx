/*
 * Has a phone number proved before the registration form opens. The proved number and its proof
 * travel on as route parameters, beside the referral code this screen was opened with. The typed
 * profile comes back through a callback into a ref, so a later visit to the form starts from it.
 */
import { useRef, useState } from "react";

import type { ScreenProps } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";

import { PhoneProofForm, type ProvedPhone } from "../parts/PhoneProofForm";
import type { Profile } from "./useProfileForm";

/** The first step of a registration. */
export default function AuthRegisterVerifyPhoneScreen({
  navigation,
  route,
}: ScreenProps<"AuthRegisterVerifyPhoneScreen">) {
  const [isLeaving, setIsLeaving] = useState(false);
  /** What was typed into the profile, kept for coming back to it. */
  const draft = useRef<Profile>(undefined);

  const openProfile = async ({ phone, countryCode, proof }: ProvedPhone) => {
    setIsLeaving(true);
    await delay(700);
    setIsLeaving(false);
    // The person may have gone back during the 700 ms, and navigating would then pull them into
    // the form.
    if (!navigation.isFocused()) return;
    navigation.navigate("AuthRegisterScreen", {
      referral_code: route.params.referral_code,
      phone_number: phone,
      countryCode: String(countryCode),
      otp_token: proof,
      draft: draft.current,
      onLeave: (typed) => void (draft.current = typed),
    });
  };

  return <PhoneProofForm disabled={isLeaving} onProved={openProfile} />;
}
