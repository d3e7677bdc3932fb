/*
 * Shows a text field and a save button in a dialog at the bottom of the screen. The typed text
 * lives in this component, outside the modal, and goes to the server through the create mutation;
 * success empties the field and asks the parent to close, while a failure is shown and leaves both
 * as they are.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Input } from "@/components/fields/Input";
import { KeyboardSticky } from "@/components/layout/KeyboardSticky";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { showFailure } from "@/components/overlays/feedback";
import { useTranslate } from "@/core/i18n/useTranslate";

import { useMutateCreateSaveMessage } from "./cannedMessages";

interface Props {
  visible: boolean;
  service?: string;
  onRequestClose?(): void;
}

/** Saves a text. What was typed is still there when the dialog opens again. */
export function TaxiCreateCannedMessageModal({ visible, service, onRequestClose }: Props) {
  const translate = useTranslate();
  const [text, setText] = useState("");
  const { mutate, isPending } = useMutateCreateSaveMessage({ service });

  // Spaces around the text are cut off, and the button is disabled for a text of nothing but
  // spaces.
  const save = () =>
    mutate(text.trim(), {
      // Runs after the mutation's own `onSuccess`, which waits for the lists being shown to
      // refresh. The button therefore stays busy until the new text has been fetched.
      onSuccess() {
        setText("");
        onRequestClose?.();
      },
      onError: showFailure,
    });

  return (
    <BackdropModal visible={visible} onClose={onRequestClose} className="justify-end">
      <KeyboardSticky className="rounded-t-2xl bg-popover">
        <View className="flex-row items-center gap-3 px-4 pt-4">
          <View className="flex-1">
            <Input
              value={text}
              onChangeText={setText}
              placeholder={translate("taxi_create_body_placeholder")}
              maxLenght={999}
              size={44}
              wrapperStyle={{ margin: 0 }}
              inputProps={{ autoFocus: true }}
            />
          </View>
          <Button
            title="save"
            tone="brand"
            size={44}
            loading={isPending}
            disabled={!text.trim()}
            onPress={save}
          />
        </View>
      </KeyboardSticky>
    </BackdropModal>
  );
}
