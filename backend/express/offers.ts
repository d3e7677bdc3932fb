/*
 * Holds the price tables for parcels and the functions that look things up in them. The list
 * functions shape the tables for the app, while `fareFor`, `chargeFor` and `servicesOf` work out
 * the dollar amounts that a delivery's legs are priced with. The tables refer to each other by
 * number, so an id changed in one place must change wherever it is used.
 */
import type { Pictures } from "../pictures/Pictures";

const names = ([name_en, name_kh, name_zh]: readonly string[]) => ({ name_en, name_kh, name_zh });

/**
 * The ids are what the vehicles' `services` lists and a drop's `additional` hold.
 */
const services = [
  { id: 1, names: ["Handle with care", "ប្រុងប្រយ័ត្នពេលដឹក", "小心轻放"], price: 0.25 },
  { id: 2, names: ["Insulated bag", "ថង់រក្សាកម្ដៅ", "保温袋"], price: 0.5 },
  { id: 3, names: ["Signature on delivery", "ហត្ថលេខាពេលទទួល", "签收确认"], price: 0.25 },
  { id: 4, names: ["Help with carrying", "ជួយលើកអីវ៉ាន់", "帮忙搬运"], price: 1 },
  { id: 5, names: ["Second pair of hands", "អ្នកជួយលើកម្នាក់ទៀត", "加派一名搬运工"], price: 4 },
] as const;

/** What carries parcels, and what it costs in dollars. */
const vehicles = [
  {
    id: 11,
    kind: "motorbike",
    names: ["Motorbike", "ម៉ូតូ", "摩托车"],
    emoji: "🛵",
    base: 1,
    kilometre: 0.25,
    services: [1, 2, 3],
  },
  {
    id: 12,
    kind: "tuktuk",
    names: ["Tuk-tuk", "កង់បី", "嘟嘟车"],
    emoji: "🛺",
    base: 1.5,
    kilometre: 0.4,
    services: [1, 3, 4],
  },
  {
    id: 13,
    kind: "car",
    names: ["Truck", "ឡានដឹកទំនិញ", "货车"],
    emoji: "🚚",
    base: 8,
    kilometre: 0.9,
    services: [1, 4, 5],
  },
] as const;

/**
 * Ids come from the position: "Documents" is 1 and "Cake" is 6. Add new kinds at the end, since
 * one put in the middle would renumber those after it, and stored drops keep the number.
 */
const packageTypes = [
  ["Documents", "ឯកសារ", "文件"],
  ["Food", "អាហារ", "食品"],
  ["Clothes", "សម្លៀកបំពាក់", "衣服"],
  ["Electronics", "គ្រឿងអេឡិចត្រូនិក", "电子产品"],
  ["Flowers", "ផ្កា", "鲜花"],
  ["Cake", "នំខេក", "蛋糕"],
  ["Medicine", "ថ្នាំពេទ្យ", "药品"],
  ["Household goods", "សម្ភារៈផ្ទះ", "家居用品"],
].map((texts, index) => ({ id: index + 1, ...names(texts) }));

/** What it costs to take cash from recipients. */
const cashCharges = [
  { least: 0, most: 50, charge: 0.5, charge_type: "$" },
  { least: 50, most: 200, charge: 1, charge_type: "%" },
  { least: 200, most: 500, charge: 0.8, charge_type: "%" },
] as const;

/**
 * Equal to the `most` of the last cash rule; change both together.
 */
export const mostCash = 500;

export const listPackageTypes = () => packageTypes;
/**
 * Undefined for a missing or unknown id, so callers choose what to show instead.
 */
export const packageTypeOf = (id?: number | null) => packageTypes.find((type) => type.id === id);

/**
 * Undefined for an unknown vehicle, whereas `fareFor` falls back to the first one.
 */
export const kindOf = (vehicleId: number) => vehicles.find(({ id }) => id === vehicleId)?.kind;

export const listVehicles = (pictures: Pictures) =>
  vehicles.map(({ id, emoji, names: texts, services: ids }) => ({
    id,
    ...names(texts),
    icon_gray: pictures.icon(emoji),
    icon_orange: pictures.icon(emoji),
    extra_services: servicesOf(ids),
  }));

/**
 * The result follows the order of `services`, not of `ids`. Unknown ids drop out, and an id given
 * twice counts once.
 */
export const servicesOf = (ids: readonly number[]) =>
  services
    .filter(({ id }) => ids.includes(id))
    .map(({ id, names: texts, price }) => ({ id, ...names(texts), price }));

/**
 * The limits become text and the rest passes through: the first rule reads "0-50" and "$0 - $50",
 * with charge 0.5 and type "$".
 */
export const listCashCharges = () =>
  cashCharges.map(({ least, most, ...charge }) => ({
    range_price: `${least}-${most}`,
    collection_charge: `$${least} - $${most}`,
    ...charge,
  }));

/** What taking so much cash costs, and by which rule. */
export function chargeFor(amount = 0) {
  // The ranges share their limits and the first match wins: 50 costs the flat $0.50, and 200 still
  // costs 1%, which is $2. For 300 it is 0.8%, so $2.40.
  const rule =
    amount > 0 && cashCharges.find(({ least, most }) => least <= amount && amount <= most);
  if (!rule) return { charge: 0 };
  const { charge, charge_type } = rule;
  return charge_type === "%"
    ? { charge: (amount * charge) / 100, label: `${charge}%` }
    : { charge, label: `$${charge.toFixed(2)}` };
}

/** What bringing something so far costs. */
export function fareFor(vehicleId: number, metres: number) {
  // An unknown vehicle is priced as the motorbike. By motorbike, 2,500 metres cost 1 + 0.625 =
  // 1.625, which is 32.5 steps, rounded to 33, so $1.65. With 0 metres the base price remains.
  const { base, kilometre } = vehicles.find(({ id }) => id === vehicleId) ?? vehicles[0];
  // In steps of five cents.
  return Math.round((base + (kilometre * metres) / 1000) * 20) / 20;
}
