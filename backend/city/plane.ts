/*
 * Turns positions into metres on a flat map and back, and does the geometry on that map. Other
 * code converts with toSpot, reckons in metres, and returns with toPoint. The scales are fixed, so
 * the results hold near the origin.
 */
import type { Point } from "./geography";

/** Metres east and south of the Independence Monument, for reckoning on a flat map. */
export interface Spot {
  x: number;
  y: number;
}

const origin: Point = [11.5564, 104.9282];
const metresNorth = 110_600;
const metresEast = 109_100;

/**
 * y grows southwards, as on a screen: latitude 11.5464 lies 0.01 degrees south of the origin, so y
 * is about 1106.
 */
export const toSpot = ([latitude, longitude]: Point): Spot => ({
  x: (longitude - origin[1]) * metresEast,
  y: (origin[0] - latitude) * metresNorth,
});

export const toPoint = ({ x, y }: Spot): Point => [
  origin[0] - y / metresNorth,
  origin[1] + x / metresEast,
];

/**
 * A share below 0 or above 1 gives a spot beyond the ends.
 */
export const between = (a: Spot, b: Spot, share: number): Spot => ({
  x: a.x + (b.x - a.x) * share,
  y: a.y + (b.y - a.y) * share,
});

export const distance = (a: Spot, b: Spot) => Math.hypot(b.x - a.x, b.y - a.y);

/** How far along a line, from 0 to 1, the spot nearest to another lies. */
export function nearestShare(a: Spot, b: Spot, spot: Spot) {
  const [dx, dy] = [b.x - a.x, b.y - a.y];
  // For a line from (0, 0) to (10, 0) and the spot (4, 3) this is 40 / 100 = 0.4. The 1 avoids
  // dividing by zero when both ends coincide.
  const share = ((spot.x - a.x) * dx + (spot.y - a.y) * dy) / (dx * dx + dy * dy || 1);
  return Math.min(Math.max(share, 0), 1);
}

/** Where two lines cross, as shares of each. */
export function crossing(a: Spot, b: Spot, c: Spot, d: Spot): [number, number] | undefined {
  const [abx, aby, cdx, cdy] = [b.x - a.x, b.y - a.y, d.x - c.x, d.y - c.y];
  const cross = abx * cdy - aby * cdx;
  // Parallel lines have no single crossing, even if they overlap.
  if (!cross) return undefined;
  const first = ((c.x - a.x) * cdy - (c.y - a.y) * cdx) / cross;
  const second = ((c.x - a.x) * aby - (c.y - a.y) * abx) / cross;
  return Math.min(first, second) >= 0 && Math.max(first, second) <= 1 ? [first, second] : undefined;
}

export function isInside(spot: Spot, corners: Spot[]) {
  let inside = false;
  corners.forEach((a, index) => {
    // For index 0 this is the last corner, which closes the outline.
    const b = corners.at(index - 1)!;
    const crosses =
      a.y > spot.y !== b.y > spot.y && spot.x < ((b.x - a.x) * (spot.y - a.y)) / (b.y - a.y) + a.x;
    if (crosses) inside = !inside;
  });
  return inside;
}
