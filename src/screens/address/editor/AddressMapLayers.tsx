/*
 * Draws the taxi stands and the suggested pick-up points as children of the editor's map, and
 * reports the nearest suggested point to the editor. Two queries feed it: the stands appear when
 * the parameters ask for them, the outline and the dots only for the taxi service. Taps on a stand
 * and the nearest point leave through the two callbacks; nothing is stored here.
 */
import { useEffect, useEffectEvent } from "react";

import { type PinPoint, PinPointMarker } from "@/components/map/PinPointMarker";
import { TaxiGreenDotMarker } from "@/components/map/TaxiGreenDotMarker";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { covertLatLng } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import { Polygon } from "@/platform/map/index";

import type { AddressEditorParams } from "../shared/params";
import { useQuerySuggestLocation } from "../shared/taxiStops/useQuerySuggestLocation";
import { useTaxiStands } from "../shared/taxiStops/useTaxiStands";

type Props = Pick<AddressEditorParams, "isShowTaxiStands" | "service" | "selectFor"> & {
  onPressStand(stand: Coordinate): void;
  /** The taxi service knows a better point nearby. */
  onSuggest(point: Coordinate): void;
};

/** What taxi bookings show on the editor's map. */
export function AddressMapLayers(props: Props) {
  // An absent flag becomes false, so the stands aren't asked for.
  const { data: stands } = useTaxiStands({ enabled: Boolean(props.isShowTaxiStands) });
  const { data: suggestions } = useQuerySuggestLocation({ locationType: props.selectFor });
  // Without an answer all three are undefined, and the effect below suggests nothing.
  const { latitude, longitude, distance } = suggestions?.nearestLocation ?? {};
  const outline = suggestions?.polygonCoords?.coordinate ?? [];

  // The effect calls the latest `onSuggest` without depending on it, so a callback made anew in a
  // render doesn't repeat the suggestion.
  const suggest = useEffectEvent(props.onSuggest);
  useEffect(() => {
    if (latitude && longitude) suggest({ latitude, longitude });
  }, [latitude, longitude, distance]);

  return (
    <>
      {props.isShowTaxiStands &&
        stands?.locations.map((stand) => (
          <PinPointMarker<PinPoint>
            key={`${stand.latitude},${stand.longitude}`}
            data={{ ...stand, image: stands.pin_image }}
            onPress={(pressed) => props.onPressStand(covertLatLng(pressed))}
          />
        ))}
      {props.service === "taxi" && (
        <>
          {outline.length > 0 && (
            <Polygon
              coordinates={outline}
              strokeColor={BaseTheme.colors.primary}
              fillColor="#00c1b131"
            />
          )}
          {suggestions?.locations?.map((point) => (
            <TaxiGreenDotMarker key={`${point.latitude},${point.longitude}`} coordinate={point} />
          ))}
        </>
      )}
    </>
  );
}
