import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { BillRow } from "@/components/text/BillRow";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { dial } from "@/core/utils/dial";
import type { OrderDetail } from "@/screens/orders/shared/OrderDetail";

/** From which store tickets were ordered, when, and how they were paid. */
export function TicketOrderFacts({ order }: { order: OrderDetail }) {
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
        isPill
        size={44}
        className="self-start"
        onPress={() => void dial(company?.phone)}
      />
      <Fact name="order_date" value={order_date} />
      {!!status && status !== "Delivered" && <Tag tone="danger" text={status} />}
      {!!cancel_reason && <Fact name="reason" value={cancel_reason} />}
      <Fact name="payment_method" value={payment_method?.toUpperCase()} />
      {!!customer_will_pay && <BillRow label="payment_note" amount={customer_will_pay} />}
    </View>
  );
}

interface Props {
  name: "order_date" | "reason" | "payment_method";
  value?: string | null;
}

const Fact = ({ name, value }: Props) => (
  <TextProximaSoft>
    <TextProximaSoft code={name} className="capitalize" />
    {`: ${value ?? ""}`}
  </TextProximaSoft>
);
