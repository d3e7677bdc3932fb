/*
 * Draws the ride on the map in two modes. While an end is missing, the map has its centre pin, and
 * drags go to `pin.handlers`, which choose the place below it. Once both ends have coordinates,
 * that pin gives way to two markers, a road is asked for, the camera is fitted to the ends, and
 * each card is kept beside its marker by turning coordinates into screen points whenever the
 * region changes. Presses on stands and stops go to `ends.put`. `isMovedByHand` is shared by the
 * map's handlers and the effects: a drag stops further fitting until an end changes.
 */
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { type CalloutHandle, CustomCallout } from "@/components/map/CustomCallout";
import { MapViewDirections } from "@/components/map/MapViewDirections";
import { PinPointMarker } from "@/components/map/PinPointMarker";
import { DropMarker, PickupMarker } from "@/components/map/pins";
import { TooltipMarker } from "@/components/map/TooltipMarker";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { useVahallaRoutes } from "@/components/map/useVahallaRoutes";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { TaxiPlace } from "@/core/store/taxi";
import { covertLatLng, pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";
import { CentrePinMap } from "@/screens/address/shared/CentrePinMap";
import type { TaxiStand } from "@/screens/address/shared/taxiStops/TaxiStopApi";

import { NearByDrivers } from "../parts/NearbyDrivers";
import type { NearbyDriver } from "../shared/nearby";
import { ServiceArea } from "./ServiceArea";
import type { useRideEnds } from "./useRideEnds";
import type { useSnappingPin } from "./useSnappingPin";

interface Props {
  map: RefObject<MapHandle | null>;
  /** How much of its lower part the booking panel hides. */
  covered: number;
  /**
   * Serves as the initial camera only; later moves made here go through `map`.
   */
  initialCentre: Coordinate;
  pickup?: TaxiPlace;
  dropOff?: TaxiPlace;
  vehicleId?: Id;
  group_id?: Id;
  drivers?: NearbyDriver[];
  stands?: TaxiStand[];
  pin: ReturnType<typeof useSnappingPin>;
  ends: ReturnType<typeof useRideEnds>;
  /** A pin or its card was pressed. */
  onPressEnd(): void;
}

/** How far from its pin a card stands. */
const [above, below] = [-90, 10];

/** Where the ride begins and ends, and what is around. Until both are known, its pin is the pickup. */
export function TaxiHomeMapView({
  map,
  covered,
  initialCentre,
  pickup,
  dropOff,
  vehicleId,
  group_id,
  drivers = [],
  stands = [],
  pin,
  ends,
  onPressEnd,
}: Props) {
  // Limits the cards' width: a window of 360 gives cards of 200, and from 540 on they stay at 300.
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const customMapStyle = useCustomMapStyle();
  const road = useVahallaRoutes();
  /** The first road has come, or failed to: the ends need their cards all the same. */
  const [isRoadAsked, setIsRoadAsked] = useState(false);
  const pickupCard = useRef<CalloutHandle>(null);
  const dropOffCard = useRef<CalloutHandle>(null);
  // Shared values let `placeCards` shift the cards during a drag without rendering the map again.
  // Both start below their pins until the first measurement.
  const pickupOffset = useSharedValue(below);
  const dropOffset = useSharedValue(below);
  const from = pointOf(pickup);
  const to = pointOf(dropOff);
  // Asks for both ends as well as a road, so a line isn't drawn for a ride that has lost one of
  // them. It also backs the `road.data!` further down.
  const hasRoad = Boolean(from && to && road.data?.length);

  /** Each card stands beside its pin, away from the other one. */
  const placeCards = async () => {
    // The map's handle is null until it is mounted, and cards have no place without both ends.
    if (!from || !to || !map.current) return;
    // Both points are awaited together, because each card's side depends on where the other pin
    // is.
    const [start, end] = await Promise.all([from, to].map(map.current.pointForCoordinate));
    if (!start || !end) return;
    // Screen y grows downwards. With the pickup at y 200 and the drop-off at 500, the pickup's
    // card gets -90 and the drop-off's 10, so both point outwards. At equal heights the pickup's
    // card goes below and the other above.
    pickupOffset.set(start.y < end.y ? above : below);
    dropOffset.set(start.y < end.y ? below : above);
    pickupCard.current?.handleAnimateX(start);
    dropOffCard.current?.handleAnimateX(end);
  };

  // The ends as text, so the effects compare coordinates by value and not by object. A missing end
  // becomes null, as in `[{"latitude":11.5,"longitude":104.9},null]`, so losing one counts as a
  // change too.
  const way = JSON.stringify([from, to]);
  /** Since the ride was first shown. */
  const isMovedByHand = useRef(false);

  // As an effect event it reads the latest `vehicleId` and `group_id`, but only a change of `way`
  // runs it.
  const showRoad = useEffectEvent(() => {
    // Has to happen before `fitRide`. Effects run in the order they are declared, so for new ends
    // this one clears the mark first, and the camera fits them even after an earlier drag.
    isMovedByHand.current = false;
    if (!from || !to) return road.resetRouteWays();
    const question = { coordinates: [from, to], group_id, vehicle_type_id: vehicleId };
    // Nothing sets this back to false, so the cards stay while a later road is on its way.
    void road.queryFromTwoLocation(question).then(() => setIsRoadAsked(true));
  });
  useEffect(() => showRoad(), [way]);

  const fitRide = useEffectEvent(() => {
    // A person who has dragged the map keeps that view, even when the panel changes its height.
    if (!from || !to || isMovedByHand.current) return;
    // Keeps the ends clear of the header and the panel: with a `top` of 47 and 300 covered, the
    // padding is 197 above and 380 below.
    map.current?.fitToCoordinates([from, to], {
      edgePadding: { top: 150 + top, right: 30, bottom: 80 + covered, left: 30 },
    });
  });
  // The panel may grow over an end of the ride.
  useEffect(() => fitRide(), [way, covered]);

  const { pickUp: startArea, dropOff: endArea } = ends.areas;
  // Two ends in areas of the same name would draw one outline twice, so the drop-off's area hides
  // its own in that case.
  const areaName = startArea.data?.polygonCoords?.name;
  const card = {
    calloutWidth: Math.min(width / 1.8, 300),
    isVisible: Boolean(from && to) && isRoadAsked,
    onPress: onPressEnd,
  };

  return (
    <View className="flex-1">
      <CentrePinMap
        ref={map}
        initialCamera={{ center: initialCentre, zoom: 17 }}
        customMapStyle={customMapStyle}
        pin={from && to ? false : undefined}
        {...pin.handlers}
        onRegionChange={(region, details) => {
          // Only gestures count, so the camera's own move to fit the ride doesn't block the next
          // fitting.
          if (details.isGesture) isMovedByHand.current = true;
          // This prop replaces the one spread from `pin.handlers`, so the pin's handler must be
          // called by hand. Otherwise a stop waiting for the finger's release would survive a drag
          // to somewhere else.
          pin.handlers.onRegionChange?.(region, details);
          void placeCards();
        }}
        onRegionChangeComplete={(region, details) => {
          // The pin chooses its place in this call, after a gesture has ended. The cards are then
          // measured once more at the map's resting position.
          pin.handlers.onRegionChangeComplete?.(region, details);
          void placeCards();
        }}
      >
        {drivers.map((driver) => (
          <NearByDrivers key={driver.id} data={driver} />
        ))}
        {stands
          .filter(
            (stand) =>
              Number(stand.latitude) !== pickup?.latitude &&
              Number(stand.longitude) !== pickup?.longitude,
          )
          .map((stand) => (
            <PinPointMarker
              key={`${stand.latitude},${stand.longitude}`}
              data={stand}
              onPress={() => ends.put("dropOff", covertLatLng(stand))}
            />
          ))}
        {hasRoad && <MapViewDirections animated coordinates={road.data!} />}
        {from && to && (
          <>
            <TooltipMarker coordinate={from} zIndex={9} onPress={onPressEnd}>
              <PickupMarker />
            </TooltipMarker>
            <TooltipMarker coordinate={to} zIndex={99} onPress={onPressEnd}>
              <DropMarker />
            </TooltipMarker>
          </>
        )}
        <ServiceArea area={startArea.data} onPressStop={(stop) => ends.put("pickUp", stop)} />
        {to && (
          <ServiceArea
            area={endArea.data}
            hidesOutline={endArea.data?.polygonCoords?.name === areaName}
            onPressStop={(stop) => ends.put("dropOff", stop)}
          />
        )}
      </CentrePinMap>
      <CustomCallout
        ref={pickupCard}
        label="pickup"
        address={pickup?.address || "..."}
        addressType={(pickup?.address_type ?? undefined) as TranslationKey | undefined}
        animateY={pickupOffset}
        {...card}
      />
      <CustomCallout
        ref={dropOffCard}
        label="dropoff"
        address={dropOff?.address || "..."}
        animateY={dropOffset}
        {...card}
      />
    </View>
  );
}
