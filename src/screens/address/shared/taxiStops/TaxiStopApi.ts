import { listOf, recordOf } from "@/core/api/answers";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { moveToNearestLocation, type SuggestLocation, suggestLocationMapper } from "./geofence";

/** The ends of a ride, each with a service area of its own. */
export type LocationType = "pickUp" | "dropOff";

export interface TaxiStand {
  id?: Id;
  address: string;
  latitude: number | string;
  longitude: number | string;
  image?: string | null;
}

export interface TaxiStands {
  locations: TaxiStand[];
  /** The picture that marks a stand. */
  pin_image: string;
}

const taxi = "/api/v1/customer/taxi";

/** People go on without a stop's suggestion that takes longer. */
const shortTimeout = 3000;

/** Where taxis stop, which the address map shows, too. */
export const TaxiStopApi = {
  async getTaxiStands(signal?: AbortSignal) {
    const { data } = await request.get<{ data: TaxiStands }>(`${taxi}/stand`, { signal });
    return { ...recordOf<TaxiStands>(data), locations: listOf<TaxiStand>(data.locations) };
  },

  /** The service area around a point. */
  async getSuggestLocation(
    { latitude, longitude, vehicle_id }: Coordinate & { vehicle_id?: Id },
    signal?: AbortSignal,
  ): Promise<SuggestLocation> {
    const query = { latitude, longitude, vehicle_id };
    const path = `${taxi}/suggest/location`;
    const options = { query, dropEmpty: true, signal, timeout: shortTimeout };
    const { data } = await request.get<{ data?: unknown }>(path, options);
    const area = suggestLocationMapper(data ? listOf(data) : []);
    const nearestLocation = moveToNearestLocation({
      currentLocation: { latitude, longitude },
      locations: area.locations,
      polygonCoords: area.polygonCoords.coordinate,
    });
    return { ...area, nearestLocation };
  },
};

/** The key of the question for a suggested stop. */
export const suggesting = ["querySuggestLocation"];
