import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";
import { minute } from "@/core/utils/durations";

import { useAdHearts } from "../cards/useAdHearts";
import { marketKeys } from "../parts/keys";
import { MarketApi } from "../parts/MarketApi";
import { useReactionTypes } from "../parts/useReactionTypes";

const recent = { sort: "-created", per_page: 20 };

const recentQuery = queryOptions({
  queryKey: marketKeys.ads("recent", recent),
  queryFn: ({ signal }) => MarketApi.getAdsList(recent, signal),
});

/** The featured and the newest ads, with their hearts. */
export function useMarketHome() {
  const cache = useQueryClient();
  const recentAds = useQuery(recentQuery);
  const featured = usePagedQuery({
    queryKey: marketKeys.featured,
    fetchPage: ({ number }, signal) =>
      MarketApi.getListFeature({ per_page: 20, page: number }, signal),
    idOf: (ad) => ad.id,
    staleTime: 10 * minute,
  });
  useReactionTypes(featured.first);

  const ask = (queryKey: readonly unknown[]) => () => cache.invalidateQueries({ queryKey });
  return {
    recentAds,
    recentHearts: useAdHearts(recentAds.data, ask(recentQuery.queryKey)),
    featured,
    featuredHearts: useAdHearts(featured.first, ask(marketKeys.featured)),
  };
}
