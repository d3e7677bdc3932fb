/*
 * Loads banners page by page and hands them over as one envelope with a single joined list.
 */
import { type InfiniteData, keepPreviousData, useInfiniteQuery } from "@tanstack/react-query";

import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { buildPage } from "@/core/utils/buildPage";
import { type BannerFilter, StoreApi } from "@/screens/store/shared/StoreApi";

import type { Banner, BannerPosition } from "./Banner";

type Parameters = BannerFilter & { filterPosition: BannerPosition };

const cacheTime = 300_000;

/**
 * The other envelope fields stay those of the first page, while data grows: pages of 10 and 4
 * banners give 14.
 */
const joinPages = ({ pages }: InfiniteData<ApiEnvelope<Banner[]>>) => ({
  ...pages[0],
  data: pages.flatMap(({ data }) => data),
});

/** The banners of one position at a place, page by page. */
export function useStoreBannerV2(parameters: Parameters, { enabled = true } = {}) {
  // A missing location or a coordinate of 0 keeps the query switched off.
  const { latitude, longitude } = parameters.location ?? {};
  const query = useInfiniteQuery({
    queryKey: ["infiniteQueryStoreBannerV2", JSON.stringify(parameters)],
    initialPageParam: 1,
    queryFn: ({ pageParam: page, signal }) => StoreApi.bannersV2({ ...parameters, page }, signal),
    // The envelope is wrapped because buildPage reads it from under data.
    getNextPageParam: (body) => buildPage({ data: body }),
    select: joinPages,
    enabled: enabled && !!latitude && !!longitude,
    staleTime: cacheTime,
    gcTime: cacheTime,
    placeholderData: keepPreviousData,
  });
  // Callers can read data.data at once, as it is an empty list before the first answer.
  const { data = { data: [] }, isLoading, isFetched, hasNextPage, fetchNextPage } = query;
  const { isFetchingNextPage, refetch } = query;
  return { data, isLoading, isFetched, hasNextPage, fetchNextPage, isFetchingNextPage, refetch };
}
