import { HeaderBack } from "@/components/buttons/HeaderBack";
import { HeaderText } from "@/components/text/HeaderText";
import { TextI18n } from "@/components/text/TextI18n";
import type { Routes } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import type { HistoryItem } from "./shared/HistoryItem";
import type { OrderDetail } from "./shared/OrderDetail";

/** The row that an order was opened from. After a checkout only its id is known. */
type OpenedFrom = Pick<HistoryItem, "id"> & Partial<HistoryItem>;

interface OrdersParams {
  /** Those of one service or with some of `OrderStatusIDs`, or all. */
  OrderHistoryScreen: { serviceId?: Id; filterStatuses?: number[] } | undefined;
  OrderDetailScreen: {
    orderId: Id;
    /** Shows at once, while the order is fetched. */
    orderDetail?: OrderDetail;
    historyItem?: OpenedFrom;
    orderNo?: Id | null;
  };
  OrderTrackingScreen: {
    orderId: Id;
    orderNo?: Id | null;
    /** Back then goes to the orders tab. */
    backToHome?: boolean;
    /** Absent when a message has opened it. */
    order?: OpenedFrom;
  };
  OrderRatingModalScreen: { order_id: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends OrdersParams {}
  }
}

export const routes: Routes<OrdersParams> = {
  OrderHistoryScreen: {
    screen: () => import("./history/OrderHistoryScreen"),
    mayRepeat: true,
    title: "orders",
  },
  OrderDetailScreen: {
    screen: () => import("./detail/OrderDetailScreen"),
    mayRepeat: true,
    title: "order",
  },
  OrderTrackingScreen: {
    screen: () => import("./tracking/OrderTrackingScreen"),
    options: ({ route: { params = {} }, navigation }) => ({
      gestureEnabled: !params.backToHome,
      headerBackVisible: false,
      headerLeft: () => (
        <HeaderBack
          onPress={() =>
            params.backToHome
              ? navigation.navigate("HomeScreen", { screen: "OrdersMainScreen" })
              : navigation.goBack()
          }
          onKey={params.backToHome ? () => navigation.navigate("HomeScreen") : undefined}
        />
      ),
      headerTitle: () => (
        <HeaderText textTransform="uppercase">
          <TextI18n code="track_orders" />
          {params.orderNo && ` #${params.orderNo}`}
        </HeaderText>
      ),
    }),
  },
  OrderRatingModalScreen: {
    screen: () => import("./rating/RatingModalScreen"),
    groups: ["modal"],
    options: { presentation: "card" },
  },
};
