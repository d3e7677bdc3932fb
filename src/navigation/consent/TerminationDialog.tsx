/*
 * Shows a modal question with a way back and a red button that confirms. It keeps no state: the
 * consent screen decides through `visible` when it shows, and both buttons merely call back.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTranslations } from "@/core/i18n/useTranslations";

import { consentTexts } from "./consentTexts";

interface Props {
  visible: boolean;
  /**
   * Runs for the outlined button and is handed to the modal as its own way to close, so it must
   * not send an answer.
   */
  onClose(): void;
  /**
   * The dialog doesn't hide itself after this. The caller has to set `visible` to false, which the
   * controller's `decline` does before it sends.
   */
  onConfirm(): void;
}

/** Asks once more before an account is closed. */
export function TerminationDialog({ visible, onClose, onConfirm }: Props) {
  const translate = useTranslate();
  const texts = useTranslations({ locales: consentTexts });
  return (
    <BackdropModal
      visible={visible}
      onClose={onClose}
      backdropOpacity={0.5}
      aria-label={translate("confirmation")}
      className="items-center p-6"
    >
      <View className="w-full max-w-md gap-3 rounded-2xl border border-border bg-popover p-6">
        <TextProximaSoft code="confirmation" role="heading" fontSize={18} fontWeight="bold" />
        <Paragraph fontSize={15}>{texts.confirm_terminate}</Paragraph>
        <View className="mt-3 flex-row gap-3">
          <Button title={texts.no_goback} tone="outline" className="flex-1" onPress={onClose} />
          <Button title={texts.yes_iam_sure} tone="danger" className="flex-1" onPress={onConfirm} />
        </View>
      </View>
    </BackdropModal>
  );
}
