import { useMutation } from "@tanstack/react-query";

import { showFailure } from "@/components/overlays/feedback";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { Id } from "@/core/utils/sameId";
import { StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import { reloadOrder } from "../shared/reloadOrder";

/** Tells that the person has collected an order. They find it among their orders then. */
export function useCompletedOrder() {
  const screen = useOwnScreen();
  const { mutate, isPending } = useMutation({
    mutationFn: StoreOrderApi.completedOrder,
    // Also after a failure: the answer may be lost, and the order collected all the same.
    onSettled: (_answer, _failure, orderId) => reloadOrder(orderId),
  });
  const showOrders = () => screen.returnTo("HomeScreen", { screen: "OrdersMainScreen" });
  return {
    isCompleting: isPending,
    handleCompletedOrder: (orderId: Id) =>
      mutate(orderId, { onSuccess: showOrders, onError: showFailure }),
  };
}
