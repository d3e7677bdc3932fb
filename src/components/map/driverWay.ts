/*
 * Turns two fixes of a driver into the points to play between them. Both finders settle short
 * distances themselves and leave longer ones to `drive`, which asks for the road and cuts it into
 * small steps. Where the road fails or is too long, a single point at the new fix takes its place.
 */
import { getDirections, getDirectionsV2 } from "@/core/api/RoadApi";
import type { DriverLocation } from "@/core/api/TrackingApi";
import {
  decodeForDirections,
  decodeForDirectionV2,
  distanceInMeters,
} from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";

import { headingOf } from "./driverHeading";
import type { DriverPoint } from "./DriverMarker";
import { MapUtils } from "./MapUtils";

/** How a driver gets from one fix to the next. */
export type FindWay = (from: DriverLocation, to: DriverLocation) => Promise<DriverPoint[]>;

export const toPoint = (fix: DriverLocation): DriverPoint => ({
  latitude: fix.latitude,
  longitude: fix.longitude,
  time: fix.time,
  bearing: headingOf(fix),
});

const mix = (from: number, to: number, share: number) => from + (to - from) * share;

/** Points every so many metres on the way, the last of them at its end. */
function walk(from: Coordinate, to: Coordinate, metres: number): DriverPoint[] {
  // Rounding up shortens the steps so that they fit: 10 metres at 3 gives 4 steps of 2.5. Equal
  // ends give no points.
  const count = Math.ceil(distanceInMeters(from, to) / metres);
  const bearing = MapUtils.bearing(from, to);
  return Array.from({ length: count }, (_, index) => ({
    latitude: mix(from.latitude, to.latitude, (index + 1) / count),
    longitude: mix(from.longitude, to.longitude, (index + 1) / count),
    bearing,
  }));
}

const legsOf = (road: Coordinate[]) =>
  road.slice(1).map((point, index) => [road[index]!, point] as const);

/** Along the road. A long way round says that the driver went elsewhere: then it is a jump. */
async function drive(
  from: DriverLocation,
  to: DriverLocation,
  findRoad: () => Promise<Coordinate[]>,
  longestDetour: number,
) {
  // A failed request becomes an empty road, and so a jump, instead of an error for the player.
  const legs = legsOf(await findRoad().catch(() => []));
  const length = legs.reduce((sum, leg) => sum + distanceInMeters(...leg), 0);
  // A road of 111 metres between fixes 33 metres apart is 3.3 times as long, which is over the 2.5
  // of orders. Callers rule out a distance of 0 beforehand.
  if (!length || length / distanceInMeters(from, to) > longestDetour) return [toPoint(to)];
  // Points of `walk` carry no time, so they all get that of the new fix.
  return legs.flatMap((leg) => walk(...leg, 1.5)).map((point) => ({ ...point, time: to.time }));
}

/**
 * The same place twice adds nothing to play, and up to 30 metres is one jump without a request.
 */
export const findOrderWay: FindWay = async (from, to) => {
  const distance = distanceInMeters(from, to);
  if (!distance) return [];
  if (distance <= 30) return [toPoint(to)];
  const findRoad = async () => {
    const { data } = await getDirections([from, to]);
    return data?.routes?.flatMap(({ geometry }) => decodeForDirections(geometry)) ?? [];
  };
  return drive(from, to, findRoad, 2.5);
};

/**
 * Unlike for orders, a taxi on the same spot still gets a point, so a new bearing shows. Below 50
 * metres it goes in a straight line, without a request.
 */
export const findTripWay: FindWay = async (from, to) => {
  const distance = distanceInMeters(from, to);
  if (!distance) return [toPoint(to)];
  if (distance < 50) return walk(from, to, 3).map((point) => ({ ...point, time: to.time }));
  const findRoad = async () => {
    const { data } = await getDirectionsV2({ coordinates: [from, to] });
    return decodeForDirectionV2(data?.shapes ?? data?.shape);
  };
  return drive(from, to, findRoad, 2);
};
