import { useNavigation } from "@react-navigation/native";
import { useState } from "react";

import { showToast } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { distanceInMeters, getCurrentLocation } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";

import { readAddress } from "../places/rideEnds";
import type { BookedRide } from "../routes";
import { buildRequest } from "./buildRequest";

/** Metres from the person to a pickup that needs no second look. */
const near = 100;

/** 0 where the device doesn't know its position. */
async function taxiWarningDistanceMeter(pickup: Coordinate) {
  const position = await getCurrentLocation().catch(() => undefined);
  return position ? distanceInMeters(pickup, position) : 0;
}

type Ride = Parameters<typeof buildRequest>[0] & Omit<BookedRide, "requestParam">;

const build = async ({ pickup, dropOff, ...choices }: Ride) =>
  buildRequest({
    ...choices,
    pickup: { ...pickup, address: await readAddress(pickup) },
    dropOff: dropOff && { ...dropOff, address: await readAddress(dropOff) },
  });

/** Hands what was put together to the search for a driver. Without a ride, nothing happens. */
export function useRideRequest(ride: Ride | undefined) {
  const navigation = useNavigation();
  const screen = useOwnScreen();
  const { submit, isBusy } = useSubmit();
  const [isFar, setIsFar] = useState(false);

  async function request(chosen: Ride, isConfirmed: boolean) {
    const needsLook = !isConfirmed && (await taxiWarningDistanceMeter(chosen.pickup)) > near;
    const requestParam = needsLook ? undefined : await build(chosen);
    if (!navigation.isFocused()) {
      // Such as for a call. Whoever comes back may believe that a driver is on the way.
      if (await screen.untilOnTop()) showToast({ text: "msg_ride_not_booked", type: "error" });
      return;
    }
    setIsFar(needsLook);
    if (!requestParam) return;

    const { vehicleGroup, vehicle, serviceId, disableCancelButton, challenging } = chosen;
    navigation.navigate("TaxiDispatchingScreen", {
      vehicleGroup,
      vehicle,
      requestParam,
      serviceId,
      disableCancelButton,
      challenging,
    });
    const params = {
      group_id: vehicleGroup?.id,
      vehicle_id: vehicleGroup?.random ? undefined : vehicle?.id,
      payment_method: requestParam.payment,
    };
    Analytics.logTaxiBookingPress({ params });
    if (chosen.note) Analytics.logTaxiBookingPressWithNote({ params });
    if (chosen.dropOff) Analytics.logTaxiBookingPressWithDestination({ params });
    else Analytics.logTaxiBookingPressWithoutDestination({ params });
  }
  const book = (isConfirmed: boolean) => ride && void submit(() => request(ride, isConfirmed));

  return {
    isBooking: isBusy,
    /** The pickup is to be looked at once more. */
    isFar,
    closeConfirmation: () => !isBusy && setIsFar(false),
    onRequestDispatch: () => book(false),
    onUserConfirmPickup: () => book(true),
  };
}
