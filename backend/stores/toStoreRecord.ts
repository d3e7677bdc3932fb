/*
 * Turns a store into the flat record that the app reads, worded for the caller and priced for
 * where the caller is. deliveryTo works out fee and minutes from the distance, and toStoreRecord
 * uses it for the store and again for each branch, so both follow the same rule. Services and
 * pictures come from the backend, while the list of stores and the favourite mark are handed in by
 * the caller.
 */
import type { Context } from "hono";

import { type Bilingual, say } from "../answers";
import type { Backend } from "../Backend";
import services from "../home/services";
import { distance, type Position } from "../world";
import { addressOf } from "./addressOf";
import { ownFilters, positionOf } from "./chooseStores";
import type { Store } from "./createStores";
import { partnerOffer } from "./partnerOffer";

const words = {
  opens: { en: "Opens tomorrow at 7:00 AM", km: "បើកថ្ងៃស្អែក ម៉ោង ៧ ព្រឹក" },
  drink: { en: "Free iced tea from $5", km: "ថែមតែទឹកកក ចាប់ពី $5" },
  topChoice: { en: "Top choice", km: "ពេញនិយម" },
  newMenu: { en: "New on the menu this week", km: "មានមុខម្ហូបថ្មីសប្ដាហ៍នេះ" },
} satisfies Record<string, Bilingual>;

/** What a delivery from the store to a place costs, in dollars, and how many minutes it takes. */
export function deliveryTo(store: Store, position: Position) {
  const kilometres = distance(position, store) / 1000;
  // A fee of 0 stops at the && and stays 0, so free delivery is free at any distance. Otherwise
  // each full two kilometres add 0.25: a base fee of 1 at 5 km gives 1 + 0.25 * 2 = 1.5.
  const fee = store.delivery_fee && store.delivery_fee + 0.25 * Math.floor(kilometres / 2);
  // At 5 km a store with a duration of 20 gets 20 + 15 = 35 minutes.
  return { fee, minutes: Math.round(store.delivery_duration + 3 * kilometres) };
}

/** The store as the app reads it, for whoever asks from where they are. */
export function toStoreRecord(
  backend: Backend,
  c: Context,
  store: Store,
  { stores, isFavourite }: { stores: readonly Store[]; isFavourite: boolean },
) {
  const { store_id, service_ids, latitude, longitude, offer, brand } = store;
  const { fee, minutes } = deliveryTo(store, positionOf(c));
  const nameOf = ({ company_name: en, name_km: km }: Store) => say(c, { en, km });
  // Only the store whose id equals its brand lists branches; for others this is empty. The store
  // itself is dropped below by object identity, so it must be the very object held in stores, not
  // a copy.
  const outlets = store_id === brand ? stores.filter((one) => one.brand === brand) : [];
  // Falsy values pass through the && unformatted, so the store's own fee of 0 goes out as the
  // number 0, others as text such as "1.50". The announcement falls to ids 4, 24, 44 and so on.
  return {
    store_id,
    company_name: nameOf(store),
    company_slug: store.company_slug,
    service_id: store.service_id,
    service_slug: store.service_slug,
    services: backend
      .state(services)
      .services.filter(({ id }) => service_ids.includes(id))
      .map(({ id, name, name_en, name_kh, icon }) => ({ id, name, name_en, name_kh, icon })),
    image: store.image,
    cover: store.cover,
    address: addressOf(c, store),
    latitude,
    longitude,
    categories: [say(c, store.kind)],
    rating: store.rating && store.rating.toFixed(1),
    count_rating: store.count_rating,
    delivery_fee: fee && fee.toFixed(2),
    delivery_duration: minutes,
    prepare_time: store.prepare_time,
    badge_label: store.isTopChoice
      ? { name: say(c, words.topChoice), color: "#F59E0B", image: backend.pictures.icon("⭐") }
      : null,
    is_free_delivery: fee === 0,
    title_free_delivery: null,
    is_feature_special_offer: offer > 0,
    title_promotion: offer ? say(c, { en: `${offer}% off`, km: `បញ្ចុះ ${offer}%` }) : null,
    free_items: store.hasFreeDrink ? { drink: say(c, words.drink) } : null,
    announcements: store_id % 20 === 4 ? [say(c, words.newMenu)] : [],
    store_open: store.store_open,
    store_open_at: store.store_open ? null : say(c, words.opens),
    can_order_for_later: store.can_order_for_later,
    is_favorite: isFavourite,
    using_layout: store.using_layout,
    using_eticket: store.using_eticket,
    is_wholesale: store.is_wholesale,
    trelis_redirect: partnerOffer(backend, c, store),
    branches: outlets
      .filter((outlet) => outlet !== store)
      .map((outlet) => ({
        store_id: outlet.store_id,
        company_name: nameOf(outlet),
        free_delivery: outlet.delivery_fee === 0,
        rating: outlet.rating && outlet.rating.toFixed(1),
        delivery_duration: deliveryTo(outlet, positionOf(c)).minutes,
        delivery_fee: deliveryTo(outlet, positionOf(c)).fee.toFixed(2),
      })),
    filter_icons: ownFilters
      .filter(({ has }) => has(store))
      .map(({ emoji }) => backend.pictures.icon(emoji)),
  };
}
