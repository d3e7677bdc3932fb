import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  visible: boolean;
  info: Record<"id" | "nickname" | "payment" | "amount", string>;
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
        <Line label="ID" value={info.id} />
        <Line label={translate("nickname")} value={info.nickname} />
        <Line label={translate("payment_gateway")} value={info.payment} />
        <View className="mx-4 h-px bg-border" />
        <Line label={translate("amount_to_pay")} value={info.amount} />
        <View className="mt-3 flex-row gap-3 px-4">
          <Button title="cancel" tone="outline" isPill className="flex-1" onPress={onClose} />
          <Button title="confirm" tone="brand" isPill className="flex-1" onPress={onConfirm} />
        </View>
      </View>
    </BackdropModal>
  );
}

const Line = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-row justify-between gap-4 px-4">
    <TextProximaSoft className="text-muted-foreground">{label}</TextProximaSoft>
    <TextProximaSoft className="shrink text-right font-bold">{value}</TextProximaSoft>
  </View>
);
