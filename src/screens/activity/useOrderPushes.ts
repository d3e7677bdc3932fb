import { Vibration } from "react-native";

import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { reloadOrderHistories } from "@/screens/orders/shared/reloadOrderHistories";
import { pushedOrderId } from "@/screens/orders/shared/trackingEvents";

/** Keeps lists of orders up to date. The phone trembles when an order gets on. */
export const useOrderPushes = () =>
  useFirebaseMessagingListener({
    onMessage(message) {
      if (!pushedOrderId(message, ["iOrderId", "order_id"])) return;
      Vibration.vibrate(2000);
      void reloadOrderHistories();
    },
  });
