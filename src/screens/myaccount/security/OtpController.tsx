/*
 * Shows the account's phone read-only, has a one-time code sent to it and passes the resulting
 * token to the caller. When the number is known, an effect asks for the verifier, which
 * `useOtpVerification` takes along with the number. That hook's `otpCodeSent` then splits the form
 * into two steps: ask for a code, then type and verify it. What the token is used for is left to
 * `onSuccess`.
 */
import { useEffect, useEffectEvent, useState } from "react";

import { Button } from "@/components/buttons/Button";
import { CodeInput } from "@/components/fields/CodeInput";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { FormPage } from "@/components/layout/FormPage";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useAvailableSignupPhone } from "@/screens/auth/shared/useAvailableSignupPhone";
import { useOtpVerification } from "@/screens/auth/shared/useOtpVerification";

interface Props {
  /** National, without the leading 0. */
  phoneNumber: string;
  /** The dialling code's digits. */
  phoneCode: string;
  /**
   * For the eye only: the requests use `phoneNumber` and `phoneCode`, so a different format here
   * changes nothing that is sent.
   */
  phone_display: string;
  phoneNumberLabel: TranslationKey;
  /**
   * Stands on the button only after a code has been sent. Before that it reads "get_otp_code".
   */
  buttonSubmitLabel: TranslationKey;
  onSuccess(proved: { phone: string; otp_token: string }): void;
}

/** Proves by a one-time code that the person has the account's phone. */
export function OtpController({
  phoneNumber,
  phoneCode,
  phone_display,
  phoneNumberLabel,
  buttonSubmitLabel,
  onSuccess,
}: Props) {
  const translate = useTranslate();
  // Kept here and not in the verification hook, which gets the text when the button is pressed.
  const [code, setCode] = useState("");
  const { verifier, onCheckAvailablePhone } = useAvailableSignupPhone();
  const { otpCodeSent, isSending, isVerifying, errorMsg, handleSendOTP, handleVerifyOTP } =
    useOtpVerification({
      verifier,
      phoneNumber,
      countryCode: phoneCode,
      // The hook reports two positional values, and the caller expects them as one object.
      onSuccess: (phone, otp_token) => onSuccess({ phone, otp_token }),
    });

  // The number is taken, of course: the answer is asked for the name of who sends the code.
  const findVerifier = useEffectEvent(() =>
    onCheckAvailablePhone({ phoneNumber, countryCode: phoneCode }),
  );
  // Runs on mount and again when the number or the code changes, not on other renders.
  // `findVerifier` is an effect event, so it sees the latest props without being a dependency.
  // Nothing is asked while either part is empty.
  useEffect(() => {
    if (phoneNumber && phoneCode) findVerifier();
  }, [phoneNumber, phoneCode]);

  // One button serves both steps. Before a code is sent it is enabled and asks for one. Afterwards
  // it turns to the danger tone and verifies, but stays disabled below six characters: "12345"
  // holds it back, "123456" lets it go.
  return (
    <FormPage className="flex-1 bg-background" contentContainerClassName="gap-5 p-4">
      <FormField label={phoneNumberLabel}>
        <Input
          value={phone_display}
          editable={false}
          // Read-only, but not pale like a disabled field.
          inputClassName="opacity-100"
          showClearButton={false}
          wrapperStyle={{ margin: 0 }}
          iconLeft={<Icon set="Ionicons" name="call-outline" size={20} className="text-brand" />}
        />
      </FormField>
      {otpCodeSent && (
        <FormField label="enter_otp_code">
          <CodeInput
            value={code}
            onChangeText={setCode}
            placeholder={translate("otp_code")}
            inputProps={{ autoFocus: true }}
          />
        </FormField>
      )}
      {errorMsg && (
        <TextProximaSoft role="alert" fontSize="small" className="text-destructive">
          {errorMsg}
        </TextProximaSoft>
      )}
      <Button
        className="mt-8"
        title={otpCodeSent ? buttonSubmitLabel : "get_otp_code"}
        tone={otpCodeSent ? "danger" : "brand"}
        disabled={otpCodeSent && code.length < 6}
        onPress={() => void (otpCodeSent ? handleVerifyOTP(code) : handleSendOTP())}
      />
      <LoadingModal visible={isSending || isVerifying} />
    </FormPage>
  );
}
