/*
 * Lays out an order that is split over several stores. The shared facts come first, then one card
 * for each entry of cloud_details, then one bill for the whole order. Each card gets its own part
 * along with the whole order, because the rules for calling a store depend on the order and on how
 * it was opened. Rows with missing values are left out.
 */
import { ScrollView, View } from "react-native";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { LabelledRow } from "@/components/text/LabelledRow";
import { LabelledText } from "@/components/text/LabelledText";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";

import { CancelReason } from "../shared/CancelReason";
import type { HistoryItem } from "../shared/HistoryItem";
import { OrderBillRows } from "../shared/OrderBillRows";
import type { CloudStoreOrder, OrderDetail } from "../shared/OrderDetail";
import { BillItem } from "./BillItem";
import { DriverRow, OrderParties, StoreCall } from "./OrderParties";
import { UtensilRow } from "./UtensilRow";

interface Props {
  order: OrderDetail;
  /**
   * Decides which call buttons appear. Without it a store can still be offered for a call, but the
   * driver can't.
   */
  historyItem?: Partial<HistoryItem>;
}

/** An order from several stores of a Cloud. */
export function OrderCloudDetailView({ order, historyItem }: Props) {
  // The heading comes from the Cloud, not from a single store. The status tag here needs exactly
  // "Delivered" for the brand tone, and any other status gets the danger tone.
  const { cloud, status, customer_will_pay, payment_method } = order;
  // Optional rows hang on truthiness: null, undefined, an empty string and the number 0 hide them,
  // while the text "0.00" would still show. The value is turned into a boolean first, as React
  // Native can't render a bare empty string or 0 inside a View.
  return (
    <ScrollView contentContainerClassName="gap-4 p-4 pb-8">
      <OrderParties
        order={order}
        historyItem={historyItem}
        name={cloud?.title}
        place={cloud?.description}
      />
      {!!status && <Tag tone={status === "Delivered" ? "brand" : "danger"} text={status} />}
      <DriverRow order={order} historyItem={historyItem} />
      <CancelReason reason={order.cancel_reason} />
      {!!order.order_date && <LabelledRow label="order_date" value={order.order_date} />}
      {!!order.scheduled_date && (
        <LabelledRow label="delivery_schedule" value={order.scheduled_date} />
      )}
      {entriesOf(order.cloud_details).map((part, index) => (
        <StorePart key={index} part={part} order={order} historyItem={historyItem} />
      ))}
      <TextProximaSoft role="heading" fontSize="big" className="font-bold" code="bill_details" />
      <OrderBillRows kind="cloud" bill={order} />
      <View className="border-t border-border" />
      {!!customer_will_pay && <LabelledRow label="payment_note" value={`$ ${customer_will_pay}`} />}
      {!!payment_method && <LabelledRow label="payment_method" value={payment_method} />}
      {!!order.utensil && <UtensilRow />}
    </ScrollView>
  );
}

/**
 * The rest, named whole, holds the order and the history item and is passed on to StoreCall as it
 * is. The phone number comes from this part's own company, so each card calls its own store.
 */
function StorePart({ part, ...whole }: Props & { part: CloudStoreOrder }) {
  const { company, status, food_price } = part;
  // Ignores case, so "delivered" and "Delivered" both get the brand tone. Without a status this is
  // false, and the tag is left out anyway.
  const isDelivered = status?.toLowerCase() === "delivered";
  // The choice for unavailable items is switched on here, unlike in the list for a single store.
  // The subtotal is the part's food_price, and a missing one leaves only the dollar sign.
  return (
    <View className="gap-3 rounded-xl bg-card p-4">
      <View className="flex-row gap-3">
        {!!company?.image && (
          <NetworkFastImage
            source={{ uri: company.image, width: 60 }}
            style={{ width: 60, height: 60, borderRadius: 8 }}
          />
        )}
        <View className="min-w-0 flex-1 gap-0.5">
          <TextProximaSoft className="font-bold">{company?.name}</TextProximaSoft>
          {!!company?.location && (
            <TextProximaSoft fontSize="small" className="text-muted-foreground">
              {company.location}
            </TextProximaSoft>
          )}
        </View>
        <StoreCall {...whole} store={company} />
      </View>
      {!!status && <Tag tone={isDelivered ? "brand" : "warning"} text={status} />}
      {entriesOf(part.orderDetail).map((line, index) => (
        <View key={index} className="border-t border-border pt-3">
          <BillItem showsChoice line={line} />
        </View>
      ))}
      <LabelledText
        label="subtotal"
        value={`$ ${food_price ?? ""}`}
        className="text-right font-bold"
      />
    </View>
  );
}
