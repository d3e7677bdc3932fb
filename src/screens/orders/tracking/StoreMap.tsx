/*
 * Shows where a pickup order is collected, on a map with one marker and two controls laid over its
 * lower edge. The store's point sets both the marker and the region. The left control moves the
 * map through its ref, and the right one leaves for navigation. The directions button is exported
 * as well, since it also works without a map and finds the coordinates from the store by itself.
 */
import { useRef } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Image } from "@/components/layout/tinted";
import { CustomMarker } from "@/components/map/CustomMarker";
import { MapUtils } from "@/components/map/MapUtils";
import { MapView } from "@/components/map/MapView";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { Images } from "@/components/pictures/Images";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

import type { OrderCompany } from "../shared/OrderDetail";
import { MarkerIcon } from "./MarkerIcon";

interface DirectionsProps {
  store?: OrderCompany | null;
  size?: number;
}

/** Hands over to the maps app, if the store has a place. */
export function DirectionsButton({ store, size = 40 }: DirectionsProps) {
  // No usable place means no button at all, so callers may pass a store without checking it first.
  const point = pointOf(store);
  if (!point) return null;
  // The navigation helper takes lat and lng, not the latitude and longitude of a point.
  const target = { lat: point.latitude, lng: point.longitude };
  return (
    <Button
      title="get_directions"
      tone="primary"
      icon="navigate"
      size={size}
      onPress={() => void MapUtils.startNavigateUsingGoogleMap(target).catch(() => {})}
    />
  );
}

interface Props {
  store: OrderCompany;
  point: Coordinate;
  /**
   * Also decides the height, at 0.7 of it: 300 wide gives 210 high.
   */
  width: number;
}

/** Where to collect an order. */
export function StoreMap({ store, point, width }: Props) {
  // Null until the map has mounted, so the press handler calls it with optional chaining.
  const map = useRef<MapHandle>(null);
  const customMapStyle = useCustomMapStyle();
  // Serves twice: as the first view, and as the place to which the round button brings the map
  // back after panning.
  const region = MapUtils.latLngToRegion(point);
  return (
    <View style={{ width, height: width * 0.7 }}>
      <MapView
        ref={map}
        customMapStyle={customMapStyle}
        initialRegion={region}
        maxZoomLevel={18}
        showsUserLocation
      >
        <CustomMarker coordinate={point} title={store.name ?? undefined}>
          <MarkerIcon
            icon={<Image source={Images.STORE_ICON} style={{ width: 20, height: 20 }} />}
          />
        </CustomMarker>
      </MapView>
      <View
        className="absolute inset-x-3 bottom-3 flex-row items-center justify-between"
        pointerEvents="box-none"
      >
        <View className="rounded-full bg-background" style={StyleHelper.shadow(4)}>
          <IconButton
            set="MaterialIcons"
            icon="my-location"
            label="geolocation"
            onPress={() => map.current?.animateToRegion(region)}
          />
        </View>
        <DirectionsButton store={store} />
      </View>
    </View>
  );
}
