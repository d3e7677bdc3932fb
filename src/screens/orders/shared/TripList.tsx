/*
 * Shows a paged list of trips with one set of dialogs shared by its rows. The callbacks handed to
 * `renderTrip` record in state which trip is being rated, whether the call dialog is open and
 * which request a message is about, and closing a dialog resets its state. A trip that comes back
 * from the rating dialog goes into `ratings`, where each row is looked up before the list's own
 * data is used.
 */
import { type ComponentProps, type ReactElement, useState } from "react";
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { useRowState } from "@/components/lists/useRowState";
import type { Id } from "@/core/utils/sameId";
import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { MessagingSupportModal } from "@/screens/chat/shared/MessagingSupportModal";

import { TripRatingModal } from "./rating/OrderRatingModal";
import type { RatedTrip, TripRating } from "./rating/rateables";
import type { TripCard } from "./TripCard";

interface Props<Trip> extends Pick<
  ComponentProps<typeof PagedList<Trip>>,
  "list" | "idOf" | "footer" | "empty"
> {
  ratingFor: TripRating;
  /** Support can also be written to. */
  canMessage?: boolean;
  /** Gives a `TripCard`, with what its buttons do here. */
  renderTrip(
    trip: Trip,
    help: Pick<ComponentProps<typeof TripCard>, "onRate" | "onCallSupport" | "onMessageSupport">,
  ): ReactElement;
}

/** Rides or deliveries, which are rated here and reach support. */
export function TripList<Trip extends RatedTrip>({
  list,
  idOf,
  ratingFor,
  canMessage = true,
  renderTrip,
  ...props
}: Props<Trip>) {
  const ratings = useRowState<Trip>(list.first);
  const [rated, setRated] = useState<Trip>();
  const [isCalling, setIsCalling] = useState(false);
  // The dialog is open while this isn't undefined. The explicit comparison lets a falsy id such as
  // 0 open it too.
  const [subject, setSubject] = useState<Id>();
  return (
    <>
      <PagedList
        {...props}
        list={list}
        idOf={idOf}
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="card"
        renderItem={({ item }) => {
          // A trip changed by `onRated` replaces the list's version, so its card shows the new
          // rating. Both places must derive the key in the same way, or the change wouldn't be
          // found.
          const trip = ratings.get(idOf(item) ?? "") ?? item;
          return (
            <View className="mx-4 mb-4">
              {renderTrip(trip, {
                // Passes on `trip` and not `item`, so that the dialog starts from the latest
                // rating.
                onRate: () => setRated(trip),
                onCallSupport: () => setIsCalling(true),
                onMessageSupport: canMessage ? () => setSubject(trip.request_id) : undefined,
              })}
            </View>
          );
        }}
      />
      <TripRatingModal
        ratingFor={ratingFor}
        trip={rated}
        onRated={(trip) => void ratings.change(idOf(trip) ?? "", trip, async () => {})}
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
