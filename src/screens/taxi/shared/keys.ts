import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

/** The ends of a ride, each with a service area of its own. */
export type LocationType = "pickUp" | "dropOff";

/** The taxi's query keys. */
export const taxiKeys = {
  activeTrip: ["queryActiveTaxiTrip"],
  stands: ["get-taxi-stands"],
  suggestLocation: (locationType?: string) => ["querySuggestLocation", locationType],
  /** The key of the question to the server. */
  suggesting: ["querySuggestLocation"],
  vehicles: (point?: Coordinate) => ["queryTaxiVehiclePrice", point?.latitude, point?.longitude],
  estimate: (question?: object) => ["mutateTaxiVehiclePrice", question],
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
