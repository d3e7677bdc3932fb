/*
 * Lists the pick-up address and, below it, the drop-off addresses of a trip in a sheet that the
 * parent opens and closes.
 */
import { View } from "react-native";

import { DropMarker, PickupMarker } from "@/components/map/pins";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { TaxiTrip } from "../shared/TaxiTrip";

interface Props {
  visible: boolean;
  /**
   * The pick-up is the trip's own `address`; the stops come from `drop_off_locations`, in the
   * order in which they are stored there.
   */
  trip: TaxiTrip;
  /**
   * No open state is kept here, so the sheet shows until the parent answers this by turning
   * `visible` false.
   */
  onRequestClose(): void;
}

/** Every stop of a ride. */
export function DropsListModal({ visible, trip, onRequestClose }: Props) {
  const translate = useTranslate();
  // An address is cut after three lines. Drop-offs are keyed by their position, so two stops at
  // the same address don't clash.
  return (
    <Sheet open={visible} label={translate("your_trip")} onClose={onRequestClose}>
      <SheetTitle title="your_trip" />
      <View className="gap-2 px-4">
        <View className="flex-row items-center gap-3">
          <PickupMarker width={25} height={25} />
          <TextProximaSoft code="pick_up" fontSize={18} className="font-bold" />
        </View>
        <TextProximaSoft numberOfLines={3} className="pl-9 text-muted-foreground">
          {trip.address}
        </TextProximaSoft>
        <View className="mt-2 flex-row items-center gap-3">
          <DropMarker width={25} height={21} />
          <TextProximaSoft code="dropoff" fontSize={18} className="font-bold" />
        </View>
        {entriesOf(trip.drop_off_locations).map(({ address }, index) => (
          <TextProximaSoft key={index} numberOfLines={3} className="pl-9 text-muted-foreground">
            {address}
          </TextProximaSoft>
        ))}
      </View>
    </Sheet>
  );
}
