/*
 * Draws a ride on the map: its ends, the moving taxi and the road. The road has two sources that
 * write to the same `road`: a change of the trip asks for the whole ride, and each move of the
 * driver asks for the way from the taxi to its next goal, or clears it. The driver's moves also
 * steer the camera, which touches on the map hold back.
 */
import { useEffect, useEffectEvent, useRef } from "react";

import type { DriverPoint } from "@/components/map/DriverMarker";
import { MapView } from "@/components/map/MapView";
import { MapViewDirections } from "@/components/map/MapViewDirections";
import { DropOffMarker, PickUpMarker } from "@/components/map/TripMarkers";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { useVahallaRoutes } from "@/components/map/useVahallaRoutes";
import { entriesOf } from "@/core/api/answers";
import { shareMyLocation } from "@/core/api/TrackingApi";
import { TaxiStatus } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import { getCurrentLocation, pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

import type { TaxiTrip } from "../shared/TaxiTrip";
import { DriverTaxiTrackingIcon } from "./DriverTaxiTrackingIcon";
import { useOnTripMapController } from "./useOnTripMapController";

interface Props {
  trip?: TaxiTrip;
  /** Stands in until the trip is known. */
  pickup?: Coordinate;
  /** By which the road is chosen. */
  vehicle: { group_id?: Id; vehicle_type_id?: Id };
  /** Room at the foot of the map for what covers it. */
  bottom: number;
}

/** Shows the driver on their way where the passenger waits. */
const showDriverWhereIAm = async (driverId: Id) => {
  // The position goes out on a channel named by the driver's id, not on the trip's
  // `tracking_channel`. A failure to locate rejects, and the caller only logs it, so the map goes
  // on without it.
  const { latitude, longitude } = await getCurrentLocation();
  await shareMyLocation({ channel: String(driverId), time: Date.now(), latitude, longitude });
};

/** The ride's ends, the taxi on its way, and the road before it. */
export function OnTripMap({ trip, pickup: booked, vehicle, bottom }: Props) {
  const translate = useTranslate();
  const customMapStyle = useCustomMapStyle();
  const map = useRef<MapHandle>(null);
  const camera = useOnTripMapController(map);
  const road = useVahallaRoutes();
  // The trip's own coordinates win over the booked ones as soon as they are known.
  const pickup = pointOf(trip) ?? booked;
  const dropOff = pointOf({
    latitude: trip?.drop_off_latitude,
    longitude: trip?.drop_off_longitude,
  });
  // A stop without a usable point is left out and not kept as a gap: of three stops whose second
  // has no coordinates, two remain.
  const drops = entriesOf(trip?.drop_off_locations).flatMap((drop) => pointOf(drop) ?? []);
  const status = trip?.trip_status;
  const isOnBoard = status === TaxiStatus.TAXI_ON_GOING_TRIP;
  const isComing = status === TaxiStatus.TAXI_ACTIVE && !trip?.is_arrived;
  // While the taxi is coming the road shows even if the trip doesn't allow a route. After the
  // arrival `allow_route` alone decides.
  const hasRoad = Boolean(trip?.allow_route) || isComing;
  const driver = trip?.driver;

  // As an effect event it reads the current trip and vehicle without making them reasons to run
  // again.
  const showRide = useEffectEvent(() => {
    if (status === TaxiStatus.TAXI_ACTIVE && driver?.id)
      showDriverWhereIAm(driver.id).catch(console.log);
    if (trip?.allow_route && pickup)
      void road.queryFromTwoLocation({ coordinates: [pickup, ...drops], ...vehicle });
  });
  // The list of drops is a new array on each render, so as a dependency it would run the effect
  // every time. Its text changes only when a coordinate does.
  const ends = JSON.stringify([pickup, drops]);
  useEffect(() => showRide(), [status, driver?.id, trip?.allow_route, ends]);

  function onDriverMove(taxi: DriverPoint) {
    const { latitude, longitude } = taxi;
    const from = { latitude, longitude };
    // A coming taxi is led to the pickup even where `allow_route` is set. Once it has arrived, the
    // goal is the drop-off if a route is allowed; if not, there is no goal and the road is
    // cleared.
    const to = isComing && pickup ? pickup : trip?.allow_route ? dropOff : undefined;
    if (to) void road.queryFromTwoLocation({ coordinates: [from, to], ...vehicle });
    else road.resetRouteWays();

    // The camera gets its goal even when no road is drawn: the pickup until the passenger is on
    // board, the drop-off from then on.
    camera.onDriverLocationChanged(from, isOnBoard ? dropOff : pickup);
  }

  // The camera can start at the booked pickup, but the pickup's marker waits for the trip itself.
  // A pan holds the camera back for 7000, while the end of a touch and a press name no duration.
  return (
    <MapView
      ref={map}
      initialCamera={pickup && { center: pickup, zoom: 17 }}
      customMapStyle={customMapStyle}
      mapPadding={{ top: 0, right: 0, bottom, left: 0 }}
      showsUserLocation={!isOnBoard}
      onPanDrag={() => camera.delay(7000)}
      onTouchEnd={() => camera.delay()}
      onPress={() => camera.delay()}
    >
      {hasRoad && road.data && road.data.length > 0 && (
        <MapViewDirections coordinates={road.data} />
      )}
      {trip && pickup && <PickUpMarker coordinate={pickup} />}
      {drops.map((drop, index) => (
        <DropOffMarker key={index} coordinate={{ ...drop, name: translate("drop_off_taxi") }} />
      ))}
      {driver?.id && trip?.tracking_channel && (
        <DriverTaxiTrackingIcon
          channel={trip.tracking_channel}
          icon={driver.active_vehicle?.TrackingIcon}
          onMove={onDriverMove}
        />
      )}
    </MapView>
  );
}
