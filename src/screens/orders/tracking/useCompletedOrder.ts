import { showFailure } from "@/components/overlays/feedback";
import { OrderStatusIDs } from "@/core/AppConstants";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { Id } from "@/core/utils/sameId";
import { StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import { OrderApi } from "../shared/OrderApi";
import { reloadOrder } from "../shared/reloadOrder";

/** Tells that the person has collected an order. They find it among their orders then. */
export function useCompletedOrder() {
  const screen = useOwnScreen();
  const { submit, isBusy } = useSubmit();

  async function complete(orderId: Id) {
    const isDone = await submit(() => StoreOrderApi.completedOrder(orderId).then(() => true), {
      async find() {
        const { status_code } = await OrderApi.getOrderDetail({ orderId });
        return Number(status_code) === OrderStatusIDs.DELIVERED || undefined;
      },
      onFailure: showFailure,
    });
    // Also after a failure: nobody may have been able to tell.
    reloadOrder(orderId);
    if (isDone) screen.returnTo("HomeScreen", { screen: "OrdersMainScreen" });
  }

  return { isCompleting: isBusy, handleCompletedOrder: (orderId: Id) => void complete(orderId) };
}
