/*
 * Decides whether a past ride may be booked again and offers the buttons for it. useMayRebook
 * joins the state of the store with the ride's own status; RebookButtons asks it first, then takes
 * the params from rideRules to the taxi home screen.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TaxiTripStatus } from "@/core/AppConstants";
import { useMainStackNavigation } from "@/core/navigation";
import { useTypedSelector } from "@/core/store";

import { isCompleted, rebook, rebookReturn } from "./rideRules";
import type { TaxiTrip } from "./TaxiTrip";

/** Nobody books a past ride again while they are on one. */
export function useMayRebook(ride: TaxiTrip) {
  // Gives a plain boolean, so other changes in the taxi state do not cause a new render.
  const isOnTrip = useTypedSelector(
    ({ taxi }) => taxi.checkStatus === TaxiTripStatus.ON_CURRENT_TRIP,
  );
  return !isOnTrip && isCompleted(ride);
}

/** Books a past ride again, or the way back. */
export function RebookButtons({ ride, className }: { ride: TaxiTrip; className?: string }) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  if (!useMayRebook(ride)) return null;
  // The way back may not exist for a ride; its button is then left out, while the one for booking
  // again stays.
  const back = rebookReturn(ride);
  // `merge` keeps the params that a reused TaxiHomeScreen already has and sets rebookParams among
  // them.
  const book = (rebookParams: ReturnType<typeof rebook>) =>
    navigation.navigate("TaxiHomeScreen", { rebookParams }, { merge: true });
  return (
    <View className={className}>
      <View className="flex-row gap-2">
        <Button
          title="re_booking"
          tone="outline"
          icon="arrow-redo"
          size={44}
          className="flex-1"
          onPress={() => book(rebook(ride))}
        />
        {back && (
          <Button
            title="return_trip"
            tone="outline"
            icon="arrow-undo"
            size={44}
            className="flex-1"
            onPress={() => book(back)}
          />
        )}
      </View>
    </View>
  );
}
