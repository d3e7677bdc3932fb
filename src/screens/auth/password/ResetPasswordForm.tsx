/*
 * Holds the two password fields that both reset screens share, while the caller supplies the
 * request through save and may put fields of its own above. A reset compares the passwords, runs
 * save through submit, and after a success shows a message and goes to AuthLoginScreen. A mismatch
 * and a failed request share the page's one error display.
 */
import { type PropsWithChildren, type Ref, useRef, useState } from "react";
import { Keyboard, type TextInput } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { PasswordInput } from "@/components/fields/PasswordInput";
import { inform } from "@/components/overlays/feedback";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import { navigate } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";

import { AuthPage } from "../parts/AuthPage";

interface NewPassword {
  password: string;
  password_confirmation: string;
}

type Props = PropsWithChildren<{
  disabled?: boolean;
  passwordField?: Ref<TextInput>;
  /** Passwords that were made visible are hidden again once they are sent. */
  hidesAgain?: boolean;
  /**
   * A rejection keeps the person on the form with an error; what it resolves with is ignored.
   */
  save(passwords: NewPassword): Promise<unknown>;
}>;

/** Takes a new password twice, and then leads to the sign-in. */
export function ResetPasswordForm({ disabled, passwordField, hidesAgain, save, children }: Props) {
  const translate = useTranslate();
  const { submit, isBusy, error, clearError } = useSubmit();
  const confirmationField = useRef<TextInput>(null);
  const [password, setPassword] = useState("");
  const [confirmation, setConfirmation] = useState("");
  const [isMismatch, setIsMismatch] = useState(false);
  const [isSaved, setIsSaved] = useState(false);
  const [attempts, setAttempts] = useState(0);
  // A changed key mounts the password fields anew, which drops the fields' own state. The text
  // survives because it is held here. Without hidesAgain the key stays undefined and the fields
  // stay mounted.
  const inputKey = hidesAgain ? attempts : undefined;

  // isSaved keeps the form locked after a success, through the pause and the message, when isBusy
  // no longer does.
  const canReset = !!password && !!confirmation && !disabled && !isBusy && !isSaved;

  const reset = async () => {
    if (!canReset) return;
    Keyboard.dismiss();
    // Set on every attempt, so that a mismatch from the last one disappears once the two are
    // equal. Unequal passwords stop here, before save or a new key.
    setIsMismatch(password !== confirmation);
    if (password !== confirmation) return;

    setAttempts(attempts + 1);
    const passwords = { password, password_confirmation: confirmation };
    const saved = await submit(async () => {
      await save(passwords);
      // Marks a success by a value of its own, since save may resolve with undefined, which the
      // check below would take for a failure.
      return true;
    });
    if (!saved) return;
    setIsSaved(true);
    await delay(1000);
    // Wherever the person is by then: the old password no longer works.
    await inform({ title: "success", text: "msg_success_reset_password" });
    // Uses the app-wide navigate and no focus check, so it works from other screens too.
    navigate("AuthLoginScreen");
  };

  const dismissError = () => {
    // The mismatch covers the request's error on the page, so both are cleared together.
    setIsMismatch(false);
    clearError();
  };

  return (
    <AuthPage
      busy={isBusy}
      error={isMismatch ? translate("msg_confirm_password_match") : error}
      onErrorDismiss={dismissError}
    >
      {children}
      <FormField label="new_password">
        <PasswordInput
          key={inputKey}
          inputRef={passwordField}
          value={password}
          onChangeText={setPassword}
          placeholder={translate("Password")}
          busy={isBusy}
          inputProps={{
            autoComplete: "new-password",
            returnKeyType: "next",
            submitBehavior: "submit",
            onSubmitEditing: () => confirmationField.current?.focus(),
          }}
        />
      </FormField>
      <FormField label="confirm_password">
        <PasswordInput
          key={inputKey}
          inputRef={confirmationField}
          value={confirmation}
          onChangeText={setConfirmation}
          placeholder="Confirm password"
          busy={isBusy}
          inputProps={{
            autoComplete: "new-password",
            returnKeyType: "next",
            // Skips the button, so reset itself has to check canReset.
            onSubmitEditing: () => void reset(),
          }}
        />
      </FormField>
      <Button
        title="reset"
        tone="brand"
        labelClassName="uppercase"
        disabled={!canReset}
        onPress={reset}
      />
    </AuthPage>
  );
}
