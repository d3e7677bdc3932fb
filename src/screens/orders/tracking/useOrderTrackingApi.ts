import { queryOptions, useQuery } from "@tanstack/react-query";

import { OrderStatusIDs } from "@/core/AppConstants";
import type { Id } from "@/core/utils/sameId";

import { orderKeys } from "../shared/keys";
import { OrderApi } from "../shared/OrderApi";
import type { TrackingData } from "../shared/TrackingData";

const { ARRIVED_AT_STORE, PICKED_UP_BY_DELIVERY_DRIVER } = OrderStatusIDs;

/** A picked-up order counts as arrived at the store, also where the log lacks that status. */
function withArrival(tracking: TrackingData): TrackingData {
  const has = (status: number) =>
    tracking.data.some(({ status_code }) => Number(status_code) === status);
  if (!has(PICKED_UP_BY_DELIVERY_DRIVER) || has(ARRIVED_AT_STORE)) return tracking;
  return { ...tracking, data: [...tracking.data, { status_code: ARRIVED_AT_STORE }] };
}

const trackingQuery = (orderId: Id) =>
  queryOptions({
    queryKey: orderKeys.tracking(orderId),
    queryFn: async ({ signal }) => withArrival(await OrderApi.getOrderTracking(orderId, signal)),
    gcTime: 0,
  });

/** How far an order has got. Each opening of a screen begins without an answer. */
export const useOrderTrackingApi = ({ orderId }: { orderId: Id }) =>
  useQuery(trackingQuery(orderId));
