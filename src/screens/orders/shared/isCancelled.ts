import { OrderStatusIDs } from "@/core/AppConstants";

import type { OrderDetail } from "./OrderDetail";

/** By the customer, or by the store. */
export const isCancelled = (status: OrderDetail["status_code"]) =>
  [OrderStatusIDs.CANCELLED, OrderStatusIDs.DECLINED_BY_STORE].some(
    (code) => code === Number(status),
  );
