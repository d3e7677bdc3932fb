import { useQueryClient } from "@tanstack/react-query";
import { type ComponentProps, useState } from "react";
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { useRowState } from "@/components/lists/useRowState";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { Id } from "@/core/utils/sameId";
import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { MessagingSupportModal } from "@/screens/chat/shared/MessagingSupportModal";
import { TripRatingModal } from "@/screens/orders/shared/rating/OrderRatingModal";

import { taxiKeys } from "./keys";
import { RideCard } from "./RideCard";
import type { TaxiTrip } from "./TaxiTrip";
import { useOpenRide } from "./useOpenRide";
import { useInfiniteQueryRideHistory } from "./useRideHistory";

interface Props extends Pick<ComponentProps<typeof PagedList<TaxiTrip>>, "footer" | "empty"> {
  filter?: Parameters<typeof useInfiniteQueryRideHistory>[0];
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
  const ratings = useRowState<TaxiTrip>(list.first);
  const { open, opening } = useOpenRide();
  const cache = useQueryClient();
  // Rides go on while other screens are open.
  useOnFocus(
    () =>
      void cache.refetchQueries(
        { queryKey: taxiKeys.history, type: "active" },
        { cancelRefetch: false },
      ),
  );
  const [rated, setRated] = useState<TaxiTrip>();
  const [isCalling, setIsCalling] = useState(false);
  const [subject, setSubject] = useState<Id>();

  return (
    <>
      <PagedList
        {...props}
        list={list}
        idOf={({ trip_id }) => trip_id}
        contentContainerStyle={{ padding: 12 }}
        ItemSeparatorComponent={Gap}
        renderItem={({ item }) => {
          const ride = ratings.get(item.trip_id ?? "") ?? item;
          return (
            <RideCard
              ride={ride}
              canRebook={canRebook}
              isOpening={opening !== undefined && opening === ride.trip_id}
              onPress={() => open(ride)}
              onRate={() => setRated(ride)}
              onCallSupport={() => setIsCalling(true)}
              onMessageSupport={canMessage ? () => setSubject(ride.request_id) : undefined}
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
      <MessagingSupportModal
        visible={subject !== undefined}
        expressRequestId={subject}
        onRequestClose={() => setSubject(undefined)}
      />
    </>
  );
}

const Gap = () => <View className="h-2.5" />;
