/*
 * Reads a request's query into filters, a search and a sorting, and applies them to a list of
 * stores. `chooseStores` tests each store against the filters that were asked for, with an absent
 * one letting every store through, and hands the result to `sortStores`. Distances are measured
 * from `positionOf`, which falls back to the middle of the city, so sorting works without a
 * position. The tables of sortings and own filters hold the titles in both languages. The keys of
 * `sortings` are matched by hand to the comparators below, so a new one needs an entry in both
 * places.
 */
import type { Context } from "hono";

import { distance } from "../world";
import type { Store } from "./createStores";

/** Where deliveries go, or the middle of the city. */
export const positionOf = (c: Context) => ({
  latitude: Number(c.req.query("latitude")) || 11.5564,
  longitude: Number(c.req.query("longitude")) || 104.9282,
});

/**
 * The parameter may be repeated in the query, so all its values are read and pickup counts if it
 * is among them.
 */
const isPickup = (c: Context) => c.req.queries("filter[delivery_method]")?.includes("pickup");

export const methodOf = (c: Context) => (isPickup(c) ? "pickup" : "delivery");

/** What people can sort by, with its titles. The first one is nobody's choice. */
export const sortings = {
  default_sort: { en: "Recommended", km: "ណែនាំ" },
  "-best_selling": { en: "Best selling", km: "លក់ដាច់បំផុត" },
  distance: { en: "Near me", km: "នៅជិតខ្ញុំ" },
  "-rating": { en: "Top rated", km: "ពិន្ទុខ្ពស់" },
  newest: { en: "Newest", km: "ថ្មីបំផុត" },
  name: { en: "A to Z", km: "ពី A ដល់ Z" },
  "-name": { en: "Z to A", km: "ពី Z ដល់ A" },
};

/** The service's own filters. */
export const ownFilters = [
  { id: 1, en: "Open late", km: "បើកដល់យប់", emoji: "🌙", has: (store: Store) => store.isOpenLate },
  {
    id: 2,
    en: "Green packaging",
    km: "វេចខ្ចប់បៃតង",
    emoji: "🍃",
    has: (store: Store) => store.isFriendly,
  },
  {
    id: 3,
    en: "Top choice",
    km: "ជម្រើសពេញនិយម",
    emoji: "⭐",
    has: (store: Store) => store.isTopChoice,
  },
];

/**
 * Applied to both the name and the search, so case and spaces don't matter: "milktea" finds "Milk
 * Tea".
 */
const plain = (text: string) => text.toLowerCase().replaceAll(" ", "");

/** Whether one of the texts, in any language, holds what was searched for. */
export const isNamed = (search: string | undefined, ...names: string[]) =>
  !search || names.some((name) => plain(name).includes(plain(search)));

/** The stores that a request asks for, by service, name, filters and sorting. */
export function chooseStores(
  c: Context,
  stores: readonly Store[],
  search = c.req.query("filter[name]"),
) {
  const ask = (name: string) => c.req.query(name);
  // A route without this parameter gives NaN, which is falsy and so switches the filter off below.
  // `brand` works the same way.
  const service = Number(c.req.param("service"));
  // "1,3" becomes [1, 3], and a store passes if its cuisine is one of them.
  const cuisines = ask("filter[cuisine_id]")?.split(",").map(Number);
  // An unknown or absent id finds nothing, which leaves the stores unfiltered instead of emptying
  // the list.
  const own = ownFilters.find(({ id }) => id === Number(ask("filter[filter_id]")));
  const brand = Number(ask("branch_id"));
  // Two parameter names ask for the same thing. Only the presence of some text counts, not what it
  // says; the same goes for offers.
  const wantsFree = ask("filter[is_free_delivery]") || ask("filter[is_feature_free_delivery]");
  const wantsOffer = ask("filter[is_promotion]") || ask("filter[is_feature_special_offer]");

  // `filter` returns a new array. That matters because `sortStores` sorts in place, and the
  // caller's list, typed read-only, must keep its order.
  const chosen = stores.filter(
    (store) =>
      (!service || store.service_ids.includes(service)) &&
      (!isPickup(c) || store.accepts_pickup) &&
      (!brand || store.brand === brand) &&
      (!cuisines || cuisines.includes(store.cuisine)) &&
      (!own || own.has(store)) &&
      (!wantsFree || store.delivery_fee === 0) &&
      (!wantsOffer || store.offer > 0) &&
      (!ask("filter[is_feature_new]") || store.isNew) &&
      (!ask("filter[is_friendly]") || store.isFriendly) &&
      isNamed(search, store.company_name, store.name_km, store.kind.en, store.kind.km),
  );
  return sortStores(c, chosen);
}

/**
 * Reorders the array it is given and returns that same array, so pass it a list of its own.
 */
function sortStores(c: Context, stores: Store[]) {
  const here = positionOf(c);
  // Each distance is worked out once up front, as a comparator runs many times per store.
  const away = new Map(stores.map((store) => [store, distance(here, store)]));
  const near = (one: Store, other: Store) => away.get(one)! - away.get(other)!;
  // Sorts by `company_name` alone, whatever the reader's language; `name_km` plays no part in the
  // order.
  const byName = (one: Store, other: Store) => one.company_name.localeCompare(other.company_name);
  const order: Record<string, (one: Store, other: Store) => number> = {
    "-best_selling": (one, other) => other.sold - one.sold,
    "-rating": (one, other) => other.rating - one.rating,
    // If only `other` is new, this gives 1 - 0 = 1 and puts it first. If both or neither are new,
    // the difference is 0 and the nearer store wins.
    newest: (one, other) => Number(other.isNew) - Number(one.isNew) || near(one, other),
    "-newest": (one, other) => Number(other.isNew) - Number(one.isNew) || near(one, other),
    distance: near,
    name: byName,
    "-name": (one, other) => byName(other, one),
  };
  // Whoever can't deliver now comes last.
  const usual = (one: Store, other: Store) =>
    Number(other.store_open) - Number(one.store_open) || near(one, other);
  // `default_sort`, an unknown word and no word at all have no entry in `order`, so they end up
  // with `usual`: open stores first, each part from near to far.
  return stores.sort(order[c.req.query("sort") ?? ""] ?? usual);
}
