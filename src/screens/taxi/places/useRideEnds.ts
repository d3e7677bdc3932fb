import { useNavigation } from "@react-navigation/native";
import type { RefObject } from "react";

import { useIsGone } from "@/core/hooks/useIsGone";
import type { DeliveryLocation } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";
import { useQuerySuggestLocation } from "@/screens/address/shared/taxiStops/useQuerySuggestLocation";

import { hasDropOff, keepEnd, placeEnd, readEnd, toPlace } from "./rideEnds";
import type { SuggestionHandle } from "./TaxiHomeSuggestLocationModal";

interface Options {
  suggestions: RefObject<SuggestionHandle | null>;
  vehicleId?: Id;
  moveTo(point: Coordinate, options?: { keepsZoom?: boolean }): void;
}

/** Sets the ends of the ride to places that the person chooses by name, or from the map's marks. */
export function useRideEnds({ suggestions, vehicleId, moveTo }: Options) {
  const navigation = useNavigation();
  const isGone = useIsGone();
  const areas = {
    pickUp: useQuerySuggestLocation({ locationType: "pickUp" }),
    dropOff: useQuerySuggestLocation({ locationType: "dropOff" }),
  };

  /** Without a drop-off the map shows the pickup under its pin. */
  const put = (end: LocationType, point: Coordinate) => {
    areas[end].dropQuestions();
    void placeEnd(end, point);
    if (end === "pickUp" && !hasDropOff()) moveTo(point, { keepsZoom: true });
  };

  /** Takes a place as it is, or has the person confirm the stop that stands for it. */
  async function choose(end: LocationType, location: DeliveryLocation) {
    const place = toPlace(location);
    if (!place) return;
    const area = await areas[end].onMutateInsideGeofence({ ...place, vehicle_id: vehicleId });
    if (!area || isGone()) return;
    if (area.nearestLocation) {
      const stop = await suggestions.current?.onOpen(end, area.nearestLocation);
      if (stop) put(end, stop);
      return;
    }
    if (place.address) keepEnd(end, place);
    else void placeEnd(end, place);
    if (end === "pickUp" && !hasDropOff()) moveTo(place);
  }

  return {
    areas,
    put,
    choose,
    /** Opens the location picker. */
    pick: (end: LocationType) =>
      navigation.navigate("SelectLocationScreen", {
        initialAddress: pointOf(readEnd(end)) ?? pointOf(readEnd("pickUp")),
        isShowTaxiStands: true,
        onSelect: (location) => void choose(end, location),
      }),
  };
}
