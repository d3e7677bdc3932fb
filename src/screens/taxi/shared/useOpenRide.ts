/*
 * Decides on a press whether a ride can be opened with what the list knows. A live ride is looked
 * up first, with its id in `opening` meanwhile, and `openRide` then picks the screen by the fresh
 * answer: one that has ended since the list was loaded gets its bill.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";

import { showFailure } from "@/components/overlays/feedback";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { Id } from "@/core/utils/sameId";

import { openRide } from "./openRide";
import { isLive } from "./rideRules";
import { TaxiApi } from "./TaxiApi";
import type { TaxiTrip } from "./TaxiTrip";

/** Opens a past ride's detail, or the live trip, which is looked up first. */
export function useOpenRide() {
  const navigation = useNavigation();
  const { submit } = useSubmit();
  const [opening, setOpening] = useState<Id>();

  async function openTrip(tripId: Id) {
    setOpening(tripId);
    try {
      const tripDetail = await TaxiApi.getTaxiHistoryDetail(tripId);
      // The person may have left the screen during the lookup; the ride must not then open over
      // another one.
      if (navigation.isFocused()) openRide(tripDetail);
    } catch (error) {
      showFailure(error);
    } finally {
      setOpening(undefined);
    }
  }

  return {
    /** The ride that is being looked up. */
    opening,
    open(ride: TaxiTrip) {
      // Without a `trip_id` there is nothing to look up, so the ride opens as it is.
      if (isLive(ride) && ride.trip_id) void submit(() => openTrip(ride.trip_id!));
      else openRide(ride);
    },
  };
}
