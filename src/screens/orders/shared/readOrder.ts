/*
 * Brings the order service's answers into the form that screens work with. Each reader names the
 * fields that are flags, and lists of lines or child orders pass through `entriesOf` first.
 */
import { entriesOf } from "@/core/api/answers";
import { withReadFlags } from "@/core/utils/flags";

import type { HistoryItem } from "./HistoryItem";
import type { OrderDetail } from "./OrderDetail";
import type { TrackingData } from "./TrackingData";

// The order service writes a no now as false, now as 0 or "0", which decide over whole screens.

export const readHistoryItem = (item: HistoryItem) =>
  withReadFlags(item, [
    "tracking",
    "self_service",
    "eticket",
    "contact_support",
    "call_center_not_available",
    "allow_rating",
    "allow_reorder",
    "is_cloud",
  ]);

/**
 * Used for a whole order and for each of its cloud parts, as both carry lines.
 */
const readLines = <Part extends Pick<OrderDetail, "orderDetail">>(part: Part): Part => ({
  ...part,
  orderDetail: entriesOf(part.orderDetail).map((line) => withReadFlags(line, ["is_free_item"])),
});

/**
 * The last two keys must follow the spread, which would otherwise put the unread values back.
 */
export const readOrder = (order: OrderDetail): OrderDetail => ({
  ...withReadFlags(readLines(order), [
    "utensil",
    "eticket",
    "self_service",
    "can_complete_order",
    "allow_rating",
    "call_center_not_available",
    "enable_socket",
  ]),
  company: order.company && withReadFlags(order.company, ["is_wholesale"]),
  cloud_details: order.cloud_details && entriesOf(order.cloud_details).map(readLines),
});

export const readTracking = (tracking: TrackingData) =>
  withReadFlags(tracking, ["cancelable", "call_center_not_available"]);
