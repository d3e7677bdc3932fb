/*
 * Asks for an email address or a phone number and leads to the screen that proves the person owns
 * it. An address is checked with the server before ResetPasswordEmailScreen opens; a number is
 * looked up by findVerifier, whose answer ConfirmPhoneOTPScreen needs for its code. Both ways run
 * through the same submit, which supplies the busy state and the error on the page. Neither moves
 * on if this screen has lost the focus by the time the answer comes.
 */
import { useState } from "react";
import { Keyboard, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { isPhoneComplete } from "@/components/fields/phoneText";
import AuthApi from "@/core/api/AuthApi";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { AppUtils } from "@/core/utils/AppUtils";

import { AuthPage } from "../parts/AuthPage";
import { EmailInput } from "../parts/EmailInput";
import { Instruction } from "../parts/Instruction";
import { type LoginMode, LoginModeSwitch } from "../parts/LoginModeSwitch";
import { findVerifier } from "./findVerifier";

/** Finds the account whose password is forgotten. */
export default function ForgotPasswordScreen({ navigation }: ScreenProps<"ForgotPasswordScreen">) {
  const translate = useTranslate();
  const [mode, setMode] = useState<LoginMode>("email");
  const [email, setEmail] = useState("");
  const [country, setCountry] = useState(DefaulPhoneCode);
  const [phone, setPhone] = useState("");
  const { submit, isBusy, error, clearError } = useSubmit();

  const byEmail = mode === "email";
  // An address merely has to be non-empty for the button to open; its form is checked on submit,
  // where a mistake can be shown as an error.
  const isValid = byEmail ? email !== "" : isPhoneComplete(country.code, phone);

  // Both fields start empty after a switch. The phone field mounts anew with DefaulPhoneCode, so
  // the country has to go back to it as well; otherwise the field would show one code and the
  // request carry another.
  const switchMode = (chosen: LoginMode) => {
    clearError();
    setMode(chosen);
    setEmail("");
    setCountry(DefaulPhoneCode);
    setPhone("");
  };

  // The person may go back while either request runs.
  const mailToken = async () => {
    // Thrown inside submit, so it takes the same path to the page as a failed request, and no
    // request is made.
    if (!AppUtils.isEmailValid(email)) throw new Error("Email is not correct.");
    await AuthApi.checkEmail({ email });
    if (!navigation.isFocused()) return;
    navigation.navigate("ResetPasswordEmailScreen", { email });
  };

  const confirmPhone = async () => {
    const countryCode = String(country.code);
    // Rejects for a number without an account, which keeps the next screen shut. The verifier may
    // be undefined for a known number; ConfirmPhoneOTPScreen then falls back to "phone".
    const verifier = await findVerifier({ number: phone, countryCode });
    if (!navigation.isFocused()) return;
    navigation.navigate("ConfirmPhoneOTPScreen", {
      screen: "forgot_password",
      type: "reset_password",
      email: "",
      phone,
      countryCode,
      verifier,
    });
  };

  const goOn = () => {
    // The fields' submit key calls this as well, whatever the state of the button.
    if (!isValid) return;
    Keyboard.dismiss();
    void submit(byEmail ? mailToken : confirmPhone);
  };

  return (
    <AuthPage busy={isBusy && byEmail} error={error} onErrorDismiss={clearError}>
      <Instruction code={byEmail ? "msg_instruction" : "msg_instruction_phone"} />
      {/* The answer is about what stands here. */}
      <View className="gap-y-5" style={{ pointerEvents: isBusy ? "none" : "auto" }}>
        <LoginModeSwitch
          labels={{ email: "user_email", phone: "user_phone" }}
          mode={mode}
          onChange={switchMode}
        />
        {byEmail ? (
          <FormField label="email">
            <EmailInput
              value={email}
              onChangeText={setEmail}
              placeholder={translate("Email")}
              inputProps={{ autoFocus: true, onSubmitEditing: goOn }}
            />
          </FormField>
        ) : (
          <FormField label="phone_number">
            <PhoneInputWithCountryCode
              defaultPhoneCode={DefaulPhoneCode}
              placeholder="12345678"
              keyboardType="phone-pad"
              autoComplete="tel"
              autoFocus
              onChangeText={setPhone}
              onSelectCountryCode={setCountry}
              onSubmitEditing={goOn}
            />
          </FormField>
        )}
      </View>
      <Button
        title="continue"
        tone="brand"
        loading={isBusy && !byEmail}
        disabled={!isValid || isBusy}
        onPress={goOn}
      />
    </AuthPage>
  );
}
