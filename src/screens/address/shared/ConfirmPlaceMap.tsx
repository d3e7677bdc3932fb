/*
 * Shows a searched place under the pin of a map, with its address above and a confirm button
 * below. `usePinnedPlace` holds the state: it starts from the searched place and hears of
 * completed moves through `settle`. While the pin is still the named place, confirming answers
 * with that place unchanged; after that it answers with the pin's centre and the address found
 * there.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Spinner } from "@/components/layout/tinted";
import { MapUtils } from "@/components/map/MapUtils";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import type { PickedLocation } from "@/core/store/records";

import { CentrePinMap } from "./CentrePinMap";
import type { SearchedPlace } from "./PlaceAutoCompleteList";
import { usePinnedPlace } from "./usePinnedPlace";

interface Props {
  place: SearchedPlace;
  onConfirm(place: PickedLocation): void;
}

/** Shows a place that was searched for, to be confirmed as it is or after a move of the map. */
export function ConfirmPlaceMap({ place, onConfirm }: Props) {
  const customMapStyle = useCustomMapStyle();
  // Only the first `place` sets the pin, so showing another one takes a new mount, for instance
  // through a different `key`.
  const [initial] = useState({
    centre: MapUtils.latLngToRegion(place),
    found: { formatted_address: place.address },
    isNamed: true,
  });
  const pinned = usePinnedPlace(initial);
  // Without a text the box holds a spinner during a search, and goes away when the search ends
  // with no result. The button waits for the search but not for an address, so a place can be
  // confirmed with `address` undefined.
  const address = pinned.found?.formatted_address;

  return (
    <View className="flex-1">
      <CentrePinMap
        initialCamera={{ center: place, zoom: 17.5 }}
        customMapStyle={customMapStyle}
        onRegionChangeComplete={pinned.settle}
      />
      {address || pinned.isSearching ? (
        <View
          className="absolute inset-x-4 top-4 rounded-md bg-background p-3"
          style={StyleHelper.shadow(5)}
        >
          {address ? (
            <TextProximaSoft>{address}</TextProximaSoft>
          ) : (
            <Spinner size="small" className="text-muted-foreground" />
          )}
        </View>
      ) : null}
      <Button
        title="confirm"
        size={48}
        disabled={pinned.isSearching}
        tone="brand"
        className="absolute inset-x-4 bottom-6"
        onPress={() =>
          onConfirm(
            pinned.isNamed ? place : { ...pinned.centre!, address, isCurrentLocation: false },
          )
        }
      />
    </View>
  );
}
