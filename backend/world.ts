import { describe, search } from "./city/addresses";
import type { Point } from "./city/geography";
import { findRoute, lengthOf } from "./city/routes";

export interface Position {
  latitude: number;
  longitude: number;
}

const toPoint = ({ latitude, longitude }: Position): Point => [latitude, longitude];

const toPerson = (
  [last_name, first_name, name_km, phone, face, password]: string[],
  index = 0,
) => ({
  id: index + 1,
  first_name: first_name!,
  last_name: last_name!,
  name_km: name_km!,
  /** National, without the leading 0. */
  phone: phone!,
  email: `${first_name!.toLowerCase()}@example.com`,
  /** An emoji for `pictures.icon`. */
  face: face!,
  /** For those whose account is meant for trying the app. */
  password,
});

/** People of Phnom Penh. Whoever drives, sells or writes is one of them. */
export const people = [
  ["Chan", "Sophea", "ចាន់ សុភា", "12345678", "👩🏽", "phnompenh"],
  ["Sok", "Dara", "សុខ ដារ៉ា", "98765432", "👨🏽", "phnompenh"],
  ["Kim", "Sreyleak", "គឹម ស្រីល័ក្ខ", "77410225", "👩🏻"],
  ["Ngin", "Ratana", "ង៉ិន រតនា", "92618340", "👨🏻"],
  ["Keo", "Bopha", "កែវ បុប្ផា", "15903472", "👩🏼"],
  ["Mao", "Visal", "ម៉ៅ វិសាល", "69274815", "👨🏼"],
  ["Ros", "Chenda", "រស់ ចិន្តា", "85536290", "👵"],
  ["Sar", "Thida", "សារ ធីតា", "16482937", "👩‍🍳"],
  ["Long", "Monika", "ឡុង ម៉ូនីកា", "10729561", "👩‍💼"],
  ["Duong", "Phearum", "ឌួង ភារម្យ", "93857104", "👨‍💼"],
  ["Prak", "Leakhena", "ប្រាក់ លក្ខិណា", "17364829", "👩‍⚕️"],
  ["Tep", "Makara", "ទេព មករា", "81590263", "👨‍🍳"],
  ["Chea", "Vuthy", "ជា វុទ្ធី", "11683927", "🧔🏽"],
  ["Heng", "Rithy", "ហេង រិទ្ធី", "78204691", "👨"],
  ["Meas", "Bunthoeun", "មាស ប៊ុនធឿន", "89715302", "👨🏽"],
  ["Lim", "Sokha", "លឹម សុខា", "70938416", "👨🏻"],
  ["Ouk", "Piseth", "អ៊ុក ពិសិដ្ឋ", "99362750", "👨🏼"],
  ["Pich", "Samnang", "ពេជ្រ សំណាង", "61847239", "🧑🏽"],
  ["Roeun", "Chanthou", "រឿន ចាន់ធូ", "86150478", "👩🏽"],
  ["Yim", "Sovann", "យឹម សុវណ្ណ", "12906537", "👨"],
].map(toPerson);

const person = (first_name: string) => people.find((one) => one.first_name === first_name)!;

/** Who drives for the platform, and what. */
export const drivers = [
  { person: person("Vuthy"), vehicle: "motorbike", model: "Honda Dream", plate: "1HK-4827" },
  { person: person("Bunthoeun"), vehicle: "motorbike", model: "Honda Wave", plate: "1KR-7305" },
  { person: person("Chanthou"), vehicle: "motorbike", model: "Suzuki Smash", plate: "1MD-2196" },
  { person: person("Rithy"), vehicle: "tuktuk", model: "Bajaj RE", plate: "1ZA-6843" },
  { person: person("Samnang"), vehicle: "tuktuk", model: "TVS King", plate: "1ZC-0571" },
  { person: person("Sovann"), vehicle: "tuktuk", model: "Bajaj RE", plate: "1ZB-9418" },
  { person: person("Sokha"), vehicle: "car", model: "Toyota Prius", plate: "2BG-3962" },
  { person: person("Piseth"), vehicle: "car", model: "Lexus RX", plate: "2AX-8054" },
] as const;

interface Place extends Position {
  address: string;
  address_km: string;
}

const places = new Map<string, Place>();

/**
 * A place of the local map, with its address: `place("39 Street 310")`, `place("Central Market")`.
 * The map's own data is in the folder `city`.
 */
export function place(name: string): Place {
  const known = places.get(name) ?? find(name);
  places.set(name, known);
  return { ...known };
}

function find(name: string): Place {
  const entry = search(name, "en")[0];
  if (!entry) throw new Error(`The map has no ${name}`);
  const [latitude, longitude] = entry.at;
  const address_km = describe(entry.at, "km").formatted_address;
  return { latitude, longitude, address: entry.address, address_km };
}

/** The way as the crow flies, in metres. */
export const distance = (from: Position, to: Position) => lengthOf([toPoint(from), toPoint(to)]);

/** The way along the streets, for whoever drives it. */
export const route = (from: Position, to: Position): Position[] =>
  findRoute([toPoint(from), toPoint(to)])
    .flat()
    .map(([latitude, longitude]) => ({ latitude, longitude }));
