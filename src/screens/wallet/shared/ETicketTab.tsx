/*
 * Lists the person's ticket orders and opens the pressed one on the tracking screen or on the
 * ticket's detail page.
 */
import { useNavigation } from "@react-navigation/native";

import { EmptyState } from "@/components/lists/EmptyState";
import type { HistoryItem } from "@/screens/orders/shared/HistoryItem";
import { OrderList } from "@/screens/orders/shared/list/OrderList";
import { useOrderHistoryListApi } from "@/screens/orders/shared/useOrderHistoryListApi";

/** The person's orders of tickets, among their other orders. */
export function ETicketTab({ isActive }: { isActive: boolean }) {
  const navigation = useNavigation();
  // The query is held back until the tab is active, so a tab that has not been opened sends no
  // request.
  const list = useOrderHistoryListApi({ filterEticket: 1 }, { enabled: isActive });

  const open = (order: HistoryItem) => {
    const params = { orderId: order.id, orderNo: order.order_no };
    // An order with `tracking` goes to the tracking screen along with the row itself. The others
    // need only their id.
    if (order.tracking) navigation.navigate("OrderTrackingScreen", { ...params, order });
    else navigation.navigate("ETicketDetailScreen", { orderId: order.id });
  };
  return (
    <OrderList list={list} empty={<EmptyState text="msg_no_order_history" />} onPress={open} />
  );
}
