/*
 * Lists today's rides as cards and joins each card's presses to what they lead to: opening the
 * ride, booking it again or in reverse, rating it, or calling support. The rating and support
 * dialogs exist once beside the list, and the state here says which ride is being rated and
 * whether the call dialog is open. A ride that was just rated replaces the fetched one in its row.
 * Booking again is offered only while the store doesn't report a current trip.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";

import { EmptyState } from "@/components/EmptyState";
import { useRowState } from "@/components/useRowState";
import { entriesOf } from "@/core/api/answers";
import { TaxiStatus, TaxiTripStatus } from "@/core/AppConstants";
import { useTypedSelector } from "@/core/store";
import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { TaxisHistoryList } from "@/screens/taxi/shared/TaxisHistoryList";
import type { TaxiTrip, TripStop } from "@/screens/taxi/shared/TaxiTrip";
import { useInfiniteQueryRideHistory } from "@/screens/taxi/shared/useRideHistory";

import { AllHistoryButton } from "../shared/AllHistoryButton";
import { TripRatingModal } from "../shared/rating/OrderRatingModal";
import { RideCard } from "./RideCard";
import { useOpenRide } from "./useOpenRide";

/**
 * Made once, outside the component, so that each render passes the same array.
 */
const filterStatuses = [
  TaxiStatus.TAXI_ON_GOING_TRIP,
  TaxiStatus.TAXI_ACTIVE,
  TaxiStatus.TAXI_COMPLETED,
];

/** Today's rides. */
export function TaxiHistoryTabScreen({ isActive }: { isActive: boolean }) {
  const navigation = useNavigation();
  const list = useInfiniteQueryRideHistory(
    { filterStatuses, isToday: true },
    { enabled: isActive },
  );
  // Holds changed copies of rides by trip_id. A rating puts its ride in here with a save step that
  // does nothing, as the dialog has already dealt with the rating.
  const ratings = useRowState<TaxiTrip>(list.first);
  // While no ride is being opened, opening is undefined. The card's check rules that out first, or
  // a ride without a trip_id would look busy all the time.
  const { open, opening } = useOpenRide();
  const isOnTrip = useTypedSelector(
    ({ taxi }) => taxi.checkStatus === TaxiTripStatus.ON_CURRENT_TRIP,
  );
  const [rated, setRated] = useState<TaxiTrip>();
  const [isCalling, setIsCalling] = useState(false);

  // For a ride from A over B to C, booking again gives pickup A and drops [C], and the return
  // gives pickup C and drops [A]; B is left out. Without a drop the list is empty rather than
  // [undefined].
  const book = (ride: TaxiTrip, pickup?: TripStop, drop?: TripStop) =>
    navigation.navigate("TaxiHomeScreen", {
      rebookParams: { pickup, drops: drop ? [drop] : [], vehicle: ride.vehicle_types },
    });
  const history = <AllHistoryButton onPress={() => navigation.navigate("TaxiHistoryScreen")} />;

  return (
    <>
      <TaxisHistoryList
        list={list}
        footer={history}
        empty={
          <>
            <EmptyState text="no_ride_on_going" />
            {history}
          </>
        }
        renderItem={({ item }) => {
          // The changed copy comes first, if there is one, and everything below reads from it.
          const ride = ratings.get(item.trip_id ?? "") ?? item;
          const { address, latitude, longitude } = ride;
          const pickup = { address, latitude, longitude };
          const drop = entriesOf(ride.drop_off_locations).at(-1);
          return (
            <RideCard
              ride={ride}
              canRebook={!isOnTrip}
              isOpening={opening !== undefined && opening === ride.trip_id}
              onPress={() => open(ride)}
              onRebook={() => book(ride, pickup, drop)}
              onReturn={() => book(ride, drop, pickup)}
              onRate={() => setRated(ride)}
              onCallSupport={() => setIsCalling(true)}
            />
          );
        }}
      />
      <TripRatingModal
        ratingFor="taxi"
        trip={rated}
        onRated={(ride) => void ratings.change(ride.trip_id ?? "", ride, async () => {})}
        onRequestClose={() => setRated(undefined)}
      />
      <CallSupportModal visible={isCalling} onRequestClose={() => setIsCalling(false)} />
    </>
  );
}
