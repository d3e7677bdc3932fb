/*
 * Finds the device's position, decodes routes, measures distances and hands a trip over to Google
 * Maps. A position request goes through its retries first and only then falls back on the last
 * fix, which is kept in the module and so shared by all callers. The remaining helpers keep no
 * state: they turn loose server records into numeric points, and points into distances or text.
 */
import { Linking } from "react-native";

import {
  type Coordinate,
  getCurrentLocationFallback,
  type PositionFix,
  type PositionOptions,
} from "@/platform/location";
import { openLink } from "@/platform/openLink";

/** A place as the server writes it: its coordinates may be texts, and 0 when it has none. */
export interface LoosePoint {
  latitude?: number | string | null;
  longitude?: number | string | null;
}

/** Made of numbers, with nothing else of the record. */
export const covertLatLng = ({ latitude, longitude }: LoosePoint): Coordinate => ({
  latitude: Number(latitude),
  longitude: Number(longitude),
});

/** Where a place lies, if it says so. */
export function pointOf(place?: LoosePoint | null): Coordinate | undefined {
  const point = covertLatLng(place ?? {});
  // A missing coordinate becomes NaN, and null or empty text becomes 0. Both are falsy, so a place
  // counts only when neither coordinate is 0 or unreadable.
  return point.latitude && point.longitude ? point : undefined;
}

const memoryMs = 600_000;
let lastFix: { coords: PositionFix; expireAfter: number } | undefined;

const findPosition = (options: PositionOptions) =>
  new Promise<PositionFix>((resolve, reject) => {
    const onPosition = ({ coords }: { coords: PositionFix }) => resolve(coords);
    void getCurrentLocationFallback(onPosition, reject, options);
  });

interface LocationRequest {
  options?: PositionOptions;
  /** Further attempts after a failed one. */
  retry?: number;
}

/** Rejects with a `PositionError`, unless a fix of the last ten minutes can stand in. */
export async function getCurrentLocation({
  options,
  retry = 1,
}: LocationRequest = {}): Promise<PositionFix> {
  const defaults = { timeout: 3000, enableHighAccuracy: true, maximumAge: 120_000 };
  try {
    const coords = await findPosition({ ...defaults, ...options });
    lastFix = { coords, expireAfter: Date.now() + memoryMs };
    return coords;
  } catch (error) {
    // Retries come before the remembered fix, so an old position is used only when the last
    // attempt has failed too. The innermost call decides, and its result or error passes through
    // the outer ones.
    if (retry > 0) return getCurrentLocation({ options, retry: retry - 1 });
    if (lastFix && lastFix.expireAfter >= Date.now()) return lastFix.coords;
    throw error;
  }
}

/** Reads Google's encoded polyline format. */
export function decodeForDirections(encoded: string, precision = 5): Coordinate[] {
  // A precision of 0 counts as 5. With 5 the scale is 100,000, so a stored 3,850,000 means 38.5
  // degrees.
  const scale = 10 ** (precision || 5);
  const points: Coordinate[] = [];
  let index = 0;
  // Reads one signed number and moves `index` past it. Each character carries five bits, lowest
  // group first, and the bit 0x20 says that more follow. The lowest bit of the result is the sign:
  // "A" gives 2 and so 1, "@" gives 1 and so -1. Past the end of the text, NaN adds no bits and
  // ends the loop.
  const next = () => {
    let value = 0;
    for (let shift = 0, more = true; more; shift += 5) {
      const chunk = encoded.charCodeAt(index++) - 63;
      value |= (chunk & 0x1f) << shift;
      more = chunk >= 0x20;
    }
    return value & 1 ? ~(value >> 1) : value >> 1;
  };
  // Each pair is the difference from the point before, so the sums must carry on from point to
  // point. They stay whole numbers and are scaled only on output, which keeps rounding errors from
  // adding up.
  for (let latitude = 0, longitude = 0; index < encoded.length;) {
    latitude += next();
    longitude += next();
    points.push({ latitude: latitude / scale, longitude: longitude / scale });
  }
  return points;
}

/**
 * These shapes have six decimals; read with the default five, their coordinates would come out ten
 * times too large.
 */
export const decodeForDirectionV2 = (shapes: string | string[] = []): Coordinate[] =>
  [shapes].flat().flatMap((shape) => (shape ? decodeForDirections(shape, 6) : []));

export const radians = (degrees: number) => (degrees * Math.PI) / 180;
const earthRadius = 6_371_000;

/**
 * The haversine formula, which gives the distance along the earth's surface as if it were a
 * sphere.
 */
export function distanceInMeters(a: Coordinate, b: Coordinate) {
  const halfChord =
    Math.sin(radians(b.latitude - a.latitude) / 2) ** 2 +
    Math.cos(radians(a.latitude)) *
      Math.cos(radians(b.latitude)) *
      Math.sin(radians(b.longitude - a.longitude) / 2) ** 2;
  return 2 * earthRadius * Math.asin(Math.sqrt(halfChord));
}

interface AddressParts {
  building_no?: string | null;
  landmark?: string | null;
  address?: string | null;
}

/**
 * A lone dot as building number or landmark counts as empty, and empty parts leave no stray comma.
 */
export const formatDisplayAddress = ({ building_no, landmark, address }: AddressParts) =>
  [building_no === "." ? "" : building_no, landmark === "." ? "" : landmark, address]
    .filter(Boolean)
    .join(", ");

const toText = ({ latitude, longitude }: Coordinate) => `${latitude},${longitude}`;

/** Hands over to Google Maps. Rejects with a text that says what failed. */
export async function startNavigateUsingGoogleMap(
  destination: string | { lat: number; lng: number },
  waypoints: Coordinate[] = [],
) {
  const target =
    typeof destination === "string" ? destination : `${destination.lat},${destination.lng}`;
  const stops = waypoints.length ? `&waypoints=${waypoints.map(toText).join("|")}` : "";
  const link = `https://www.google.com/maps/dir/?api=1&dir_action=navigate&destination=${target}${stops}`;
  // Only a rejection ends here; an answer of `false` is ignored, and the result of `openLink`
  // decides.
  await Linking.canOpenURL(link).catch(() => {
    throw "Google Map is not available";
  });
  if (!(await openLink(link))) throw "Failed to use Google Map navigation";
}
