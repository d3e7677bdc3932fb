import type { Id } from "@/core/utils/sameId";

/** The orders' query keys. Ids are text in them: pushes and answers write one id in two ways. */
export const orderKeys = {
  /** Holds the order itself, without the answer around it. */
  detail: (orderId: Id) => ["order-detail", String(orderId)],
};
