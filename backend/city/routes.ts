/*
 * Finds the quickest way by road between points and encodes it as text. The stretches of street
 * become a network of crossings, built on first use and then kept. Each leg moves its two ends
 * onto the nearest reachable stretches, searches the network between crossings near them, and
 * joins the parts. The reckoning is in metres on the flat map; points in degrees are converted on
 * the way in and out.
 */
import type { Point, RoadKind } from "./geography";
import { between, distance, nearestShare, type Spot, toPoint, toSpot } from "./plane";
import { getStretches, keyOf, type Stretch } from "./streets";

interface Way {
  to: string;
  /** Seconds. */
  time: number;
}

interface Crossing {
  spot: Spot;
  ways: Way[];
}

/** Metres a second in the city's traffic. */
const speed: Record<RoadKind, number> = { highway: 12, boulevard: 9, avenue: 7, street: 5 };

let network: Map<string, Crossing> | undefined;

function getNetwork() {
  if (network) return network;
  network = new Map();
  const at = (spot: Spot) => {
    const key = keyOf(spot);
    // Stretches whose ends round to the same key share one crossing, which keeps the spot that
    // came first.
    const crossing = network!.get(key) ?? { spot, ways: [] };
    network!.set(key, crossing);
    return { key, crossing };
  };
  for (const { street, from, to } of getStretches()) {
    const [start, end] = [at(from), at(to)];
    const time = distance(from, to) / speed[street.kind];
    // Each stretch can be driven both ways, so no street is one-way.
    start.crossing.ways.push({ to: end.key, time });
    end.crossing.ways.push({ to: start.key, time });
  }
  return network;
}

/** The street nearest to a spot, and how far along the stretch that is. */
export function nearestStretch(spot: Spot, stretches = getStretches()) {
  let best: { stretch: Stretch; share: number; away: number } | undefined;
  for (const stretch of stretches) {
    const share = nearestShare(stretch.from, stretch.to, spot);
    const away = distance(spot, between(stretch.from, stretch.to, share));
    if (!best || away < best.away) best = { stretch, share, away };
  }
  return best!;
}

let reachable: Stretch[] | undefined;

/** The streets from which one can drive to the others: not those of an island without a bridge. */
function getReachable() {
  if (reachable) return reachable;
  const crossings = getNetwork();
  const centre = keyOf(nearestStretch({ x: 0, y: 0 }).stretch.from);
  const seen = new Set([centre]);
  // A Set's loop also visits what is added while it runs, so this spreads from the centre until no
  // new crossing turns up.
  for (const key of seen) for (const { to } of crossings.get(key)!.ways) seen.add(to);
  // One end is enough to test, since a stretch joins both of its ends in the network.
  reachable = getStretches().filter(({ from }) => seen.has(keyOf(from)));
  return reachable;
}

/** Walks outwards from the start until the end is reached, always on by the quickest way. */
function quickest(start: Spot, end: Spot): Spot[] {
  // This is an A* search. Both spots must be crossings of the network, with a way between them.
  const crossings = getNetwork();
  const target = keyOf(end);
  const times = new Map([[keyOf(start), 0]]);
  const before = new Map<string, string>();
  const open = new Map([[keyOf(start), 0]]);
  while (open.size) {
    let key = "";
    let soonest = Infinity;
    for (const [candidate, estimate] of open)
      if (estimate < soonest) [key, soonest] = [candidate, estimate];
    if (key === target) break;
    open.delete(key);
    for (const { to, time } of crossings.get(key)!.ways) {
      const total = times.get(key)! + time;
      // A crossing is taken up again only for a shorter time. The start has time 0, so it never
      // gets a predecessor, and the walk back below ends there.
      if (total >= (times.get(to) ?? Infinity)) continue;
      times.set(to, total);
      before.set(to, key);
      // The guess for the rest is a straight line at highway speed, the fastest there is. A slower
      // speed here could overrate a good way and make the search stop with a worse one.
      open.set(to, total + distance(crossings.get(to)!.spot, end) / speed.highway);
    }
  }
  const path = [target];
  while (before.has(path[0]!)) path.unshift(before.get(path[0]!)!);
  return path.map((key) => crossings.get(key)!.spot);
}

function leg(from: Spot, to: Spot): Spot[] {
  const [start, end] = [from, to].map((spot) => nearestStretch(spot, getReachable())) as [
    ReturnType<typeof nearestStretch>,
    ReturnType<typeof nearestStretch>,
  ];
  const first = between(start.stretch.from, start.stretch.to, start.share);
  const last = between(end.stretch.from, end.stretch.to, end.share);
  // Both ends lie on one stretch, so the way is a straight piece without any crossing.
  if (start.stretch === end.stretch) return [first, last];
  const nearer = ({ stretch }: typeof start, spot: Spot) =>
    distance(stretch.from, spot) < distance(stretch.to, spot) ? stretch.from : stretch.to;
  const way = quickest(nearer(start, last), nearer(end, first));
  // A missing spot counts as not on the stretch, so a way of one crossing is not shortened, and at
  // least one crossing stays.
  const isOn = ({ stretch }: typeof start, ...spots: (Spot | undefined)[]) =>
    spots.every((spot) => spot && [stretch.from, stretch.to].map(keyOf).includes(keyOf(spot)));
  // Nobody drives past the door, or past the first corner, only to turn round there.
  if (isOn(start, way[0], way[1])) way.shift();
  if (isOn(end, way.at(-1), way.at(-2))) way.pop();
  return [first, ...way, last];
}

/** The way by road through all points, a list for each leg. */
export const findRoute = (points: Point[]): Point[][] =>
  points.slice(1).map((to, index) => leg(toSpot(points[index]!), toSpot(to)).map(toPoint));

export const lengthOf = (points: Point[]) =>
  points
    .map(toSpot)
    .reduce((sum, spot, index, spots) => sum + distance(spots[index - 1] ?? spot, spot), 0);

/** Google's encoded polyline format. */
export function encodeRoute(points: Point[], precision: number) {
  let text = "";
  let last = [0, 0];
  for (const point of points) {
    // Rounding comes before taking differences, so rounding errors do not add up along the line.
    const now = point.map((degrees) => Math.round(degrees * 10 ** precision));
    now.forEach((value, index) => {
      const difference = value - last[index]!;
      // The sign moves into the lowest bit: 1 becomes 2, and -1 becomes 1.
      let rest = difference < 0 ? ~(difference << 1) : difference << 1;
      // Five bits go out at a time, lowest first, and 0x20 marks that more follow. A difference of
      // 100 becomes 200, which gives "g" for 8 with the mark, then "E" for the remaining 6.
      for (; rest >= 0x20; rest >>= 5) text += String.fromCharCode((0x20 | (rest & 0x1f)) + 63);
      text += String.fromCharCode(rest + 63);
    });
    last = now;
  }
  return text;
}
