/*
 * Lists what identifies a pickup order: its number, date, payment method, status and, if there is
 * one, a cancel reason. The order's raw fields are turned into text or numbers first, so a missing
 * value gives an empty row. The cancel pill depends on the caller alone, who passes a handler when
 * cancelling is to be offered.
 */
import { View } from "react-native";

import { LabelledRow } from "@/components/text/LabelledRow";
import { Tag, type TagTone } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { OrderStatusIDs } from "@/core/AppConstants";

import { CancelReason } from "../shared/CancelReason";
import type { OrderDetail } from "../shared/OrderDetail";
import { CancelPill } from "./CancelPill";

interface Props {
  order: OrderDetail;
  onCancel?(): void;
}

/**
 * A status without an entry gives undefined, which leaves the choice of tone to Tag.
 */
const tones: Partial<Record<number, TagTone>> = {
  [OrderStatusIDs.DELIVERED]: "brand",
  [OrderStatusIDs.READY_TO_PICKUP]: "info",
};

/** What the customer shows at the store. */
export function PickupFacts({ order, onCancel }: Props) {
  // The last four characters are set larger: "12345678" shows as #1234 followed by a big 5678.
  // With four or fewer, all of them are big.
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
      <LabelledRow label="order_date" value={order.order_date ?? ""} />
      <LabelledRow label="payment_method" value={order.payment_method ?? ""} />
      {status !== OrderStatusIDs.PAYMENT_NOT_INITIATED && !!order.status && (
        <Tag tone={tones[status]} text={order.status} />
      )}
      <CancelReason reason={order.cancel_reason} />
    </View>
  );
}
