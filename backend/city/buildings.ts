/*
 * Fills the quarters with invented houses and hands out those around a frame. At load, the streets
 * of a quarter cut it into blocks, which are still empty. A request picks the blocks that touch
 * its frame, and each gets its houses the first time and keeps them. Sizes and gaps come from
 * seeded numbers, so a block looks the same after a restart.
 */
import { quarters, roads } from "./geography";
import { between, distance, nearestShare, type Spot, toSpot } from "./plane";
import { groundAt } from "./streets";

const boulevards = roads.flatMap(({ points }) =>
  points
    .map(toSpot)
    .slice(1)
    .map((to, index) => ({ from: toSpot(points[index]!), to })),
);

const isOnBoulevard = (spot: Spot) =>
  boulevards.some(
    ({ from, to }) => distance(spot, between(from, to, nearestShare(from, to, spot))) < 22,
  );

/** Looks random, and is the same each time. */
const chance = (...seeds: number[]) => {
  // The factor makes the order of the seeds count, so fillBlock gets separate draws from the same
  // three values by reordering them.
  const value = Math.sin(seeds.reduce((sum, seed) => sum * 7.31 + seed, 1)) * 43_758.5453;
  return value - Math.floor(value);
};

const streetSide = 8;

/** Two rows of houses, back to back, between the streets around a block. */
function fillBlock(corners: Spot[], seed: number): Spot[][] {
  const [nw, ne, se, sw] = corners as [Spot, Spot, Spot, Spot];
  const [width, depth] = [distance(nw, ne), distance(nw, sw)];
  const at = (x: number, y: number) =>
    between(between(nw, ne, x / width), between(sw, se, x / width), y / depth);
  const houses: Spot[][] = [];
  for (const row of [0, 1]) {
    // A house starts only where more than 6 is left, so the last one, cut short by end, is still
    // wider than that.
    for (let x = streetSide; x < width - streetSide - 6;) {
      const front = 8 + chance(seed, row, x) * 22;
      const end = Math.min(x + front, width - streetSide);
      // With a depth of 60, reach lies between 22 * 0.62 = 13.64 and 22 * 0.96 = 21.12, so neither
      // row gets to the middle at 30.
      const reach = (depth / 2 - streetSide) * (0.62 + chance(seed, x, row) * 0.34);
      const [top, bottom] = row
        ? [depth - streetSide - reach, depth - streetSide]
        : [streetSide, streetSide + reach];
      if (chance(x, seed, row) > 0.1)
        houses.push([at(x, top), at(end, top), at(end, bottom), at(x, bottom)]);
      x = end + (chance(row, x, seed) > 0.6 ? 3 : 0.6);
    }
  }
  return houses.filter((house) => {
    const centre = between(house[0]!, house[2]!, 0.5);
    return (groundAt(centre)?.kind ?? "land") === "land" && !isOnBoulevard(centre);
  });
}

const blocks = quarters.flatMap(({ corners, across, down }, quarter) => {
  const [nw, ne, se, sw] = corners.map(toSpot) as [Spot, Spot, Spot, Spot];
  const [columns, rows] = [down.length + 1, across.length + 1];
  const at = (column: number, row: number) =>
    between(between(nw, ne, column / columns), between(sw, se, column / columns), row / rows);
  return Array.from({ length: columns * rows }, (_, index) => {
    const [column, row] = [index % columns, Math.floor(index / columns)];
    const seed = quarter * 1000 + index;
    const block = [
      at(column, row),
      at(column + 1, row),
      at(column + 1, row + 1),
      at(column, row + 1),
    ];
    return { block, seed, houses: undefined as Spot[][] | undefined };
  });
});

export interface Frame {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const touches = (spots: Spot[], { left, top, right, bottom }: Frame) =>
  Math.max(...spots.map(({ x }) => x)) > left &&
  Math.min(...spots.map(({ x }) => x)) < right &&
  Math.max(...spots.map(({ y }) => y)) > top &&
  Math.min(...spots.map(({ y }) => y)) < bottom;

/**
 * Whole blocks come back, so some houses can lie outside the frame.
 */
export const buildingsIn = (frame: Frame) =>
  blocks
    .filter(({ block }) => touches(block, frame))
    .flatMap((entry) => (entry.houses ??= fillBlock(entry.block, entry.seed)));
