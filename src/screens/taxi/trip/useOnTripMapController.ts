import { type RefObject, useRef } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { distanceInMeters } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

const near = 200;
const edge = 80;

/** A camera that follows the taxi by itself, and rests while the person looks around. */
export function useOnTripMapController(map: RefObject<MapHandle | null>) {
  const { top } = useSafeAreaInsets();
  const restsUntil = useRef(0);

  return {
    /** Leaves the map to the person. Each call begins the rest anew. */
    delay(ms = 5000) {
      restsUntil.current = Date.now() + ms;
    },

    /** Brings the taxi and its goal into view, from as near as a street when they are close. */
    onDriverLocationChanged(taxi: Coordinate, goal?: Coordinate) {
      if (Date.now() < restsUntil.current) return;
      // The person's own zoom stays.
      if (!goal) return map.current?.animateCamera({ center: taxi }, { duration: 600 });
      if (distanceInMeters(taxi, goal) >= near)
        return map.current?.fitToCoordinates([taxi, goal], {
          edgePadding: { top: edge + top, right: edge, bottom: edge, left: edge },
        });
      const center = {
        latitude: (taxi.latitude + goal.latitude) / 2,
        longitude: (taxi.longitude + goal.longitude) / 2,
      };
      map.current?.animateCamera({ center, zoom: 17.5 }, { duration: 1000 });
    },
  };
}
