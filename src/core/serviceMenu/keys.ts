import type { Place } from "./getServiceList";

/** The keys under which the query cache holds what the home asks for. */
export const homeKeys = {
  serviceMenu: (place?: Place | null) => ["query-service-menu", place?.latitude, place?.longitude],
};
