import { covertLatLng, distanceInMeters, type LoosePoint } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";

/** A service area: where taxis may stop inside it. */
interface Geofence {
  name?: string | null;
  geofence?: LoosePoint[] | null;
  locations?: LoosePoint[] | null;
}

export interface SuggestLocation {
  /** Where taxis like to stop. */
  locations?: Coordinate[];
  /** The area's outline. */
  polygonCoords?: { coordinate: Coordinate[]; name: string };
  /** The stop nearest to the point that was asked about, if that lies inside. In kilometres. */
  nearestLocation?: Coordinate & { distance: number };
}

/** Several areas become one. */
export const suggestLocationMapper = (list: Geofence[] = []) => ({
  locations: list.flatMap(({ locations }) => (locations ?? []).map(covertLatLng)),
  polygonCoords: {
    coordinate: list.flatMap(({ geofence }) => (geofence ?? []).map(covertLatLng)),
    name: list[0]?.name ?? "",
  },
});

/** Whether a point lies inside a ring (ray casting, the even-odd rule). */
export function intersectGeofence(point?: Coordinate, ring: Coordinate[] = []) {
  if (!point) return false;
  const { latitude, longitude } = point;
  return ring.reduce((isInside, a, index) => {
    const b = ring.at(index - 1)!;
    const isBetween = a.longitude > longitude !== b.longitude > longitude;
    const share = (longitude - a.longitude) / (b.longitude - a.longitude);
    const crosses = isBetween && latitude < a.latitude + (b.latitude - a.latitude) * share;
    return crosses ? !isInside : isInside;
  }, false);
}

/** The stop nearest to a point inside the ring. Of equally near ones, the first. */
export function moveToNearestLocation({
  currentLocation,
  locations = [],
  polygonCoords,
}: {
  currentLocation: Coordinate;
  locations?: Coordinate[];
  polygonCoords?: Coordinate[];
}) {
  if (!intersectGeofence(currentLocation, polygonCoords)) return undefined;
  let nearest: SuggestLocation["nearestLocation"];
  for (const location of locations) {
    const distance = distanceInMeters(currentLocation, location) / 1000;
    if (distance < (nearest?.distance ?? Infinity)) nearest = { ...location, distance };
  }
  return nearest;
}
