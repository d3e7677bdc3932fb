import { View } from "react-native";

import { dispatch } from "@/core/store";
import { setVehicle } from "@/core/store/ExpressActions";

import { DeliveryVehicle } from "../parts/DeliveryVehicle";
import { ExpressReOrderPanel, ExpressTermOfService } from "./BookingLinks";
import { SelectVehicle } from "./SelectVehicle";
import type { DeliveryHome } from "./useDeliveryHomeController";

/** What drives, and until the stops are there, a way to begin with an earlier delivery. */
export function BookingVehicle({ home: { draft, vehicles } }: { home: DeliveryHome }) {
  const { vehicle, isCompletion, isComplete } = draft;
  if (isCompletion)
    return (
      <View className="px-4">
        <DeliveryVehicle vehicle={vehicle} />
      </View>
    );
  return (
    <>
      <SelectVehicle
        query={vehicles}
        value={vehicle}
        onSelect={(chosen) => dispatch(setVehicle(chosen))}
      />
      {!isComplete && (
        // From the right, so that the terms stay where they are when the other joins them.
        <View className="flex-row-reverse flex-wrap gap-3 px-4">
          <ExpressTermOfService />
          <ExpressReOrderPanel />
        </View>
      )}
    </>
  );
}
