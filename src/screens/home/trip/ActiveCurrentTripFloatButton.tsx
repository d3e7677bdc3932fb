/*
 * Draws a bar at the bottom of its parent, with the driver's picture, name and vehicle on the left
 * and the vehicle type's icon above the number plate on the right. All of it is read from the trip
 * that the caller passes in. It holds no state and loads no trip itself, and a press only calls
 * onPress.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { vehicleLineOf } from "@/screens/taxi/shared/DriverProfile";
import type { TaxiTrip } from "@/screens/taxi/shared/TaxiTrip";

interface Props {
  data: TaxiTrip;
  onPress(): void;
}

/** The taxi trip that is running: who drives, and what. */
export function ActiveCurrentTripFloatButton({ data, onPress }: Props) {
  // Both may be missing. Without a driver the round picture frame stays empty and the name,
  // vehicle line and plate have no text, but the bar still shows and can be pressed.
  const { driver, vehicle_types } = data;
  // Absolute placement lays the bar over the parent's content without taking room in the layout.
  return (
    <TouchableOpacity
      role="button"
      className="absolute inset-x-0 bottom-0 mx-auto w-full max-w-2xl flex-row items-center gap-3 rounded-t-2xl border border-border bg-popover p-4"
      style={StyleHelper.shadow(8)}
      onPress={onPress}
    >
      <View className="size-[50px] overflow-hidden rounded-full bg-muted">
        {!!driver?.image && (
          <NetworkFastImage
            source={{ uri: driver.image, width: 40 }}
            contentFit="cover"
            style={{ width: 50, height: 50 }}
          />
        )}
      </View>
      <View className="flex-1 gap-0.5">
        <FitText fontSize={16} className="font-bold">
          {driver?.fullname}
        </FitText>
        <TextProximaSoft numberOfLines={2} className="text-sm text-muted-foreground">
          {driver && vehicleLineOf(driver, true)}
        </TextProximaSoft>
      </View>
      <View className="items-center">
        <NetworkFastImage
          source={{ uri: vehicle_types?.icon_gray, width: 40 }}
          contentFit="contain"
          style={{ width: 40, height: 40 }}
        />
        <TextProximaSoft className="text-sm font-bold">
          {driver?.active_vehicle?.Plate}
        </TextProximaSoft>
      </View>
    </TouchableOpacity>
  );
}
