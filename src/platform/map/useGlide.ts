import { useEffectEvent, useLayoutEffect, useRef } from "react";

import type { Coordinate } from "../location";

interface Place {
  coordinate: Coordinate;
  rotation: number;
}

interface Target {
  coordinate: Coordinate;
  rotation?: number;
  /** Milliseconds. */
  glide?: number;
}

const mix = (from: number, to: number, progress: number) => from + (to - from) * progress;

/** The turn from one bearing to another by the shorter way, from -180 to 180. */
const turn = (from: number, to: number) => ((((to - from) % 360) + 540) % 360) - 180;

/**
 * Moves a marker to each new place, at once or smoothly. `put` draws it past React, which couldn't
 * keep up with the frames of twenty cars.
 */
export function useGlide(
  { coordinate, rotation = 0, glide = 0 }: Target,
  put: (place: Place) => void,
) {
  const shown = useRef<Place>(undefined);
  const { latitude, longitude } = coordinate;
  const show = useEffectEvent((place: Place) => {
    shown.current = place;
    put(place);
  });

  useLayoutEffect(() => {
    const from = shown.current;
    if (!glide || !from) return show({ coordinate: { latitude, longitude }, rotation });
    const start = Date.now();
    let frame = 0;
    const step = () => {
      const progress = Math.min((Date.now() - start) / glide, 1);
      show({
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
  }, [latitude, longitude, rotation, glide]);
}
