/*
 * Keys a cached menu by its coordinates, so equal places share it.
 */
import type { Place } from "./getServiceList";

export const serviceMenuKey = (place?: Place | null) => [
  "query-service-menu",
  place?.latitude,
  place?.longitude,
];
