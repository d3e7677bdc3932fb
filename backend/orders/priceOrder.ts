/*
 * Works out what an order costs, or refuses it with a 422. Each sent line is matched to its item
 * on the store's menu, priced with its choices and multiplied by its quantity. The lines of the
 * whole order are then checked together for stock and amounts, next for age, then each store for
 * distance and last the coupon. The first check that fails throws, so a caller gets either a
 * complete price or a refusal.
 */
import type { Context } from "hono";

import { fail, found, Refusal, say } from "../answers";
import type { Backend } from "../Backend";
import { sum, toCents } from "../money";
import type { Cloud } from "../stores/createClouds";
import type { Goods } from "../stores/createMenu";
import type { Store } from "../stores/createStores";
import menus from "../stores/menus";
import storeCatalogue from "../stores/stores";
import { priceOf } from "../stores/toOptions";
import { deliveryTo } from "../stores/toStoreRecord";
import { distance, type Position } from "../world";
import { findCoupon } from "./coupons";

export interface Line {
  id: number;
  qty: number;
  /** The option, and then the add-ons. */
  options: number[];
}

export interface Order {
  /** One store's part of it. */
  orders: { company_id: number; items: Line[] }[];
  /** Where it goes. What is picked up goes nowhere. */
  to?: Position;
  /** Where its stores belong together, they share the delivery. */
  cloud?: Pick<Cloud, "deliveryFee" | "pickupFee">;
  coupon_code?: string;
  apply_wallet?: boolean;
  is_verify_age?: boolean;
}

/** Metres. Nobody brings hot soup any farther. */
export const reach = 15_000;

/**
 * What an order costs, from what is sent: items with their choices, stores and places. Whatever the
 * stores can't sell like that is refused.
 */
export function priceOrder(backend: Backend, c: Context, order: Order) {
  const { stores } = backend.state(storeCatalogue);
  const parts = order.orders.map(({ company_id, items }) => {
    // Store ids start at 1 and follow the catalogue's order, so id 1 is stores[0]. Reordering the
    // catalogue would point ids at other stores.
    const store = found(stores[company_id - 1], "Store");
    const menu = backend.state(menus).menuOf(company_id);
    const lines = items.map(({ id, qty, options }) => {
      const item = found(
        menu.items.find((one) => one.id === id),
        "Item",
      );
      // Undefined alone means that the choices don't fit the item, so a price of 0 passes.
      const price = priceOf(item, options);
      if (price === undefined)
        fail(422, {
          en: `Please choose again what goes with ${item.name_en}.`,
          km: `សូមជ្រើសរើសជម្រើសសម្រាប់ ${item.name_kh} ម្ដងទៀត។`,
        });
      // A product of floats can carry a tail, as 3 × 0.1 gives 0.30000000000000004, so it goes
      // through toCents before it is summed.
      return { item, qty, price, total: toCents(price * qty) };
    });
    return { store, lines, subTotal: sum(lines.map(({ total }) => total)) };
  });
  const lines = parts.flatMap((part) => part.lines);
  checkAmounts(lines);
  if (!order.is_verify_age && lines.some(({ item }) => item.isRestricted)) {
    const verify_age = say(c, {
      en: "Some of these are for people over 18 only. Are you over 18?",
      km: "ទំនិញខ្លះសម្រាប់តែអ្នកមានអាយុលើស ១៨ ឆ្នាំ។ តើអ្នកមានអាយុលើស ១៨ ឆ្នាំហើយឬនៅ?",
    });
    const text = { en: "Please confirm your age.", km: "សូមបញ្ជាក់អាយុរបស់អ្នក។" };
    throw new Refusal(422, text, undefined, { verify_age });
  }

  const sub_total = sum(parts.map(({ subTotal }) => subTotal));
  const deliveries = order.to ? parts.map(({ store }) => bring(store, order.to!)) : [];
  // A cloud's one fee replaces the stores' own: fees of 1 and 1.5 would add up to 2.5 without it.
  // The distance of each store has still been checked by then.
  const delivery_charge =
    order.to && order.cloud ? order.cloud.deliveryFee : sum(deliveries.map(({ fee }) => fee));
  // Charged per store: a fee of 0.25 with three parts makes 0.75.
  const cloud_pickup_fee = order.to ? toCents((order.cloud?.pickupFee ?? 0) * parts.length) : 0;
  const discount = sum(parts.map(({ store, subTotal }) => (subTotal * store.offer) / 100));
  const coupon = couponOf(backend, c, order.coupon_code);
  // The coupon sees the food after the stores' offers: 20 with an offer of 10 percent leaves 18.
  const coupon_discount = toCents(
    coupon?.discount({ subTotal: sub_total - discount, delivery: delivery_charge }) ?? 0,
  );
  const packing_charge = toCents(0.2 * parts.filter(({ store }) => store.service_id === 1).length);
  // Food of 20, packing 0.2, delivery 1, an offer worth 2 and a coupon worth 3 make 16.2.
  // Discounts above the charges end at 0.
  return {
    parts,
    minutes: Math.max(0, ...deliveries.map(({ minutes }) => minutes)),
    sub_total,
    packing_charge,
    delivery_charge,
    cloud_pickup_fee,
    discount,
    coupon_discount,
    total: Math.max(
      0,
      toCents(
        sub_total +
          packing_charge +
          delivery_charge +
          cloud_pickup_fee -
          discount -
          coupon_discount,
      ),
    ),
  };
}

function bring(store: Store, to: Position) {
  // Exactly 15,000 metres still passes. One store too far away refuses the whole order.
  if (distance(store, to) > reach)
    fail(422, {
      en: `${store.company_name} doesn't deliver that far.`,
      km: `${store.name_km} មិនដឹកទៅឆ្ងាយបែបនេះទេ។`,
    });
  return deliveryTo(store, to);
}

function couponOf(backend: Backend, c: Context, code?: string) {
  // No code, or an empty one, means no coupon; an unknown code refuses the order instead of being
  // ignored.
  if (!code) return undefined;
  return (
    findCoupon(backend, backend.account(c), code) ??
    fail(422, { en: `The coupon ${code} is not valid.`, km: `គូប៉ុង ${code} មិនត្រឹមត្រូវទេ។` })
  );
}

/** An item may come in several lines, with different choices. */
function checkAmounts(lines: { item: Goods; qty: number }[]) {
  // Keyed by the item object, so 2 and 3 of one item in separate lines count as 5, while equal ids
  // from different menus stay apart.
  const amounts = new Map<Goods, number>();
  for (const { item, qty } of lines) amounts.set(item, (amounts.get(item) ?? 0) + qty);

  // An item without a stock figure is unlimited, and ordering exactly what is left is fine.
  const short = [...amounts].filter(([{ stock = Infinity }, amount]) => amount > stock);
  if (short.length) {
    const data = short.map(([{ id, stock }]) => ({ id, stock }));
    const text = { en: "Some items are sold out.", km: "ទំនិញខ្លះអស់ពីស្តុក។" };
    throw new Refusal(422, text, undefined, { errors: { data } });
  }
  for (const [{ name_en, name_kh, min = 0, max = Infinity }, amount] of amounts) {
    if (amount < min)
      fail(422, { en: `At least ${min} of ${name_en}`, km: `${name_kh} យ៉ាងតិច ${min}` });
    if (amount > max)
      fail(422, { en: `At most ${max} of ${name_en}`, km: `${name_kh} យ៉ាងច្រើន ${max}` });
  }
}
