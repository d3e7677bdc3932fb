import { Icon } from "@/components/Icon";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { MarketPost } from "../shared/MarketPost";
import type { AdHearts } from "./useAdHearts";

/** Keeps the ad among the person's favourites, or no longer. */
export function AdHeart({ ad, hearts }: { ad: MarketPost; hearts: AdHearts }) {
  const translate = useTranslate();
  const isFavorite = hearts.isFavorite(ad);
  const isBusy = hearts.isBusy(ad);
  return (
    <TouchableOpacity
      role="checkbox"
      aria-label={translate("favorites")}
      aria-checked={isFavorite}
      aria-busy={isBusy}
      className="absolute top-0 right-0 size-11 items-center justify-center"
      onPress={() => hearts.toggle(ad)}
    >
      <Icon
        set="Ionicons"
        name={isFavorite ? "heart" : "heart-outline"}
        size={24}
        color={isFavorite ? BaseTheme.colors.danger : BaseTheme.colors.grey}
        className={isBusy ? "opacity-40" : undefined}
      />
    </TouchableOpacity>
  );
}
