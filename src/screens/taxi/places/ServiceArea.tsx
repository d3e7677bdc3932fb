/*
 * Draws a service area on the map: its outline as a filled polygon, and a marker for each stop,
 * which passes its coordinate on when pressed. Without an area nothing is drawn.
 */
import { TaxiGreenDotMarker } from "@/components/map/TaxiGreenDotMarker";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { Coordinate } from "@/platform/location";
import { Polygon } from "@/platform/map/index";
import type { SuggestLocation } from "@/screens/address/shared/taxiStops/useQuerySuggestLocation";

interface Props {
  area?: SuggestLocation;
  /** Another end of the ride shows the same outline. */
  hidesOutline?: boolean;
  onPressStop(stop: Coordinate): void;
}

/** Where taxis may stop, and what for. */
export const ServiceArea = ({ area, hidesOutline = false, onPressStop }: Props) => {
  // An empty list stands for a missing outline and skips the polygon. The stops are drawn even
  // where the outline is hidden.
  const outline = area?.polygonCoords?.coordinate ?? [];
  return (
    <>
      {outline.length > 0 && !hidesOutline && (
        <Polygon
          coordinates={outline}
          strokeColor={BaseTheme.colors.primary}
          fillColor="#00c1b131"
        />
      )}
      {area?.locations?.map((stop) => (
        <TaxiGreenDotMarker
          key={`${stop.latitude},${stop.longitude}`}
          coordinate={stop}
          onPress={onPressStop}
        />
      ))}
    </>
  );
};
