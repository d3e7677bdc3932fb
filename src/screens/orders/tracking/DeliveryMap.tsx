/*
 * Draws the stores, the customer and a tracked driver on a map and moves the map to frame them.
 * The places are worked out anew on each render, while the driver's position comes from the
 * tracking icon's callback and is kept here for the framing. A ready map, changed places or a new
 * driver position starts a timer, and `fit` runs when it ends. Once a fit has included the driver,
 * a ref blocks all later ones.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { CustomMarker } from "@/components/map/CustomMarker";
import { MapView } from "@/components/map/MapView";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { useTranslate } from "@/core/i18n/useTranslate";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { Insets, MapHandle } from "@/platform/map/types";

import { type OrderCompany, type OrderDetail, placeOfAddress } from "../shared/OrderDetail";
import { isOver } from "../shared/orderEnd";
import { DriverTrackingIcon } from "./DriverTrackingIcon";
import { MarkerIcon } from "./MarkerIcon";

interface Props {
  order: OrderDetail;
  stores: (OrderCompany | null | undefined)[];
  width: number;
  height: number;
  /** What the map has around itself, and what covers it. */
  mapPadding: Insets;
  /** Around what the map brings into view. */
  edgePadding: Insets;
  /** Milliseconds in which the map comes to rest before it moves. */
  fitDelay?: number;
}

/**
 * The stores, the customer and the driver. It brings them into view by itself until the driver has
 * been seen, and is the person's from then on.
 */
export function DeliveryMap({
  order,
  stores,
  width,
  height,
  mapPadding,
  edgePadding,
  fitDelay = 0,
}: Props) {
  const translate = useTranslate();
  const customMapStyle = useCustomMapStyle();
  const map = useRef<MapHandle>(null);
  const [isReady, setIsReady] = useState(false);
  const [driver, setDriver] = useState<Coordinate>();
  // A ref, as nothing on the screen depends on it.
  const isDriverFitted = useRef(false);

  // Without a point for the address there is no customer marker, no initial camera and no fitting.
  const customer = pointOf(placeOfAddress(order.customerAddress));
  // Leaves out stores without a point: of three stores, one of them without coordinates, two
  // remain, in their order.
  const sellers = stores.flatMap((store) => {
    const point = pointOf(store);
    return point ? [{ point, name: store?.name ?? "" }] : [];
  });
  // The objects are new on each render, so the effect compares their contents as text. Compared
  // directly, they would restart the timer every time.
  const places = JSON.stringify([customer, sellers]);

  // Reads the places, driver and padding of the latest render when the timer fires, without making
  // the padding a reason to fit again.
  const fit = useEffectEvent(() => {
    if (!customer || isDriverFitted.current) return;
    const points = [customer, ...sellers.map(({ point }) => point), ...(driver ? [driver] : [])];
    map.current?.fitToCoordinates(points, { edgePadding, animated: true });
    // Stays false after a fit without the driver, so the first known position brings one more fit.
    // Later positions move nothing.
    isDriverFitted.current = !!driver;
  });
  useEffect(() => {
    if (!isReady) return;
    // A change during the delay clears this timer and starts another, so several changes in a row
    // end in one movement.
    const timer = setTimeout(() => fit(), fitDelay);
    return () => clearTimeout(timer);
  }, [isReady, places, driver, fitDelay]);

  return (
    <View style={{ width, height }}>
      <MapView
        ref={map}
        customMapStyle={customMapStyle}
        mapPadding={mapPadding}
        initialCamera={customer && { center: customer, zoom: 16 }}
        showsUserLocation
        onMapReady={() => setIsReady(true)}
      >
        {sellers.map(({ point, name }, index) => (
          <CustomMarker key={index} coordinate={point} title={name}>
            <MarkerIcon
              icon={<Image source={Images.STORE_ICON} style={{ width: 20, height: 20 }} />}
            />
          </CustomMarker>
        ))}
        {customer && (
          <CustomMarker coordinate={customer} accessibilityLabel={translate("delivery_address")}>
            <MarkerIcon
              icon={<Icon set="Ionicons" name="person" size={20} className="text-info" />}
            />
          </CustomMarker>
        )}
        {/* By then the driver is on the way to somebody else. */}
        {order.tracking_channel && !isOver(order.status_code) && (
          <DriverTrackingIcon
            channel={order.tracking_channel}
            icon={Images.DRIVER_TOPVIEW}
            onLocationInitiated={({ latitude, longitude }) => setDriver({ latitude, longitude })}
          />
        )}
      </MapView>
    </View>
  );
}
