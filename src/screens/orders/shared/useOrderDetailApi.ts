import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { askAtOnce } from "@/core/queryClient";
import type { Id } from "@/core/utils/sameId";

import { orderKeys } from "./keys";
import { OrderApi } from "./OrderApi";
import type { OrderDetail } from "./OrderDetail";

interface Question {
  orderId?: Id | null;
  /** Without it the order is only fetched when someone refetches it. */
  isEnable?: boolean;
}

interface Options {
  /** What the opener knows of it. */
  initialData?: OrderDetail;
}

/** Retries longer than others, as the person waits for this order. */
export const orderQuery = (orderId: Id) =>
  queryOptions({
    queryKey: orderKeys.detail(orderId),
    queryFn: ({ signal }) => OrderApi.getOrderDetail({ orderId }, signal),
    retry: 5,
    retryDelay: 6000,
  });

/** One order. All screens that show it share its record. */
export function useOrderDetailApi({ orderId, isEnable = true }: Question, options: Options = {}) {
  const asked = orderQuery(orderId ?? "");
  const query = useQuery({
    ...asked,
    enabled: isEnable && orderId != null,
    placeholderData: keepPreviousData,
    ...options,
  });
  const { data, failureReason, isPending, refetch } = query;
  return {
    data,
    refetch,
    isFetching: query.isFetching,
    /** For `QueryView`: a failure shows at once, while the query goes on trying. */
    view: {
      data,
      error: failureReason,
      isPending: isPending && !failureReason,
      refetch: () => askAtOnce(asked.queryKey),
    },
  };
}
