/*
 * Lays out one order as a column: the store with its picture and a button that dials it, then the
 * date, a status tag, the cancel reason, the payment method and the amount to pay. It keeps no
 * state and fetches nothing, so what it shows changes with the `order` it is given. The parts
 * guarded by `!!` drop out when their value is empty, while the labelled rows are handed their
 * value even when it is undefined.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { BillRow } from "@/components/text/BillRow";
import { LabelledText } from "@/components/text/LabelledText";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { dial } from "@/core/utils/dial";
import { CancelReason } from "@/screens/orders/shared/CancelReason";
import type { OrderDetail } from "@/screens/orders/shared/OrderDetail";

/** From which store tickets were ordered, when, and how they were paid. */
export function TicketOrderFacts({ order }: { order: OrderDetail }) {
  // The `!!` guards turn values into booleans, because React Native would try to draw a bare "" or
  // 0 left over from `&&`, and text outside a text component fails. The status is compared
  // exactly: "Delivered" gives no tag, while "Cancelled" gives a red one.
  const { company, order_date, status, cancel_reason, payment_method, customer_will_pay } = order;
  return (
    <View className="gap-3">
      <View className="flex-row items-center gap-3">
        {!!company?.image && (
          <NetworkFastImage
            source={{ uri: company.image, width: 60 }}
            contentFit="contain"
            style={{ width: 60, height: 50 }}
          />
        )}
        <View className="flex-1">
          <TextProximaSoft fontSize={16} className="font-bold">
            {company?.name}
          </TextProximaSoft>
          <TextProximaSoft className="text-muted-foreground">{company?.location}</TextProximaSoft>
        </View>
      </View>
      <Button
        title="call"
        icon="call"
        tone="outline"
        size={44}
        className="self-start"
        onPress={() => void dial(company?.phone)}
      />
      <LabelledText label="order_date" value={order_date} />
      {!!status && status !== "Delivered" && <Tag tone="danger" text={status} />}
      <CancelReason reason={cancel_reason} />
      <LabelledText label="payment_method" value={payment_method?.toUpperCase()} />
      {!!customer_will_pay && <BillRow label="payment_note" amount={customer_will_pay} />}
    </View>
  );
}
