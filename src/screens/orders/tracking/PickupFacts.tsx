import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { OrderStatusIDs } from "@/core/AppConstants";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Fact } from "../detail/Fact";
import { CancelReason } from "../shared/CancelReason";
import type { OrderDetail } from "../shared/OrderDetail";
import { CancelPill } from "./CancelPill";

interface Props {
  order: OrderDetail;
  onCancel?(): void;
}

const colours: Partial<Record<number, string>> = {
  [OrderStatusIDs.DELIVERED]: "bg-brand",
  [OrderStatusIDs.READY_TO_PICKUP]: "bg-info",
};

/** What the customer shows at the store. */
export function PickupFacts({ order, onCancel }: Props) {
  const translate = useTranslate();
  const orderNo = String(order.order_no ?? "");
  const status = Number(order.status_code);
  return (
    <View className="gap-3 rounded-xl bg-card p-4">
      <View className="min-h-9 flex-row items-center justify-between">
        <TextProximaSoft role="heading" className="font-bold" code="your_order" />
        {onCancel && <CancelPill onPress={onCancel} />}
      </View>
      <View className="flex-row items-center justify-between">
        <TextProximaSoft code="order_no" className="text-muted-foreground" />
        <TextProximaSoft>
          {`#${orderNo.slice(0, -4)}`}
          <TextProximaSoft fontSize={24} className="font-bold">
            {orderNo.slice(-4)}
          </TextProximaSoft>
        </TextProximaSoft>
      </View>
      <Fact label="order_date" value={order.order_date ?? ""} />
      <Fact label="payment_method" value={order.payment_method ?? ""} />
      {status !== OrderStatusIDs.PAYMENT_NOT_INITIATED && !!order.status && (
        <View className={cn("self-start rounded-full px-3 py-1", colours[status] ?? "bg-black")}>
          <TextProximaSoft fontSize="small" className="font-bold text-white">
            {translate(order.status)}
          </TextProximaSoft>
        </View>
      )}
      <CancelReason reason={order.cancel_reason} />
    </View>
  );
}
