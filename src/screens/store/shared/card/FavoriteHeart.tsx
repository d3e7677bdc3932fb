/*
 * Draws a heart that keeps no state of its own. Whether the store is a favourite and whether it is
 * busy are asked of the `favorites` passed in, and a press is handed back to them, so hearts with
 * the same `favorites` agree.
 */
import { Icon } from "@/components/Icon";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { StoreRecord } from "@/core/store/records";

import type { Favorites } from "./useFavorites";

interface Props {
  store: StoreRecord;
  favorites: Favorites;
  /** Places it. */
  className?: string;
}

/** Above a picture: keeps the store among the person's favourites, or no longer. */
export function FavoriteHeart({ store, favorites, className }: Props) {
  const translate = useTranslate();
  const isFavorite = favorites.isFavorite(store);
  // Dims the heart to half its opacity but doesn't disable it: a press still reaches `toggle`.
  const isBusy = favorites.isBusy(store);
  return (
    <TouchableOpacity
      role="checkbox"
      aria-label={translate("favorites")}
      aria-checked={isFavorite}
      aria-busy={isBusy}
      className={cn("size-11 items-center justify-center", className)}
      onPress={() => favorites.toggle(store)}
    >
      <Icon
        set="Ionicons"
        name="heart"
        size={22}
        color={isFavorite ? BaseTheme.colors.secondary : "white"}
        className={cn("drop-shadow", isBusy && "opacity-50")}
      />
    </TouchableOpacity>
  );
}
