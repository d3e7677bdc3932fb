import type { DeliveryLocation } from "@/core/store/records";

/** Names a place whose address isn't known, or not yet. */
export const kindOfPlace = (location: DeliveryLocation) =>
  "isCurrentLocation" in location && location.isCurrentLocation === false
    ? "selected_location"
    : "current_location";
