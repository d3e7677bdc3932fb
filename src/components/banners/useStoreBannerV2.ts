/*
 * Gives usePagedQuery a key made from the whole parameter object, a fetch for one page and an id
 * for each banner.
 */
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { minute } from "@/core/utils/durations";

import type { BannerPosition } from "./Banner";
import { BannerApi, type BannerFilter } from "./BannerApi";

type Parameters = BannerFilter & { filterPosition: BannerPosition };

const cacheTime = 5 * minute;

/** The banners of one position at a place, page by page. */
export function useStoreBannerV2(parameters: Parameters, { enabled = true } = {}) {
  // Without a location both are undefined, which keeps the query disabled.
  const { latitude, longitude } = parameters.location ?? {};
  return usePagedQuery({
    queryKey: ["infiniteQueryStoreBannerV2", JSON.stringify(parameters)],
    // `page` follows the spread, so the page asked for wins.
    fetchPage: ({ number }, signal) => BannerApi.bannersV2({ ...parameters, page: number }, signal),
    idOf: ({ id }) => id,
    enabled: enabled && !!latitude && !!longitude,
    staleTime: cacheTime,
    gcTime: cacheTime,
  });
}
