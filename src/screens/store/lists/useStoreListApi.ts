/*
 * Turns a screen's flat choices into a StoreQuery and pages through the stores that match it. The
 * query serves as part of the cache key and as the body of each request, so a changed choice leads
 * to another list. The ways to sort are read from the first answer and returned along with the
 * list.
 */
import type { Place } from "@/core/api/encode";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../shared/StoreApi";
import type { StoreQuery } from "../shared/storeQueries";
import { useSortListing } from "./useSortListing";

interface Parameters {
  serviceId: Id;
  /** A key of the answer's `sort_listing`. */
  sort?: string;
  filterName?: string;
  filterCuisineIds?: Id[];
  filterFreeDelivery?: boolean;
  filterSpecialOffer?: boolean;
  filterEcoFriendly?: boolean;
  filterId?: Id;
  isFeaturedNewest?: boolean;
  isFeaturedSpecialOffer?: boolean;
  isFeaturedFreeDelivery?: boolean;
  isAcceptPickup?: boolean;
  location?: Place | null;
  perPage?: number;
}

/**
 * Free delivery, promotion and pickup become 1 or 0, so leaving them out equals false. The other
 * choices stay undefined when unset, and JSON.stringify drops those from the key. A null location
 * likewise leaves both coordinates undefined.
 */
function toQuery({ location, perPage = 10, ...choice }: Parameters): StoreQuery {
  return {
    sort: choice.sort,
    filter: {
      name: choice.filterName,
      isFriendly: choice.filterEcoFriendly,
      cuisineIds: choice.filterCuisineIds,
      isFreeDelivery: choice.filterFreeDelivery ? 1 : 0,
      isPromotion: choice.filterSpecialOffer ? 1 : 0,
      isFeaturedNewest: choice.isFeaturedNewest,
      isFeaturedSpecialOffer: choice.isFeaturedSpecialOffer,
      isFeaturedFreeDelivery: choice.isFeaturedFreeDelivery,
      filterId: choice.filterId,
      isAcceptPickup: choice.isAcceptPickup ? 1 : 0,
    },
    perPage,
    latitude: location?.latitude,
    longitude: location?.longitude,
  };
}

/** The stores of one service, as they were sorted and filtered. */
export function useStoreListApi(parameters: Parameters, { enabled = true } = {}) {
  const { serviceId } = parameters;
  const stores = toQuery(parameters);
  const list = usePagedQuery({
    queryKey: ["infiniteQueryStoreList", String(serviceId), JSON.stringify(stores)],
    // The page number is added only here: in the key it would make each page a list of its own.
    fetchPage: ({ number }, signal) =>
      StoreApi.find(serviceId, { ...stores, page: number }, signal),
    idOf: ({ store_id }) => store_id,
    enabled,
  });
  return { ...list, sortListing: useSortListing(list.first) };
}
