/*
 * Ties one store to the favourites its list shares: whether the heart is on or busy is read from
 * there, and a press toggles it there, so no state is held here.
 */
import { HeartButton } from "@/components/buttons/HeartButton";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { StoreRecord } from "@/core/store/records";

import type { Favorites } from "./useFavorites";

interface Props {
  store: StoreRecord;
  favorites: Favorites;
  /** Places it. */
  className?: string;
}

/** Above a picture. */
export const FavoriteHeart = ({ store, favorites, className }: Props) => (
  <HeartButton
    isOn={favorites.isFavorite(store)}
    isBusy={favorites.isBusy(store)}
    colors={[BaseTheme.colors.secondary, "white"]}
    className={className}
    onPress={() => favorites.toggle(store)}
  />
);
