import { CommonActions, useNavigation, useRoute } from "@react-navigation/native";

import type { AllParams } from "@/core/navigation";

/**
 * Takes the live trip away, also below other screens, and with it the form right below that has booked
 * the ride. In their place may come the ride's bill.
 */
export function useRideExit() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return (bill?: AllParams["TaxiHistoryDetailScreen"]) => {
    const stack = navigation.getState();
    const own = stack?.routes.findIndex((route) => route.key === key) ?? -1;
    if (!stack || own < 0) return;
    const first = stack.routes[own - 1]?.name === "TaxiHomeScreen" ? own - 1 : own;
    const routes = [
      ...stack.routes.slice(0, first),
      ...(bill ? [{ name: "TaxiHistoryDetailScreen", params: bill } as const] : []),
      ...stack.routes.slice(own + 1),
    ];
    navigation.dispatch({
      ...CommonActions.reset({ ...stack, routes, index: routes.length - 1 }),
      target: stack.key,
    });
  };
}
