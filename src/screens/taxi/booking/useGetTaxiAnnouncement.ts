import { useQuery } from "@tanstack/react-query";

import { parseErrorSync } from "@/core/utils/ErrorUtils";
import type { Coordinate } from "@/platform/location";

import { taxiKeys } from "../shared/keys";
import { TaxiApi } from "../shared/TaxiApi";

/** What passengers should know where they are. */
export const useGetTaxiAnnouncement = (position?: Coordinate) => {
  const point = position && { latitude: position.latitude, longitude: position.longitude };
  return useQuery({
    queryKey: taxiKeys.announcement(point),
    queryFn: ({ signal }) => TaxiApi.getTaxiAnnouncement(point!, signal),
    enabled: Boolean(point),
    retry: (failures, error) => failures < 3 && parseErrorSync(error).status !== 404,
    retryDelay: 3000,
  });
};
