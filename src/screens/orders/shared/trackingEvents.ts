import { idOf } from "@/core/push/pushFields";
import type { PushMessage } from "@/platform/push";

/** The push events that say how far an order has got. A cancelled order shows with the next poll. */
export const FcmTrackingEvents = {
  StoreAcceptedEvent: "StoreAcceptedEvent",
  DriverAccptedEvent: "DriverAccptedEvent",
  DriverPickupEvent: "DriverPickupEvent",
  OrderDeliveredEvent: "OrderDeliveredEvent",
  DriverArrivedEvent: "DriverArrivedEvent",
  ReadyToPickupEvent: "ReadyToPickupEvent",
  OrderDeliveredByStoreEvent: "OrderDeliveredByStoreEvent",
} as const;

export const isTrackingEvent = (event: unknown) =>
  typeof event === "string" && Object.hasOwn(FcmTrackingEvents, event);

/** The order that a message of the order service is about, under one of these names. */
export function pushedOrderId({ data }: PushMessage, names: ("iOrderId" | "order_id")[]) {
  if (data?.eSystem !== "VedaduzIze" || !data.event) return undefined;
  return names.map((name) => idOf(data[name])).find(Boolean);
}
