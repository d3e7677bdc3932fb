/*
 * Collects the profile for a phone number that was entered earlier and opens the account with it.
 * The route brings the number, its proof, perhaps a referral code and a draft; useProfileForm
 * holds and checks the values, and useRegister makes the request and supplies the busy state and
 * the error. When the screen closes, the current values go back to the opener through onLeave, so
 * that they can return as the draft.
 */
import { useRef } from "react";
import { type TextInput, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { PasswordInput } from "@/components/fields/PasswordInput";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { TextHeader } from "@/components/text/TextHeader";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useOnClose } from "@/core/hooks/useOnClose";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { formatInternationalPhoneNumber } from "@/core/utils/formatInternationalPhoneNumber";

import { AuthPage } from "../parts/AuthPage";
import { EmailInput } from "../parts/EmailInput";
import { useProfileForm } from "./useProfileForm";
import { useRegister } from "./useRegister";

/**
 * Cancels the inputs' own margin, as the form spaces its fields itself; one shared object serves
 * every render.
 */
const inputStyle = { margin: 0 };

/** The last step of a registration. */
export default function AuthRegisterScreen({ route }: ScreenProps<"AuthRegisterScreen">) {
  const { referral_code, phone_number, countryCode, otp_token, draft, onLeave } = route.params;
  // Gives exactly one leading plus, whether the route brings "855" or "+855".
  const phoneCode = `+${countryCode.replace("+", "")}`;
  // Strips everything but digits and then the leading zeros: "070 111 222" becomes "70111222". A
  // number without any other digit ends up empty, which keeps the button disabled.
  const phone = phone_number.replace(/\D/g, "").replace(/^0+/, "");

  const translate = useTranslate();
  const { register, isBusy, error, clearError } = useRegister();
  // What is left in form tells which messenger is required; that can depend on phoneCode. A
  // missing draft is fine, the form then starts by itself.
  const { values, errors, isValid, isChanged, set, ...form } = useProfileForm(phoneCode, draft);
  // These refs pass the focus on from field to field: first name, last name, email, password.
  const lastName = useRef<TextInput>(null);
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  // An untouched form shows no messages, though isValid already keeps the button disabled.
  const shown = isChanged ? errors : {};

  // Runs for any way of closing, and onLeave is optional.
  useOnClose(() => onLeave?.(values));

  const handleRegister = () => {
    // Three values get other names because lastName, email and password are already the refs of
    // the fields.
    const { firstName, lastName: family, email: address, password: secret } = values;
    // A code from the route wins over a typed one and also replaces the input by plain text, so a
    // code left in a draft can't displace it. A typed " FRIEND " is sent as "FRIEND".
    const referralCode = referral_code || values.referralCode.trim();
    const person = { firstName, lastName: family, email: address, password: secret, referralCode };
    // The number goes out in the cleaned form from above, apart from its code, and otp_token
    // vouches for it.
    return register({ ...person, phone, phoneCode }, otp_token);
  };

  return (
    <AuthPage busy={isBusy} error={error} errorDuration={3000} onErrorDismiss={clearError}>
      <TextHeader code="header_register_title" className="text-brand" />
      <View className="flex-row gap-3">
        <FormField label="first_name" isRequired error={shown.firstName} className="flex-1">
          <Input
            value={values.firstName}
            onChangeText={set("firstName")}
            placeholder={translate("first_name")}
            wrapperStyle={inputStyle}
            inputProps={{
              autoFocus: true,
              autoCapitalize: "words",
              autoComplete: "given-name",
              returnKeyType: "next",
              submitBehavior: "submit",
              // Together with submitBehavior "submit" this moves the focus without a blur in
              // between, so the keyboard can stay open.
              onSubmitEditing: () => lastName.current?.focus(),
            }}
          />
        </FormField>
        <FormField label="last_name" isRequired error={shown.lastName} className="flex-1">
          <Input
            inputRef={lastName}
            value={values.lastName}
            onChangeText={set("lastName")}
            placeholder={translate("last_name")}
            wrapperStyle={inputStyle}
            inputProps={{
              autoCapitalize: "words",
              autoComplete: "family-name",
              returnKeyType: "next",
              submitBehavior: "submit",
              // Goes on to the email field, which may be left empty; its own submit key leads to
              // the password.
              onSubmitEditing: () => email.current?.focus(),
            }}
          />
        </FormField>
      </View>
      <FormField label="email" error={shown.email}>
        <EmailInput
          inputRef={email}
          value={values.email}
          onChangeText={set("email")}
          placeholder={translate("email")}
          inputProps={{ onSubmitEditing: () => password.current?.focus() }}
        />
      </FormField>
      <FormField label="phone_number">
        <Input
          editable={false}
          showClearButton={false}
          value={formatInternationalPhoneNumber({ countryCode: phoneCode, phone })}
          placeholder={translate("phone_number")}
          wrapperStyle={inputStyle}
        />
      </FormField>
      <FormField label="password" isRequired error={shown.password}>
        <PasswordInput
          inputRef={password}
          value={values.password}
          onChangeText={set("password")}
          placeholder={translate("password")}
          inputProps={{ autoComplete: "new-password" }}
        />
      </FormField>
      <FormField label="Telegram" isRequired={form.needsTelegram}>
        <PhoneInputWithCountryCode
          defaultPhoneCode={values.phoneCodeTelegram}
          phoneValue={values.telegram}
          placeholder={translate("phone_number")}
          keyboardType="number-pad"
          autoCorrect={false}
          onChangeText={set("telegram")}
          onSelectCountryCode={set("phoneCodeTelegram")}
        />
      </FormField>
      <FormField label="WhatsApp" isRequired={form.needsWhatsApp}>
        <PhoneInputWithCountryCode
          defaultPhoneCode={values.phoneCodeWhatApp}
          phoneValue={values.whatApp}
          placeholder={translate("phone_number")}
          keyboardType="number-pad"
          autoCorrect={false}
          onChangeText={set("whatApp")}
          onSelectCountryCode={set("phoneCodeWhatApp")}
        />
      </FormField>
      {referral_code ? (
        <TextProximaSoft>
          <TextI18n code="referral_code" />: {referral_code}
        </TextProximaSoft>
      ) : (
        <FormField label="referral_code">
          <Input
            value={values.referralCode}
            onChangeText={set("referralCode")}
            placeholder={translate("referral_code")}
            showClearButton={false}
            wrapperStyle={inputStyle}
            inputProps={{ autoCapitalize: "words" }}
          />
        </FormField>
      )}
      <Button
        title="continue"
        tone="brand"
        labelClassName="uppercase"
        disabled={!isValid || !phone || isBusy}
        onPress={handleRegister}
      />
    </AuthPage>
  );
}
