import { OrderStatusIDs } from "@/core/AppConstants";

import type { OrderDetail } from "./OrderDetail";

const { CANCELLED, DECLINED_BY_STORE, REFUNDED, DELIVERED } = OrderStatusIDs;

/** By the customer or by the store. One that was paid for may have its money back already. */
export const isCancelled = (status: OrderDetail["status_code"]) =>
  [CANCELLED, DECLINED_BY_STORE, REFUNDED].some((code) => code === Number(status));

/** Nothing more happens to it. */
export const isOver = (status: OrderDetail["status_code"]) =>
  isCancelled(status) || Number(status) === DELIVERED;
