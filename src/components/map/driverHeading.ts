import type { DriverLocation } from "@/core/api/TrackingApi";

type Fix = Pick<DriverLocation, "bearing" | "heading">;

const isAngle = (value: unknown): value is number => Number.isFinite(value);

/** The direction of travel, else that of the compass, else north. For orders and shared trips. */
export const headingOf = ({ bearing, heading }: Fix) => {
  if (bearing != null && isAngle(Number(bearing))) return Number(bearing);
  return isAngle(heading) ? heading : 0;
};

/** The direction of travel alone: without one, the taxi of a running trip stays as it is. */
export const travelHeadingOf = ({ bearing }: Fix) => bearing || undefined;

/** A driver who stands has no direction of travel, and keeps the last one. For parcels. */
export const lastingHeadingOf = ({ bearing, heading }: Fix, last = 0) => {
  const candidate = bearing || heading;
  return isAngle(candidate) ? candidate : last;
};
