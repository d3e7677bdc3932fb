import { areas, quarters, type RoadKind, roads } from "./geography";
import { between, crossing, distance, isInside, type Spot, toSpot } from "./plane";

export interface Street {
  name: string;
  khmer: string;
  kind: RoadKind;
}

/** A piece of street between two crossings. */
export interface Stretch {
  street: Street;
  from: Spot;
  to: Spot;
}

interface Line {
  street: Street;
  a: Spot;
  b: Spot;
}

const khmerDigits = "០១២៣៤៥៦៧៨៩";
export const toKhmerNumber = (number: string | number) =>
  String(number).replace(/\d/g, (digit) => khmerDigits[Number(digit)]!);

const numbered = new Map<string, Street>();
function numberedStreet(number: string) {
  const street: Street = {
    name: `Street ${number}`,
    khmer: `ផ្លូវ ${toKhmerNumber(number)}`,
    kind: "street",
  };
  if (!numbered.has(number)) numbered.set(number, street);
  return numbered.get(number)!;
}

/** Streets of a quarter reach a little over its sides, to meet the roads that run there. */
const overhang = 45;
function reaching(street: Street, a: Spot, b: Spot): Line {
  const share = overhang / distance(a, b);
  return { street, a: between(a, b, -share), b: between(a, b, 1 + share) };
}

function quarterLines({ corners, across, down }: (typeof quarters)[number]): Line[] {
  const [nw, ne, se, sw] = corners.map(toSpot) as [Spot, Spot, Spot, Spot];
  const share = (index: number, list: string[]) => (index + 1) / (list.length + 1);
  return [
    ...across.map((number, index) => {
      const at = share(index, across);
      return reaching(numberedStreet(number), between(nw, sw, at), between(ne, se, at));
    }),
    ...down.map((number, index) => {
      const at = share(index, down);
      return reaching(numberedStreet(number), between(nw, ne, at), between(sw, se, at));
    }),
  ];
}

const roadLines = roads.flatMap(({ points, ...street }) =>
  points
    .map(toSpot)
    .slice(1)
    .map((b, index): Line => ({ street, a: toSpot(points[index]!), b })),
);

const lines = [...roadLines, ...quarters.flatMap(quarterLines)];

export const shapes = areas.map(({ kind, points }) => ({ kind, corners: points.map(toSpot) }));
/** The last shape over a spot is what lies there. */
export const groundAt = (spot: Spot) => shapes.findLast(({ corners }) => isInside(spot, corners));
const isClosed = (spot: Spot) => (groundAt(spot)?.kind ?? "land") !== "land";

/** Cuts every line at its crossings, and leaves out what would run through a park or a river. */
function cut(line: Line): Stretch[] {
  const cuts = lines
    .map((other) => other !== line && crossing(line.a, line.b, other.a, other.b))
    .flatMap((shares) => (shares ? [shares[0]] : []));
  const spots = [0, ...cuts.sort((a, b) => a - b), 1].map((at) => between(line.a, line.b, at));
  const { street } = line;
  return spots
    .slice(1)
    .map((to, index) => ({ street, from: spots[index]!, to }))
    .filter(({ from, to }) => distance(from, to) > 0.5)
    .filter(({ from, to }) => street.kind !== "street" || !isClosed(between(from, to, 0.5)));
}

/** Names a crossing. Lines that meet there differ by less than this rounding. */
export const keyOf = ({ x, y }: Spot) => `${Math.round(x / 2)},${Math.round(y / 2)}`;

/** Drops the ends that overhang the last crossing. */
function trim(all: Stretch[]): Stretch[] {
  const meeting = new Map<string, number>();
  for (const spot of all.flatMap(({ from, to }) => [from, to]))
    meeting.set(keyOf(spot), (meeting.get(keyOf(spot)) ?? 0) + 1);
  const kept = all.filter(
    ({ street, from, to }) =>
      street.kind !== "street" ||
      distance(from, to) > overhang * 1.2 ||
      (meeting.get(keyOf(from))! > 1 && meeting.get(keyOf(to))! > 1),
  );
  return kept.length < all.length ? trim(kept) : kept;
}

let all: Stretch[] | undefined;
/** Every street of the city, piece by piece. They are laid out when they are first asked for. */
export const getStretches = () => (all ??= trim(lines.flatMap(cut)));
