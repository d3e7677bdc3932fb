/*
 * Lists the deliveries and opens each in the screen that suits its state. The paged query supplies
 * the list, and TripList draws it, passing each card its trip and the handlers for help. Coming
 * back into focus reloads the list, so a status that changed meanwhile is brought up to date.
 */
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { ScreenProps } from "@/core/navigation";
import type { RatedTrip } from "@/screens/orders/shared/rating/rateables";
import { TripList } from "@/screens/orders/shared/TripList";

import { ExpressApi } from "../shared/ExpressApi";
import { type ExpressTrip, isUnderWay } from "../shared/ExpressTrip";
import { ExpressHistoryListItem } from "./ExpressHistoryListItem";
import { useExpressHistoryListApi } from "./useExpressHistoryListApi";

/**
 * Kept outside the component so that TripList gets the same object on each render.
 */
const parcelRating = {
  rate: ExpressApi.expressRating,
  reload: ({ request_id }: RatedTrip) => ExpressApi.getExpressHistoryDetail(request_id ?? ""),
};

/** What the person has sent. */
export default function ExpressHistoryScreen({
  route: { params },
  navigation,
}: ScreenProps<"ExpressHistoryScreen">) {
  // Only ONLY_FINISH narrows the list; another type, or no params at all, sends no statuses.
  const list = useExpressHistoryListApi({
    statuses: params?.type === "ONLY_FINISH" ? ["Finished"] : [],
    perPage: 10,
  });
  // Deliveries go on while they are followed.
  useOnFocus(list.reload);

  // The two screens expect the trip under different names, historyItem and data.
  const open = (trip: ExpressTrip) => {
    if (isUnderWay(trip)) navigation.navigate("ExpressOrderTrackingScreen", { historyItem: trip });
    else navigation.navigate("RidersDetailScreen", { data: trip });
  };

  return (
    <View className="flex-1 bg-background">
      <TripList
        list={list}
        idOf={({ request_id }) => request_id}
        ratingFor={parcelRating}
        renderTrip={(trip, help) => (
          <ExpressHistoryListItem {...help} data={trip} onPress={() => open(trip)} />
        )}
        empty={
          <EmptyState
            text="no_ride_history"
            action={{ title: "book_now", onPress: () => navigation.navigate("DeliveryHomeScreen") }}
          />
        }
      />
    </View>
  );
}
