/*
 * Draws one taxi ride as a card of up to three parts. The upper part shows status, date, way and
 * total, and opens the ride when pressed. Below it come the buttons for booking again, if the ride
 * is over and the caller allows it, and then a row for support and rating, if the ride offers
 * either. The card keeps no state: it decides from the ride what to show and hands each press to
 * its parent.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { Button } from "@/components/Button";
import { IconButton } from "@/components/IconButton";
import { DropIcon, PickupIcon } from "@/components/map/pins";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { entriesOf } from "@/core/api/answers";
import { TaxiStatus } from "@/core/AppConstants";
import { TaxiStatusBadge } from "@/screens/taxi/shared/TaxiStatusBadge";
import type { TaxiTrip } from "@/screens/taxi/shared/TaxiTrip";

interface Props {
  ride: TaxiTrip;
  /** Nobody books a ride while they are on one. */
  canRebook: boolean;
  /**
   * Marks the upper part as busy and blocks its press, so a ride isn't opened twice. The buttons
   * below keep working.
   */
  isOpening: boolean;
  onPress(): void;
  /**
   * The same way once more.
   */
  onRebook(): void;
  /**
   * The way back, with pickup and drop swapped by the parent.
   */
  onReturn(): void;
  onRate(): void;
  onCallSupport(): void;
}

/** A ride with its way, and what can be done about it. */
export function RideCard({ ride, canRebook, isOpening, onPress, ...presses }: Props) {
  // Only the last stop is written out. With three drops the card shows the pickup, a line of dots
  // and the third address; with one drop there are no dots.
  const drops = entriesOf(ride.drop_off_locations);
  const last = drops.at(-1);
  // A cancelled ride doesn't count as over even if is_finished is set, so it gets no buttons for
  // booking again.
  const isOver = !!ride.is_finished && ride.trip_status !== TaxiStatus.TAXI_CANCEL;
  return (
    <View className="rounded-xl bg-card">
      <TouchableOpacity
        role="button"
        aria-busy={isOpening}
        disabled={isOpening}
        className="gap-2 p-3"
        onPress={onPress}
      >
        <View className="flex-row items-center justify-between gap-3">
          <TaxiStatusBadge status={ride.trip_status ?? ""} />
          {!!ride.start_date && <TextProximaSoft>{ride.start_date}</TextProximaSoft>}
        </View>
        <Stop icon={<PickupIcon />} address={ride.address} />
        {drops.length > 1 && <TextProximaSoft className="pl-2">.....</TextProximaSoft>}
        {last && <Stop icon={<DropIcon />} address={last.address} />}
        <TextProximaSoft className="text-right">
          <TextI18n code="total" />
          {": $ "}
          <TextProximaSoft className="font-bold">{ride.total}</TextProximaSoft>
        </TextProximaSoft>
      </TouchableOpacity>
      {canRebook && isOver && (
        <View className="flex-row gap-2 px-3 pb-3">
          <Button
            title="re_booking"
            tone="outline"
            icon="arrow-redo"
            size={44}
            className="flex-1"
            onPress={presses.onRebook}
          />
          <Button
            title="return_trip"
            tone="outline"
            icon="arrow-undo"
            size={44}
            className="flex-1"
            onPress={presses.onReturn}
          />
        </View>
      )}
      <Help ride={ride} {...presses} />
    </View>
  );
}

/**
 * The icon has a column of fixed width, so the addresses of pickup and drop line up. A long
 * address may shrink to the room that is left and is cut after two lines.
 */
const Stop = ({ icon, address }: { icon: ReactElement; address?: string | null }) => (
  <View className="flex-row items-center gap-2">
    <View className="w-7 items-center">{icon}</View>
    <TextProximaSoft numberOfLines={2} className="min-w-0 flex-1">
      {address}
    </TextProximaSoft>
  </View>
);

/**
 * With neither support nor rating on offer the result is false, which React draws as nothing, so
 * no empty row with a border remains. The !! matters: a bare 0 or empty string would be passed on
 * as text, which React Native can't draw outside a Text. When only the rating is on offer, ml-auto
 * still keeps it at the right edge.
 */
const Help = ({ ride, onRate, onCallSupport }: Pick<Props, "ride" | "onRate" | "onCallSupport">) =>
  (!!ride.contact_support || !!ride.allow_rating) && (
    <View className="min-h-12 flex-row items-center justify-between border-t border-border px-3">
      {!!ride.contact_support && (
        <View className="flex-row items-center gap-1">
          <TextProximaSoft className="text-muted-foreground" code="support" />
          <IconButton
            set="MaterialCommunityIcons"
            icon="phone-in-talk"
            label="call_support"
            look="round"
            onPress={onCallSupport}
          />
        </View>
      )}
      {!!ride.allow_rating && (
        <TouchableOpacity
          role="button"
          hitSlop={8}
          className="ml-auto rounded-full bg-accent px-3 py-1.5"
          onPress={onRate}
        >
          <TextProximaSoft>
            {"★ "}
            <TextI18n code="rate" />
          </TextProximaSoft>
        </TouchableOpacity>
      )}
    </View>
  );
