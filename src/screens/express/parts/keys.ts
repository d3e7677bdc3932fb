/*
 * Names the cache entries, so that reading and invalidating meet on the same key.
 */
import type { Id } from "@/core/utils/sameId";

export const expressKeys = {
  history: ["express-history-list"],
  // `String` makes 7 and "7" one entry. A missing id gives the key "undefined", which
  // `useExpressTrip` leaves disabled.
  trip: (requestId?: Id) => ["express-trip", String(requestId)],
  vehicles: ["express-vehicles"],
  packageTypes: ["express-package-types"],
};
