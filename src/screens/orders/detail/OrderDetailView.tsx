/*
 * Lays out an order from a single store: the parties, the status, the facts, then the items with
 * their bill, and last the re-order button. Most of the work is passed to smaller components,
 * which get the same order. The history item takes part only in what may be done, namely calling
 * and ordering again.
 */
import { ScrollView, View } from "react-native";

import { LabelledRow } from "@/components/text/LabelledRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { CancelReason } from "../shared/CancelReason";
import type { HistoryItem } from "../shared/HistoryItem";
import type { OrderDetail } from "../shared/OrderDetail";
import { OrderDetailItemList } from "./OrderDetailItemList";
import { DriverRow, OrderParties } from "./OrderParties";
import { ReOrderButton } from "./ReOrderButton";
import { UtensilRow } from "./UtensilRow";

interface Props {
  order: OrderDetail;
  /**
   * Without it there is no re-order button, as allow_reorder is read from here and not from the
   * order. The row for the driver is missing then too.
   */
  historyItem?: Partial<HistoryItem>;
}

/** An order from one store that is, or was, delivered. */
export function OrderDetailView({ order, historyItem }: Props) {
  const translate = useTranslate();
  // The raw status picks the colour and only then serves as a translation key. Comparing the
  // translated text would fail in other languages.
  const { company, status, customer_will_pay } = order;
  // The order number, date and payment method keep their rows even when empty, so a missing number
  // reads "#". The other facts vanish without a value. The payment method is put in capitals, so
  // "cash" shows as "CASH". The utensil row needs the order's flag and a store that is not
  // wholesale.
  return (
    <ScrollView contentContainerClassName="gap-4 p-4 pb-8">
      <OrderParties
        order={order}
        historyItem={historyItem}
        name={company?.name}
        place={company?.location}
      />
      {!!status && (
        <TextProximaSoft
          fontSize="big"
          className={cn(
            "text-right font-bold",
            status === "Delivered" ? "text-brand" : "text-destructive",
          )}
        >
          {translate(status)}
        </TextProximaSoft>
      )}
      <CancelReason reason={order.cancel_reason} />
      <View className="gap-2.5">
        <LabelledRow label="order_no" value={`#${order.order_no ?? ""}`} />
        <LabelledRow label="order_date" value={order.order_date ?? ""} />
        {!!order.scheduled_at && <LabelledRow label="scheduled_at" value={order.scheduled_at} />}
        <DriverRow order={order} historyItem={historyItem} />
        <LabelledRow
          isStrong
          label="payment_method"
          value={(order.payment_method ?? "").toUpperCase()}
        />
        {!!customer_will_pay && (
          <LabelledRow label="payment_note" value={`$ ${customer_will_pay}`} />
        )}
      </View>
      <TextProximaSoft role="heading" fontSize="big" className="font-bold" code="store_bill" />
      <OrderDetailItemList orderDetail={order} />
      {!!order.utensil && !company?.is_wholesale && <UtensilRow />}
      {!!historyItem?.allow_reorder && <ReOrderButton order={order} />}
    </ScrollView>
  );
}
