import { useState } from "react";

import { BaseTheme } from "@/components/theme/BaseTheme";
import { useInterval } from "@/core/hooks/useInterval";
import type { Coordinate } from "@/platform/location";
import { Polyline } from "@/platform/map";

interface Props {
  coordinates: Coordinate[];
  /** Milliseconds from one point to the next. */
  interval: number;
}

/** A line that grows from its first point to its last, and starts again. */
export function AnimatedPolyline({ coordinates, interval }: Props) {
  const [count, setCount] = useState(0);
  useInterval(() => setCount(count < coordinates.length ? count + 1 : 0), interval, true);
  return (
    <Polyline
      coordinates={coordinates.slice(0, count)}
      strokeColor={BaseTheme.colors.lightPrimary}
      strokeWidth={5}
    />
  );
}
