import { useTypedSelector } from "@/core/store";
import type { ExpressStop } from "@/core/store/express";
import { pointOf } from "@/core/utils/LocationUtils";

/** Whether a driver could go there, or somebody else is to say where it is. */
const isKnown = (stop?: ExpressStop) =>
  !!stop?.pickup_location_later || !!stop?.drop_location_later || !!pointOf(stop?.address);

/** The draft as the booking screen sees it. */
export function useExpressDraft() {
  const { pickup, dropOffList, vehicle, from, requestId } = useTypedSelector(
    ({ express }) => express,
  );
  // The way back has a switch of its own. Changes of the others need their place in the whole list.
  const entries = dropOffList.map((entry, position) => ({ ...entry, position }));
  const dropOffs = entries.filter(({ dropoff }) => !dropoff.return_trip);
  const isCompletion = from === "PENDING_LOCATION";
  // A first pickup is made of the profile, which may lack a number.
  const hasPickup = isCompletion || (isKnown(pickup) && !!pickup?.contactPhone);
  return {
    pickup: hasPickup ? pickup : undefined,
    /** What is known of a pickup that isn't whole yet. */
    partialPickup: pickup,
    dropOffs,
    returnLeg: entries.find(({ dropoff }) => dropoff.return_trip)?.dropoff,
    vehicle,
    /** The draft adds the missing addresses to the booking `requestId`. */
    isCompletion,
    requestId,
    /** Addresses are still to come: there is no price yet, and nothing to pay. */
    isLater:
      !!pickup?.pickup_location_later ||
      dropOffs.some(({ dropoff }) => dropoff.drop_location_later),
    isComplete: hasPickup && dropOffs.length > 0 && !!vehicle,
  };
}

export type ExpressDraft = ReturnType<typeof useExpressDraft>;
