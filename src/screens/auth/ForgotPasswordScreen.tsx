/*
 * Takes an email address or a phone number and, once the lookup succeeds, moves on to the next
 * step of a password reset. Each way has its own mutation: byEmail goes through mailToken to
 * ResetPasswordEmailScreen, byPhone goes through findVerifier to ConfirmPhoneOTPScreen. The mode
 * picks the input, the validity test and the mutation, and goOn starts either of them. Changing
 * the mode or the phone number resets both mutations, so an old answer can't act on new input.
 */
import { useMutation } from "@tanstack/react-query";
import { useState } from "react";
import { Keyboard } from "react-native";

import { Button } from "@/components/Button";
import { PhoneInputWithCountryCode } from "@/components/PhoneInputWithCountryCode";
import { isPhoneComplete } from "@/components/phoneText";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import AuthApi from "@/core/api/AuthApi";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { AppUtils } from "@/core/utils/AppUtils";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { AuthPage } from "./AuthPage";
import { EmailInput } from "./EmailInput";
import { findVerifier } from "./findVerifier";
import { type LoginMode, LoginModeSwitch } from "./LoginModeSwitch";

async function mailToken(email: string) {
  // Thrown inside the mutation, so a malformed address reaches the toast the same way as a refusal
  // by the server, but without a request.
  if (!AppUtils.isEmailValid(email)) throw new Error("Email is not correct.");
  await AuthApi.checkEmail({ email });
}

/** Finds the account whose password is forgotten. */
export default function ForgotPasswordScreen({ navigation }: ScreenProps<"ForgotPasswordScreen">) {
  const translate = useTranslate();
  const [mode, setMode] = useState<LoginMode>("email");
  const [email, setEmail] = useState("");
  const [country, setCountry] = useState(DefaulPhoneCode);
  const [phone, setPhone] = useState("");
  const byEmail = useMutation({ mutationFn: mailToken });
  const byPhone = useMutation({ mutationFn: findVerifier });

  const isPending = byEmail.isPending || byPhone.isPending;
  // An email counts as soon as it isn't empty, and mailToken judges its form later. A phone number
  // has to be complete for the chosen country before the button is enabled.
  const isValid = mode === "email" ? email !== "" : isPhoneComplete(country.code, phone);
  // At most one of the two holds an error, since goOn runs the mutation of the current mode and a
  // change of mode resets both.
  const failure = byEmail.error ?? byPhone.error;

  /** An answer about what was typed before no longer counts. */
  const forget = () => {
    // A reset also lets go of a request still under way, so its onSuccess below no longer
    // navigates. The phone field needs this, because it stays editable during its lookup.
    byEmail.reset();
    byPhone.reset();
  };
  const switchMode = (chosen: LoginMode) => {
    forget();
    setMode(chosen);
    // The inputs are mounted anew for each mode, and the phone input isn't handed its value.
    // Without clearing, the state would keep a number that the empty field no longer shows.
    setEmail("");
    setCountry(DefaulPhoneCode);
    setPhone("");
  };

  const goOn = () => {
    // The keyboard's submit key calls goOn too, and the button's disabled state doesn't hold that
    // back.
    if (!isValid || isPending) return;
    Keyboard.dismiss();
    if (mode === "email")
      return byEmail.mutate(email, {
        onSuccess: () => navigation.navigate("ResetPasswordEmailScreen", { email }),
      });
    // Turned into text once, so the lookup and the next screen get the same value.
    const countryCode = String(country.code);
    byPhone.mutate(
      { number: phone, countryCode },
      {
        onSuccess: (verifier) =>
          navigation.navigate("ConfirmPhoneOTPScreen", {
            screen: "forgot_password",
            type: "reset_password",
            email: "",
            phone,
            countryCode,
            verifier,
          }),
      },
    );
  };

  return (
    <AuthPage
      busy={byEmail.isPending}
      error={failure ? firstMessage(failure) : undefined}
      onErrorDismiss={forget}
    >
      <TextProximaSoft fontSize="big">
        <TextI18n code={mode === "email" ? "msg_instruction" : "msg_instruction_phone"} />
      </TextProximaSoft>
      <LoginModeSwitch
        labels={{ email: "user_email", phone: "user_phone" }}
        mode={mode}
        onChange={switchMode}
      />
      {mode === "email" ? (
        <EmailInput
          value={email}
          onChangeText={setEmail}
          placeholder={translate("Email")}
          inputProps={{ autoFocus: true, onSubmitEditing: goOn }}
        />
      ) : (
        <PhoneInputWithCountryCode
          defaultPhoneCode={DefaulPhoneCode}
          placeholder="12345678"
          keyboardType="phone-pad"
          autoComplete="tel"
          autoFocus
          onChangeText={(typed) => {
            forget();
            setPhone(typed);
          }}
          onSelectCountryCode={(chosen) => {
            forget();
            setCountry(chosen);
          }}
          onSubmitEditing={goOn}
        />
      )}
      <Button
        title="continue"
        className="bg-brand"
        labelClassName="text-white"
        loading={byPhone.isPending}
        disabled={!isValid || isPending}
        onPress={goOn}
      />
    </AuthPage>
  );
}
