import { keepPreviousData, useQuery, useQueryClient } from "@tanstack/react-query";

import { type BannerFilter, StoreApi } from "@/screens/store/shared/StoreApi";

import type { BannerPosition } from "./Banner";

type Parameters = BannerFilter & { filterPosition?: BannerPosition[] };

/** The banners of some positions. While the caller's `location` is still undefined, it waits. */
export function useStoreBanner(parameters: Parameters = {}, { enabled = true } = {}) {
  const { filterPosition, location, serviceId, spotlightId, deliveryMethod, perPage } = parameters;
  const isWaiting = "location" in parameters && location === undefined;
  const client = useQueryClient();
  const queryKey = [
    "store-banners",
    deliveryMethod,
    JSON.stringify(filterPosition),
    location?.latitude,
    location?.longitude,
    perPage,
    serviceId,
    spotlightId,
  ];
  const { data, failureReason, isFetching, isFetched, isSuccess, refetch } = useQuery({
    queryKey,
    queryFn: ({ signal }) => StoreApi.banners(parameters, signal),
    enabled: enabled && !isWaiting,
    staleTime: 600_000,
    retry: 3,
    retryDelay: 6000,
    placeholderData: keepPreviousData,
  });
  return {
    banners: data,
    loading: isFetching && !data,
    /** Why there are none. The query goes on trying for a while. */
    error: data ? null : failureReason,
    /** Asks at once, also while the query waits for its next try. */
    async reload() {
      await client.cancelQueries({ queryKey, exact: true });
      await refetch();
    },
    isFetched,
    isSuccess,
  };
}
