/*
 * A sheet that explains the cash-only rule and offers a button for adding a destination. It keeps
 * no state: the owner shows and hides it through its props.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Sheet } from "@/components/overlays/Sheet";
import { Paragraph } from "@/components/text/Paragraph";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  visible: boolean;
  onClose(): void;
  /**
   * The button calls this alone, without onClose, so the sheet stays until visible turns false.
   */
  onAddedDestination(): void;
}

/** Says that a ride without a destination is paid in cash, and leads on to one. */
export function PayOnlyCashModal({ visible, onClose, onAddedDestination }: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={visible} label={translate("payment")} onClose={onClose}>
      <SheetTitle title="payment" />
      <View className="gap-4 px-4">
        <Paragraph code="can_pay_only_cash_desc" fontSize={16} />
        <Button title="add_destination" tone="brand" onPress={onAddedDestination} />
      </View>
    </Sheet>
  );
}
