import { useEffect, useEffectEvent } from "react";

import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import type { Id } from "@/core/utils/sameId";

import type { OrderDetail } from "../shared/OrderDetail";
import { isOver } from "../shared/orderEnd";
import type { TrackingData } from "../shared/TrackingData";
import { FcmTrackingEvents, isTrackingEvent } from "../shared/trackingEvents";
import { useOrderDetailApi } from "../shared/useOrderDetailApi";
import { useOrderTrackingApi } from "./useOrderTrackingApi";

const pollPeriod = 30_000;

/** The log may know of the end before the order that shows does. */
const hasMissedEnd = (order: OrderDetail, tracking?: TrackingData) =>
  !isOver(order.status_code) && !!tracking?.data.some(({ status_code }) => isOver(status_code));

/** An order that keeps itself up to date, by a poll and by the order service's messages. */
export function useLiveOrder(orderId: Id) {
  const detail = useOrderDetailApi({ orderId });
  const tracking = useOrderTrackingApi({ orderId });
  const order = detail.data;

  const poll = useEffectEvent(() => {
    void tracking.refetch();
    if (!order) void detail.view.refetch();
    else if (hasMissedEnd(order, tracking.data)) void detail.refetch();
  });
  useEffect(() => {
    const timer = setInterval(() => poll(), pollPeriod);
    return () => clearInterval(timer);
  }, [order]);

  // Equal answers are one and the same object in the cache, so this ends when nothing changes.
  const catchUp = useEffectEvent(() => {
    if (!order) return;
    // Without a channel, nobody knows yet where the driver is.
    if (!order.tracking_channel || hasMissedEnd(order, tracking.data)) void detail.refetch();
  });
  useEffect(() => catchUp(), [order, tracking.data]);

  useFirebaseMessagingListener({
    onMessage({ data }) {
      if (!isTrackingEvent(data?.event)) return;
      void tracking.refetch();
      if (data?.event === FcmTrackingEvents.DriverAccptedEvent) void detail.refetch();
    },
  });

  return {
    view: detail.view,
    order,
    trackingData: tracking.data,
    /** Why nobody knows how far the order has got. */
    trackingError: tracking.data ? null : tracking.error,
    reloadOrderDetail: () => void detail.refetch(),
    reloadTrackingData: () => tracking.refetch(),
  };
}
