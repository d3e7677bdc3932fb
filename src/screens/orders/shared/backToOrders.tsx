import { HeaderBack } from "@/components/buttons/HeaderBack";
import { navigate } from "@/core/navigation";

/** For `options`: where a screen has followed an order, back leads to that tab of the orders. */
export function backToOrders(initialTabKey: string, isWanted = false) {
  const leave = isWanted ? () => navigate("OrdersMainScreen", { initialTabKey }) : undefined;
  return {
    gestureEnabled: !leave,
    headerBackVisible: false,
    headerLeft: () => <HeaderBack onPress={leave} onKey={leave} />,
  };
}
