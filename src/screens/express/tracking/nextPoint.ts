import type { DriverPoint } from "@/components/map/DriverMarker";
import type { DriverLocation } from "@/core/api/TrackingApi";
import { pointOf } from "@/core/utils/LocationUtils";

/** Where a driver is after a fix, which may tell only the place or only the direction. */
export function nextPoint(
  former: DriverPoint | undefined,
  fix: Partial<DriverLocation>,
): DriverPoint | undefined {
  const place = pointOf(fix) ?? former;
  const turn = fix.bearing || fix.heading;
  return place && { ...place, bearing: typeof turn === "number" ? turn : (former?.bearing ?? 0) };
}
