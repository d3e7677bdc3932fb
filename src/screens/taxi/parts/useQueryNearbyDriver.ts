import { useIsFocused } from "@react-navigation/native";
import { keepPreviousData, useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { taxiKeys } from "../shared/keys";
import { standsOf } from "../shared/nearby";
import { TaxiApi } from "../shared/TaxiApi";

interface Params extends Partial<Coordinate> {
  vehicleId?: Id;
  group_id?: Id;
}

/** The free drivers around a point, asked for again and again while the screen shows. */
export function useQueryNearbyDriver({ latitude, longitude, vehicleId, group_id }: Params) {
  const isFocused = useIsFocused();
  const point = latitude && longitude ? { latitude, longitude } : undefined;
  return useQuery({
    queryKey: taxiKeys.nearby(point, vehicleId, group_id),
    async queryFn({ signal }) {
      const answer = await TaxiApi.getNearByDrivers({ ...point!, vehicleId, group_id }, signal);
      return {
        availableDrivers: answer.data,
        able_to_dispatch: answer.able_to_dispatch,
        pin_points: standsOf(answer),
      };
    },
    enabled: isFocused && Boolean(vehicleId || group_id) && Boolean(point),
    refetchInterval: 15_000,
    placeholderData: keepPreviousData,
    retry: 2,
    retryDelay: (failures) => 3000 * (failures + 1),
  });
}
