import { usePagedQuery } from "@/core/api/usePagedQuery";

import { orderKeys } from "./keys";
import { type HistoryFilters, OrderApi } from "./OrderApi";

/** Past and running orders, page by page. Each set of filters is a list of its own. */
export const useOrderHistoryListApi = (
  filters: HistoryFilters = {},
  options: { enabled?: boolean } = {},
) =>
  usePagedQuery({
    queryKey: orderKeys.history(filters),
    fetchPage: ({ link }, signal) =>
      link
        ? OrderApi.getAllOrderByLink(link, filters, signal)
        : OrderApi.getAllOrder(filters, signal),
    idOf: ({ id }) => id,
    ...options,
  });
