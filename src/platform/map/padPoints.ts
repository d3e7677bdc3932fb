import type { Coordinate } from "../location";

/** Degrees, about 200 metres. */
const least = 0.002;

/** The points to fit, with enough around a single place to recognise it. */
export function padPoints(points: Coordinate[]): Coordinate[] {
  const latitudes = points.map(({ latitude }) => latitude);
  const longitudes = points.map(({ longitude }) => longitude);
  const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)];
  const [west, east] = [Math.min(...longitudes), Math.max(...longitudes)];
  if (!points.length || Math.max(north - south, east - west) >= least) return points;
  const [latitude, longitude] = [(south + north) / 2, (west + east) / 2];
  return [-least / 2, least / 2].map((step) => ({
    latitude: latitude + step,
    longitude: longitude + step,
  }));
}
