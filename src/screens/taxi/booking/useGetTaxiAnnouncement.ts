/*
 * Fetches the announcement for a position and caches it by its coordinates; without a position the
 * query stays off.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { second } from "@/core/utils/durations";
import { parseErrorSync } from "@/core/utils/ErrorUtils";
import type { Coordinate } from "@/platform/location";

import { TaxiApi } from "../shared/TaxiApi";

const announcementQuery = (position?: Coordinate) => {
  const point = position && { latitude: position.latitude, longitude: position.longitude };
  return queryOptions({
    queryKey: ["get_taxi_anouncement", JSON.stringify(point)],
    queryFn: ({ signal }) => TaxiApi.getTaxiAnnouncement(point!, signal),
    enabled: Boolean(point),
    // `failures` starts at 0, so there are at most three retries after the first attempt. A 404 is
    // final at once.
    retry: (failures, error) => failures < 3 && parseErrorSync(error).status !== 404,
    retryDelay: 3 * second,
  });
};

/** What passengers should know where they are. */
export const useGetTaxiAnnouncement = (position?: Coordinate) =>
  useQuery(announcementQuery(position));
