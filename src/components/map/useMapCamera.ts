import { type RefObject, useRef } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { distanceInMeters } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

const near = 200;
const edge = 80;

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** A camera that follows by itself, and rests while the person looks around. */
export function useMapCamera(map: RefObject<MapHandle | null>) {
  const { top } = useSafeAreaInsets();
  const restsUntil = useRef(0);
  const isResting = () => Date.now() < restsUntil.current;

  return {
    /** Leaves the map to the person. Each call begins the rest anew. */
    delay(ms = 5000) {
      restsUntil.current = Date.now() + ms;
    },

    /** Brings the points into view, those that are close together as near as a street. */
    fit(points: Coordinate[]) {
      const [first, last] = [points[0], points.at(-1)];
      if (isResting() || !first || !last) return;
      if (distanceInMeters(first, last) >= near)
        return map.current?.fitToCoordinates(points, {
          edgePadding: { top: edge + top, right: edge, bottom: edge, left: edge },
        });
      const center = {
        latitude: mean(points.map(({ latitude }) => latitude)),
        longitude: mean(points.map(({ longitude }) => longitude)),
      };
      map.current?.animateCamera({ center, zoom: 17.5 }, { duration: 1000 });
    },

    /** Follows one point, at the zoom that the person has chosen. */
    follow({ latitude, longitude }: Coordinate) {
      const center = { latitude, longitude };
      if (!isResting()) map.current?.animateCamera({ center }, { duration: 600 });
    },
  };
}
