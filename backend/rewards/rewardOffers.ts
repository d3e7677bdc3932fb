/*
 * Keeps the running stock of what points buy and answers the requests to browse it. One shared
 * description of an offer is extended into a coupon form and an item form, which the badges, the
 * lists and the single lookups use. Redemptions lower the stock in this same state, so the next
 * answer shows it. Nothing here spends points.
 */
import type { Context } from "hono";

import { byId, paged, say } from "../answers";
import { type Backend, feature } from "../Backend";
import stores from "../stores/stores";
import { coupons, giftCards, items, type Offer, plans } from "./offers";

/** What points buy, and how much of it is left. */
const rewardOffers = feature({
  // Copied deeply, since redemptions lower the stock and the outlets' counts in place. Without the
  // copy the constants would change, and a fresh seed would start from the lowered counts.
  seed: () => structuredClone({ coupons, items, plans, giftCards }),

  start(backend, state) {
    const { api, pictures } = backend;

    // dispay_stock is left out until the offer has outlets or its stock is below the default of
    // 40: coupon 501 has none at first, and 39 after one is taken.
    const toCoupon = (c: Context, offer: Offer) => ({
      ...describeOffer(backend, c, offer),
      dispay_stock: offer.outlets || offer.stock < 40 ? offer.stock : undefined,
      usage: say(c, { en: "Once", km: "ម្ដង" }),
      redeem_type: offer.outlets ? "reward" : "coupon",
    });
    const toItem = (c: Context, offer: Offer) => ({
      ...describeOffer(backend, c, offer),
      redeem_point: offer.point,
      redeem_qty: 1,
      display_stock: offer.stock,
      expire_day: offer.days,
      redeem_type: "item",
    });

    api.get("/customer/point/badge", (c) => {
      backend.account(c);
      const isFeatured = c.req.query("feature") === "1";
      // Shortens a list only for feature=1, which then gets three coupons, two items and a single
      // badge.
      const few = <Entry>(list: Entry[], count: number) =>
        isFeatured ? list.slice(0, count) : list;
      const offers = (list: Offer[]) => list.map((one) => describeOffer(backend, c, one));
      const data = [
        {
          id: 41,
          slug: "explorer",
          name: say(c, { en: "Explorer", km: "អ្នករុករក" }),
          icon: pictures.icon("🥉"),
          is_locked: false,
          coupons: few(state.coupons, 3).map((one) => toCoupon(c, one)),
          reward_items: few(state.items, 2).map((one) => toItem(c, one)),
          plans: offers(state.plans.slice(0, 1)),
          gift_cards: offers(state.giftCards),
        },
        {
          id: 42,
          slug: "gold",
          name: say(c, { en: "Gold", km: "មាស" }),
          icon: pictures.icon("🥇"),
          is_locked: true,
          coupons: [],
          reward_items: [],
          plans: offers(state.plans.slice(1)),
          gift_cards: [],
        },
      ];
      return c.json({ data: few(data, 1) });
    });

    api.get("/customer/point/rewards", (c) => {
      backend.account(c);
      // 42 is the locked level among the badges above, which has no items to offer.
      const isLocked = c.req.query("badge_id") === "42";
      return paged(c, isLocked ? [] : state.items, 10, {}, (one) => toItem(c, one));
    });
    // Registered before the route that ends in :id, which would otherwise take the word coupons
    // for an id.
    api.get("/customer/point/reward/coupons", (c) => {
      backend.account(c);
      return paged(c, state.coupons, 15, {}, (one) => toCoupon(c, one));
    });
    api.get("/customer/point/reward/coupon/:id", (c) =>
      c.json({ data: toCoupon(c, byId(c, state.coupons, "id", "Coupon")) }),
    );
    api.get("/customer/point/reward/:id", (c) =>
      c.json({ data: toItem(c, byId(c, state.items, "id", "Item")) }),
    );
  },
});

export default rewardOffers;

/** What apps read of every offer. */
function describeOffer(backend: Backend, c: Context, offer: Offer) {
  const { id, name, description, emojis, point, stock, days, outlets } = offer;
  return {
    id,
    name: say(c, name),
    description: say(c, description),
    image: backend.pictures.photo(emojis),
    point,
    period: say(c, { en: `${days} days`, km: `${days} ថ្ងៃ` }),
    available: stock > 0,
    features: [
      { name: say(c, { en: "Food and drinks", km: "អាហារ និងភេសជ្ជៈ" }) },
      { apply_on: say(c, { en: "Groceries", km: "គ្រឿងទេស" }) },
    ],
    current_stock: stock,
    companies: outlets?.map(([storeId, left]) => ({
      ...outletOf(backend, storeId),
      current_stock: left,
      display_stock: left,
    })),
  };
}

/** A store as a place where rewards are collected. */
export function outletOf(backend: Backend, storeId: number) {
  // Found by position, so store 13 is read at index 12. This holds only while the stores are
  // listed by id, from 1 and without gaps.
  const store = backend.state(stores).stores[storeId - 1]!;
  return {
    company_id: store.store_id,
    company_name: store.company_name,
    address: store.address,
    logo: store.image,
    pickup_latitude: store.latitude,
    pickup_longitude: store.longitude,
  };
}
