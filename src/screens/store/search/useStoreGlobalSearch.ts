/*
 * Searches page by page: the first page is asked for by the conditions alone, a later one at its
 * link with the same conditions. Nothing is asked for until there are both a text and a location.
 */
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { DeliveryMethod } from "@/core/store/CartActions";
import { type Coordinate } from "@/platform/location";

import { useSortListing } from "../lists/useSortListing";
import { StoreApi } from "../shared/StoreApi";

interface Search {
  searchString: string;
  location?: Coordinate;
  sort?: string;
  deliveryMethod: DeliveryMethod;
}

/** Searches the stores of all services. */
export function useStoreGlobalSearch(
  { searchString, location, sort, deliveryMethod }: Search,
  { enabled }: { enabled: boolean },
) {
  // These also make up the query key, so a changed condition starts a list of its own.
  const stores = { deliveryMethod, ...location, sort, filter: { name: searchString } };
  const list = usePagedQuery({
    queryKey: ["global-store-search", JSON.stringify(stores)],
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.globalSearchNextPage(link, stores, signal)
        : StoreApi.globalSearch(stores, signal),
    idOf: ({ store_id }) => store_id,
    enabled: enabled && !!searchString && !!location,
  });
  return { ...list, sortListing: useSortListing(list.first) };
}
