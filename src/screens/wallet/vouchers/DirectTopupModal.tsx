/*
 * Lays out who gets the voucher, how it is paid and what it costs, above a cancel and a confirm
 * button. It keeps no state: the caller decides through `visible` whether it is open. Cancelling
 * and the modal's own closing both end in `onClose`.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { LabelledRow } from "@/components/text/LabelledRow";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  visible: boolean;
  /**
   * These are passed to the rows as they come, so the caller has to format the amount and name the
   * gateway beforehand.
   */
  info: Record<"id" | "nickname" | "payment" | "amount", string>;
  /**
   * Confirming calls only this and not `onClose`, so the caller also has to hide the modal.
   */
  onConfirm(): void;
  onClose(): void;
}

/** Shows whose account gets the voucher, before it is bought. */
export function DirectTopupModal({ visible, info, onConfirm, onClose }: Props) {
  const translate = useTranslate();
  return (
    <BackdropModal
      visible={visible}
      aria-label={translate("order_confirmation")}
      className="p-6"
      onClose={onClose}
    >
      <View className="gap-3 rounded-2xl bg-popover py-4">
        <SheetTitle title="order_confirmation" />
        <View className="gap-3 px-4">
          <LabelledRow isStrong label="ID" value={info.id} />
          <LabelledRow isStrong label="nickname" value={info.nickname} />
          <LabelledRow isStrong label="payment_gateway" value={info.payment} />
          <View className="h-px bg-border" />
          <LabelledRow isStrong label="amount_to_pay" value={info.amount} />
        </View>
        <View className="mt-3 flex-row gap-3 px-4">
          <Button title="cancel" tone="outline" className="flex-1" onPress={onClose} />
          <Button title="confirm" tone="brand" className="flex-1" onPress={onConfirm} />
        </View>
      </View>
    </BackdropModal>
  );
}
