import { queryOptions, useQuery } from "@tanstack/react-query";

import { queryClient } from "@/core/queryClient";

import { TaxiApi } from "./TaxiApi";

/**
 * The running trip, null when there is none, and nothing while nobody knows. It is only fetched when
 * someone refetches it; when that fails, what was known stays.
 */
const runningTripQuery = queryOptions({
  queryKey: ["queryActiveTaxiTrip"],
  queryFn: ({ signal }) => TaxiApi.getCurrentTaxiTrip(signal),
  enabled: false,
});

export const useGetActiveTaxiTrip = () => useQuery(runningTripQuery);

/** Asks the server. Without an answer it is the trip that was known. */
export const findRunningTrip = () =>
  queryClient
    .fetchQuery({ ...runningTripQuery, retry: false })
    .catch(() => queryClient.getQueryData(runningTripQuery.queryKey));

/** For the app's start: asks the server, unless somebody has done so. */
export const prefetchRunningTrip = () =>
  queryClient.prefetchQuery({ ...runningTripQuery, staleTime: Infinity });

/** The trip has ended or was cancelled. An answer from before must not bring it back. */
export function endRunningTrip() {
  const { queryKey } = runningTripQuery;
  void queryClient.cancelQueries({ queryKey });
  queryClient.setQueryData(queryKey, null);
}
