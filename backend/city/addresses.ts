/*
 * Turns points on the map into written addresses, and typed text into places. Points are projected
 * onto a flat plane in metres, where the nearest stretch of street gives the street and the house
 * number. House numbers aren't stored but calculated from the distance to the street's start, and
 * the search for a house does the same sum backwards, so the two have to change together. Other
 * searches go through a list of landmarks and streets that is built once, on first use.
 */
import { type Named, type Point, quarters, towns } from "./geography";
import { landmarks } from "./landmarks";
import { between, distance, isInside, type Spot, toPoint, toSpot } from "./plane";
import { nearestStretch } from "./routes";
import { getStretches, type Street, type Stretch, toKhmerNumber } from "./streets";

export type Language = "en" | "km";

export interface Place {
  id: string;
  name: string;
  address: string;
  at: Point;
}

export const nameIn = (language: Language, { name, khmer }: Named) =>
  language === "km" ? khmer : name;

/**
 * The average of the corners, which needs at least one.
 */
const middle = (spots: Spot[]): Spot => ({
  x: spots.reduce((sum, { x }) => sum + x, 0) / spots.length,
  y: spots.reduce((sum, { y }) => sum + y, 0) / spots.length,
});

const outlines = quarters.map((quarter) => ({ quarter, corners: quarter.corners.map(toSpot) }));

/**
 * On a tie the earlier item wins. An empty list throws, since reduce has no starting value.
 */
const nearest = <Item>(items: Item[], spot: Spot, spotOf: (item: Item) => Spot) =>
  items
    .map((item) => ({ item, away: distance(spotOf(item), spot) }))
    .reduce((best, next) => (next.away < best.away ? next : best));

function areaName(spot: Spot, language: Language) {
  const around = nearest(outlines, spot, ({ corners }) => middle(corners));
  // A quarter that contains the spot goes before the one whose middle is nearest, which only
  // serves for gaps between the outlines.
  const { quarter } = outlines.find(({ corners }) => isInside(spot, corners)) ?? around.item;
  // More than 4 km from the nearest middle counts as out of the city, and the nearest town is
  // named without an area.
  if (around.away > 4000) {
    const town = nearest(towns, spot, ({ at }) => toSpot(at)).item;
    return { area: "", city: nameIn(language, town) };
  }
  return language === "km"
    ? { area: `សង្កាត់${quarter.khmer}`, city: "រាជធានីភ្នំពេញ" }
    : { area: `Sangkat ${quarter.name}`, city: "Phnom Penh" };
}

/** Metres of street that a house takes. */
const frontage = 9;

/** Where a spot is, as one writes it on a letter. */
export function describe(at: Point, language: Language) {
  const spot = toSpot(at);
  const { stretch, share, away } = nearestStretch(spot);
  const { street, from, to } = stretch;
  const { area, city } = areaName(spot, language);

  // Takes the first famous landmark within 35 metres in the list's order, not the nearest.
  const landmark = landmarks.find(
    ({ at: other, isFamous }) => isFamous && distance(toSpot(other), spot) < 35,
  );
  // The first stretch listed for a street is where its numbers begin.
  const start = getStretches().find((other) => other.street === street)!.from;
  const along = Math.floor(distance(start, between(from, to, share)) / frontage);
  // The sign of the cross product tells the side of the street. From (0,0) to (100,0), a spot at
  // (50,8) gives 800 > 0, so it is on the odd side.
  const isLeft = (to.x - from.x) * (spot.y - from.y) > (to.y - from.y) * (spot.x - from.x);
  // At 50 metres along, five whole frontages are passed, so the houses there are 11 and 12.
  const house = along * 2 + (isLeft ? 1 : 2);
  const number = language === "km" ? `ផ្ទះលេខ ${toKhmerNumber(house)}` : `#${house}`;

  // Beyond 60 metres from the street a number would mislead, so it stays empty, and the filter
  // below drops it along with an empty area.
  const first = landmark ? nameIn(language, landmark) : away < 60 ? number : "";
  const parts = [first, nameIn(language, street), area, city];
  return { formatted_address: parts.filter(Boolean).join(", "), city, street };
}

/**
 * Brings names and typed text to one form, so both have to pass through it to match. "#12 St. 278"
 * becomes "12 street 278", and Khmer digits become 0 to 9.
 */
const plain = (text: string) =>
  text
    .toLowerCase()
    .replace(/[០-៩]/g, (digit) => String("០១២៣៤៥៦៧៨៩".indexOf(digit)))
    .normalize("NFD")
    .replace(/[\u0300-\u036F\u200B]/g, "")
    .replace(/\b(st|street)\b\.?|ផ្លូវ/g, " street ")
    .replace(/[#,.]/g, " ")
    .replace(/\s+/g, " ")
    .trim();

interface Entry extends Named {
  id: string;
  at: Point;
  isFamous: boolean;
  text: string;
}

/**
 * Filled by the first search and then kept for as long as the program runs.
 */
let entries: Entry[] | undefined;

function getEntries() {
  if (entries) return entries;
  const streets = new Map<Street, Stretch[]>();
  for (const stretch of getStretches())
    streets.set(stretch.street, [...(streets.get(stretch.street) ?? []), stretch]);
  // Ids come from positions in the lists, so reordering landmarks or streets changes which place
  // an id means.
  entries = [
    ...landmarks.map((landmark, index) => ({ ...landmark, id: `place-${index}` })),
    ...[...streets].map(([street, stretches], index) => {
      // A street is represented by the midpoint of its middle stretch, the third of five.
      const { from, to } = stretches[Math.floor(stretches.length / 2)]!;
      const at = toPoint(between(from, to, 0.5));
      return { ...street, id: `street-${index}`, at, isFamous: street.kind !== "street" };
    }),
  ].map(({ id, name, khmer, at, isFamous }) => ({
    id,
    name,
    khmer,
    at,
    isFamous,
    text: ` ${plain(name)} ${plain(khmer)}`,
  }));
  return entries;
}

const toPlace = ({ id, at, ...names }: Entry, language: Language): Place => ({
  id,
  at,
  name: nameIn(language, names),
  address: describe(at, language).formatted_address,
});

/** A house number and its street, as in "12 Street 278". */
function findHouse(input: string, language: Language): Place | undefined {
  // Expects text that has been through plain, and a street whose name is "street" and one word.
  const [, house, name] = /^(\d+) (street \w+)$/.exec(input) ?? [];
  if (!house) return undefined;
  const stretches = getStretches().filter(({ street }) => plain(street.name) === name);
  const start = stretches[0]?.from;
  // The middle of the house's frontage: houses 11 and 12 both give 5.5 × 9 = 49.5 metres, which
  // describe turns back into 11 or 12.
  const target = (Math.ceil(Number(house) / 2) - 0.5) * frontage;
  // The first stretch that reaches far enough; a number past the street's end finds none. With no
  // stretches the callback never runs, so the assertion on the start holds.
  const stretch = stretches.find(({ to }) => distance(start!, to) >= target);
  if (!start || !stretch) return undefined;
  const { from, to } = stretch;
  const length = distance(from, to);
  const on = between(from, to, Math.min(1, (target - distance(start, from)) / length));
  // Moves the point 8 metres off the street's line, odd numbers to the side that describe takes
  // for odd.
  const side = (Number(house) % 2 ? 8 : -8) / length;
  const at = toPoint({ x: on.x - (to.y - from.y) * side, y: on.y + (to.x - from.x) * side });
  const { formatted_address } = describe(at, language);
  const [number = "", street = ""] = formatted_address.split(", ");
  return {
    id: `house-${house}-${name}`,
    name: `${number}, ${street}`,
    address: formatted_address,
    at,
  };
}

/** The places whose names hold every word, the well-known and the near ones first. */
export function search(input: string, language: Language, near?: Point): Place[] {
  const wanted = plain(input);
  const house = findHouse(wanted, language);
  if (house) return [house];
  const words = wanted.split(" ").filter(Boolean);
  const from = near && toSpot(near);
  // Lower is better, in metres. A name without the input at the start of a word costs 4000, and a
  // less known place 3000, so a famous place 3.5 km away comes after a plain street at 400 metres.
  const rank = ({ text, isFamous, at }: Entry) =>
    (text.includes(` ${wanted}`) ? 0 : 4000) +
    (isFamous ? 0 : 3000) +
    (from ? distance(toSpot(at), from) : 0);
  return getEntries()
    .filter(({ text }) => words.length && words.every((word) => text.includes(word)))
    .sort((a, b) => rank(a) - rank(b))
    .slice(0, 8)
    .map((entry) => toPlace(entry, language));
}

export function findPlace(id: string, language: Language): Place | undefined {
  // A house isn't in the list, so its id carries the number and street, and the place is
  // calculated again from them.
  const [, house, street] = /^house-(\d+)-(.+)$/.exec(id) ?? [];
  if (house) return findHouse(`${house} ${street}`, language);
  const entry = getEntries().find((candidate) => candidate.id === id);
  return entry && toPlace(entry, language);
}
