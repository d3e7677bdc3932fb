import { useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";

import { EmptyState } from "@/components/lists/EmptyState";
import { OrderStatusIDs } from "@/core/AppConstants";
import { queryClient } from "@/core/queryClient";
import { useShareMyLocation } from "@/core/sockets/useShareMyLocation";
import type { HistoryItem } from "@/screens/orders/shared/HistoryItem";
import { orderKeys } from "@/screens/orders/shared/keys";
import { OrderList } from "@/screens/orders/shared/list/OrderList";

import { AllHistoryButton } from "./AllHistoryButton";
import { useRunningOrders } from "./useRunningOrders";

const isOnTheWay = ({ status_code }: HistoryItem) =>
  Number(status_code) === OrderStatusIDs.PICKED_UP_BY_DELIVERY_DRIVER;

/** The orders that are under way. Whoever brings one sees where the customer is. */
export function OrdersHomeScreen({ isActive }: { isActive: boolean }) {
  const navigation = useNavigation();

  // The list is also kept up to date unseen, or the position would go to a driver who has left.
  const [isSharing, setIsSharing] = useState(false);
  const list = useRunningOrders({ isActive, enabled: isActive || isSharing });
  const drivers = list.entries.filter(isOnTheWay).flatMap(({ driver_id }) => driver_id ?? []);
  if (isSharing !== drivers.length > 0) setIsSharing(drivers.length > 0);
  useShareMyLocation({ channels: drivers });

  // A list that was kept up to date unseen isn't asked for by itself when it shows again.
  useEffect(() => {
    const lists = { queryKey: orderKeys.histories, type: "active" } as const;
    if (isActive) void queryClient.refetchQueries(lists, { cancelRefetch: false });
  }, [isActive]);

  const open = (order: HistoryItem) => {
    const params = { orderId: order.id, orderNo: order.order_no };
    if (order.tracking || order.self_service)
      navigation.navigate("OrderTrackingScreen", { ...params, order });
    else navigation.navigate("OrderDetailScreen", { ...params, historyItem: order });
  };
  const history = <AllHistoryButton onPress={() => navigation.navigate("OrderHistoryScreen")} />;

  return (
    <OrderList
      list={list}
      footer={history}
      empty={
        <>
          <EmptyState
            text="msg_no_order_in_progress"
            action={{
              title: "start_order_now",
              onPress: () => navigation.navigate("HomeScreen", { screen: "HomeTabScreen" }),
            }}
          />
          {history}
        </>
      }
      onPress={open}
    />
  );
}
