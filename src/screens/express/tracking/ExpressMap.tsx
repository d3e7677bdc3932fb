/*
 * Draws a delivery's places on a map and frames them all. Points are read from the trip on each
 * render, and the view is fitted once the map is ready and again only when the places or the width
 * change. The driver's position comes from its own hook and takes no part in the framing, so a
 * moving driver doesn't shift the view.
 */
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { CustomMarker } from "@/components/map/CustomMarker";
import { DriverMarker } from "@/components/map/DriverMarker";
import { MapView } from "@/components/map/MapView";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { pointOf } from "@/core/utils/LocationUtils";
import type { MapHandle } from "@/platform/map/types";

import { type ExpressTrip, isCanceled } from "../shared/ExpressTrip";
import { useDriverPosition } from "./useDriverPosition";

const { danger, success } = BaseTheme.colors;

/** The pickup, the drop-offs, and the driver between them. */
export function ExpressMap({ trip }: { trip: ExpressTrip }) {
  const width = useContentWidth();
  const customMapStyle = useCustomMapStyle();
  const map = useRef<MapHandle>(null);
  const [isReady, setIsReady] = useState(false);
  const isOver = !!trip.is_finished || isCanceled(trip.trip_status);
  // A finished or cancelled trip passes neither driver nor channel, so the hook has nobody to
  // follow.
  const driver = useDriverPosition(
    isOver ? {} : { driverId: trip.driver?.id, channel: trip.tracking_channel },
  );

  const pickup = pointOf(trip);
  // A drop-off whose address is still to come has no point and is skipped, for the marker as well
  // as for the framing.
  const drops = trip.drop_off_locations.flatMap((drop) => {
    const point = pointOf(drop);
    return point ? [{ point, name: drop.recipient_name ?? "" }] : [];
  });
  // As text, so that an equal answer leaves the map to the person.
  const places = JSON.stringify([...(pickup ? [pickup] : []), ...drops.map(({ point }) => point)]);
  // A width of 400 gives 80 on each side, which leaves 240 by 200 of the 360 high map for the
  // places.
  const edge = width / 5;

  // `isReady` is among the dependencies so that places known before the map was ready are still
  // framed afterwards.
  useEffect(() => {
    if (!isReady) return;
    map.current?.fitToCoordinates(JSON.parse(places), {
      edgePadding: { top: edge, right: edge, bottom: edge, left: edge },
      animated: false,
    });
  }, [isReady, places, edge]);

  return (
    <View style={{ height: 0.9 * width }}>
      <MapView
        ref={map}
        customMapStyle={customMapStyle}
        initialCamera={pickup && { center: pickup, zoom: 14 }}
        showsUserLocation
        onMapReady={() => setIsReady(true)}
      >
        {drops.map(({ point, name }, index) => (
          <CustomMarker key={index} coordinate={point} pinColor={success} title={name} />
        ))}
        {/* Above the end of the way back, which is the same place. */}
        {pickup && (
          <CustomMarker coordinate={pickup} pinColor={danger} title={trip.customer_name ?? ""} />
        )}
        <DriverMarker point={driver} />
      </MapView>
    </View>
  );
}
