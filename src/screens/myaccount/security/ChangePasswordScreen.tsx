/*
 * Lets a signed-in person replace their password, or set a first one when the account has none.
 * The outer component first finds a record that can say which of the two it is, and `QueryView`
 * holds the form back until then. The form keeps the texts in one state object, sends them in one
 * request, and then marks the stored user as having a password, informs the person and closes.
 */
import { useState } from "react";
import { Keyboard, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { PasswordInput } from "@/components/fields/PasswordInput";
import { FormPage } from "@/components/layout/FormPage";
import { QueryView } from "@/components/lists/QueryView";
import { inform } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import AuthApi from "@/core/api/AuthApi";
import { isLost } from "@/core/api/refusals";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useUserInfo } from "@/core/user/useUserInfo";
import { isSet } from "@/core/utils/flags";

import { saveUser } from "../shared/saveUser";
import { useQueryUserProfile } from "../shared/useQueryUserProfile";

/**
 * The keys are the names the request uses, and the values are the translation keys for label and
 * placeholder. The order here is also the order of the fields on the screen.
 */
const fields = {
  current_password: "current_password",
  new_password: "new_password",
  new_password_confirmation: "confirm_password",
} as const;

type Field = keyof typeof fields;

/** Only the profile says whether there is a password to quote; a sign-in doesn't. */
export default function ChangePasswordScreen() {
  const user = useUserInfo();
  const { myProfile, ...query } = useQueryUserProfile();
  // `== null` matches null and undefined but not false. A user record that says false is thus an
  // answer, and the form needn't wait for the profile.
  const data = user?.required_old_password == null ? myProfile : user;
  return (
    <View className="flex-1 bg-background">
      <QueryView query={{ ...query, data }}>{() => <PasswordForm />}</QueryView>
    </View>
  );
}

/** Changes the account's password, or sets the first one. */
function PasswordForm() {
  const translate = useTranslate();
  const close = useCloseScreen();
  const user = useUserInfo();
  const hasPassword = isSet(user?.required_old_password);
  const { submit, ...status } = useSubmit();
  // All three are held even when the current password isn't asked for. It then stays "" and is
  // sent like that.
  const [passwords, setPasswords] = useState<Record<Field, string>>({
    current_password: "",
    new_password: "",
    new_password_confirmation: "",
  });
  const { new_password, new_password_confirmation } = passwords;

  async function save() {
    Keyboard.dismiss();
    await submit(async () => {
      // Compared before the request, so a typing slip never reaches the server. Being thrown
      // inside `submit`, it takes the same way to the status as a refusal does.
      if (new_password !== new_password_confirmation)
        throw new Error("Confirm password does not match");
      // When the answer was lost, the server may have taken the new password all the same, so the
      // message says that instead of reporting a plain failure. Other failures pass through
      // unchanged.
      await AuthApi.changePassword(passwords).catch((failure: unknown) => {
        throw isLost(failure) ? new Error(translate("msg_password_may_hold")) : failure;
      });
      // The next change asks for the password that has just been set.
      saveUser(user?.id, { required_old_password: true });
      // Awaited, so that the screen closes after the message and not underneath it.
      await inform({ title: "Success", text: "New password was reset successfully" });
      close();
    });
  }

  // With a password set, all three names remain. Without one, only `new_password` and
  // `new_password_confirmation` do.
  const shown = (Object.keys(fields) as Field[]).filter(
    (name) => hasPassword || name !== "current_password",
  );
  return (
    <FormPage contentContainerClassName="gap-5 p-4">
      {shown.map((name) => (
        <FormField key={name} label={fields[name]}>
          <PasswordInput
            value={passwords[name]}
            onChangeText={(text) => setPasswords({ ...passwords, [name]: text })}
            placeholder={translate(fields[name])}
            busy={status.isBusy}
            inputProps={{ returnKeyType: "next" }}
          />
        </FormField>
      ))}
      <Button
        title="update"
        tone="brand"
        labelClassName="uppercase"
        disabled={!new_password || !new_password_confirmation}
        onPress={() => void save()}
      />
      <SubmitStatus {...status} duration={7000} />
    </FormPage>
  );
}
