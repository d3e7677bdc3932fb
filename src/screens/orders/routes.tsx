import { HeaderBack } from "@/components/HeaderBack";
import { HeaderText } from "@/components/HeaderText";
import { TextI18n } from "@/components/TextI18n";
import type { Routes } from "@/core/navigation";

interface OrdersParams {
  OrdersMainScreen: { initialTabKey?: string } | undefined;
  OrderHistoryScreen: undefined;
  OrderDetailScreen: { orderId: number | string; orderDetail?: object };
  OrderTrackingScreen: {
    orderId: number | string;
    orderNo?: number | string;
    /** Back then goes to the orders tab. */
    backToHome?: boolean;
  };
  OrderRatingModalScreen: { order_id: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends OrdersParams {}
  }
}

export const routes: Routes<OrdersParams> = {
  OrdersMainScreen: {},
  OrderHistoryScreen: { title: "orders" },
  OrderDetailScreen: { title: "order" },
  OrderTrackingScreen: {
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
  OrderRatingModalScreen: { groups: ["modal"], options: { presentation: "card" } },
};
