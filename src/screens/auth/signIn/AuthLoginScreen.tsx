/*
 * Signs a person in by e-mail address or phone number, with a password. Each mode keeps its own
 * typed name while the password is shared, so switching back and forth loses nothing. One validity
 * check guards both the button and the keyboard's submit key. The login hook supplies the busy
 * state and the error that the page shows, and nothing here navigates after a success.
 */
import { useRef, useState } from "react";
import { Platform, type TextInput } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { FormField } from "@/components/fields/FormField";
import { PasswordInput } from "@/components/fields/PasswordInput";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { isPhoneComplete } from "@/components/fields/phoneText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { AppUtils } from "@/core/utils/AppUtils";

import { AuthPage } from "../parts/AuthPage";
import { EmailInput } from "../parts/EmailInput";
import { Instruction } from "../parts/Instruction";
import { type LoginMode, LoginModeSwitch } from "../parts/LoginModeSwitch";
import { useLogin } from "./useLogin";

/**
 * Platform.isPad exists on iOS only, so the system is checked first. An iPad gets 30, everything
 * else 20.
 */
const titleSize = Platform.OS === "ios" && Platform.isPad ? 30 : 20;

export default function AuthLoginScreen({ navigation }: ScreenProps<"AuthLoginScreen">) {
  const translate = useTranslate();
  const { login, isBusy, error, clearError } = useLogin();
  const passwordField = useRef<TextInput>(null);
  const [mode, setMode] = useState<LoginMode>("phone");
  const [email, setEmail] = useState("");
  // The whole entry is kept, not just its code, because the phone input takes and returns entries.
  const [country, setCountry] = useState(DefaulPhoneCode);
  const [phone, setPhone] = useState("");
  const [password, setPassword] = useState("");

  // Only the visible mode counts: a half-typed phone number doesn't block a sign-in by e-mail.
  const isNamed =
    mode === "email" ? AppUtils.isEmailValid(email) : isPhoneComplete(country.code, phone);
  // Any password that isn't empty will do. The rules for new passwords aren't applied here.
  const isValid = isNamed && password !== "";

  // Serves both modes, whatever its name says. The check is repeated because the password field's
  // submit key calls this too, and a disabled button can't hold that back.
  const handleLoginWithEmail = () => {
    if (!isValid) return;
    // With the code "+855" and the phone "12345678", the username is "+85512345678", and the code
    // is also sent by itself.
    void login(
      mode === "email"
        ? { username: email, password }
        : { username: `${country.code}${phone}`, password, country_code: country.code },
    );
  };
  const goToPassword = () => passwordField.current?.focus();

  // The password field stands outside the mode switch, so its text and ref survive a change of
  // mode. The phone input's submit behaviour keeps it focused until the handler moves on, so the
  // keyboard needn't close in between.
  return (
    <AuthPage busy={isBusy} error={error} onErrorDismiss={clearError}>
      <Instruction code="login_instruction" fontSize={titleSize} />
      <LoginModeSwitch labels={{ phone: "Phone", email: "email" }} mode={mode} onChange={setMode} />
      {mode === "email" ? (
        <FormField label="email">
          <EmailInput
            value={email}
            onChangeText={setEmail}
            placeholder={translate("email")}
            inputProps={{ onSubmitEditing: goToPassword }}
          />
        </FormField>
      ) : (
        <FormField label="phone_number">
          <PhoneInputWithCountryCode
            defaultPhoneCode={country}
            phoneValue={phone}
            placeholder={translate("phone_number")}
            keyboardType="phone-pad"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={goToPassword}
            onChangeText={setPhone}
            onSelectCountryCode={setCountry}
          />
        </FormField>
      )}
      <FormField label="password">
        <PasswordInput
          inputRef={passwordField}
          value={password}
          onChangeText={setPassword}
          placeholder={translate("password")}
          busy={isBusy}
          inputProps={{
            autoComplete: "current-password",
            returnKeyType: "go",
            onSubmitEditing: handleLoginWithEmail,
          }}
        />
      </FormField>
      <Button
        title="login"
        tone="brand"
        disabled={!isValid || isBusy}
        onPress={handleLoginWithEmail}
      />
      <TouchableOpacity
        accessibilityRole="link"
        className="min-h-11 justify-center self-center px-4"
        onPress={() => {
          // This screen keeps its state while another lies on top, so the password would still be
          // there on coming back. The name stays for the next try.
          setPassword("");
          navigation.navigate("ForgotPasswordScreen");
        }}
      >
        <TextProximaSoft code="forgot_password" className="text-muted-foreground underline" />
      </TouchableOpacity>
    </AuthPage>
  );
}
