/*
 * Shows the search for a driver on a map, with the back button, the panel and the cancel sheet
 * over it. useDispatching holds the state and does the work: its answer decides which drivers
 * stand on the map, and its dispatchId when cancelling becomes possible. With challenging set,
 * several drivers are shown at once and the pickup is drawn over the map instead of on it.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useDisableAndroidBackButton } from "@/components/layout/useDisableAndroidBackButton";
import { CircleBackButton } from "@/components/map/CircleBackButton";
import { MapView } from "@/components/map/MapView";
import { PickUpMarker } from "@/components/map/TripMarkers";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import type { ScreenProps } from "@/core/navigation";
import { pointOf } from "@/core/utils/LocationUtils";
import { sameId } from "@/core/utils/sameId";
import type { MapHandle } from "@/platform/map/types";

import { CancelReasonSheet } from "../parts/CancelReasonSheet";
import { NearByDrivers, NearbyDriversChallenging } from "../parts/NearbyDrivers";
import { useQueryNearbyDriver } from "../parts/useQueryNearbyDriver";
import { AnimatedWavePickUpMarker } from "./AnimatedWavePickUpMarker";
import { DriverOfferMarker } from "./DriverOfferMarker";
import { RequestingDriverContent } from "./RequestingDriverContent";
import { useDispatching } from "./useDispatching";

/** Looks for a driver, and shows who is asked. */
export default function TaxiDispatchingScreen({ route }: ScreenProps<"TaxiDispatchingScreen">) {
  // disableCancelButton locks the back button only until the booking has an id.
  const { vehicleGroup, vehicle, requestParam, disableCancelButton, challenging } = route.params;
  const { top } = useSafeAreaInsets();
  const customMapStyle = useCustomMapStyle();
  const map = useRef<MapHandle>(null);
  const search = useDispatching(route.params);
  const { dispatchId, answer } = search;
  // Without a point the map gets neither a first camera position nor a pickup marker.
  const pickup = pointOf(requestParam?.pickup);
  // Empty between two offers, since only an answered search carries an answer; the driver's marker
  // goes while the next one is sought.
  const driver = answer?.driver_info;
  // A random group isn't narrowed to one vehicle, so vehicleId stays undefined for it.
  const nearby = useQueryNearbyDriver({
    ...pickup,
    vehicleId: vehicleGroup?.random ? undefined : vehicle?.id,
    group_id: vehicleGroup?.id,
  });
  useDisableAndroidBackButton();

  // Reads the newest pickup and answer when called, so a change of the pickup alone doesn't move
  // the camera.
  const show = useEffectEvent(() => {
    // The pin stands over the middle when several are asked at once.
    const center = challenging || answer?.challenging ? pickup : pointOf(driver);
    if (center) map.current?.animateCamera({ center, zoom: 17 }, { duration: 600 });
  });
  // Runs for each new driver object and does nothing when the driver goes, so the map stays in
  // place until the next offer.
  useEffect(() => {
    if (driver) show();
  }, [driver]);

  // With challenging, zoom and scroll are off because the pin is fixed to the middle of the view
  // and would no longer stand on the pickup if the map moved. The asked driver is left out of the
  // nearby ones, or he would be drawn twice. The waves stop only for an error listed in
  // MessageError; after another failure they go on.
  return (
    <View className="flex-1 bg-background">
      <MapView
        ref={map}
        initialCamera={pickup && { center: pickup, zoom: 17 }}
        customMapStyle={customMapStyle}
        zoomEnabled={!challenging}
        scrollEnabled={!challenging}
      >
        {driver && !challenging && (
          <DriverOfferMarker
            key={driver.id}
            coordinate={driver}
            uri={vehicleGroup?.random ? driver.icon : (vehicle?.icon_tracking ?? driver.icon)}
            timeout={answer.timeout}
          />
        )}
        {pickup && !challenging && !driver && !search.isAsking && (
          <PickUpMarker coordinate={pickup} />
        )}
        {!challenging &&
          answer &&
          nearby.data?.availableDrivers
            .filter(({ id }) => !sameId(id, driver?.id))
            .map((one) => <NearByDrivers key={one.id} data={one} />)}
        {challenging &&
          answer?.driver_infos?.map((one) => <NearbyDriversChallenging key={one.id} data={one} />)}
      </MapView>
      {challenging && dispatchId && pickup && (
        <View pointerEvents="none" className="absolute inset-0 items-center justify-center">
          <AnimatedWavePickUpMarker animate={!search.isKnownError} />
        </View>
      )}
      <View className="absolute left-4" style={{ top: top + 8 }}>
        <CircleBackButton
          disabled={disableCancelButton && !dispatchId}
          onPress={search.onCancelJob}
        />
      </View>
      {(dispatchId || search.isAsking) && (
        <RequestingDriverContent
          error={search.error}
          isOver={search.isOver}
          isAccepted={search.isAccepted}
          disabled={!dispatchId || search.isAccepted}
          onCancelJob={search.onCancelJob}
          onRetryPress={search.onRetryDispatch}
        />
      )}
      {dispatchId && (
        <CancelReasonSheet
          {...search.cancelSheet}
          open={search.cancelSheet.open && !search.isAccepted}
        />
      )}
    </View>
  );
}
