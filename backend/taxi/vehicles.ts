/*
 * Holds the tariff of each kind of vehicle, lists the kinds for the app and works out what a way
 * costs. Both the list and fareOf read the same table. Its order matters as well, because toTrip
 * picks a vehicle by position.
 */
import type { Pictures } from "../pictures/Pictures";

/** What drives for the platform, and what it costs in dollars. */
const tariffs = [
  {
    id: 1,
    kind: "tuktuk",
    names: ["Tuk-tuk", "កង់បី", "嘟嘟车"],
    emoji: "🛺",
    base: 0.75,
    kilometre: 0.3,
    minute: 0.02,
    least: 1,
    seats: 3,
  },
  {
    id: 2,
    kind: "motorbike",
    names: ["Motorbike", "ម៉ូតូ", "摩托车"],
    emoji: "🛵",
    base: 0.5,
    kilometre: 0.2,
    minute: 0.01,
    least: 0.75,
    seats: 1,
  },
  {
    id: 3,
    kind: "car",
    names: ["Car", "រថយន្ត", "轿车"],
    emoji: "🚗",
    base: 1.25,
    kilometre: 0.5,
    minute: 0.04,
    least: 2,
    seats: 4,
  },
  {
    id: 4,
    kind: "suv",
    names: ["SUV", "រថយន្តធំ", "越野车"],
    emoji: "🚙",
    base: 1.75,
    kilometre: 0.7,
    minute: 0.05,
    least: 3,
    seats: 6,
  },
] as const;

/**
 * Derived from the table, whose "as const" keeps the kinds as literals, so a new row widens this
 * type by itself.
 */
export type VehicleKind = (typeof tariffs)[number]["kind"];

/**
 * Gives undefined for an id that isn't in the table.
 */
export const kindOf = (vehicleId: number) => tariffs.find(({ id }) => id === vehicleId)?.kind;

const dollars = (amount: number) => `$${amount.toFixed(2)}`;

/** The kinds of vehicle, as the app lists them. */
export const listVehicles = (pictures: Pictures) =>
  tariffs.map(({ id, kind, names: [name_en, name_kh, name_zh], emoji, ...tariff }) => ({
    id,
    name: name_en,
    name_en,
    name_kh,
    name_zh,
    icon_gray: pictures.icon(emoji),
    icon_orange: pictures.icon(emoji),
    icon_tracking: pictures.own(`taxi-${kind}.svg`),
    detail: {
      price_per_km: [
        `${dollars(tariff.kilometre)} / km`,
        `22:00 - 05:00  ${dollars(tariff.kilometre * 1.2)} / km`,
      ],
      min_fare: dollars(tariff.least),
      base_fare: dollars(tariff.base),
      platform_fee: dollars(0.1),
      max_passengers: tariff.seats,
    },
  }));

/** Kilometres an hour through the city's traffic. */
const pace = 20;

/** What a way costs, in steps of five cents. */
export function fareOf(vehicleId: number, metres: number) {
  // The id must be one from the table; with another, this line throws.
  const { base, kilometre, minute, least } = tariffs.find(({ id }) => id === vehicleId)!;
  const kilometres = metres / 1000;
  // The minutes follow from the distance: 5 km at 20 km/h take 15. By tuk-tuk that makes 0.75 +
  // 1.50 + 0.30 + 0.10 = 2.65. The 0.1 is the platform fee, which listVehicles and toTrip state
  // too, so the three must change together.
  const fare = base + kilometre * kilometres + minute * ((kilometres / pace) * 60) + 0.1;
  // The least fare is applied before the rounding: a way of 0 metres by tuk-tuk comes to 0.85 and
  // is raised to 1.
  return Math.round(Math.max(fare, least) * 20) / 20;
}
