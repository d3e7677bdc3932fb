import { useRowState } from "@/components/lists/useRowState";
import type { StoreRecord } from "@/core/store/records";

import { StoreApi } from "../StoreApi";

export type Favorites = ReturnType<typeof useFavorites>;

/** A store's own answer tells the hearts of deliveries only. */
export const hasHeartInDetail = (deliveryMethod?: string) =>
  !deliveryMethod || deliveryMethod === "delivery";

/** A store that its own answer told, also one that the cart has kept, without a heart of deliveries. */
export const withOwnHeart = (store: StoreRecord, deliveryMethod?: string): StoreRecord =>
  hasHeartInDetail(deliveryMethod) ? store : { ...store, is_favorite: undefined };

/**
 * The hearts of a list's stores, or of a single one. Each method of delivery has its own favourites.
 * @param answer What the stores came with, such as `list.first`.
 */
export function useFavorites(deliveryMethod?: string, answer?: unknown) {
  const hearts = useRowState<boolean>(answer);
  const find = ({ store_id, is_favorite }: StoreRecord) => hearts.get(store_id) ?? is_favorite;
  const isFavorite = (store: StoreRecord) => !!find(store);
  return {
    /** Undefined where nobody has told yet. */
    find,
    isFavorite,
    isBusy: ({ store_id }: StoreRecord) => hearts.isBusy(store_id),
    /** @param onChange Hears the server's yes. */
    toggle(store: StoreRecord, onChange?: (isFavorite: boolean) => void) {
      const change = { storeId: store.store_id, isFavorite: !isFavorite(store), deliveryMethod };
      void hearts.change(store.store_id, change.isFavorite, async () => {
        await StoreApi.toggleFavorite(change);
        onChange?.(change.isFavorite);
      });
    },
    /** What has been changed in the store's menu. */
    learn: ({ store_id }: StoreRecord, isOn: boolean) => hearts.set(store_id, isOn),
  };
}
