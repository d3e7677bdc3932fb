/*
 * Reads the taxi stands as a cached query under one key, passing on the signal that cancels its
 * request.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { TaxiStopApi } from "./TaxiStopApi";

const standsQuery = queryOptions({
  queryKey: ["get-taxi-stands"],
  queryFn: ({ signal }) => TaxiStopApi.getTaxiStands(signal),
  retry: 1,
  retryDelay: 2000,
});

export const useTaxiStands = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({ ...standsQuery, enabled });
