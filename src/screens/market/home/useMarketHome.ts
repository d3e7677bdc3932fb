/*
 * Loads the two lists of ads on the market's home and pairs each with its hearts. Both heart hooks
 * get the same refresh callback.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";
import { minute } from "@/core/utils/durations";

import { useAdHearts } from "../cards/useAdHearts";
import { marketKeys } from "../parts/keys";
import { MarketApi } from "../parts/MarketApi";
import { useReactionTypes } from "../parts/useReactionTypes";
import { useRefreshAd } from "../parts/useRefreshAd";

/**
 * Used for both the key and the request, so the cached list can't differ from what was asked for.
 */
const recent = { sort: "-created", per_page: 20 };

const recentQuery = queryOptions({
  queryKey: marketKeys.ads("recent", recent),
  queryFn: ({ signal }) => MarketApi.getAdsList(recent, signal),
});

/** The featured and the newest ads, with their hearts. Some ads are both. */
export function useMarketHome() {
  const refreshAds = useRefreshAd();
  const recentAds = useQuery(recentQuery);
  // Loaded page by page, 20 ads at a time, and taken as fresh for ten minutes.
  const featured = usePagedQuery({
    queryKey: marketKeys.featured,
    fetchPage: ({ number }, signal) =>
      MarketApi.getListFeature({ per_page: 20, page: number }, signal),
    idOf: (ad) => ad.id,
    staleTime: 10 * minute,
  });
  useReactionTypes(featured.first);

  // The callbacks are wrapped so that refreshAds is called without an id, whatever arguments
  // useAdHearts passes.
  return {
    recentAds,
    recentHearts: useAdHearts(recentAds.data, () => refreshAds()),
    featured,
    featuredHearts: useAdHearts(featured.first, () => refreshAds()),
  };
}
