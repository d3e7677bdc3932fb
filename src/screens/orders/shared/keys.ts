import type { Id } from "@/core/utils/sameId";

import type { HistoryFilters } from "./OrderApi";

/** The orders' query keys. Ids are text in them: pushes and answers write one id in two ways. */
export const orderKeys = {
  /** Holds the order itself, without the answer around it. */
  detail: (orderId: Id) => ["order-detail", String(orderId)],
  tracking: (orderId: Id) => ["order-tracking-status", String(orderId)],
  histories: ["order-history-api"],
  history: (filters: HistoryFilters) => ["order-history-api", JSON.stringify(filters)],
};
