import { View } from "react-native";

import { BackdropModal } from "@/components/BackdropModal";
import { FitText } from "@/components/FitText";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTranslations } from "@/core/i18n/useTranslations";

import { consentTexts } from "./consentTexts";

interface Props {
  visible: boolean;
  onClose(): void;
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
      <View className="w-full max-w-md gap-3 rounded-2xl bg-popover p-6">
        <TextProximaSoft role="heading" fontSize={18} fontWeight="bold">
          <TextI18n code="confirmation" />
        </TextProximaSoft>
        <TextProximaSoft fontSize={15}>{texts.confirm_terminate}</TextProximaSoft>
        <View className="mt-3 flex-row gap-3">
          <Choice label={texts.no_goback} onPress={onClose} />
          <Choice label={texts.yes_iam_sure} isDestructive onPress={onConfirm} />
        </View>
      </View>
    </BackdropModal>
  );
}

interface ChoiceProps {
  label: string;
  isDestructive?: boolean;
  onPress(): void;
}

const Choice = ({ label, isDestructive, onPress }: ChoiceProps) => (
  <TouchableOpacity
    role="button"
    className={cn(
      "h-12 flex-1 justify-center rounded-full px-2",
      isDestructive ? "bg-destructive" : "border border-border",
    )}
    onPress={onPress}
  >
    <FitText
      fontSize={15}
      textAlign="center"
      className={cn("font-bold", isDestructive && "text-destructive-foreground")}
    >
      {label}
    </FitText>
  </TouchableOpacity>
);
