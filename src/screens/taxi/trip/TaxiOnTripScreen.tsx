/*
 * Lays out a running ride: a map behind, a sheet with the trip's details in front, and buttons and
 * a payment warning between them. `useLiveTrip` supplies the trip, and its `reload` goes to the
 * payment and to the drop-off change, so both refresh the same trip. The sheet's animated index is
 * shared, so the map and the warning move along with it. When the ride ends, its bill opens once
 * nobody is paying or giving feedback.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import Animated, { interpolate, useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { BannerStrip, heightOfStrip } from "@/components/banners/BannerStrip";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { useDisableAndroidBackButton } from "@/components/layout/useDisableAndroidBackButton";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { CircleBackButton } from "@/components/map/CircleBackButton";
import { MapSheet, type MapSheetHandle } from "@/components/map/MapSheet";
import { EmptyListIllustration } from "@/components/pictures/EmptyListIllustration";
import { TaxiStatus } from "@/core/AppConstants";
import type { ScreenProps } from "@/core/navigation";
import { pointOf } from "@/core/utils/LocationUtils";

import { CancelReasonSheet } from "../parts/CancelReasonSheet";
import { TaxiMessageWarningPayment } from "../parts/TaxiMessageWarningPayment";
import { useGiveWay } from "../parts/useGiveWay";
import { useTripPayment } from "../parts/useTripPayment";
import { PanicButton } from "../safety/PanicButton";
import { ShareTrackingButton } from "../safety/ShareTrackingButton";
import { BottomSheetContentOnTrip } from "./BottomSheetContentOnTrip";
import { ChangeDropOffModal } from "./ChangeDropOffModal";
import { OnTripMap } from "./OnTripMap";
import { useDropOffChange } from "./useDropOffChange";
import { useLiveTrip } from "./useLiveTrip";

/** A ride from the moment when a driver has accepted it until its end. */
export default function TaxiOnTripScreen({
  route: { params },
  navigation,
}: ScreenProps<"TaxiOnTripScreen">) {
  const { requestParam, serviceId } = params ?? {};
  // Only params that come from a booking hold `vehicle`. Opened in another way, the screen passes
  // no group and no vehicle type to the map.
  const booked = params && "vehicle" in params ? params : undefined;
  const { height } = useWindowDimensions();
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();
  const sheet = useRef<MapSheetHandle>(null);
  const sheetIndex = useSharedValue(0);
  // At a height of 800 the sheet rests at 320 or 600.
  const [low, high] = [0.4 * height, 0.75 * height] as const;
  const [givesFeedback, setGivesFeedback] = useState(false);
  // If cancelling fails, the sheet returns to its low position.
  const { trip, query, ...live } = useLiveTrip({
    onCancelFailed: () => sheet.current?.snapToIndex(0),
  });
  const payment = useTripPayment(trip, live.reload);
  const change = useDropOffChange(trip?.request_id, live.reload);
  // One object feeds both the query below and the strip itself, so the room kept free on the map
  // is worked out for the same place and position as the banner shown.
  const strip = { position: "taxi-tracking", location: pointOf(trip) } as const;
  const { banners } = useStoreBanner({
    filterPosition: [strip.position],
    location: strip.location,
  });
  // The way out is the round back button, which goes through `live.leave`.
  useDisableAndroidBackButton();

  // The bill waits for whoever is paying, or writing what the ride was like.
  const { endedId } = live;
  const isBusy = payment.isPaying || givesFeedback;
  // An effect event, so the effect doesn't have to depend on `live`, whose object is built anew on
  // each render.
  const showBill = useEffectEvent(() => endedId && void live.leaveForBill(endedId));
  // If the ride ends during a payment, the first run does nothing. When the payment is over,
  // `isBusy` changes, the effect runs again and the still known `endedId` opens the bill.
  useEffect(() => {
    if (endedId && !isBusy) showBill();
  }, [endedId, isBusy]);
  useGiveWay(isBusy);

  // The map rises by 0.4 of the sheet's way: at a height of 800 that is 0.4 * (320 - 600), or 112
  // upwards. The clamp keeps it there if the index leaves the range from 0 to 1.
  const mapPlace = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(sheetIndex.get(), [0, 1], [0, 0.4 * (low - high)], "clamp") },
    ],
  }));
  // The warning is anchored at the bottom and lifted by the sheet's height, so it rides on its
  // upper edge: by 320 when low, 600 when high and 460 halfway.
  const warningPlace = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(sheetIndex.get(), [0, 1], [-low, -high], "clamp") }],
  }));

  // The map reaches 20 below the low sheet's edge, so no gap opens between them. In the sheet a
  // known trip comes first, so a failed reload doesn't replace it with an error; the empty state
  // needs no trip, no error and no running request. For a random vehicle group only the group's id
  // is passed on. The row of buttons lets touches between them through to the map.
  return (
    <View className="flex-1 overflow-hidden bg-background">
      <Animated.View style={[{ height: height - low + 20 }, mapPlace]}>
        <OnTripMap
          trip={trip}
          pickup={pointOf(requestParam?.pickup)}
          vehicle={{
            group_id: booked?.vehicleGroup?.id,
            vehicle_type_id: booked?.vehicleGroup?.random ? undefined : booked?.vehicle?.id,
          }}
          bottom={40 + (banners?.data.length ? heightOfStrip(width) : 0)}
        />
        <BannerStrip
          {...strip}
          width={width}
          className="absolute inset-x-0 bottom-5 items-center"
        />
      </Animated.View>
      <View
        className="absolute inset-x-2.5 flex-row items-center gap-2"
        style={{ top: top + 8 }}
        pointerEvents="box-none"
      >
        <CircleBackButton className="mr-auto" onPress={live.leave} />
        {trip?.trip_status === TaxiStatus.TAXI_ON_GOING_TRIP && (
          <PanicButton
            trip={trip}
            onNavigateToEmergencyScreen={() => navigation.navigate("EmergencyScreen")}
          />
        )}
        {trip && <ShareTrackingButton trip={trip} />}
      </View>
      {!!trip?.payment_warning && (
        <Animated.View className="absolute inset-x-4 bottom-2" style={warningPlace}>
          <TaxiMessageWarningPayment message={trip.payment_warning} />
        </Animated.View>
      )}
      <MapSheet ref={sheet} snapPoints={[low, high]} animatedIndex={sheetIndex}>
        {trip ? (
          <BottomSheetContentOnTrip
            trip={trip}
            payment={payment}
            serviceId={serviceId ?? undefined}
            feedback={{ isOpen: givesFeedback, onOpen: setGivesFeedback }}
            animatedIndex={sheetIndex}
            onCancelJob={live.askToCancel}
            onChangeDrop={change.pick}
          />
        ) : query.error ? (
          <LoadError error={query.error} onRetry={() => void query.refetch()} />
        ) : query.isFetching ? (
          <Spinner className="p-8" />
        ) : (
          <EmptyState
            picture={<EmptyListIllustration width={110} height={110} />}
            text="no_ride_on_going"
            className="gap-4 py-4"
            action={{ title: "book_now", onPress: () => navigation.navigate("TaxiHomeScreen") }}
          />
        )}
      </MapSheet>
      <CancelReasonSheet {...live.cancelSheet} />
      <ChangeDropOffModal {...change.dialog} />
    </View>
  );
}
