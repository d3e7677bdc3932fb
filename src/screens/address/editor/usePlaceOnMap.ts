/*
 * Holds what the address editors share: the map, the pinned place and the ways to change it. It
 * starts from the given address, else from the given coordinates; with neither, it looks for the
 * device's position on mount. `hasChosen` settles the race between that slow search and the
 * person: once it is set, a position or an error that arrives late is dropped. Moves by hand
 * aren't noticed here, so the screen has to call `choose` for them.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { MapUtils } from "@/components/map/MapUtils";
import { showToast } from "@/components/overlays/feedback";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { getCurrentLocation, type LoosePoint, pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate, PositionError } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";

import type { SearchedPlace } from "../shared/PlaceAutoCompleteList";
import { usePinnedPlace } from "../shared/usePinnedPlace";

/**
 * The second attempt is content with a position up to 10 seconds old and gives up after 5 seconds.
 * Only its failure reaches the caller, the first one is swallowed.
 */
const findPatiently = () =>
  getCurrentLocation().catch(() =>
    getCurrentLocation({ options: { timeout: 5000, maximumAge: 10_000 } }),
  );

interface Start {
  /** The place that is known, with its text. */
  address?: (LoosePoint & { address?: string | null }) | null;
  /** Where to open without one. */
  coordinates?: LoosePoint;
}

/** The editor's map, and the place that is chosen on it: by hand, by position or by search. */
export function usePlaceOnMap({ address, coordinates }: Start) {
  const navigation = useNavigation();
  const { deliveryAddress } = useDeliveryAddress();
  const map = useRef<MapHandle>(null);
  // Worked out once, so that later params or a new delivery address don't shift the start. The
  // delivery address only decides which region opens and is never pinned from here. Coordinates
  // alone are pinned without a found text; an address is pinned with its text, or with an empty
  // one.
  const [start] = useState(() => {
    const place = pointOf(address);
    const point = place ?? pointOf(coordinates);
    return {
      region: MapUtils.defaultRegion(point ?? pointOf(deliveryAddress)),
      pinned: point && {
        centre: MapUtils.latLngToRegion(point),
        found: place && { formatted_address: address?.address ?? "" },
      },
    };
  });
  const pinned = usePinnedPlace(start.pinned);
  const [isLocating, setIsLocating] = useState(!start.pinned);
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  const hasChosen = useRef(false);

  const moveTo = (point: Coordinate) =>
    map.current?.animateToRegion(MapUtils.latLngToRegion(point), 0);

  const findDevice = () =>
    findPatiently()
      .then(
        (position) => {
          if (hasChosen.current) return;
          pinned.settle(MapUtils.latLngToRegion(position));
          moveTo(position);
        },
        (error: PositionError) => {
          // The notice or the search would otherwise come up over a screen that was opened since.
          if (hasChosen.current || !navigation.isFocused()) return;
          if (error.permission_denied) setIsSearchOpen(true);
          else showToast({ text: "can_not_get_location", type: "error" });
        },
      )
      .finally(() => setIsLocating(false));
  // An effect event reads `start` and `findDevice` without being a dependency, so the effect runs
  // on mount only.
  const begin = useEffectEvent(() => {
    if (!start.pinned) void findDevice();
  });
  useEffect(() => begin(), []);

  return {
    map,
    region: start.region,
    pinned,
    moveTo,
    /** The position may have been found before there was a map to move. */
    showPinned: () => pinned.centre && moveTo(pinned.centre),
    /** The person chooses: a position that is still being looked for comes too late. */
    choose: () => void (hasChosen.current = true),
    isLocating,
    locate() {
      // Asking for the position withdraws an earlier choice; otherwise the answer would be
      // dropped.
      hasChosen.current = false;
      setIsLocating(true);
      void findDevice();
    },
    isSearchOpen,
    setIsSearchOpen,
    pickSearched(place: SearchedPlace) {
      // Set before the pin moves, so that a position still on its way can't replace the searched
      // place.
      hasChosen.current = true;
      const centre = MapUtils.latLngToRegion(place);
      pinned.put({ centre, found: { formatted_address: place.address }, isNamed: true });
      moveTo(place);
    },
  };
}
