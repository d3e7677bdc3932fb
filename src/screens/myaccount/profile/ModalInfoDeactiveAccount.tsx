/*
 * Shows a sheet that warns about deleting the account, with one button to go on. It deletes
 * nothing and keeps no state: the parent decides whether it is visible and what confirming leads
 * to.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  visible: boolean;
  onRequestClose(): void;
  /**
   * Pressing OK doesn't close the sheet by itself, so the parent has to hide it here as well as
   * act.
   */
  onConfirm(): void;
}

/** Says what the end of an account means. */
export function ModalInfoDeactiveAccount({ visible, onRequestClose, onConfirm }: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={visible} label={translate("account_deletion")} onClose={onRequestClose}>
      <View className="items-center gap-4 px-6 pb-2">
        <Icon set="Ionicons" name="warning" size={48} className="text-warning" />
        <TextProximaSoft role="heading" fontSize={18} className="font-bold">
          {`${translate("account_deletion")}?`}
        </TextProximaSoft>
        <Paragraph
          code="delete_account_desc"
          className="text-center leading-relaxed text-muted-foreground"
        />
        <Button title="OK" tone="danger" className="w-3/4" onPress={onConfirm} />
      </View>
    </Sheet>
  );
}
