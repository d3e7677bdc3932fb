import { queryClient } from "@/core/queryClient";
import type { Id } from "@/core/utils/sameId";
import { refreshWallet } from "@/screens/payment/shared/walletBalance";

import { orderKeys } from "./keys";
import { reloadOrderHistories } from "./reloadOrderHistories";

/** For when the person has changed an order, which may have given money back. */
export function reloadOrder(orderId: Id) {
  for (const queryKey of [orderKeys.detail(orderId), orderKeys.tracking(orderId)])
    void queryClient.invalidateQueries({ queryKey });
  void reloadOrderHistories();
  refreshWallet();
}
