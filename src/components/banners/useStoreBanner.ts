/*
 * Fetches banners with React Query and gives a component the list with its loading and error
 * state. The key and the fetch live in storeBannersQuery, apart from the hook, while
 * useStoreBanner decides when to run. One key covers both the fetch and the reload.
 */
import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { askAtOnce } from "@/core/queryClient";
import { minute } from "@/core/utils/durations";

import type { BannerPosition } from "./Banner";
import { BannerApi, type BannerFilter } from "./BannerApi";

type Parameters = BannerFilter & { filterPosition?: BannerPosition[] };

export function storeBannersQuery(parameters: Parameters) {
  const { filterPosition, location, serviceId, spotlightId, deliveryMethod, perPage } = parameters;
  return queryOptions({
    queryKey: [
      "store-banners",
      deliveryMethod,
      JSON.stringify(filterPosition),
      location?.latitude,
      location?.longitude,
      perPage,
      serviceId,
      spotlightId,
    ],
    queryFn: ({ signal }) => BannerApi.banners(parameters, signal),
    staleTime: 10 * minute,
    retry: 3,
    retryDelay: 6000,
  });
}

/** The banners of some positions. While the caller's `location` is still undefined, it waits. */
export function useStoreBanner(parameters: Parameters = {}, { enabled = true } = {}) {
  // An absent `location` differs from an undefined one: `{}` fetches at once, `{ location:
  // undefined }` waits.
  const isWaiting = "location" in parameters && parameters.location === undefined;
  const query = storeBannersQuery(parameters);
  const { data, failureReason, isFetching, isFetched, isSuccess } = useQuery({
    ...query,
    enabled: enabled && !isWaiting,
    placeholderData: keepPreviousData,
  });
  // While a new key is pending, keepPreviousData leaves the former key's banners in `data`, so
  // `loading` stays false and `error` null.
  return {
    banners: data,
    loading: isFetching && !data,
    /** Why there are none. The query goes on trying for a while. */
    error: data ? null : failureReason,
    reload: () => askAtOnce(query.queryKey),
    isFetched,
    isSuccess,
  };
}
