import { View } from "react-native";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextTranslator } from "@/components/text/TextTranslator";
import { dispatch } from "@/core/store";
import { setVehicle } from "@/core/store/ExpressActions";

import { ExpressReOrderPanel, ExpressTermOfService } from "./pills";
import { SelectVehicle } from "./SelectVehicle";
import type { DeliveryHome } from "./useDeliveryHomeController";

const picture = { width: 50, height: 50 };

/** What drives, and until the stops are there, a way to begin with an earlier delivery. */
export function BookingVehicle({ home: { draft, vehicles } }: { home: DeliveryHome }) {
  const { vehicle, isCompletion, isComplete } = draft;
  if (isCompletion)
    return (
      <View className="flex-row items-center gap-3 px-4">
        {vehicle?.icon_orange ? (
          <NetworkFastImage
            source={{ uri: vehicle.icon_orange, ...picture }}
            contentFit="contain"
            style={picture}
          />
        ) : (
          <View className="rounded-full bg-muted" style={picture} />
        )}
        <TextTranslator
          item={vehicle}
          prefix="name"
          defaultValue={vehicle?.name_en}
          className="font-bold"
        />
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
        <View className="flex-row flex-wrap justify-center gap-3 px-4">
          <ExpressReOrderPanel />
          <ExpressTermOfService />
        </View>
      )}
    </>
  );
}
