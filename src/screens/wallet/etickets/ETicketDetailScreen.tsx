/*
 * Shows an order's tickets and opens one at a time for the store to scan. useOrderDetailApi loads
 * the order, QueryView passes it to TicketOrder once it is there, and TicketOrder keeps which
 * ticket is open. Closing a ticket refetches the order, so its card can turn to "used".
 */
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, View } from "react-native";

import { QueryView } from "@/components/lists/QueryView";
import { HeaderText } from "@/components/text/HeaderText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { OrderBillRows } from "@/screens/orders/shared/OrderBillRows";
import type { ETicket, OrderDetail, OrderDetailLine } from "@/screens/orders/shared/OrderDetail";
import { useOrderDetailApi } from "@/screens/orders/shared/useOrderDetailApi";

import { IssueETicketModal } from "./IssueETicketModal";
import { TicketCard } from "./TicketCard";
import { TicketOrderFacts } from "./TicketOrderFacts";

/** An order of tickets, and the tickets themselves. */
export default function ETicketDetailScreen({
  route: { params },
  navigation,
}: ScreenProps<"ETicketDetailScreen">) {
  const { orderId, orderDetail } = params;
  // An order that came with the params serves as initial data; without one the screen starts from
  // the id alone.
  const { data, view, refetch } = useOrderDetailApi({ orderId }, { initialData: orderDetail });
  const orderNo = data?.order_no;
  // An effect event reads the newest `orderNo` and `navigation` without making them dependencies.
  const showHeader = useEffectEvent(() =>
    navigation.setOptions({
      headerTitle: () => (
        <HeaderText className="uppercase">
          <TextProximaSoft code="eticket" />
          {orderNo != null && ` #${orderNo}`}
        </HeaderText>
      ),
    }),
  );
  // The header is set again only when the number changes, as when the order arrives.
  useEffect(() => showHeader(), [orderNo]);

  return (
    <View className="flex-1 bg-background">
      <QueryView query={view}>
        {(order) => <TicketOrder order={order} onTicketClosed={() => void refetch()} />}
      </QueryView>
    </View>
  );
}

interface Chosen {
  line: OrderDetailLine;
  ticket: ETicket;
}

/** @param onTicketClosed The store may have taken the ticket meanwhile. */
function TicketOrder({ order, onTicketClosed }: { order: OrderDetail; onTicketClosed(): void }) {
  // Keeps the pair as it was when pressed.
  const [chosen, setChosen] = useState<Chosen>();
  // Flattens the lines into one list but keeps each ticket's line for its name and price: lines
  // with 2 and 1 tickets give 3 pairs. A line without tickets adds none.
  const tickets = (order.orderDetail ?? []).flatMap((line) =>
    (line.etickets ?? []).map((ticket) => ({ line, ticket })),
  );
  return (
    <>
      <ScrollView contentContainerClassName="gap-4 p-4 pb-10">
        <TicketOrderFacts order={order} />
        <TextProximaSoft role="heading" code="bill_details" fontSize={16} className="font-bold" />
        {tickets.map((one) => (
          <TicketCard
            key={String(one.ticket.ticket_no)}
            ticket={one.ticket}
            item={one.line}
            onShow={() => setChosen(one)}
          />
        ))}
        <OrderBillRows kind="ticket" bill={order} />
      </ScrollView>
      <IssueETicketModal
        visible={!!chosen}
        ticket={chosen?.ticket}
        orderItem={chosen?.line}
        company={order.company}
        onRequestClose={() => {
          // Clearing the choice hides the modal at once; the refetch goes on behind it.
          setChosen(undefined);
          onTicketClosed();
        }}
      />
    </>
  );
}
