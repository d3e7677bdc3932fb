import { queryOptions, useQuery } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";
import { second } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import { TaxiApi } from "./TaxiApi";

/** All lists of past rides begin with it. */
export const rideHistoryKey = ["infiniteQueryRideHistory"];

interface Filter {
  /** Values of `TaxiStatus`; all when absent. */
  filterStatuses?: string[];
  isToday?: boolean;
  perPage?: number;
}

/** The person's rides, for a `PagedList`. */
export const useInfiniteQueryRideHistory = (
  { filterStatuses, isToday, perPage }: Filter = {},
  options: { enabled?: boolean } = {},
) =>
  usePagedQuery({
    ...options,
    queryKey: [...rideHistoryKey, isToday, filterStatuses?.join(","), perPage],
    fetchPage: ({ number }, signal) =>
      TaxiApi.getRideHistory({ filterStatuses, isToday, perPage, page: number }, signal),
    idOf: (trip) => trip.trip_id,
  });

/** A ride, running or past. */
export const rideQuery = (tripId?: Id) =>
  queryOptions({
    queryKey: ["queryTaxiHistoryDetail", String(tripId ?? "")],
    queryFn: ({ signal }) => TaxiApi.getTaxiHistoryDetail(tripId!, signal),
    enabled: !!tripId,
    retry: 1,
    retryDelay: 2 * second,
  });

export const useQueryTaxHistoryDetail = (tripId?: Id) => useQuery(rideQuery(tripId));
