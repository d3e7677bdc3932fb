/*
 * Draws a ride on a small map of fixed height: the road, a pin at its start and one for each drop.
 * The road comes from the given waypoints, or else from one request on mount, whose answer arrives
 * through the hook's data. Once the map is ready the camera fits what is shown, and fits again
 * when that changes.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";

import type { LoosePoint } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

import { useContentWidth } from "../layout/useContentWidth";
import { MapView } from "./MapView";
import { MapViewDirections } from "./MapViewDirections";
import { DropOffMarker, PickUpMarker } from "./TripMarkers";
import { useCustomMapStyle } from "./useCustomMapStyle";
import { useVahallaRoutes } from "./useVahallaRoutes";

interface Props {
  /** The pickup, then each drop-off. */
  coordinate: Coordinate[];
  /** The road as it was driven. Without it, it is asked for. */
  waypoints_route?: Coordinate[];
  drops: LoosePoint[];
}

const edgePadding = { top: 40, right: 100, bottom: 20, left: 100 };

/** A past ride on its map. */
export function MapTripDetail({ coordinate, waypoints_route, drops }: Props) {
  const width = useContentWidth();
  const customMapStyle = useCustomMapStyle();
  const map = useRef<MapHandle>(null);
  const [isReady, setIsReady] = useState(false);
  const routes = useVahallaRoutes();
  // An empty `waypoints_route` counts as given: nothing is asked for, and the ends are shown.
  const route = waypoints_route ?? routes.data ?? [];
  const start = waypoints_route?.[0] ?? coordinate[0];
  // Where no road is known, the ends alone show the way.
  const shown = route.length ? route : coordinate;

  // Reads the props of the latest render, which lets the effect below run on mount alone.
  const ask = useEffectEvent(() => {
    if (!waypoints_route) void routes.queryFromTwoLocation({ coordinates: coordinate });
  });
  useEffect(() => ask(), []);

  // The road may come before or after the map is ready, so both start a fit. The fresh empty array
  // of a missing road does not refit on each render, since `shown` is then `coordinate`.
  useEffect(() => {
    if (isReady) map.current?.fitToCoordinates(shown, { edgePadding, animated: false });
  }, [isReady, shown]);

  return (
    <View style={{ width, height: 200 }}>
      <MapView
        ref={map}
        customMapStyle={customMapStyle}
        mapPadding={{ top: 5, right: 0, bottom: 5, left: 0 }}
        showsUserLocation
        onMapReady={() => setIsReady(true)}
      >
        <MapViewDirections coordinates={route} />
        {start && <PickUpMarker coordinate={start} />}
        {drops.map(({ latitude, longitude }, index) => (
          <DropOffMarker key={index} coordinate={{ latitude, longitude }} />
        ))}
      </MapView>
    </View>
  );
}
