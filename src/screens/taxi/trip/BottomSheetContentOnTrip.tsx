/*
 * Lays out the sheet over the map during a ride: the driver and call buttons on top, and below
 * them the block with stops, cancelling, note, support and payment. The server's flags on the trip
 * decide which actions appear; the actions themselves belong to the parent and arrive as
 * callbacks. When the ride is to be paid online, a pay button follows the position of the sheet,
 * so that it can be reached without pulling the sheet up.
 */
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TaxiStatus } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { Id } from "@/core/utils/sameId";

import { TripEnds } from "../parts/TripEnds";
import { TripPaymentMethod } from "../parts/TripPaymentMethod";
import type { TripPaymentActions } from "../parts/useTripPayment";
import { DriverProfile } from "../shared/DriverProfile";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { DropsListModal } from "./DropsListModal";
import { OnTripButtonsCall } from "./OnTripButtonsCall";
import { TripFeedback } from "./TripFeedback";
import { ZorvikSupport } from "./ZorvikSupport";

interface Props {
  trip: TaxiTrip;
  /**
   * One object serves both the payment method and the pay button, so both go by the same busy
   * state.
   */
  payment: TripPaymentActions;
  serviceId?: Id;
  /**
   * Whether the feedback is open is kept by the parent, not here.
   */
  feedback: Pick<ComponentProps<typeof TripFeedback>, "isOpen" | "onOpen">;
  /** The sheet's: 0 when it is low, 1 when it is high. */
  animatedIndex: SharedValue<number>;
  /**
   * Offered only while the trip has `can_cancel`, as `onChangeDrop` is only with
   * `can_change_drop`.
   */
  onCancelJob(): void;
  onChangeDrop(): void;
}

/**
 * The status is looked at first: `is_arrived` counts only while the trip is `TAXI_ACTIVE`. In any
 * other status the title is the general one, even if the driver has arrived.
 */
const titleOf = ({ trip_status, is_arrived }: TaxiTrip) => {
  if (trip_status !== TaxiStatus.TAXI_ACTIVE) return "on_going_trip";
  return is_arrived ? "driver_arrived" : "driver_accepted";
};

const Line = () => <View className="h-px bg-border" />;

/** Who drives, where to, and everything that the passenger can do on the way. */
export function BottomSheetContentOnTrip({
  trip,
  payment,
  serviceId,
  feedback,
  animatedIndex,
  onCancelJob,
  onChangeDrop,
}: Props) {
  const translate = useTranslate();
  const [showsStops, setShowsStops] = useState(false);
  // Height of the block between the call buttons and the pay button, measured on each layout
  // because its parts come and go with the trip. With a height of 300 the button is moved up by
  // 300 when the sheet is low, by 150 halfway and by 0 when it is high; "clamp" keeps it there if
  // the index overshoots. Until the first layout the height is 0 and the button stays in its
  // place.
  const lowerHeight = useSharedValue(0);
  // While the sheet is low, the button lies over what is cut off.
  const payPlace = useAnimatedStyle(() => ({
    transform: [
      {
        translateY: interpolate(animatedIndex.get(), [0, 1], [-lowerHeight.get(), 0], "clamp"),
      },
    ],
  }));

  // The pay button has to come after the measured block: its shift starts from below that block,
  // and later siblings are drawn on top. It must also stay outside the block, or its own height
  // would be measured too. `disable_support` hides the feedback along with the support.
  return (
    <View className="pb-6">
      <TextProximaSoft
        role="heading"
        code={titleOf(trip)}
        fontSize={18}
        className="px-4 pb-2 font-bold"
      />
      <Line />
      <DriverProfile trip={trip} isRunning />
      <OnTripButtonsCall trip={trip} />
      <View
        className="gap-3 px-4 pb-3"
        onLayout={({ nativeEvent }) => lowerHeight.set(nativeEvent.layout.height)}
      >
        <Line />
        <TouchableOpacity role="button" className="py-1" onPress={() => setShowsStops(true)}>
          <TextProximaSoft className="text-muted-foreground">
            {`${translate("your_trip")} #${trip.ride_no ?? ""}`}
          </TextProximaSoft>
        </TouchableOpacity>
        <TripEnds trip={trip} onChangeDrop={trip.can_change_drop ? onChangeDrop : undefined} />
        {!!trip.can_cancel && (
          <Button
            title="cancel_trip"
            tone="outline"
            size={44}
            className="border-destructive"
            labelClassName="text-destructive"
            onPress={onCancelJob}
          />
        )}
        {!!trip.note && (
          <>
            <Line />
            <TextProximaSoft code="note" fontSize={16} className="font-bold" />
            <TextProximaSoft className="text-muted-foreground">{trip.note}</TextProximaSoft>
          </>
        )}
        <Line />
        {!trip.disable_support && (
          <>
            <ZorvikSupport trip={trip} />
            {!!trip.trip_id && (
              <TripFeedback tripId={trip.trip_id} serviceId={serviceId} {...feedback} />
            )}
            <Line />
          </>
        )}
        <TripPaymentMethod trip={trip} payment={payment} serviceId={serviceId} pause={1500} />
      </View>
      {!!trip.allow_pay && (
        <Animated.View className="bg-popover px-4 py-2" style={payPlace}>
          <Button
            title={translate("pay_now_with", { n: (trip.payment_gateway ?? "").toUpperCase() })}
            tone="brand"
            loading={payment.isBusy}
            onPress={payment.payNow}
          />
        </Animated.View>
      )}
      <DropsListModal
        visible={showsStops}
        trip={trip}
        onRequestClose={() => setShowsStops(false)}
      />
    </View>
  );
}
