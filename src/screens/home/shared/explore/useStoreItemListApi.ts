/*
 * Describes a store's goods as a guest list, with the service in the path and the store among the
 * filters, and leaves paging and errors to useGuestList.
 */
import { segment } from "@/core/api/encode";
import type { ItemRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import { useGuestList } from "./useGuestList";

/** What a store sells, for guests. */
export function useStoreItemListApi(serviceId: Id, storeId: Id, pageSize: number) {
  const { entries, ...list } = useGuestList<ItemRecord>({
    path: `/api/v1/explore/item/${segment(serviceId)}`,
    filters: { company_id: storeId, per_page: pageSize },
  });
  return { items: entries, ...list };
}
