/*
 * Loads a store's items page by page, 20 at a time, for a category or for the whole menu.
 */
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ItemRecord } from "@/core/store/records";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import type { ItemListBody } from "../shared/catalogueRecords";
import { StoreApi } from "../shared/StoreApi";

interface Question {
  serviceId: Id;
  storeId: Id;
  categoryId?: Id;
}

/** The items of one category or all. Each category loads once a visit. */
export function useMenuPages({ serviceId, storeId, categoryId }: Question) {
  const query = { companyId: storeId, categoryId, perPage: 20 };
  return usePagedQuery<ItemListBody>({
    queryKey: ["store-menu", String(serviceId), String(storeId), String(categoryId ?? "0000")],
    // The first page has no link and is asked for by service. Later ones follow the link they were
    // given, with the same query, so the category stays in force.
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.findItemsByLink(link, query, signal)
        : StoreApi.findItems(serviceId, query, signal),
    idOf: ({ id }: ItemRecord) => id,
    staleTime: 10 * minute,
  });
}
