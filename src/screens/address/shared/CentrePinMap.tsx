/*
 * Lays a pin over the middle of a map, so that moving the map chooses the point. The pin lifts
 * when a finger goes down and drops when the map has come to rest. Touch and region events work
 * together through refs, which change without a render, and the caller's own handlers run after
 * the pin's.
 */
import { type ReactNode, useRef } from "react";
import { View } from "react-native";

import { AnimatedMarker, type PinHandle } from "@/components/map/AnimatedMarker";
import { MapView } from "@/components/map/MapView";
import type { MapProps } from "@/platform/map/types";

type Props = MapProps & {
  /** Stands in place of the usual pin, with its foot on the middle. */
  pin?: ReactNode;
};

/** A map that is moved under a fixed pin, which is lifted meanwhile. */
export function CentrePinMap({ pin, ...props }: Props) {
  // Stays null when the caller brings its own `pin`, which therefore isn't lifted.
  const marker = useRef<PinHandle>(null);
  const isReady = useRef(false);
  const isMoving = useRef(false);

  return (
    <View style={{ flex: 1 }}>
      <MapView
        showsUserLocation
        {...props}
        onMapReady={() => {
          isReady.current = true;
          props.onMapReady?.();
        }}
        onTouchStart={() => {
          isMoving.current = false;
          marker.current?.toggleState(1);
          props.onTouchStart?.();
        }}
        onTouchEnd={() => {
          // A tap that moves nothing brings no region event, so the pin is dropped here. After a
          // move the map may still be gliding, and the completed change drops it.
          if (!isMoving.current) marker.current?.toggleState(0);
          props.onTouchEnd?.();
        }}
        onRegionChange={(region, details) => {
          isMoving.current = true;
          props.onRegionChange?.(region, details);
        }}
        onRegionChangeComplete={(region, details) => {
          isMoving.current = false;
          marker.current?.toggleState(0);
          // The pin drops in any case, but the caller hears of completed changes only once the map
          // is ready.
          if (isReady.current) props.onRegionChangeComplete?.(region, details);
        }}
      />
      <View pointerEvents="none" className="absolute inset-0 items-center justify-center">
        {pin ?? <AnimatedMarker size={40} onRef={(handle) => (marker.current = handle)} />}
      </View>
    </View>
  );
}
