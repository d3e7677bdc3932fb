/*
 * Lets a passenger put a taxi ride together over a map, with a panel for the vehicle and payment
 * below it. On mount the device position is asked for, and that or the delivery address may become
 * the first pickup. Later the pin, the route editor or an earlier ride can set the ends, which the
 * screen reads back from the taxi store. `useTaxiBooking` turns them into the state of the panel;
 * `useRebook` needs the vehicles fetched there, so it comes after it. Once both ends have points,
 * the pin is switched off and the locate button goes away.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { showToast } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { Analytics } from "@/core/analytics/Analytics";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { dispatch, useTypedSelector } from "@/core/store";
import { clearInfo } from "@/core/store/taxi";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { getCurrentLocation, pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";
import { FeedbackModal } from "@/screens/myaccount/shared/FeedbackModal";

import { noDropOff } from "../parts/SelectedAddress";
import { placeEnd, readEnd } from "../places/rideEnds";
import { TaxiHomeHeader } from "../places/TaxiHomeHeader";
import { TaxiHomeMapView } from "../places/TaxiHomeMapView";
import {
  type SuggestionHandle,
  TaxiHomeSuggestLocationModal,
} from "../places/TaxiHomeSuggestLocationModal";
import { useRideEnds } from "../places/useRideEnds";
import { useSnappingPin } from "../places/useSnappingPin";
import { resumeSearch } from "../shared/keptSearch";
import { BookingPanel } from "./BookingPanel";
import { TaxiAnnouncementModal } from "./TaxiAnnouncementModal";
import { useGetTaxiAnnouncement } from "./useGetTaxiAnnouncement";
import { useRebook } from "./useRebook";
import { useTaxiBooking } from "./useTaxiBooking";

/** The map's share of the screen, and the least height that shows its pin below the header. */
const [share, leastMap] = [0.7, 470];
/**
 * The map opens here when neither the pickup nor the delivery address yields a point.
 */
const cityCentre = { latitude: 11.566128060542379, longitude: 104.92129359660103 };

/** Where a ride is put together. */
export default function TaxiHomeScreen({ route, navigation }: ScreenProps<"TaxiHomeScreen">) {
  const { serviceId, rebookParams } = route.params ?? {};
  const translate = useTranslate();
  const { height } = useWindowDimensions();
  // On a screen 900 high the map gets 630. On one 600 high the share is just 420, so the minimum
  // of 470 holds.
  const mapHeight = Math.max(height * share, leastMap);
  const { deliveryAddress } = useDeliveryAddress();
  const isGone = useIsGone();
  const isFocused = useIsFocused();
  const map = useRef<MapHandle>(null);
  const suggestions = useRef<SuggestionHandle>(null);
  // Stays undefined until the device has given a position, which also keeps the announcement from
  // being asked for.
  const [position, setPosition] = useState<Coordinate>();
  const [isStarted, setIsStarted] = useState(false);
  const [isDropOffRemoved, setIsDropOffRemoved] = useState(false);
  const [givesFeedback, setGivesFeedback] = useState(false);
  // The announcement that was closed, or passed over during a rebooking. It is compared by
  // reference, so a different object opens the modal again.
  const [read, setRead] = useState<unknown>();
  const [panelHeight, setPanelHeight] = useState(0);
  const { pickup, drops, vehicleGroup, selectedVehicle } = useTypedSelector(({ taxi }) => taxi);
  // With a random group no single vehicle counts, even if the store still holds a selected one.
  const vehicleId = vehicleGroup?.random ? undefined : selectedVehicle?.id;
  // A first drop without a point counts as no drop-off, both for the map and for the header.
  const dropOff = pointOf(drops[0]) && drops[0];
  /** The map shows the way. Until then its pin, or a name, chooses the pickup. */
  const hasWay = Boolean(pointOf(pickup) && dropOff);

  // Whatever has led here, such as an earlier ride, may have closed the search above.
  useOnFocus(() => void resumeSearch());

  const pin = useSnappingPin(map, {
    locationType: "pickUp",
    vehicleId,
    isOff: hasWay,
    onPlace: (point) => void placeEnd("pickUp", point),
  });
  const ends = useRideEnds({ suggestions, vehicleId, moveTo: pin.moveTo });
  const pickDropOff = () => ends.pick("dropOff");
  const booking = useTaxiBooking({
    serviceId,
    rebook: rebookParams,
    isPickupOpen: pin.isSettling,
    isDropOffRemoved,
    pickDropOff,
  });
  // Stays true until the earlier ride is filled in and its questions are answered, which holds the
  // announcement back for that time.
  const isRebooking = useRebook({
    rebook: rebookParams,
    groups: booking.price.data.vehicleGroup,
    isReady: booking.price.isVehicleFetched,
    ends,
    // The ref is read when the question is asked, as it is still null during the first render.
    // Without a handle the answer is undefined, which `useRebook` takes as not confirmed.
    suggest: async (end, stop) => suggestions.current?.onOpen(end, stop),
    moveTo: pin.moveTo,
  });
  const { data: announcement } = useGetTaxiAnnouncement(position);
  // It would cover the questions about the earlier ride.
  if (announcement && isRebooking && announcement !== read) setRead(announcement);

  // An effect event, so that it sees the current props and state although the effect below runs
  // once. The position may arrive late: by then the passenger may have moved the map or chosen a
  // pickup, and neither may be overwritten. A failed lookup still sets `isStarted`, or the panel
  // would go on showing that it is locating.
  const start = useEffectEvent((found?: Coordinate) => {
    if (isGone()) return;
    setPosition(found);
    setIsStarted(true);
    const point = found ?? pointOf(deliveryAddress);
    // Without a position the pickup comes from the first map move.
    if (point && !rebookParams && !readEnd("pickUp") && !pin.wasMoved()) void pin.put(point);
  });
  // Both outcomes lead to `start`; a failure passes no position, so the delivery address takes its
  // place. The cleanup runs on unmount, not when another screen merely covers this one.
  useEffect(() => {
    getCurrentLocation().then(
      (found) => start(found),
      () => start(),
    );
    return () => void dispatch(clearInfo());
  }, []);

  async function locate() {
    // A failure becomes undefined, so that refusal and error end in the same toast. The screen may
    // have gone during the wait, hence the check before either result is used.
    const found = await getCurrentLocation().catch(() => undefined);
    if (isGone()) return;
    if (found) await pin.put(found);
    else showToast({ text: "can_not_get_location", type: "error" });
  }

  const editRoute = () =>
    navigation.navigate("TaxiEditDropsScreen", {
      // Called by the route editor with the end that was changed. A location is chosen for that
      // end and nothing more happens. Without one, the pin goes back to the stored pickup, if
      // there is one. The removal flag follows the latest drop-off answer, so choosing a new
      // drop-off resets it; `useTaxiBooking` reads it on the next focus.
      onSelect(location, end) {
        if (end === "dropOff") setIsDropOffRemoved(!location);
        if (location) return void ends.choose(end, location);
        const place = readEnd("pickUp");
        if (place) pin.moveTo(place);
      },
    });

  // The panel lies over the map's lower edge. On a screen 800 high the map has 560, so the panel
  // is at least 256 and overlaps it by 16. A panel of 300 covers 60 of the map, which is passed on
  // as `covered`. During booking an empty layer lies over map and panel and takes the touches.
  return (
    <View className="flex-1 bg-background">
      <View style={{ height: mapHeight }}>
        <TaxiHomeMapView
          map={map}
          covered={Math.max(0, mapHeight + panelHeight - height)}
          initialCentre={pointOf(pickup) ?? pointOf(deliveryAddress) ?? cityCentre}
          pickup={pickup}
          dropOff={dropOff}
          vehicleId={vehicleId}
          group_id={vehicleGroup?.id}
          drivers={booking.nearby.data?.availableDrivers}
          stands={booking.nearby.data?.pin_points}
          pin={pin}
          ends={ends}
          onPressEnd={editRoute}
        />
      </View>
      <View className="absolute inset-x-0 bottom-0" pointerEvents="box-none">
        {!hasWay && (
          <IconButton
            set="MaterialIcons"
            icon="my-location"
            label="current_location"
            look="overlay"
            className="mr-3 mb-2 self-end"
            style={{ opacity: pin.isMoving ? 0 : 1 }}
            onPress={() => void locate()}
          />
        )}
        <BookingPanel
          booking={booking}
          isLocating={!isStarted}
          serviceId={serviceId}
          routeParams={route.params}
          minHeight={height - mapHeight + 16}
          onHeight={setPanelHeight}
          pickDropOff={pickDropOff}
        />
      </View>
      {booking.isBooking && <View className="absolute inset-0" />}
      <TaxiHomeHeader
        isReady={isStarted || Boolean(pickup)}
        pickUpAddress={pin.isSettling ? "" : pickup?.address}
        dropOffAddress={dropOff ? dropOff.address : noDropOff}
        isNeedSetDropOff={booking.isNeedSetDropOff}
        hasWay={hasWay}
        handleSelectPickUpFromMap={() => ends.pick("pickUp")}
        handleSelectDropOffFromMap={pickDropOff}
        onOpenFeedback={() => {
          Analytics.logTaxiGiveFeedBackPress();
          setGivesFeedback(true);
        }}
      />
      <TaxiHomeSuggestLocationModal ref={suggestions} />
      <TaxiAnnouncementModal
        isVisible={isFocused && Boolean(announcement) && announcement !== read}
        data={announcement}
        onRequestClose={() => setRead(announcement)}
      />
      <Sheet
        open={givesFeedback}
        label={translate("give_feedback")}
        onClose={() => setGivesFeedback(false)}
      >
        <FeedbackModal
          serviceId={serviceId}
          onClose={({ type, message }) => {
            setGivesFeedback(false);
            showToast({ type, text: message, position: "TOP", duration: 4000 });
          }}
        />
      </Sheet>
    </View>
  );
}
