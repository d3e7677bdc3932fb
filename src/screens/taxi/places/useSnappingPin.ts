import { type RefObject, useRef, useState } from "react";

import { useIsGone } from "@/core/hooks/useIsGone";
import { distanceInMeters } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";
import type { MapHandle, MapProps } from "@/platform/map/types";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";
import { useQuerySuggestLocation } from "@/screens/address/shared/taxiStops/useQuerySuggestLocation";

interface Options {
  locationType: LocationType;
  vehicleId?: Id;
  /** The pin doesn't choose anything now. */
  isOff?: boolean;
  onPlace(point: Coordinate): void;
}

const nearZoom = 17;
/** Metres by which a map's centre may miss the point that it was moved to. */
const tolerance = 3;

/**
 * Chooses the place under a map's centre pin. Inside a service area the map glides on to the nearest
 * stop, but never under a finger: what comes while the map is touched waits for its release.
 */
export function useSnappingPin(
  map: RefObject<MapHandle | null>,
  { locationType, vehicleId, isOff = false, onPlace }: Options,
) {
  const { data: area, onMutateInsideGeofence } = useQuerySuggestLocation({ locationType });
  const isGone = useIsGone();
  const isTouched = useRef(false);
  const wasMoved = useRef(false);
  const waiting = useRef<() => void>(undefined);
  const [isMoving, setIsMoving] = useState(false);
  const [searches, setSearches] = useState(0);

  const moveTo = ({ latitude, longitude }: Coordinate, { keepsZoom = false } = {}) =>
    map.current?.animateCamera(
      { center: { latitude, longitude }, ...(!keepsZoom && { zoom: nearZoom }) },
      { duration: 500 },
    );

  /** Chooses a point, or the stop that stands for it, and shows it. */
  async function put(point: Coordinate, { keepsZoom = false, isUnderPin = false } = {}) {
    setSearches((count) => count + 1);
    const found = await onMutateInsideGeofence({ ...point, vehicle_id: vehicleId });
    setSearches((count) => count - 1);
    if (!found || isGone()) return;
    const place = found.nearestLocation ?? point;
    const show = () => {
      onPlace({ latitude: place.latitude, longitude: place.longitude });
      if (!isUnderPin || distanceInMeters(place, point) > tolerance) moveTo(place, { keepsZoom });
    };
    if (isTouched.current) waiting.current = show;
    else show();
  }

  const handlers: Pick<
    MapProps,
    "onTouchStart" | "onTouchEnd" | "onRegionChange" | "onRegionChangeComplete"
  > = {
    onTouchStart: () => void (isTouched.current = true),
    onTouchEnd() {
      isTouched.current = false;
      waiting.current?.();
      waiting.current = undefined;
    },
    onRegionChange(_, { isGesture }) {
      if (!isGesture) return;
      waiting.current = undefined; // The pin is on its way to another place.
      wasMoved.current = true;
      setIsMoving(true);
    },
    onRegionChangeComplete({ latitude, longitude }, { isGesture }) {
      setIsMoving(false);
      // The app's own moves end where it wanted them to.
      if (isGesture && !isOff)
        void put({ latitude, longitude }, { keepsZoom: true, isUnderPin: true });
    },
  };

  return {
    area,
    /** A finger moves the map. */
    isMoving,
    /** The place under the pin isn't chosen yet. */
    isSettling: isMoving || searches > 0,
    /** The person has chosen by the map. */
    wasMoved: () => wasMoved.current,
    moveTo,
    put,
    handlers,
  };
}
