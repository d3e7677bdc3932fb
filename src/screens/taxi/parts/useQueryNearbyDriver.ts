/*
 * Polls the server for the drivers near a point, every 15 seconds while the screen has focus. The
 * query builder turns the parameters into a cache key, a request and the conditions for asking;
 * the hook adds focus as one more condition. While a new point is being asked for, the drivers of
 * the previous one stay as placeholder data.
 */
import { useIsFocused } from "@react-navigation/native";
import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { second } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { standsOf } from "../shared/nearby";
import { TaxiApi } from "../shared/TaxiApi";

interface Params extends Partial<Coordinate> {
  vehicleId?: Id;
  group_id?: Id;
}

/**
 * Ids 5 and "5" share one cache entry, and a missing id stays missing instead of becoming text.
 */
const toText = (id?: Id) => (id == null ? id : String(id));

function nearbyQuery({ latitude, longitude, vehicleId, group_id }: Params) {
  const point = latitude && longitude ? { latitude, longitude } : undefined;
  return queryOptions({
    queryKey: [
      "queryNearbyDriver",
      point?.latitude,
      point?.longitude,
      toText(vehicleId),
      toText(group_id),
    ],
    async queryFn({ signal }) {
      const answer = await TaxiApi.getNearByDrivers({ ...point!, vehicleId, group_id }, signal);
      return {
        availableDrivers: answer.data,
        able_to_dispatch: answer.able_to_dispatch,
        pin_points: standsOf(answer),
      };
    },
    enabled: Boolean(vehicleId || group_id) && Boolean(point),
    refetchInterval: 15 * second,
    placeholderData: keepPreviousData,
    retry: 2,
    // The count of failures starts at 0, so the two retries wait 3 and then 6 seconds.
    retryDelay: (failures) => 3 * second * (failures + 1),
  });
}

/** The free drivers around a point, asked for again and again while the screen shows. */
export function useQueryNearbyDriver(params: Params) {
  const isFocused = useIsFocused();
  const query = nearbyQuery(params);
  return useQuery({ ...query, enabled: isFocused && query.enabled });
}
