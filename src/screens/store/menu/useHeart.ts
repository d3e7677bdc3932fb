import { queryOptions, useQuery } from "@tanstack/react-query";

import type { AllParams } from "@/core/navigation";
import { type Id, sameId } from "@/core/utils/sameId";

import { hasHeartInDetail, useFavorites } from "../shared/favorites/useFavorites";
import type { MenuOrigin } from "../shared/product/MenuOrigin";
import { StoreApi } from "../shared/StoreApi";

type Opened = Pick<AllParams["StoreItemListingScreen"], "store" | "onFavoriteChange">;

const favoritesQuery = (serviceId: Id, deliveryMethod?: string) =>
  queryOptions({
    queryKey: ["store-hearts", String(serviceId), deliveryMethod],
    queryFn: ({ signal }) =>
      StoreApi.getFavoriteStores(serviceId, { deliveryMethod, perPage: 100 }, signal),
    // Hearts of other screens change it.
    gcTime: 0,
  });

/**
 * The heart of a store in its menu. The list that led here knows it. Otherwise the store's own answer
 * tells it for deliveries, and the person's favourites for other ways to get things.
 */
export function useHeart({ store, serviceId, deliveryMethod }: MenuOrigin, opened: Opened) {
  const favorites = useFavorites(deliveryMethod);
  const listed = opened.onFavoriteChange && opened.store?.is_favorite;
  const isAsked = !hasHeartInDetail(deliveryMethod) && listed === undefined;
  const { data } = useQuery({ ...favoritesQuery(serviceId, deliveryMethod), enabled: isAsked });
  const isAmongFavorites = data?.data.some(({ store_id }) => sameId(store_id, store.store_id));
  const told = hasHeartInDetail(deliveryMethod) ? store.is_favorite : (listed ?? isAmongFavorites);
  const liked = { ...store, is_favorite: told };
  return {
    isFavorite: favorites.isFavorite(liked),
    toggleFavorite: () => favorites.toggle(liked, opened.onFavoriteChange),
  };
}
