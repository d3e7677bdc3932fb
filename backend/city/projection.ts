import type { Point } from "./geography";
import { type Spot, toPoint } from "./plane";

export const tileSize = 256;

/** Web Mercator, from 0 to 1 over the whole world. */
export function toWorld([latitude, longitude]: Point): Spot {
  const sine = Math.sin((latitude * Math.PI) / 180);
  return {
    x: longitude / 360 + 0.5,
    y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI),
  };
}

export const fromWorld = ({ x, y }: Spot): Point => [
  (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI,
  (x - 0.5) * 360,
];

export const spotToWorld = (spot: Spot) => toWorld(toPoint(spot));

export const worldSize = (zoom: number) => tileSize * 2 ** zoom;

/** Pixels that a metre takes in Phnom Penh. */
export const pixelsPerMetre = (zoom: number) => worldSize(zoom) / 39_270_000;
