import type { Coordinate } from "@/platform/location";

import { request } from "./request";

const path = "/api/osrm/router";

const toStop = ({ latitude, longitude }: Coordinate) => ({ lat: latitude, long: longitude });

interface PlainRoads {
  /** Each has its line in Google's encoded format, with 5 digits, and its length in metres. */
  data?: { routes?: { geometry: string; distance: number }[] };
}

interface Roads {
  /** One line or several, with 6 digits. */
  data?: { shapes?: string | string[]; shape?: string };
}

export interface RoadQuestion {
  coordinates: Coordinate[];
  group_id?: string | number;
  vehicle_type_id?: string | number;
}

/** The road between points, in the order of travel. */
export const getDirections = (points: Coordinate[] = []) =>
  request.post<PlainRoads>(path, { coordinates: points.map(toStop) });

/** The same from the newer service, which also knows where a kind of vehicle may drive. */
export const getDirectionsV2 = ({ coordinates, ...vehicle }: RoadQuestion) =>
  request.post<Roads>(path, { type: "valhalla", coordinates: coordinates.map(toStop), ...vehicle });
