/*
 * Loads pages of past rides and hands them to `TripList`, which draws each one through `RideCard`.
 * A press on a card goes through `useOpenRide`, whose `opening` id comes back to mark the card
 * that is being looked up. Coming back into focus refetches the mounted lists, so that a ride that
 * went on elsewhere shows its new state.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { ComponentProps } from "react";

import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { RatedTrip } from "@/screens/orders/shared/rating/rateables";
import { TripList } from "@/screens/orders/shared/TripList";

import { RideCard } from "./RideCard";
import { TaxiApi } from "./TaxiApi";
import type { TaxiTrip } from "./TaxiTrip";
import { useOpenRide } from "./useOpenRide";
import { rideHistoryKey, useInfiniteQueryRideHistory } from "./useRideHistory";

const rideRating = {
  rate: TaxiApi.taxiRating,
  reload: ({ trip_id }: RatedTrip) => TaxiApi.getTaxiHistoryDetail(trip_id ?? ""),
  driverHint: "share_comment_about_driver",
};

interface Props extends Pick<ComponentProps<typeof TripList<TaxiTrip>>, "footer" | "empty"> {
  filter?: Parameters<typeof useInfiniteQueryRideHistory>[0];
  /**
   * Handed on to the query as it is; false keeps the list from loading by itself.
   */
  enabled?: boolean;
  canRebook?: boolean;
  /** Support can also be written to. */
  canMessage?: boolean;
}

/** The person's rides, which open, are rated, and reach support. */
export function TaxisHistoryList({
  filter,
  enabled = true,
  canRebook,
  canMessage = false,
  ...props
}: Props) {
  const list = useInfiniteQueryRideHistory(filter, { enabled });
  // `opening` is undefined while nothing is looked up, and a ride can lack its `trip_id` too. That
  // is why the card checks for undefined first: comparing alone would mark such a ride as opening.
  const { open, opening } = useOpenRide();
  // Refetching by `rideHistoryKey` matches by prefix, so it reaches the mounted lists under
  // whichever filter. `cancelRefetch: false` lets a fetch that is already under way finish instead
  // of starting it anew.
  const cache = useQueryClient();
  // Rides go on while other screens are open.
  useOnFocus(
    () =>
      void cache.refetchQueries(
        { queryKey: rideHistoryKey, type: "active" },
        { cancelRefetch: false },
      ),
  );

  return (
    <TripList
      {...props}
      list={list}
      idOf={({ trip_id }) => trip_id}
      ratingFor={rideRating}
      canMessage={canMessage}
      renderTrip={(ride, help) => (
        <RideCard
          {...help}
          ride={ride}
          canRebook={canRebook}
          isOpening={opening !== undefined && opening === ride.trip_id}
          onPress={() => open(ride)}
        />
      )}
    />
  );
}
