import { useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";

import { EmptyState } from "@/components/lists/EmptyState";
import { OrderStatusIDs } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { formatDate } from "@/core/i18n/dates";
import { queryClient } from "@/core/queryClient";
import { useShareMyLocation } from "@/core/sockets/useShareMyLocation";
import type { HistoryItem } from "@/screens/orders/shared/HistoryItem";
import { orderKeys } from "@/screens/orders/shared/keys";
import { OrderList } from "@/screens/orders/shared/list/OrderList";
import { useOrderHistoryListApi } from "@/screens/orders/shared/useOrderHistoryListApi";

import { AllHistoryButton } from "./AllHistoryButton";

/** From placed to picked up, pending, at the store and ready to be collected. */
const underWay = [1, 2, 3, 4, 5, 14, 17, 18];

const today = () => formatDate(Date.now(), "DD-MM-YYYY", "en");

const isOnTheWay = ({ status_code }: HistoryItem) =>
  Number(status_code) === OrderStatusIDs.PICKED_UP_BY_DELIVERY_DRIVER;

/** Today's orders that are under way. Whoever brings one sees where the customer is. */
export function OrdersHomeScreen({ isActive }: { isActive: boolean }) {
  const navigation = useNavigation();
  const [day, setDay] = useState(today);
  const [wasActive, setWasActive] = useState(isActive);
  if (isActive !== wasActive) {
    setWasActive(isActive);
    setDay(today());
  }
  // The app may have slept past midnight.
  useAppStateChange({ onResumeFromBackground: () => setDay(today()) });

  // The list is also kept up to date unseen, or the position would go to a driver who has left.
  const [isSharing, setIsSharing] = useState(false);
  const list = useOrderHistoryListApi(
    { orStatusIn: underWay, orDateEqual: day },
    { enabled: isActive || isSharing },
  );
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
          <EmptyState text="msg_no_order_in_progress" />
          {history}
        </>
      }
      onPress={open}
    />
  );
}
