/*
 * Turns a handwritten list of drafts into Clouds by replacing store ids with the stores themselves
 * and word pairs with bilingual texts. A Cloud has no position of its own in the draft: it takes
 * that of its first store. Its id is its place in the list, so inserting or moving a draft
 * renumbers those after it.
 */
import type { Bilingual } from "../answers";
import type { Pictures } from "../pictures/Pictures";
import { type Position } from "../world";
import type { Store } from "./createStores";

/** Several stores that are ordered from together, with one delivery. */
export interface Cloud {
  id: number;
  title: Bilingual;
  description: Bilingual;
  cover: string;
  /**
   * The very objects of the list passed in, not copies, so a change to a store shows here too. One
   * store may belong to several Clouds, as 19 does.
   */
  stores: Store[];
  position: Position;
  /** How many of its stores one order may have. */
  most: number;
  /** Dollars for the way, and for each store that the driver calls at. */
  deliveryFee: number;
  pickupFee: number;
  offer?: Bilingual;
  /**
   * `cloud.ts` treats a Cloud that has this text as closed, so it does more than label.
   */
  opensAt?: Bilingual;
}

/**
 * English, then Khmer. Both are plain strings, so the compiler can't catch a swapped pair.
 */
type Words = [en: string, km: string];

interface Draft {
  title: Words;
  description: Words;
  emojis: string;
  /**
   * The order matters: the first store lends the Cloud its position. The list must not be empty.
   */
  storeIds: number[];
  most: number;
  /**
   * Dollars as a pair, delivery first. Riverside Food Hall's [0, 0.5] means free delivery and 0.50
   * for pickup.
   */
  fees: [delivery: number, pickup: number];
  offer?: Words;
  opensAt?: Words;
}

/**
 * The ids used here go up to 89, so the list of stores must be at least that long.
 */
const drafts: Draft[] = [
  {
    title: ["Street 278 Kitchens", "ផ្ទះបាយផ្លូវ ២៧៨"],
    description: ["Several kitchens, one delivery", "ផ្ទះបាយច្រើន ដឹកតែម្ដង"],
    emojis: "🍜🥢🌶️",
    storeIds: [1, 2, 49, 6, 20, 8],
    most: 3,
    fees: [1.25, 0.25],
    offer: ["Free iced tea from $5", "ថែមតែទឹកកក ចាប់ពី $5"],
  },
  {
    title: ["Riverside Food Hall", "សាលម្ហូបមាត់ទន្លេ"],
    description: ["Pizza for the children, sushi for you", "ភីហ្សាសម្រាប់កូន ស៊ូស៊ីសម្រាប់អ្នក"],
    emojis: "🍕🍣🥗",
    storeIds: [4, 5, 21, 3, 19, 22, 23, 24, 25, 26, 27, 28, 30, 39, 59, 69, 89],
    most: 4,
    fees: [0, 0.5],
  },
  {
    title: ["Morning Market Row", "ជួរផ្សារព្រឹក"],
    description: [
      "Vegetables, fish and everything else for lunch",
      "បន្លែ ត្រី និងគ្រឿងផ្សេងៗសម្រាប់បាយថ្ងៃត្រង់",
    ],
    emojis: "🥬🍅🥚🥕",
    storeIds: [9, 10, 11],
    most: 3,
    fees: [1, 0],
    offer: ["10% off before 9 am", "បញ្ចុះ ១០% មុនម៉ោង ៩ ព្រឹក"],
  },
  {
    title: ["Fish & Chips Corner", "ជ្រុងត្រីបំពង"],
    description: ["", ""],
    emojis: "🍟🐟",
    storeIds: [69, 89],
    most: 2,
    fees: [1.5, 0.25],
  },
  {
    title: ["Night Kitchens", "ផ្ទះបាយពេលយប់"],
    description: ["For those who are still awake", "សម្រាប់អ្នកដែលមិនទាន់គេង"],
    emojis: "🌙🍔🍟",
    storeIds: [19, 7, 29],
    most: 3,
    fees: [1.5, 0.25],
    opensAt: ["Opens at 9:00 PM", "បើកម៉ោង ៩ យប់"],
  },
];

const both = ([en, km]: Words): Bilingual => ({ en, km });

export const createClouds = (pictures: Pictures, stores: Store[]): Cloud[] =>
  drafts.map(({ storeIds, emojis, fees, offer, opensAt, ...draft }, index) => {
    // Takes an id as a place counted from 1: store 49 is read from index 48. This holds only while
    // the list is ordered by id without gaps. The `!` hides a missing store from the compiler, and
    // undefined would end up among the members.
    const members = storeIds.map((id) => stores[id - 1]!);
    // Only the two coordinates are taken, since the position is later spread into a record and
    // other store fields must not come along.
    const { latitude, longitude } = members[0]!;
    return {
      id: index + 1,
      title: both(draft.title),
      description: both(draft.description),
      cover: pictures.banner(emojis),
      stores: members,
      position: { latitude, longitude },
      most: draft.most,
      deliveryFee: fees[0],
      pickupFee: fees[1],
      offer: offer && both(offer),
      opensAt: opensAt && both(opensAt),
    };
  });
