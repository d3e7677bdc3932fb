/*
 * Shows the dialog between checking a transfer and sending it, driven by the state of the transfer
 * hook. `checked` opens it, `isSending` swaps the password form for a spinner, and a defined
 * `result` replaces everything with the success view. The password lives with the caller, so it
 * outlasts a closed dialog.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { PasswordInput } from "@/components/fields/PasswordInput";
import { FormPage } from "@/components/layout/FormPage";
import { Spinner } from "@/components/layout/tinted";
import { Modal } from "@/components/overlays/Modal";
import { useIsOnTop } from "@/components/overlays/useIsOnTop";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useUserInfo } from "@/core/user/useUserInfo";
import { isSet } from "@/core/utils/flags";
import { formatPrice } from "@/core/utils/format";
import { useQueryUserProfile } from "@/screens/myaccount/shared/useQueryUserProfile";

import type { useTransfer } from "./useTransfer";

interface Props {
  /**
   * The caller passes its whole hook result, so that the form and the dialog look at one transfer.
   * A second useTransfer call in here would have a state of its own, which the form's check never
   * fills.
   */
  transfer: ReturnType<typeof useTransfer>;
  password: string;
  onPassword(password: string): void;
  /** The money has been sent, and the person has seen it. */
  onDone(): void;
}

/** Names who gets how much, and asks for the password. Then it tells how it went. */
export function ConfirmTransfer({ transfer, password, onPassword, onDone }: Props) {
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const isOnTop = useIsOnTop();
  useQueryUserProfile(); // A sign-in doesn't tell whether there is a password.
  // Until the profile has told otherwise, a password is assumed: a missing value falls back to
  // true, so the person sees the password field rather than the request to set a password.
  const hasPassword = isSet(useUserInfo()?.required_old_password ?? true);
  // `send` clears `checked` itself when the outcome is anything but "paid", which closes the
  // dialog. That is why no failure is handled in here; the person starts again from the form, with
  // the password still filled in.
  const { checked, result, isSending, close, send } = transfer;
  // The comparison is with undefined because an empty `result` also means that the money was sent:
  // the hook stores "" when the answer has no message. A test for truthiness would take that for
  // unsent, and leaving would then keep the form filled with a transfer that is already done.
  const leave = result === undefined ? close : onDone;
  return (
    <Modal
      // It comes back after a screen that opens over its own, such as an incoming call.
      visible={!!checked && isOnTop}
      transparent
      animationType="slide"
      aria-label={translate("transfer")}
      onRequestClose={() => !isSending && leave()}
    >
      <View className="flex-1 bg-black/50" style={{ paddingTop: top + 8 }}>
        <FormPage
          className="rounded-t-2xl bg-popover"
          contentContainerClassName="items-center gap-4 p-6 pt-3"
        >
          {result !== undefined ? (
            <TxnResult message={result || translate("success")} onOk={onDone} />
          ) : (
            checked && (
              <>
                <TextProximaSoft
                  role="button"
                  code="close"
                  className="min-h-11 self-end py-3 text-destructive"
                  disabled={isSending}
                  onPress={close}
                />
                {!!checked.receiver.receiver_image && (
                  <NetworkFastImage
                    source={{ uri: checked.receiver.receiver_image, width: 64, height: 64 }}
                    className="size-16 rounded-full bg-muted"
                  />
                )}
                <TextProximaSoft code="msg_you_are_going_to_transf" />
                <TextProximaSoft fontSize={34} className="font-bold">
                  {`$ ${formatPrice(Number(checked.transfer.amount))}`}
                </TextProximaSoft>
                <TextProximaSoft fontSize={16} className="text-center">
                  {`${translate("to")} ${checked.receiver.phone_display ?? ""}`}
                  {!!checked.receiver.receiver_name && ` (${checked.receiver.receiver_name})`}
                </TextProximaSoft>
                {isSending ? (
                  <Spinner className="m-8" />
                ) : !hasPassword ? (
                  <SetPassword onPress={() => navigation.navigate("ChangePasswordScreen")} />
                ) : (
                  <ConfirmForm
                    password={password}
                    onPassword={onPassword}
                    onConfirm={() => void send(password)}
                  />
                )}
              </>
            )
          )}
        </FormPage>
      </View>
    </Modal>
  );
}

interface FormProps {
  password: string;
  onPassword(password: string): void;
  onConfirm(): void;
}

/**
 * The button wakes up at five characters: "1234" can't be confirmed, "12345" can. Whether the
 * password is right shows only in the answer to the transfer. While that is under way the spinner
 * stands in place of this form, so there is no button to press twice.
 */
const ConfirmForm = ({ password, onPassword, onConfirm }: FormProps) => (
  <View className="mt-2 gap-4 self-stretch">
    <TextProximaSoft code="enter_your_password_confirm" className="text-center" />
    <PasswordInput autoFocus value={password} onChangeText={onPassword} placeholder="******" />
    <Button title="Confirm" tone="brand" disabled={password.length < 5} onPress={onConfirm} />
  </View>
);

/**
 * Takes the place of the password form for a person without a password. Pressing the button leaves
 * `checked` as it is: the dialog hides while the password screen is on top, and comes back with
 * the same transfer afterwards.
 */
const SetPassword = ({ onPress }: { onPress(): void }) => (
  <View className="mt-2 gap-4 self-stretch">
    <Paragraph code="msg_transfer_needs_password" className="text-center" />
    <Button title="set_password" tone="brand" onPress={onPress} />
  </View>
);

/**
 * The message has words even when the server sent none, since the caller puts the translated
 * "success" in place of an empty one. OK ends in onDone, just as a request to close the dialog
 * does at this stage.
 */
const TxnResult = ({ message, onOk }: { message: string; onOk(): void }) => (
  <View className="items-center gap-6 self-stretch py-10">
    <Icon set="Ionicons" name="checkmark-circle" size={72} className="text-success" />
    <TextProximaSoft fontSize={20} className="text-center">
      {message}
    </TextProximaSoft>
    <Button
      title="ok"
      tone="brand"
      className="min-w-40"
      labelClassName="uppercase"
      onPress={onOk}
    />
  </View>
);
