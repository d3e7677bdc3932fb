import { currentPage, openAbove } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import { isLive } from "./rideRules";
import type { TaxiTrip } from "./TaxiTrip";

/** Shows a running ride on the map, and any other with its bill, above whatever is open. */
export function openRide(ride: TaxiTrip, serviceId: Id | null = ride.service_id ?? null) {
  if (!isLive(ride)) return openAbove("TaxiHistoryDetailScreen", { data: ride });
  // Nobody has two rides that run.
  if (currentPage() === "TaxiOnTripScreen") return;
  const pickup = { latitude: Number(ride.latitude) || 0, longitude: Number(ride.longitude) || 0 };
  openAbove("TaxiOnTripScreen", { tripDetail: ride, serviceId, requestParam: { pickup } });
}
