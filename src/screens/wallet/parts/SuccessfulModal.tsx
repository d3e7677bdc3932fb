/*
 * Shows a success message in a modal that slides up, with a tick, a title, a text and an "ok"
 * button. The parent owns `visible`; this component only asks to be closed.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { SlideInDown } from "react-native-reanimated";

import { Button } from "@/components/buttons/Button";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  visible: boolean;
  /** A translation key. */
  title?: string;
  /**
   * Already translated, unlike `title`, as it is drawn as it comes.
   */
  desriptions: ReactNode;
  /**
   * Called by the "ok" button and by the modal's own closing. The parent must set `visible` to
   * false in answer, or the modal stays open.
   */
  onRequestClose(): void;
}

/** Tells that something was bought or paid in. */
export function SuccessfulModal({
  visible,
  title = "congratulations",
  desriptions,
  onRequestClose,
}: Props) {
  // The label for screen readers needs finished text, so the title is translated here. The heading
  // gets the same key as `code` instead.
  const translate = useTranslate();
  return (
    <BackdropModal
      visible={visible}
      aria-label={translate(title)}
      entering={SlideInDown.duration(300)}
      className="p-8"
      onClose={onRequestClose}
    >
      <View className="items-center gap-4 rounded-2xl bg-popover p-6">
        <Icon set="Ionicons" name="checkmark-circle" size={72} className="text-brand" />
        <TextProximaSoft
          role="heading"
          code={title}
          fontSize={20}
          className="text-center font-bold"
        />
        <TextProximaSoft className="text-center">{desriptions}</TextProximaSoft>
        <Button title="ok" tone="brand" className="mt-2 self-stretch" onPress={onRequestClose} />
      </View>
    </BackdropModal>
  );
}
