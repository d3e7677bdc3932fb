/*
 * Lists today's rides that are ongoing, active or completed, and enables the list only while the
 * tab is active. A button to the whole ride history goes along as the list's footer. The same
 * button stands in the empty view, below a message that offers to book a ride.
 */
import { useNavigation } from "@react-navigation/native";

import { EmptyState } from "@/components/lists/EmptyState";
import { TaxiStatus } from "@/core/AppConstants";
import { TaxisHistoryList } from "@/screens/taxi/shared/TaxisHistoryList";

import { AllHistoryButton } from "./AllHistoryButton";

const filterStatuses = [
  TaxiStatus.TAXI_ON_GOING_TRIP,
  TaxiStatus.TAXI_ACTIVE,
  TaxiStatus.TAXI_COMPLETED,
];

/** Today's rides. */
export function TaxiHistoryTabScreen({ isActive }: { isActive: boolean }) {
  const navigation = useNavigation();
  const history = <AllHistoryButton onPress={() => navigation.navigate("TaxiHistoryScreen")} />;
  return (
    <TaxisHistoryList
      filter={{ filterStatuses, isToday: true }}
      enabled={isActive}
      canRebook
      footer={history}
      empty={
        <>
          <EmptyState
            text="no_ride_on_going"
            action={{ title: "book_now", onPress: () => navigation.navigate("TaxiHomeScreen") }}
          />
          {history}
        </>
      }
    />
  );
}
