import { skipToken, useMutation, useQuery, useQueryClient } from "@tanstack/react-query";

import { createRace } from "@/core/utils/createRace";
import { covertLatLng, type LoosePoint, pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { intersectGeofence, moveToNearestLocation, type SuggestLocation } from "./geofence";
import { type LocationType, suggesting, TaxiStopApi } from "./TaxiStopApi";

export type { SuggestLocation } from "./geofence";

/** Screens share an end's service area, and so its questions. */
const races = { pickUp: createRace(), dropOff: createRace() };

/** The service area around an end of the ride, as the last question about it has found. */
export function useQuerySuggestLocation({ locationType }: { locationType?: LocationType }) {
  const cache = useQueryClient();
  const queryKey = [...suggesting, locationType];
  const { data } = useQuery<SuggestLocation>({ queryKey, queryFn: skipToken });
  const { mutateAsync } = useMutation({
    mutationKey: suggesting,
    mutationFn: (point: Coordinate & { vehicle_id?: Id }) => TaxiStopApi.getSuggestLocation(point),
  });

  /**
   * Finds the stop nearest to a point. A failure counts as a point outside every area. Nothing comes
   * when another point of the same end has been asked about meanwhile.
   */
  async function onMutateInsideGeofence(
    place: LoosePoint & { vehicle_id?: Id },
  ): Promise<SuggestLocation | undefined> {
    const point = pointOf(place);
    if (!point || !locationType) return undefined;
    const isLatest = races[locationType].enter();
    const held = cache.getQueryData<SuggestLocation>(queryKey);
    const ring = held?.polygonCoords?.coordinate;
    let entry: SuggestLocation;
    if (intersectGeofence(point, ring)) {
      const { locations } = held!;
      const nearestLocation = moveToNearestLocation({
        currentLocation: point,
        locations,
        polygonCoords: ring,
      });
      entry = { ...held, nearestLocation };
    } else {
      cache.setQueryData(queryKey, {}); // Nobody stops in an area that was left.
      entry = await mutateAsync({ ...covertLatLng(point), vehicle_id: place.vehicle_id }).catch(
        () => ({}),
      );
      if (!isLatest()) return undefined;
    }
    cache.setQueryData(queryKey, entry);
    return entry;
  }

  return {
    data,
    onMutateInsideGeofence,
    /** The person has settled this end: what is still asked about it no longer counts. */
    dropQuestions() {
      if (locationType) races[locationType].enter();
    },
  };
}
