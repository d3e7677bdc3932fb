/*
 * Puts a token field above the shared password form and sends the token and the email address
 * along with the new passwords. The form owns the passwords, the request's state and the way to
 * the sign-in; this screen owns the token and keeps the form disabled while it is empty.
 */
import { useRef, useState } from "react";
import type { TextInput } from "react-native";

import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { TextI18n } from "@/components/text/TextI18n";
import AuthApi from "@/core/api/AuthApi";
import type { ScreenProps } from "@/core/navigation";

import { Instruction } from "../parts/Instruction";
import { ResetPasswordForm } from "./ResetPasswordForm";

/** Sets a new password with the token that was mailed. */
export default function ResetPasswordEmailScreen({
  route,
}: ScreenProps<"ResetPasswordEmailScreen">) {
  const { email = "" } = route.params;
  const passwordField = useRef<TextInput>(null);
  // Stored without blanks and cut to six characters: " 12 34 567" becomes "123456".
  const [token, setToken] = useState("");
  return (
    <ResetPasswordForm
      disabled={!token}
      passwordField={passwordField}
      hidesAgain
      save={(passwords) => AuthApi.resetPassword({ email, token, ...passwords })}
    >
      <Instruction>
        <TextI18n code="msg_instruction_toke_email" /> {email}.
      </Instruction>
      <FormField label="Token">
        <Input
          value={token}
          // A pasted one may bring blanks, which must not push out its last digit.
          onChangeText={(text) => setToken(text.replace(/\s/g, "").slice(0, 6))}
          placeholder="token"
          showClearButton={false}
          wrapperStyle={{ margin: 0 }}
          inputProps={{
            autoFocus: true,
            autoCapitalize: "none",
            autoCorrect: false,
            autoComplete: "one-time-code",
            returnKeyType: "next",
            submitBehavior: "submit",
            // The ref is filled by the form's first password field, which lies outside this
            // component. With submitBehavior "submit" the token field doesn't blur first.
            onSubmitEditing: () => passwordField.current?.focus(),
          }}
        />
      </FormField>
    </ResetPasswordForm>
  );
}
