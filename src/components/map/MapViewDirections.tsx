import { BaseTheme } from "@/components/theme/BaseTheme";
import type { Coordinate } from "@/platform/location";
import { Polyline } from "@/platform/map";

import { AnimatedPolyline } from "./AnimatedPolyline";

interface Props {
  coordinates: Coordinate[];
  /** A darker line grows over it, in the direction of travel. */
  animated?: boolean;
}

/** The road of a ride. */
export const MapViewDirections = ({ coordinates, animated }: Props) =>
  coordinates[0]?.latitude ? (
    <>
      <Polyline coordinates={coordinates} strokeColor={BaseTheme.colors.primary} strokeWidth={5} />
      {animated && <AnimatedPolyline coordinates={coordinates} interval={300} />}
    </>
  ) : null;
