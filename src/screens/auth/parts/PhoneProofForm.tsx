/*
 * Leads a phone number from typing to proof. An edit that completes the number starts the check
 * whether it is free; then one button, or the keyboard's submit key, first sends the code and
 * afterwards verifies it. The number and the code live here, while two hooks keep the state of the
 * check and of the code. Their messages appear inside the form, whereas the caller's error goes to
 * the page around it. The proof leaves through onProved, together with the number it belongs to.
 */
import { useEffect, useRef, useState } from "react";
import { type TextInput, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { CodeInput } from "@/components/fields/CodeInput";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { isPhoneComplete } from "@/components/fields/phoneText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { useTranslate } from "@/core/i18n/useTranslate";

import { useAvailableSignupPhone } from "../shared/useAvailableSignupPhone";
import { useOtpVerification } from "../shared/useOtpVerification";
import { AuthPage } from "./AuthPage";
import { Instruction } from "./Instruction";
import { ResendLink } from "./ResendLink";

export interface ProvedPhone {
  /** National, without the leading 0. */
  phone: string;
  /** The dialling code. */
  countryCode: number;
  /** Shows the platform's server that the number is this person's. */
  proof: string;
}

interface Props {
  /** The e-mail address that the account will have. */
  email?: string;
  /** What the proof is for is under way, and blocks the page. */
  busy?: boolean;
  /**
   * Holds back the button and the submit key only. Unlike busy, it doesn't block the page.
   */
  disabled?: boolean;
  error?: string;
  onErrorDismiss?(): void;
  onProved(phone: ProvedPhone): void;
}

/** Takes a phone number that no account has yet, and the code that is sent to it. */
export function PhoneProofForm({
  email,
  busy = false,
  disabled,
  error,
  onErrorDismiss,
  onProved,
}: Props) {
  const translate = useTranslate();
  const [number, setNumber] = useState({ country: DefaulPhoneCode, phone: "" });
  /** A number that is typed with its dialling code changes both at once. */
  const latest = useRef(number);
  // Emptied at each change of the number, as a code proves only the number it was sent to.
  const [code, setCode] = useState("");
  const availability = useAvailableSignupPhone();

  const { country, phone } = number;
  const countryCode = country.code;
  const isComplete = isPhoneComplete(countryCode, phone);
  const otp = useOtpVerification({
    verifier: availability.verifier,
    phoneNumber: phone,
    countryCode: String(countryCode),
    type: "register",
    // A code that the phone reads by itself ends here too, without a press of the button.
    onSuccess: (_, proof) => onProved({ phone, countryCode, proof }),
  });
  // The check's message counts only for a complete number, so an old result doesn't stay beside
  // one that is being edited. It goes before the message about the code.
  const message = (isComplete && availability.errorMsg) || otp.errorMsg;
  // The check of the number is left out on purpose: it runs during typing, and blocking the page
  // would interrupt that. It shows on the button instead.
  const isBusy = otp.isSending || otp.isVerifying || busy;
  const canGoOn = isComplete && availability.available && !isBusy && !disabled;

  // Builds on the ref because two calls can come before the next render. For +66812345678 one sets
  // the country and the other the phone; if the second spread the rendered number, it would bring
  // the old country back. An incomplete number is stored but not checked.
  const change = (part: Partial<typeof number>) => {
    const next = { ...latest.current, ...part };
    latest.current = next;
    setNumber(next);
    setCode("");
    if (isPhoneComplete(next.country.code, next.phone))
      availability.onCheckAvailablePhone({
        phoneNumber: next.phone,
        countryCode: String(next.country.code),
        attachedEmail: email,
      });
  };

  // The submit keys of both fields call this as well, and a disabled button doesn't stop them, so
  // the condition is tested again here.
  const goOn = () => {
    if (!canGoOn) return;
    // The same action sends the code the first time and verifies it once one has been sent.
    void (otp.otpCodeSent ? otp.handleVerifyOTP(code) : otp.handleSendOTP());
  };

  return (
    <AuthPage busy={isBusy} error={error} onErrorDismiss={onErrorDismiss}>
      <Instruction code="enter_phone_number_to_register" />
      <PhoneInputWithCountryCode
        defaultPhoneCode={DefaulPhoneCode}
        placeholder={translate("phone_number")}
        keyboardType="phone-pad"
        returnKeyType="done"
        autoComplete="tel"
        autoFocus
        onChangeText={(typed) => change({ phone: typed })}
        onSelectCountryCode={(chosen) => change({ country: chosen })}
        onSubmitEditing={goOn}
      />
      {otp.otpCodeSent && <CodeStep code={code} onChange={setCode} onSubmit={goOn} />}
      {otp.otpCodeSent && <ResendLink onPress={() => void otp.handleSendOTP()} />}
      {message && (
        <TextProximaSoft role="alert" fontSize="small" className="text-destructive">
          {message}
        </TextProximaSoft>
      )}
      <Button
        title={otp.otpCodeSent ? "continue" : "get_otp_code"}
        tone="brand"
        loading={isComplete && availability.loading}
        disabled={!canGoOn}
        onPress={goOn}
      />
    </AuthPage>
  );
}

interface CodeStepProps {
  code: string;
  onChange(code: string): void;
  onSubmit(): void;
}

/**
 * Mounted only while a sent code is awaited, so its effect runs once for each time the step
 * appears.
 */
function CodeStep({ code, onChange, onSubmit }: CodeStepProps) {
  const translate = useTranslate();
  const field = useRef<TextInput>(null);

  useEffect(() => {
    // Waits until the wait indicator has closed, which takes the focus with it.
    const timer = setTimeout(() => field.current?.focus(), 1000);
    // The step can vanish within that second, when the number is changed; the timer must not
    // outlive it.
    return () => clearTimeout(timer);
  }, []);

  return (
    <View className="gap-y-2.5">
      <Instruction code="enter_otp_code" />
      <CodeInput
        inputRef={field}
        value={code}
        onChangeText={onChange}
        placeholder={translate("otp_code")}
        inputProps={{ onSubmitEditing: onSubmit }}
      />
    </View>
  );
}
