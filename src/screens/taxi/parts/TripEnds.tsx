/*
 * Shows a ride's pickup above its drop-off, each with its pin, joined by a dashed line. Both texts
 * come straight from the trip, and the one thing that can be pressed is the change link, which
 * hands over to the caller's onChangeDrop.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { DashedLine } from "@/components/layout/DashedLine";
import { DropMarker, PickupMarker } from "@/components/map/pins";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { TaxiTrip } from "../shared/TaxiTrip";

/**
 * The callback also decides about the link: without it, none is drawn and the addresses are plain
 * text.
 */
interface Props {
  trip: TaxiTrip;
  /** Absent while the drop-off is settled. */
  onChangeDrop?(): void;
}

/** Where a ride begins and ends. */
export function TripEnds({ trip, onChangeDrop }: Props) {
  const translate = useTranslate();
  // The pins sit in columns of equal width, which keeps them and both texts aligned although the
  // pins differ in size. The dashed line takes the height left beside the pickup's text, at least
  // 16, so it grows when the address wraps to a second line.
  return (
    <View>
      <View className="flex-row gap-3">
        <View className="w-7 items-center gap-1">
          <PickupMarker width={25} height={25} />
          <DashedLine
            axis="vertical"
            dashLength={4}
            dashThickness={1}
            dashGap={1}
            dashColor="grey"
            style={{ flex: 1, minHeight: 16, marginBottom: 4 }}
          />
        </View>
        <End name="pick_up" address={trip.address} />
      </View>
      <View className="flex-row gap-3">
        <View className="w-7 items-center">
          <DropMarker width={21} height={21} />
        </View>
        <End
          name="drop_off_taxi"
          address={trip.drop_off_address || translate("no_drop_off")}
          right={
            onChangeDrop && (
              <TouchableOpacity role="button" hitSlop={12} onPress={onChangeDrop}>
                <TextProximaSoft code="change" fontSize={14} className="font-bold text-info" />
              </TouchableOpacity>
            )
          }
        />
      </View>
    </View>
  );
}

/**
 * The name is a translation key. The address is shown as it is, so a fallback has to be translated
 * by the caller, as is done for a missing drop-off.
 */
interface EndProps {
  name: "pick_up" | "drop_off_taxi";
  address?: string | null;
  right?: ReactElement;
}

/**
 * One end's heading and address. min-w-0 lets the column become narrower than its text, so a long
 * address wraps and is cut after two lines instead of pushing the row wider.
 */
const End = ({ name, address, right }: EndProps) => (
  <View className="min-w-0 flex-1 pb-3">
    <View className="flex-row items-center justify-between gap-3">
      <TextProximaSoft code={name} fontSize={16} className="font-bold" />
      {right}
    </View>
    <TextProximaSoft numberOfLines={2} className="text-muted-foreground">
      {address}
    </TextProximaSoft>
  </View>
);
