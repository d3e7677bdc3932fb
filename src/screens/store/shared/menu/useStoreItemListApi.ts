/*
 * Offers two paged item lists, a store's own and that of a store in a Cloud, which differ in their
 * filters and cache keys. Both run through `useItems`, which adds the delivery address and picks
 * the request for each page.
 */
import { type PagedQueryOptions, usePagedQuery } from "@/core/api/usePagedQuery";
import { AppStore } from "@/core/store";
import type { ItemRecord } from "@/core/store/records";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import type { ItemListBody } from "../catalogueRecords";
import { StoreApi } from "../StoreApi";
import type { ItemQuery } from "../storeQueries";

const idOf = ({ id }: ItemRecord) => id;
/**
 * Keeps a missing id apart from 0, which becomes "0".
 */
const text = (id?: Id) => (id === undefined ? "" : String(id));

/** The items of one menu, with the place that deliveries go to now. */
function useItems(
  serviceId: Id,
  items: ItemQuery,
  cache: Omit<PagedQueryOptions<ItemListBody>, "fetchPage" | "idOf">,
) {
  return usePagedQuery<ItemListBody>({
    ...cache,
    idOf,
    fetchPage({ link }, signal) {
      // Read when a page is fetched rather than when the screen is drawn, so a later page takes
      // the address of its own moment.
      const { deliveryAddress } = AppStore.getState().cart;
      const query = { ...items, location: deliveryAddress };
      // A page without a link is asked for by service, one with a link through that link.
      return link
        ? StoreApi.findItemsByLink(link, query, signal)
        : StoreApi.findItems(serviceId, query, signal);
    },
  });
}

interface StoreItems extends Pick<
  ItemQuery,
  "categoryId" | "subCategoryId" | "perPage" | "deliveryMethod"
> {
  serviceId: Id;
  storeId: Id;
}

/** What a store sells. */
export function useStoreItemListApi({ serviceId, storeId, ...choice }: StoreItems) {
  // The default serves the key alone: the request gets `choice` as it came, without a method if
  // none was given.
  const { categoryId, perPage, subCategoryId, deliveryMethod = "" } = choice;
  return useItems(
    serviceId,
    { companyId: storeId, ...choice },
    {
      queryKey: [
        "store-item-list",
        String(serviceId),
        String(storeId),
        text(categoryId),
        perPage ?? 0,
        text(subCategoryId),
        deliveryMethod,
      ],
      staleTime: 10 * minute,
    },
  );
}

/**
 * The page size is fixed at 20 for these, so the key does without it.
 */
interface CloudItems {
  serviceId: Id;
  companyId: Id;
  categoryId?: Id;
  cloudId?: Id;
}

/** What a store of a Cloud sells there. */
export const useFetchStoreItem = ({ serviceId, companyId, categoryId, cloudId }: CloudItems) =>
  useItems(
    serviceId,
    { companyId, categoryId, cloudId, perPage: 20 },
    {
      queryKey: [
        "fetch-store-items",
        String(serviceId),
        String(companyId),
        text(categoryId),
        text(cloudId),
      ],
    },
  );
