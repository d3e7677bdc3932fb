import { useState } from "react";
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { useRowState } from "@/components/lists/useRowState";
import type { ScreenProps } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";
import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { MessagingSupportModal } from "@/screens/chat/shared/MessagingSupportModal";
import { TripRatingModal } from "@/screens/orders/shared/rating/OrderRatingModal";

import { type ExpressTrip, isCanceled, isPending } from "../shared/ExpressTrip";
import { ExpressHistoryListItem } from "./ExpressHistoryListItem";
import { useExpressHistoryListApi } from "./useExpressHistoryListApi";

const idOf = ({ request_id }: ExpressTrip) => request_id;

/** Whether there is something to follow. */
const isUnderWay = (trip: ExpressTrip) =>
  !trip.is_finished && !isCanceled(trip.trip_status) && !isPending(trip);

const Gap = () => <View className="h-3" />;

/** What the person has sent. */
export default function ExpressHistoryScreen({
  route: { params },
  navigation,
}: ScreenProps<"ExpressHistoryScreen">) {
  const list = useExpressHistoryListApi({
    statuses: params?.type === "ONLY_FINISH" ? ["Finished"] : [],
    perPage: 10,
  });
  const ratings = useRowState<ExpressTrip>(list.first);
  const [isCalling, setIsCalling] = useState(false);
  const [writingAbout, setWritingAbout] = useState<Id>();
  const [rated, setRated] = useState<ExpressTrip>();

  const open = (trip: ExpressTrip) => {
    if (isUnderWay(trip)) navigation.navigate("ExpressOrderTrackingScreen", { historyItem: trip });
    else navigation.navigate("RidersDetailScreen", { data: trip });
  };

  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={idOf}
        contentContainerStyle={{ padding: 16 }}
        ItemSeparatorComponent={Gap}
        renderItem={({ item }) => {
          const trip = ratings.get(item.request_id) ?? item;
          return (
            <ExpressHistoryListItem
              data={trip}
              onPress={() => open(item)}
              onCallSupport={() => setIsCalling(true)}
              onMessageSupport={() => setWritingAbout(item.request_id)}
              onRate={() => setRated(trip)}
            />
          );
        }}
        empty={<EmptyState text="no_ride_history" />}
      />
      <CallSupportModal visible={isCalling} onRequestClose={() => setIsCalling(false)} />
      <MessagingSupportModal
        visible={writingAbout !== undefined}
        expressRequestId={writingAbout}
        onRequestClose={() => setWritingAbout(undefined)}
      />
      <TripRatingModal
        trip={rated}
        ratingFor="express"
        onRated={(trip) => void ratings.change(trip.request_id, trip, async () => {})}
        onRequestClose={() => setRated(undefined)}
      />
    </View>
  );
}
