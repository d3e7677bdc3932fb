/*
 * Decides which names the map shows on a tile, and where. For a zoom and a language it gathers
 * candidates in order of importance, gives each a box, and places those whose box is still free,
 * so an early label wins over a later one. The layout covers the whole world in pixels and is kept
 * by zoom and language, so later tiles just look themselves up in it. Road names come from chains,
 * which are joined once and serve all zooms.
 */
import { nameIn, type Language } from "./addresses";
import { type Named, type Point, quarters, type RoadKind, towns, waters } from "./geography";
import { landmarks, type PlaceKind } from "./landmarks";
import { between, distance, type Spot, toPoint } from "./plane";
import { tileSize, toWorld, worldSize } from "./projection";
import { getStretches, type Street } from "./streets";

export type LabelStyle = "town" | "quarter" | "river" | "road" | PlaceKind;

/** In pixels of the whole world at its zoom. */
export interface Label extends Spot {
  text: string;
  style: LabelStyle;
  size: number;
  /** Degrees. */
  angle: number;
  /** Where its dot stands, if it has one: the text is below. */
  dot?: Spot;
}

/**
 * An estimate that needs no font: Mekong at size 13 counts as 6 * 13 * 0.62 = 48.36 pixels.
 */
const widthOf = (text: string, size: number) =>
  // Khmer writes many of its signs above and below the others.
  text.replace(/[\u17B7-\u17BD\u17C6\u17C9-\u17D3]/g, "").length * size * 0.62;

const pointLabel =
  (zoom: number, language: Language) =>
  (place: Named & { at: Point }, style: LabelStyle, size: number, hasDot = false): Label => {
    const { x, y } = toWorld(place.at);
    const spot = { x: x * worldSize(zoom), y: y * worldSize(zoom) };
    const text = nameIn(language, place);
    return {
      x: spot.x,
      y: spot.y + (hasDot ? 15 : 0),
      text,
      style,
      size,
      angle: 0,
      dot: hasDot ? spot : undefined,
    };
  };

interface Chain {
  street: Street;
  from: Spot;
  to: Spot;
}

let chains: Chain[] | undefined;

/** The straight parts of each street, over all crossings. */
function getChains() {
  if (chains) return chains;
  chains = [];
  for (const stretch of getStretches()) {
    const last = chains.at(-1);
    // Only the last chain is compared, so the stretches of a street have to arrive one after
    // another to be joined. The spread below makes a copy, because to is moved later and that must
    // not change what getStretches returned.
    if (
      last?.street === stretch.street &&
      distance(last.to, stretch.from) < 1 &&
      isStraight(last, stretch.to)
    )
      last.to = stretch.to;
    else chains.push({ ...stretch });
  }
  return chains;
}

/**
 * The left side is a cross product, so this asks for a turn whose sine is under 0.02: 1 degree
 * (0.0175) passes, 2 degrees (0.0349) do not.
 */
const isStraight = ({ from, to }: Chain, next: Spot) =>
  Math.abs((to.x - from.x) * (next.y - to.y) - (to.y - from.y) * (next.x - to.x)) <
  0.02 * distance(from, to) * distance(to, next);

const roadSize: Record<RoadKind, number> = {
  highway: 14,
  boulevard: 14,
  avenue: 13.5,
  street: 13.5,
};
const roadZoom: Record<RoadKind, number> = { highway: 12, boulevard: 14, avenue: 15, street: 16 };
const order: RoadKind[] = ["highway", "boulevard", "avenue", "street"];

function roadLabels(zoom: number, language: Language): Label[] {
  // The filter returns a new array, so the sort leaves the kept chains in their order.
  return getChains()
    .filter(({ street }) => zoom >= roadZoom[street.kind])
    .sort((a, b) => order.indexOf(a.street.kind) - order.indexOf(b.street.kind))
    .flatMap(({ street, from, to }) => {
      const [start, end] = [from, to].map((spot) => {
        const { x, y } = toWorld(toPoint(spot));
        return { x: x * worldSize(zoom), y: y * worldSize(zoom) };
      }) as [Spot, Spot];
      const text = nameIn(language, street);
      const size = roadSize[street.kind];
      const length = distance(start, end);
      // One name for each full 420 pixels: 900 gives two, at a quarter and three quarters of the
      // way. A shorter part gets one if the text fits with 30% to spare.
      const count = Math.floor(length / 420) || (length > widthOf(text, size) * 1.3 ? 1 : 0);
      const angle = (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI;
      // Keeps text from standing on its head: 150 becomes -30, and -120 becomes 60.
      const upright = Math.abs(angle) > 90 ? angle - Math.sign(angle) * 180 : angle;
      return Array.from({ length: count }, (_, index): Label => {
        const spot = between(start, end, (index + 0.5) / count);
        return { ...spot, text, style: "road", size, angle: upright };
      });
    });
}

const middleOf = (corners: Point[]): Point => [
  corners.reduce((sum, [latitude]) => sum + latitude, 0) / 4,
  corners.reduce((sum, [, longitude]) => sum + longitude, 0) / 4,
];

/**
 * A quarter with two records gets one name, in the middle of the first.
 */
const quartersByName = quarters.filter(
  ({ name }, index) => quarters.findIndex((other) => other.name === name) === index,
);

/** The most telling ones first. */
function candidates(zoom: number, language: Language): Label[] {
  const label = pointLabel(zoom, language);
  if (zoom < 12) return towns.map((town, index) => label(town, "town", index ? 12 : 15));
  return [
    ...waters.map((water) => label(water, "river", 13)),
    ...(zoom < 16
      ? quartersByName.map((quarter) =>
          label({ ...quarter, at: middleOf(quarter.corners) }, "quarter", 12),
        )
      : []),
    ...landmarks
      .filter(({ isFamous }) => zoom >= (isFamous ? 15 : 17))
      .map((landmark) => label(landmark, landmark.kind, 13, true)),
    ...roadLabels(zoom, language),
  ];
}

/** The box that a label covers. */
function boxOf({ x, y, text, size, angle, dot }: Label) {
  const turn = (angle * Math.PI) / 180;
  const width = widthOf(text, size);
  const halfWidth = (Math.abs(Math.cos(turn)) * width + Math.abs(Math.sin(turn)) * size) / 2 + 4;
  const halfHeight = (Math.abs(Math.sin(turn)) * width + Math.abs(Math.cos(turn)) * size) / 2 + 3;
  return {
    left: x - halfWidth,
    right: x + halfWidth,
    top: dot ? dot.y - 9 : y - halfHeight,
    bottom: y + halfHeight,
  };
}

type Box = ReturnType<typeof boxOf>;

/** How far a tile's picture reaches into the next. */
export const overlap = 8;

const tilesOf = ({ left, right, top, bottom }: Box) => {
  const keys: string[] = [];
  // A tile also shows overlap pixels past its right and bottom edges, so a label that starts 5
  // pixels into a tile belongs to the one before it as well.
  for (let x = Math.floor((left - overlap) / tileSize); x <= right / tileSize; x++)
    for (let y = Math.floor((top - overlap) / tileSize); y <= bottom / tileSize; y++)
      keys.push(`${x},${y}`);
  return keys;
};

type Placed = { label: Label; box: Box };
const layouts = new Map<string, Map<string, Placed[]>>();

/** Lays out a whole zoom at once, so that a label looks the same on each tile that it crosses. */
function layOut(zoom: number, language: Language) {
  const tiles = new Map<string, Placed[]>();
  for (const candidate of candidates(zoom, language)) {
    // Khmer letters are small for their size.
    const label = { ...candidate, size: candidate.size * (language === "km" ? 1.2 : 1) };
    const box = boxOf(label);
    const keys = tilesOf(box);
    // Two boxes that overlap share a tile, so looking through the label's own tiles is enough.
    // Edges that just touch count as a clash.
    const isFree = keys.every((key) =>
      (tiles.get(key) ?? []).every(
        ({ box: other }) =>
          box.left > other.right ||
          box.right < other.left ||
          box.top > other.bottom ||
          box.bottom < other.top,
      ),
    );
    // A label goes into all its tiles or none; otherwise a name could break off at a tile's edge.
    if (isFree) for (const key of keys) tiles.set(key, [...(tiles.get(key) ?? []), { label, box }]);
  }
  return tiles;
}

export function labelsOn(zoom: number, x: number, y: number, language: Language) {
  const name = `${zoom} ${language}`;
  const layout = layouts.get(name) ?? layOut(zoom, language);
  layouts.set(name, layout);
  return (layout.get(`${x},${y}`) ?? []).map(({ label }) => label);
}
