import type { Bilingual } from "../answers";
import { describe } from "../city/addresses";
import { split } from "../pictures/emoji";
import type { Pictures } from "../pictures/Pictures";
import { place } from "../world";
import { areas, catalogue, chains, owners } from "./catalogue";

const slugs: Record<number, string> = { 1: "food", 4: "shop" };

interface Draft {
  name: string;
  name_km: string;
  service: number;
  kind: Bilingual;
  /** The id of its kind, which is that of the first such store. */
  cuisine: number;
  emojis: string;
  at: { address?: string; latitude: number; longitude: number };
  sellsTickets?: boolean;
  /** The chain that it belongs to, by the id of the first outlet. */
  brand?: number;
}

/** A place in the city for whoever has no address: the n-th of a spiral around its middle. */
function scatter(index: number) {
  const [radius, angle] = [0.004 + 0.0014 * Math.sqrt(index), index * 2.4];
  return {
    latitude: 11.557 + radius * Math.cos(angle),
    longitude: 104.916 + radius * Math.sin(angle),
  };
}

/** One in so many has it. The stores differ in many ways, and always in the same ones. */
const every = (id: number, count: number, first = 0) => id % count === first;

function toStore(draft: Draft, store_id: number, pictures: Pictures) {
  const { service, at, cuisine } = draft;
  const { latitude, longitude } = at;
  const isNew = every(store_id, 9, 5);
  return {
    store_id,
    company_name: draft.name,
    name_km: draft.name_km,
    company_slug: draft.name.toLowerCase().replaceAll(" ", "-"),
    service_id: service,
    /** Bakeries also sell among the groceries. */
    service_ids: cuisine === 8 ? [1, 2] : [service],
    service_slug: slugs[service] ?? "store",
    kind: draft.kind,
    cuisine,
    brand: draft.brand,
    emoji: split(draft.emojis)[0] ?? "",
    image: pictures.photo(draft.emojis),
    cover: pictures.banner(draft.emojis),
    get address() {
      return at.address ?? describe([latitude, longitude], "en").formatted_address;
    },
    latitude,
    longitude,
    rating: isNew ? 0 : 4 + ((store_id * 3) % 10) / 10,
    count_rating: isNew ? 0 : 40 + ((store_id * 137) % 900),
    /** What it costs to bring something from there to its neighbours, and how long it takes. */
    delivery_fee: every(store_id, 5, 3) ? 0 : 0.5 + (store_id % 4) / 4,
    delivery_duration: 15 + ((store_id * 7) % 25),
    prepare_time: 10 + (store_id % 4) * 5,
    store_open: !every(store_id, 12, 7),
    can_order_for_later: !every(store_id, 24, 7),
    accepts_pickup: !every(store_id, 5, 4),
    offer: every(store_id, 6, 2) ? 10 + (store_id % 3) * 10 : 0,
    hasFreeDrink: every(store_id, 10, 9),
    isNew,
    isFriendly: every(store_id, 4),
    isOpenLate: every(store_id, 3),
    isTopChoice: every(store_id, 13, 1),
    /** Orders of the last month. */
    sold: (store_id * 379) % 2000,
    using_layout: (store_id % 3) + 1,
    is_wholesale: false,
    using_eticket: !!draft.sellsTickets,
  };
}

export type Store = ReturnType<typeof toStore>;

export interface Item {
  id: number;
  store_id: number;
  name_en: string;
  name_kh: string;
  price: number;
  emoji: string;
  image: string;
}

/** Sells tickets, which people get as codes. */
const museum = {
  name: "National Museum",
  name_km: "សារមន្ទីរជាតិ",
  service: 3,
  kind: { en: "Museum", km: "សារមន្ទីរ" },
  emojis: "🏛️🎟️🐘",
  sellsTickets: true,
};
const museumTickets = [
  { name_en: "Day ticket", name_kh: "សំបុត្រមួយថ្ងៃ", price: 5, emoji: "🎟️" },
  { name_en: "Day ticket for pupils", name_kh: "សំបុត្រសិស្សមួយថ្ងៃ", price: 2, emoji: "🎒" },
  { name_en: "Evening of Apsara dance", name_kh: "រាត្រីរបាំអប្សរា", price: 12, emoji: "💃" },
];

/** A few hundred stores, and what each of them sells. */
export function createStores(pictures: Pictures) {
  const drafts: Draft[] = [];
  const menus: Omit<Item, "id" | "store_id">[][] = [];
  for (const line of catalogue.trim().split("\n")) {
    const [
      first = "",
      name = "",
      name_km = "",
      kind = "",
      kind_km = "",
      emojis = "",
      address = "",
    ] = line.split(" | ");
    if (address) {
      const cuisine = drafts.length + 1;
      drafts.push({
        name,
        name_km,
        service: Number(first),
        kind: { en: kind, km: kind_km },
        cuisine,
        emojis,
        at: place(address),
        brand: chains.includes(name) ? cuisine : undefined,
      });
      menus.push([]);
    } else {
      const image = pictures.photo(first);
      const item = { name_en: name, name_kh: name_km, price: Number(kind), emoji: first, image };
      menus.at(-1)!.push(item);
    }
  }

  const originals = [...drafts];
  for (const [index, original] of originals.entries()) {
    const { name, name_km, brand, kind } = original;
    const dishes = menus[index]!.map(({ emoji }) => emoji);
    const outlets = brand ? areas.map(([en, km]) => [`${name} ${en}`, `${name_km} ${km}`]) : [];
    const others = owners.map(([en, km]) => [`${en} ${kind.en}`, `${kind.km}${km}`]);
    for (const [en = "", km = ""] of [...outlets, ...others]) {
      const isOutlet = en.startsWith(name);
      // Others show what they sell in another order.
      dishes.push(dishes.shift()!);
      drafts.push({
        ...original,
        name: en,
        name_km: km,
        emojis: isOutlet ? original.emojis : dishes.slice(0, 3).join(""),
        brand: isOutlet ? brand : undefined,
        at: scatter((drafts.length * 101) % 400),
      });
    }
  }

  drafts.push({ ...museum, cuisine: menus.length + 1, at: place("National Museum") });
  menus.push(museumTickets.map((item) => ({ ...item, image: pictures.photo(item.emoji) })));

  const stores = drafts.map((draft, index) => toStore(draft, index + 1, pictures));
  const items: Item[] = stores.flatMap(({ store_id, cuisine, using_eticket }) =>
    menus[cuisine - 1]!.map((item) => {
      const isOriginal = store_id <= originals.length || using_eticket;
      return {
        ...item,
        id: 0,
        store_id,
        price: item.price + (isOriginal ? 0 : (store_id % 4) / 4),
      };
    }),
  );
  items.forEach((item, index) => (item.id = index + 1));
  return {
    stores,
    items,
    /** One of each kind, which are drawn by hand. */
    originals: stores.slice(0, originals.length),
  };
}
