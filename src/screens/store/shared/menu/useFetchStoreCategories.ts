/*
 * Fetches a store's categories under one service, cached by both ids as text, so that 5 and "5"
 * share an entry.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../StoreApi";

interface Question {
  serviceId: Id;
  storeId: Id;
}

const categoriesQuery = ({ serviceId, storeId }: Question) =>
  queryOptions({
    queryKey: ["store-categories", String(serviceId), String(storeId)],
    queryFn: async ({ signal }) =>
      (await StoreApi.getStoreCategoryList(storeId, serviceId, signal)).data,
    retry: 1,
    retryDelay: 2000,
  });

/** The categories in which a store sells something now. */
export const useFetchStoreCategories = (question: Question) =>
  useQuery({
    ...categoriesQuery(question),
    // The cache keeps the whole answer. Counts may be text: "3" stays, while 0 or a missing count
    // drops out.
    select: (categories) => categories.filter(({ count_active }) => Number(count_active) > 0),
  });
