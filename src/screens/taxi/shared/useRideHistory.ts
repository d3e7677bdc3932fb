import { useQuery } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { Id } from "@/core/utils/sameId";

import { taxiKeys } from "./keys";
import { TaxiApi } from "./TaxiApi";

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
    queryKey: [...taxiKeys.history, isToday, filterStatuses?.join(","), perPage],
    fetchPage: ({ number }, signal) =>
      TaxiApi.getRideHistory({ filterStatuses, isToday, perPage, page: number }, signal),
    idOf: (trip) => trip.trip_id,
  });

/** A ride, running or past. */
export const useQueryTaxHistoryDetail = (tripId?: Id) =>
  useQuery({
    queryKey: taxiKeys.detail(tripId),
    queryFn: ({ signal }) => TaxiApi.getTaxiHistoryDetail(tripId!, signal),
    enabled: !!tripId,
    retry: 1,
    retryDelay: 2000,
  });
