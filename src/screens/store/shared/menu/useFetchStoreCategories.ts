import { useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../StoreApi";

/** The categories in which a store sells something now. */
export function useFetchStoreCategories({ serviceId, storeId }: { serviceId: Id; storeId: Id }) {
  return useQuery({
    queryKey: ["store-categories", String(serviceId), String(storeId)],
    queryFn: async ({ signal }) =>
      (await StoreApi.getStoreCategoryList(storeId, serviceId, signal)).data,
    select: (categories) => categories.filter(({ count_active }) => Number(count_active) > 0),
    retry: 1,
    retryDelay: 2000,
  });
}
