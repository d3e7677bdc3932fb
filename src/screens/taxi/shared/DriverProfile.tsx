/*
 * Shows a ride's driver and vehicle, and opens the vehicle's fares on a press. vehicleLineOf makes
 * the vehicle's name from whichever parts are known and also serves other screens. DriverProfile
 * holds one piece of state, whether the fares are open, and passes it to a modal that stays
 * mounted beside the row.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { DriverImage } from "@/components/pictures/DriverImage";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { FitText } from "@/components/text/FitText";
import { PlatNumber } from "@/components/text/PlatNumber";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { TaxiDriver, TaxiTrip } from "./TaxiTrip";
import { VehicleDetailModal } from "./VehicleDetailModal";

/** "Bajaj RE 2022", of what is known; "Bajaj-RE 2022" while the ride runs. */
export function vehicleLineOf({ active_vehicle }: TaxiDriver, isRunning = false) {
  // A driver without an active vehicle gives three undefined parts, and the line becomes an empty
  // string.
  const { Make, Model, Year } = active_vehicle ?? {};
  // Missing parts are filtered out before joining, so no separator is left hanging: "Bajaj"
  // without a model is "Bajaj", not "Bajaj-".
  const name = [Make, Model].filter(Boolean).join(isRunning ? "-" : " ");
  // With neither make nor model the name is empty and drops out as well, which leaves "2022"
  // without a leading blank.
  return [name, Year].filter(Boolean).join(" ");
}

interface Props {
  trip: TaxiTrip;
  isRunning?: boolean;
}

/** Who drives, and what. A press on the vehicle tells its fares. */
export function DriverProfile({ trip, isRunning }: Props) {
  const translate = useTranslate();
  const [showsFares, setShowsFares] = useState(false);
  // In spite of its plural name the field holds a single vehicle, whose icon and fares are shown
  // here.
  const { driver, vehicle_types: vehicle } = trip;
  // Has to stay below the hooks, which must run in the same order whether or not there is a driver
  // yet.
  if (!driver) return null;
  // A rating that is missing or 0 hides the star. The double negation matters: a bare 0 would be
  // handed to React Native as text outside a text element, which it does not accept.
  return (
    <View className="flex-row items-center pr-4">
      <DriverImage uri={driver.image} />
      <View className="min-w-0 flex-1">
        <FitText isName fontSize={18}>
          {driver.fullname ?? ""}
        </FitText>
        <TextProximaSoft fontSize={12} numberOfLines={2} className="text-muted-foreground">
          {vehicleLineOf(driver, isRunning)}
        </TextProximaSoft>
        {!!driver.rating && (
          <View className="flex-row items-center gap-1">
            <Icon set="Ionicons" name="star" size={16} className="text-warning" />
            <TextProximaSoft className="font-bold">{driver.rating}</TextProximaSoft>
          </View>
        )}
      </View>
      <TouchableOpacity
        role="button"
        aria-label={translate("price_per_km")}
        className="items-center gap-1"
        onPress={() => setShowsFares(true)}
      >
        <NetworkFastImage
          source={{ uri: vehicle?.icon_gray, width: 40 }}
          contentFit="contain"
          style={{ width: 40, height: 40 }}
        />
        <PlatNumber size="small" platnumber={driver.active_vehicle?.Plate ?? ""} />
      </TouchableOpacity>
      <VehicleDetailModal
        visible={showsFares}
        vehicle={vehicle}
        onRequestClose={() => setShowsFares(false)}
      />
    </View>
  );
}
