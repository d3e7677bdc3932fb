/*
 * Builds the keys under which answers are cached, so that equal arguments find the same entry. The
 * keys of the running trip, the history and a ride's detail are also written out in
 * `runningTrip.ts` and `useRideHistory.ts`, and must stay equal to those to share entries.
 */
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

/** The taxi's query keys. */
export const taxiKeys = {
  activeTrip: ["queryActiveTaxiTrip"],
  vehicles: (point?: Coordinate) => ["queryTaxiVehiclePrice", point?.latitude, point?.longitude],
  estimate: (question?: object) => ["mutateTaxiVehiclePrice", question],
  // Ids become strings, so 7 and "7" share one entry, while a missing id stays missing instead of
  // turning into the text "undefined".
  nearby: (point?: Partial<Coordinate>, vehicleId?: Id, groupId?: Id) => [
    "queryNearbyDriver",
    point?.latitude,
    point?.longitude,
    vehicleId == null ? vehicleId : String(vehicleId),
    groupId == null ? groupId : String(groupId),
  ],
  history: ["infiniteQueryRideHistory"],
  detail: (tripId?: Id) => ["queryTaxiHistoryDetail", String(tripId ?? "")],
  cancelReasons: ["get-taxi-cancel-reason"],
  coupons: (choice: object) => ["get_taxi_available_coupon_list", JSON.stringify(choice)],
  announcement: (point?: Coordinate) => ["get_taxi_anouncement", JSON.stringify(point)],
};
