/*
 * Shows a shared ride on a map, found by the hash in the route's params. The screen loads the
 * trip, keeps the header title in step with it and hands it to SharedTrip once QueryView has it.
 * SharedTrip draws the pickup and the stops, and for signed-in people the car, whose moves come
 * through a channel and pull the map along. The driver's details stand below when there is a
 * driver.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { QueryView } from "@/components/lists/QueryView";
import { MapUtils } from "@/components/map/MapUtils";
import { MapView } from "@/components/map/MapView";
import { DropOffMarker, PickUpMarker } from "@/components/map/TripMarkers";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { HeaderText } from "@/components/text/HeaderText";
import { PlatNumber } from "@/components/text/PlatNumber";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf, recordOf } from "@/core/api/answers";
import { HomeContentApi } from "@/core/api/HomeContentApi";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { pointOf } from "@/core/utils/LocationUtils";
import type { MapHandle } from "@/platform/map/types";

import { vehicleLineOf } from "../shared/DriverProfile";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { DriverTrackingIconUsingWebsocket } from "./DriverTrackingIconUsingWebsocket";

/**
 * The hash is part of the key, so two links opened one after the other do not show each other's
 * trip from the cache.
 */
const sharedTripQuery = (hash: string) =>
  queryOptions({
    queryKey: ["tracking-taxi-trip", hash],
    // `signal` lets the query cancel the request when it is no longer wanted.
    queryFn: async ({ signal }) =>
      recordOf<TaxiTrip>((await HomeContentApi.getTrackingTripDetail(hash, signal)).data),
  });

const useTrackingTaxiTrip = (hash: string) => useQuery(sharedTripQuery(hash));

/** Somebody else's ride, for whoever has its link. */
export default function ExploreTrackingTaxiScreen({
  route: { params },
  navigation,
}: ScreenProps<"ExploreTrackingTaxiScreen">) {
  const translate = useTranslate();
  const query = useTrackingTaxiTrip(params.hash);
  // Until the trip has come there is no number, and the title ends in a bare "#".
  const title = `${translate("tracking_taxi")} #${query.data?.trip_id ?? ""}`;

  // An effect event sees the latest `title` and `navigation` without being a dependency, so the
  // effect below can depend on the title alone.
  const showTitle = useEffectEvent(() =>
    navigation.setOptions({
      headerTitle: () => (
        <HeaderText fontSize={14} textTransform="uppercase" className="text-info">
          {title}
        </HeaderText>
      ),
    }),
  );
  // Runs on the first render and again when the title changes, such as when the trip number
  // arrives or the language is switched. Setting the options on each render would update the
  // navigator for nothing.
  useEffect(() => showTitle(), [title]);

  return (
    <View className="flex-1 bg-background">
      <QueryView query={query}>{(trip) => <SharedTrip key={params.hash} trip={trip} />}</QueryView>
    </View>
  );
}

/**
 * Room between the outermost markers and the edges of the map when the whole way is fitted in.
 */
const edgePadding = { top: 60, right: 60, bottom: 40, left: 60 };

/**
 * Keyed by the hash where it is used, so another link mounts a new map. That matters because
 * initialCamera and onMapReady work at the start of a map and would not move one that is already
 * up.
 */
function SharedTrip({ trip }: { trip: TaxiTrip }) {
  const { bottom } = useSafeAreaInsets();
  const customMapStyle = useCustomMapStyle();
  // Null until the map is mounted, hence the optional calls on it.
  const map = useRef<MapHandle>(null);
  // The tracking service knows no guests: they see the ride without its car.
  const isGuest = !useUserInfo();
  // May be missing; then there is no pickup marker, no starting camera and no fitting.
  const pickup = pointOf(trip);
  // A stop without a usable point is left out instead of breaking the map: of three stops with one
  // lacking its point, two are drawn and fitted.
  const drops = entriesOf(trip.drop_off_locations).flatMap((drop) => pointOf(drop) ?? []);
  const { driver, tracking_channel: channel } = trip;

  // The map first opens on the pickup at zoom 15. Once ready, it fits the pickup and the stops
  // without animation, provided there is at least one stop. Later each move of the car shifts the
  // region to the car. The driver's row adds 12 to the bottom inset, so an inset of 34 gives a
  // padding of 46.
  return (
    <>
      <View className="flex-1">
        <MapView
          ref={map}
          customMapStyle={customMapStyle}
          initialCamera={pickup && { center: pickup, zoom: 15 }}
          showsUserLocation
          onMapReady={() =>
            pickup &&
            drops.length > 0 &&
            map.current?.fitToCoordinates([pickup, ...drops], { edgePadding, animated: false })
          }
        >
          {pickup && <PickUpMarker coordinate={pickup} />}
          {drops.map((drop, index) => (
            <DropOffMarker key={index} coordinate={drop} />
          ))}
          {channel && !isGuest && (
            <DriverTrackingIconUsingWebsocket
              channel={channel}
              icon={driver?.active_vehicle?.TrackingIcon}
              onMove={(point) => map.current?.animateToRegion(MapUtils.latLngToRegion(point))}
            />
          )}
        </MapView>
      </View>
      {driver && (
        <View className="flex-row items-center gap-3 p-3" style={{ paddingBottom: bottom + 12 }}>
          <View className="size-[60px] items-center justify-center overflow-hidden rounded-full bg-secondary">
            <NetworkFastImage
              source={{ uri: driver.image, width: 50 }}
              style={{ width: 50, height: 50, borderRadius: 25 }}
            />
          </View>
          <View className="min-w-0 flex-1">
            <TextProximaSoft fontSize={18} numberOfLines={1} className="font-bold">
              {driver.fullname}
            </TextProximaSoft>
            <TextProximaSoft fontSize={12} className="text-muted-foreground">
              {vehicleLineOf(driver)}
            </TextProximaSoft>
          </View>
          <PlatNumber platnumber={driver.active_vehicle?.Plate ?? ""} />
        </View>
      )}
    </>
  );
}
