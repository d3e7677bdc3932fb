/*
 * Fetches an ad before showing it, and stays on the current screen with an error if there is none.
 */
import { useQueryClient } from "@tanstack/react-query";

import { useSubmit } from "@/core/hooks/useSubmit";
import { translateSync } from "@/core/i18n/I18n";
import { useMainStackNavigation } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import { marketKeys } from "../parts/keys";
import { MarketApi } from "../parts/MarketApi";

/** Opens an ad once it has come, so that one which is gone says so here. */
export function useOpenAd() {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const cache = useQueryClient();
  const { submit, ...status } = useSubmit();

  const openAd = (id: Id) =>
    submit(async () => {
      const ad = await MarketApi.adsDetail(id);
      if (!ad) throw new Error(translateSync("msg_ads_not_avalible"));
      // The person may have left while the ad was loading; a screen pushed now would interrupt
      // them elsewhere.
      if (!navigation.isFocused()) return;
      // Stored before the push, so the ad is already cached under its detail key when the next
      // screen mounts.
      cache.setQueryData(marketKeys.detail(ad.id), ad);
      navigation.push("AdsDetail", { id: ad.id, category_id: ad.category_id });
    });

  return { openAd, status: { ...status, position: "BOTTOM", duration: 7000 } as const };
}
