/*
 * Measures ways made of positions and finds the point a given distance along one. Lengths are sums
 * over neighbouring pairs, and `walk` uses up its metres over the same pairs with the same
 * `distance`, so a walk of `lengthOf(way)` metres ends at the last point, give or take rounding.
 * Bearings come from `turn`, which treats each leg as flat.
 */
import { distance, type Position, route } from "./world";

/** Metres along a way. */
export const lengthOf = (way: Position[]) =>
  way.slice(1).reduce((sum, point, index) => sum + distance(way[index]!, point), 0);

/** Metres by road. */
export const lengthOfRoad = (from: Position, to: Position) => lengthOf(route(from, to));

/**
 * Degrees clockwise from north, from 0 up to but not including 360. A degree of longitude shrinks
 * towards the poles, hence the cosine. Due west gives -90 from `atan2`, which the last step turns
 * into 270; two equal points give 0.
 */
const turn = (from: Position, to: Position) => {
  const east = (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180);
  return ((Math.atan2(east, to.latitude - from.latitude) * 180) / Math.PI + 360) % 360;
};

/** The place on the way after so many metres, and where it leads from there. */
export function walk(way: Position[], metres: number) {
  // What is still to be walked from the start of the current leg. With legs of 100 and 50 metres,
  // a walk of 120 leaves 20 for the second leg, so the place is 20 / 50 = 0.4 of the way along it.
  let left = metres;
  // `slice(1)` shifts the list by one, so `index` points at the leg's start in `way` while `to` is
  // its end.
  for (const [index, to] of way.slice(1).entries()) {
    const from = way[index]!;
    const length = distance(from, to);
    // Being strict, this skips a leg of zero length, which would otherwise divide by zero. A walk
    // that ends exactly on a corner takes the bearing of the next leg.
    if (left < length) {
      const mix = (one: number, other: number) => one + ((other - one) * left) / length;
      return {
        latitude: mix(from.latitude, to.latitude),
        longitude: mix(from.longitude, to.longitude),
        bearing: turn(from, to),
      };
    }
    left -= length;
  }
  // Reached when the metres use up the whole way: the last point, still facing along the last leg.
  // A way of one point is compared with itself and gets bearing 0; an empty way would throw, so
  // callers must pass at least one point.
  return { ...way.at(-1)!, bearing: turn(way.at(-2) ?? way.at(-1)!, way.at(-1)!) };
}
