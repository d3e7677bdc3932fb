import type { Clock } from "../Clock";
import { lengthOf, walk } from "../routeWalk";
import { distance, drivers, type Position, route } from "../world";
import type { VehicleKind } from "./vehicles";

type Driver = (typeof drivers)[number];

export interface MovingDriver extends Position {
  driver: Driver;
  kind: VehicleKind;
  /** Degrees. */
  bearing: number;
}

const vehicleKind = ({ vehicle, model }: Driver): VehicleKind =>
  model.startsWith("Lexus") ? "suv" : vehicle;

/** Metres a second, with the stops between fares. */
const speed = 4;
/** Degrees of a quarter in which the same drivers wait for people. */
const quarter = 0.01;
const centre = { latitude: 11.5564, longitude: 104.9282 };
/** Metres from the centre to where taxis are still found. */
const reach = 14_000;

const rounds = new Map<string, { way: Position[]; length: number }>();

/** A driver's round through a quarter, out and back. */
function roundOf(index: number, corner: Position) {
  const key = `${index} ${corner.latitude} ${corner.longitude}`;
  const known = rounds.get(key);
  if (known) return known;
  const at = (turn: number, away: number) => ({
    latitude: corner.latitude + away * Math.cos(turn),
    longitude: corner.longitude + away * Math.sin(turn),
  });
  const out = route(at(index * 0.8, 0.003), at(index * 0.8 + 2, 0.009));
  const way = [...out, ...out.toReversed()];
  const round = { way, length: lengthOf(way) };
  rounds.set(key, round);
  return round;
}

/** The free drivers around a place, the nearest first. They are always on the move. */
export function driversNear(clock: Clock, place: Position, kind?: VehicleKind): MovingDriver[] {
  if (distance(centre, place) > reach) return [];
  const toCorner = (degrees: number) => Math.round(degrees / quarter) * quarter;
  const corner = { latitude: toCorner(place.latitude), longitude: toCorner(place.longitude) };
  return drivers
    .map((driver, index) => {
      const { way, length } = roundOf(index, corner);
      const metres = length ? ((clock.now / 1000) * speed) % length : 0;
      return { driver, kind: vehicleKind(driver), ...walk(way, metres) };
    })
    .filter((one) => !kind || one.kind === kind)
    .sort((a, b) => distance(a, place) - distance(b, place));
}
