/*
 * Lists the person's taxi rides in pages of ten, with a button to book one when the list is empty.
 * The params are optional: without them filterStatuses is undefined and the list gets no statuses
 * to filter by.
 */
import Animated, { FadeIn } from "react-native-reanimated";

import { EmptyState } from "@/components/lists/EmptyState";
import type { ScreenProps } from "@/core/navigation";

import { TaxisHistoryList } from "../shared/TaxisHistoryList";

/** All rides, or those of some statuses. */
const TaxiHistoryScreen = ({ route: { params }, navigation }: ScreenProps<"TaxiHistoryScreen">) => (
  <Animated.View entering={FadeIn} className="flex-1 bg-background">
    <TaxisHistoryList
      filter={{ filterStatuses: params?.filterStatuses, perPage: 10 }}
      canMessage
      empty={
        <EmptyState
          text="no_ride_history"
          action={{ title: "book_now", onPress: () => navigation.navigate("TaxiHomeScreen") }}
        />
      }
    />
  </Animated.View>
);

export default TaxiHistoryScreen;
