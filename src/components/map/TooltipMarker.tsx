import type { ReactNode, Ref } from "react";

import { covertLatLng, type LoosePoint } from "@/core/utils/LocationUtils";
import { Marker } from "@/platform/map";
import type { MarkerHandle } from "@/platform/map/types";

interface Props {
  coordinate: LoosePoint;
  markerRef?: Ref<MarkerHandle>;
  zIndex?: number;
  onPress?(): void;
  /** The pin. */
  children: ReactNode;
}

/** An end of a route, which a `CustomCallout` may stand beside. */
export function TooltipMarker({ coordinate, ...props }: Props) {
  const { latitude, longitude } = covertLatLng(coordinate);
  return (
    <Marker
      // Phones draw it once, where it first stands.
      key={`${latitude},${longitude}`}
      coordinate={{ latitude, longitude }}
      tracksViewChanges={false}
      {...props}
    />
  );
}
