import { useRowState } from "@/components/lists/useRowState";

import { MarketApi } from "../parts/MarketApi";
import type { MarketPost } from "../parts/MarketPost";

/**
 * The hearts of a list of ads, held beside it.
 * @param answer What the list was told last: a new one replaces the changes.
 */
export function useAdHearts(answer: unknown, onChanged?: () => unknown) {
  const changes = useRowState<boolean>(answer);
  const isFavorite = (ad: MarketPost) => changes.get(ad.id) ?? !!ad.is_favorited;
  return {
    isFavorite,
    isBusy: (ad: MarketPost) => changes.isBusy(ad.id),
    toggle(ad: MarketPost) {
      const wasFavorite = isFavorite(ad);
      const change = wasFavorite ? MarketApi.deleteFavorite : MarketApi.addFavorite;
      void changes.change(ad.id, !wasFavorite, async () => {
        await change(ad.id);
        onChanged?.();
      });
    },
  };
}

export type AdHearts = ReturnType<typeof useAdHearts>;
