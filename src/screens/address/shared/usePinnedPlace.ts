import { useEffect, useRef, useState } from "react";

import { distanceInMeters } from "@/core/utils/LocationUtils";
import type { Region } from "@/platform/map/types";

import { addressPatience, type FoundAddress, PlaceApi } from "./PlaceApi";
import { useFetchAddress } from "./useFetchAddress";

interface Pinned {
  centre?: Region;
  found?: FoundAddress;
  /** The person chose the place by name, so its own text stays. */
  isNamed?: boolean;
  /** Its address has been asked for. */
  isLookedUp?: boolean;
}

/** Metres by which a map's centre may miss the point that it was moved to. */
const tolerance = 3;

/** The place under a map's centre pin, and its address as soon as that is known. */
export function usePinnedPlace(initial: Pinned = {}) {
  const [pinned, setPinned] = useState(initial);
  // A map that is moved at once settles before the next render.
  const latest = useRef(initial);
  const { mutate, reset, isPending } = useFetchAddress();
  /** The place for whose address the person has waited long enough. */
  const [late, setLate] = useState<Region>();

  const pin = (place: Pinned) => {
    latest.current = place;
    setPinned(place);
  };

  /** The map is about to be moved to a place that is known. */
  const put = (place: Pinned) => {
    reset();
    pin(place);
  };

  /** For the map's `onRegionChangeComplete`. */
  const settle = (centre: Region, { isGesture }: { isGesture?: boolean } = {}) => {
    const { centre: last, found, isNamed, isLookedUp } = latest.current;
    const isSamePlace = last && distanceInMeters(last, centre) < tolerance;
    if (isSamePlace && !isGesture && (isNamed || isLookedUp)) return;
    // Another place's text must not go with it.
    const place = { centre, found: isSamePlace ? found : undefined };
    pin({ ...place, isLookedUp: true });
    mutate(centre, {
      onSuccess: (address) => address && pin({ centre, found: address, isLookedUp: true }),
      onError: () => pin(place),
    });
  };

  const { centre } = pinned;
  useEffect(() => {
    if (!isPending) return;
    const timer = setTimeout(() => setLate(centre), addressPatience);
    return () => clearTimeout(timer);
  }, [isPending, centre]);

  return {
    ...pinned,
    point: centre && { latitude: centre.latitude, longitude: centre.longitude },
    /** The place has no address yet, but may get one at any moment. */
    isSearching: isPending && !pinned.found && late !== centre,
    put,
    settle,

    /** The address to save with the place. One that hasn't come is asked for again, in vain at worst. */
    async readAddress() {
      const { centre: place, found } = latest.current;
      if (found || !place) return found?.formatted_address ?? "";
      const again = PlaceApi.reverseGeoCoding(place, { timeout: addressPatience });
      return (await again.catch(() => undefined))?.formatted_address ?? "";
    },
  };
}
