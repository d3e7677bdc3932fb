import { useEffect, useEffectEvent, useState } from "react";

import type { Coordinate } from "../location";

interface Place {
  coordinate: Coordinate;
  rotation: number;
}

const mix = (from: number, to: number, progress: number) => from + (to - from) * progress;

/** The turn from one bearing to another by the shorter way, from -180 to 180. */
const turn = (from: number, to: number) => ((((to - from) % 360) + 540) % 360) - 180;

/** The given place, reached smoothly whenever it changes. */
export function useGlide(coordinate: Coordinate, rotation = 0, duration = 0): Place {
  const [shown, setShown] = useState<Place>({ coordinate, rotation });
  const { latitude, longitude } = coordinate;
  const now = useEffectEvent(() => shown);

  useEffect(() => {
    if (!duration) return;
    const from = now();
    const start = Date.now();
    let frame = 0;
    const step = () => {
      const progress = Math.min((Date.now() - start) / duration, 1);
      setShown({
        coordinate: {
          latitude: mix(from.coordinate.latitude, latitude, progress),
          longitude: mix(from.coordinate.longitude, longitude, progress),
        },
        rotation: from.rotation + turn(from.rotation, rotation) * progress,
      });
      if (progress < 1) frame = requestAnimationFrame(step);
    };
    frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [latitude, longitude, rotation, duration]);

  return duration ? shown : { coordinate, rotation };
}
