/*
 * Turns the body of a checkout into one common order shape and answers what that order would cost,
 * without placing it. Both estimate routes read the body against its schema, bring it into the
 * form that `billOrder` takes, and hand it to the same `answer`. There the bill is joined with
 * what the account owns, such as cards, coupons and gift cards, and with what the stores allow,
 * such as cash, free drinks and delivery times. A missing destination runs through the whole
 * answer: it stands for an order that nobody brings.
 */
import type { Context } from "hono";
import { z } from "zod";

import { fail, found, number, read, say } from "../answers";
import { type Backend, feature } from "../Backend";
import { minute } from "../Clock";
import giftCards from "../gifts/giftCards";
import { describePlan, plansOf } from "../gifts/memberships";
import { cardsOf } from "../payments/paymentCards";
import { gatewaysOf } from "../payments/payments";
import cloudGroups from "../stores/cloud";
import { freeDrinks } from "../stores/freeDrinks";
import { billOrder, type PaidOrder } from "./billOrder";
import { couponsOf, toCoupon } from "./coupons";
import { goodsReceivedStatus } from "./goodsReceived";
import orderHistory from "./orders";

/**
 * The quantity must be a whole number from 1 up, so 0 and 1.5 are both refused. Missing options
 * become an empty list, which spares later code a check.
 */
const line = z.object({
  id: number,
  qty: number.pipe(z.number().int().positive()),
  options: z.array(number).default([]),
  instruction: z.string().nullish(),
  item_not_vailable: z.string().nullish(),
});
/**
 * An order without items is refused while the body is read.
 */
const lines = z.array(line).min(1);

const common = {
  latitude: number.nullish(),
  longitude: number.nullish(),
  coupon_code: z.string().nullish(),
  vantra_id: number.nullish(),
  prize_id: number.nullish(),
  apply_wallet: z.boolean().nullish(),
  is_verify_age: z.boolean().nullish(),
};

/** The body of a store's estimate and order. Whoever places orders adds to it. */
export const storeOrder = {
  ...common,
  company_id: number,
  items: lines,
  delivery_method: z.string().nullish(),
  eticket: z.union([z.boolean(), z.number()]).nullish(),
};

/** What one store has to do with an order from a Cloud. */
export const cloudPart = z.object({
  company_id: number,
  service_id: number.nullish(),
  items: lines,
});

/** The same for several stores of a Cloud. */
export const cloudOrder = { ...common, group_id: number, orders: z.array(cloudPart).min(1) };

type Common = z.infer<z.ZodObject<typeof common>>;

/**
 * Both coordinates are needed. Without a place the answer offers neither a driver's tip nor
 * delivery options.
 */
const placeOf = ({ latitude, longitude }: Common) =>
  latitude && longitude ? { latitude, longitude } : undefined;

/**
 * Apps may leave a field out or send null. Both become undefined for the codes and ids, and false
 * for the two switches, so that `billOrder` meets a single form of "not chosen".
 */
const choicesOf = (choices: Common) => ({
  coupon_code: choices.coupon_code ?? undefined,
  vantra_id: choices.vantra_id ?? undefined,
  prize_id: choices.prize_id ?? undefined,
  apply_wallet: !!choices.apply_wallet,
  is_verify_age: !!choices.is_verify_age,
});

/** What `billOrder` takes, from either body. */
export const readStoreOrder = (body: z.infer<z.ZodObject<typeof storeOrder>>): PaidOrder => {
  // Only whether this is truthy counts, as `eticket` may come as true or as 1. Collected orders
  // lose their destination even if the app has sent coordinates.
  const isCollected = ["pickup", "dine-in"].includes(body.delivery_method ?? "") || body.eticket;
  // The body itself serves as the only part, because it carries `company_id` and `items` just as a
  // part of a Cloud order does.
  return { ...choicesOf(body), orders: [body], to: isCollected ? undefined : placeOf(body) };
};

/**
 * Needs the backend, unlike `readStoreOrder`, because the limit on stores belongs to the Cloud.
 * The body has no delivery method, so the coordinates alone decide whether there is a destination.
 */
export function readCloudOrder(backend: Backend, body: z.infer<z.ZodObject<typeof cloudOrder>>) {
  const { clouds } = backend.state(cloudGroups);
  const cloud = found(
    clouds.find(({ id }) => id === body.group_id),
    "Cloud",
  );
  // The limit itself is still allowed: with `most` at 3, three stores pass and four get a 422. The
  // schema has already refused an empty list.
  if (body.orders.length > cloud.most)
    fail(422, {
      en: `${cloud.title.en} takes orders from up to ${cloud.most} stores.`,
      km: `${cloud.title.km} ទទួលការកុម្ម៉ង់ពីហាងមិនលើសពី ${cloud.most}។`,
    });
  return { ...choicesOf(body), orders: body.orders, to: placeOf(body), cloud };
}

/** When the order can come: today from now on, unless that is too early, or on one of the next days. */
function schedules(c: Context, { clock }: Backend, { isTooEarly }: { isTooEarly: boolean }) {
  const titles = [
    { en: "Today", km: "ថ្ងៃនេះ" },
    { en: "Tomorrow", km: "ថ្ងៃស្អែក" },
    { en: "The day after", km: "ខានស្អែក" },
  ];
  // The index of a title is also the number of days to add, so the order of the titles matters.
  const days = titles.map((title, day) => {
    const date = new Date(clock.now + day * 24 * 60 * minute);
    // `setHours` changes the date it is called on and returns milliseconds. Working on a copy
    // keeps `date` intact for the next call.
    const at = (hour: number) => new Date(date).setHours(hour, 0, 0, 0);
    // Today can't begin in the past: at 10:20 it starts at 10:20, but at 5:00 it starts at 7:00.
    const min = day ? at(7) : Math.max(at(7), clock.now);
    // Late in the evening the start would lie behind the end. At 22:15 it is pulled back to 21:00,
    // so `min` and `max` are equal.
    return {
      title: say(c, title),
      isToday: !day,
      min: Math.min(min, at(21)),
      max: at(21),
      except_time: [],
      proximityMn: 30,
      stepMn: 15,
    };
  });
  // Today must stay the first entry, as this drops it by its position.
  return isTooEarly ? days.slice(1) : days;
}

/** When cakes can come: all of tomorrow, every half an hour. */
function preOrderDate({ clock }: Backend) {
  const tomorrow = new Date(clock.now + 24 * 60 * minute);
  const at = (hour: number) => new Date(tomorrow).setHours(hour, 0, 0, 0);
  // Both ends are milliseconds, as in `schedules`, and the step is in minutes.
  return { min: at(9), max: at(18), stepMn: 30 };
}

/** With two decimals, but for the amounts that apps count with. What is 0 shows no row. */
const written = (amounts: Record<string, number>) =>
  Object.fromEntries(
    Object.entries(amounts).map(([name, amount]) => [
      name,
      !amount || /^(total|wallet)/.test(name) ? amount : amount.toFixed(2),
    ]),
  );

const listFreeItems = (c: Context) =>
  freeDrinks.map(({ id, name_en, name_kh }) => ({
    item: { id, name_en, name_kh, qty: 1, price: "0.00" },
    free_promotion_id: 1,
    free_promotion_title: say(c, { en: "Free from $5", km: "ថែមជូន ចាប់ពី $5" }),
  }));

/** Says what an order costs, how it can be paid, and what comes with it. */
export default feature({
  start(backend) {
    const { api } = backend;

    function answer(c: Context, order: PaidOrder) {
      const account = backend.account(c);
      // The gift card is taken out because `price` is spread into the answer, and the app should
      // get only amounts there.
      const { parts, minutes, giftCard: _, ...price } = billOrder(backend, c, order);
      const { wallet, total } = price;
      // Each store's own subtotal counts. Two stores with 4 each bring no free drink, though the
      // order comes to 8.
      const offersOf = ({ store, subTotal }: (typeof parts)[number]) =>
        store.hasFreeDrink && subTotal >= 5 ? listFreeItems(c) : null;
      // A single cake, known by its emoji, turns the whole order into a pre-order, whatever else
      // is in it.
      const isBaked = parts.some(({ lines }) => lines.some(({ item }) => item.emoji === "🎂"));

      // If one of these stores can't take orders for later, no times are offered at all. If all of
      // them can, the times begin tomorrow. With no closed store the check passes by itself, since
      // `every` is true for an empty list.
      const closed = parts.map(({ store }) => store).filter(({ store_open }) => !store_open);

      // The riel amount is rounded to whole hundreds: a total of 3.20 gives 131.2, then 131, then
      // 13,100. Gift cards are filtered after rounding to cents, so a remainder of 0.004 counts as
      // used up.
      return c.json({
        data: {
          ...written(price),
          reference_key: crypto.randomUUID(),
          exchange_rate: "4,100",
          total_exchange_khr: `${(Math.round(total * 41) * 100).toLocaleString("en")} ៛`,
          delivery_duration: String(minutes),
          payment_option: {
            payment_methods: {
              cof: true,
              gateway: true,
              // Tickets come at once, and nobody is there to take the money.
              cash: total <= 100 && !parts.some(({ store }) => store.using_eticket),
              wallet: wallet > 0,
            },
          },
          cards: cardsOf(backend, account),
          payment: gatewaysOf(backend, c),
          payment_v2: gatewaysOf(backend, c),
          prizes: backend
            .state(giftCards)
            .cards.of(account)
            .map(({ id, name, image, amount, used }) => ({
              id,
              name: say(c, name),
              image,
              remain: (amount - used).toFixed(2),
            }))
            .filter(({ remain }) => Number(remain) > 0),
          tip_predefined: order.to
            ? {
                title_en: "Tip your driver",
                title_kh: "ផ្ដល់ធីបដល់អ្នកដឹក",
                items: [0.5, 1, 2],
              }
            : [],
          coupons: couponsOf(backend, account).map((coupon) => toCoupon(c, coupon)),
          available_vantra: plansOf(backend, account).map((plan) => describePlan(c, plan)),
          first_order_message: backend
            .state(orderHistory)
            .orders.some(({ accountId }) => accountId === account.id)
            ? null
            : say(c, {
                en: "Your first order: WELCOME takes 20% off.",
                km: "ការកុម្ម៉ង់ដំបូង៖ ប្រើ WELCOME ដើម្បីបញ្ចុះ 20%។",
              }),
          goods_received_status: goodsReceivedStatus(
            c,
            backend,
            parts.map(({ store }) => store),
          ),
          checkout_current_location: true,
          free_item_promotion: parts.length === 1 ? offersOf(parts[0]!) : null,
          auto_add_free_item: false,
          auto_add_free_item_text: say(c, {
            en: "Choose your free drink",
            km: "ជ្រើសរើសភេសជ្ជៈឥតគិតថ្លៃ",
          }),
          orders: parts.map((part) => ({
            company_id: part.store.store_id,
            service_id: part.store.service_id,
            free_item_promotion: offersOf(part),
          })),
          delivery_options: order.to
            ? [
                { id: 1, title_en: "Hand it to me", title_kh: "ប្រគល់ដល់ដៃ", default: true },
                { id: 2, title_en: "Leave it at the door", title_kh: "ទុកនៅមាត់ទ្វារ" },
              ]
            : [],
          schedules: closed.every(({ can_order_for_later }) => can_order_for_later)
            ? schedules(c, backend, { isTooEarly: isBaked || closed.length > 0 })
            : [],
          required_pre_order: isBaked,
          pre_order_date: isBaked ? preOrderDate(backend) : null,
          notices: isBaked
            ? [say(c, { en: "Cakes are baked to order.", km: "នំខេកធ្វើតាមការកុម្ម៉ង់។" })]
            : [],
        },
      });
    }

    api.post("/customer/order/estimate", async (c) =>
      answer(c, readStoreOrder(await read(c, storeOrder))),
    );
    // An unknown Cloud or too many stores end the request before anything is billed.
    api.post("/customer/order/cloudkitchen/estimate", async (c) =>
      answer(c, readCloudOrder(backend, await read(c, cloudOrder))),
    );
  },
});
