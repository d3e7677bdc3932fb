/*
 * Turns a priced order into a placed one. billOrder prices it again from what was sent, and the
 * opening time is checked before anything is changed here. Then the stock goes down, the order is
 * placed with its lines and bill, and the wallet pays its share. That order matters: a refusal by
 * the first two steps leaves the stock as it was, and the wallet entry needs the placed order.
 */
import { randomInt } from "node:crypto";

import type { Context } from "hono";
import { z } from "zod";

import { fail, number } from "../answers";
import type { Backend } from "../Backend";
import addressBooks, { hospitals } from "../city/address";
import { day, hour } from "../Clock";
import { freeDrinks } from "../stores/freeDrinks";
import { payFromWallet } from "../wallet/wallet";
import { billOrder, type PaidOrder } from "./billOrder";
import type { Order, Ticket } from "./Order";
import orderHistory from "./orders";

/** What an order says beside what its estimate says. */
export const wishes = {
  include_utensil: z.boolean().nullish(),
  change_amount: number.nullish(),
  delivery_address_id: number.nullish(),
  delivery_instruction: z.string().max(250).nullish(),
  payment_option: z.enum(["Cash", "Card"]),
  payment_type: z.string().nullish(),
  scheduled_at: z.string().nullish(),
  service_id: number.nullish(),
  tip_amount: z.union([z.literal(""), number]).nullish(),
};

type Wishes = z.infer<z.ZodObject<typeof wishes>>;

interface Details extends Pick<Order, "method" | "cloud"> {
  /** By store. */
  freeItems?: Map<number, number[]>;
}

/** A closed store can be ordered from for later only, and nobody for earlier. */
function checkTime({ clock }: Backend, isClosed: boolean, scheduled_at?: string | null) {
  // An hour of grace: at 14:00, a time of 13:10 still passes and 12:50 is refused.
  if (scheduled_at && new Date(scheduled_at).getTime() < clock.now - hour)
    fail(422, {
      en: "This time is over. Please choose another one.",
      km: "ម៉ោងនេះហួសហើយ។ សូមជ្រើសរើសម៉ោងផ្សេង។",
    });
  if (!scheduled_at && isClosed)
    fail(422, {
      en: "The store is closed now. Please choose a time.",
      km: "ហាងបិទហើយឥឡូវនេះ។ សូមជ្រើសរើសម៉ោង។",
    });
}

const issueTickets = ({ clock }: Backend, count: number): Ticket[] =>
  Array.from({ length: count }, () => ({
    ticket_no: `T-${randomInt(1e7, 1e8)}`,
    expired_date: clock.text(30 * day).slice(0, 10),
    expired: 0,
    used: false,
  }));

/** Takes an order at the price that its estimate has told. */
export function takeOrder(
  backend: Backend,
  c: Context,
  order: PaidOrder,
  body: Wishes,
  { method, cloud, freeItems: taken }: Details,
) {
  const account = backend.account(c);
  const { parts, giftCard, ...price } = billOrder(backend, c, order);
  // One closed store is enough to make the whole order need a time.
  const isClosed = parts.some(({ store }) => !store.store_open);
  checkTime(backend, isClosed, body.scheduled_at);
  // This writes to the menu's own item, which checkAmounts compares with later orders. Items
  // without a stock figure aren't counted.
  for (const { item, qty } of parts.flatMap(({ lines }) => lines))
    if (item.stock !== undefined) item.stock -= qty;

  // An empty string, null and a missing tip all become 0.
  const tip = Number(body.tip_amount) || 0;
  // A wallet that covers the order pays the tip as well.
  const walletTip = order.apply_wallet && price.total === 0 ? tip : 0;
  // With nothing left to pay, a card order isn't held as unpaid, and its method is recorded as
  // Wallet or Cash instead.
  const isOnline = body.payment_option === "Card" && price.total > 0;
  // The customer's own addresses come first and win over a hospital with the same id. Without a
  // match, the order keeps just the place that was sent, which also overrides a saved address's
  // fields.
  const address = [...backend.own(c, backend.state(addressBooks).addresses), ...hospitals].find(
    ({ user_addr_id }) => user_addr_id === body.delivery_address_id,
  );

  // Lines find what was sent by position, through index and place, so parts and lines must stay in
  // the order of the request. The bill collects total and tip less what the wallet pays of the
  // tip: 10 and 1 collect 11, while 0 and 1 with the wallet applied collect 0.
  const placed = backend.state(orderHistory).place({
    accountId: account.id,
    isUnpaid: isOnline,
    service_id: body.service_id || parts[0]!.store.service_id,
    cloud,
    method,
    isTicket: parts[0]!.store.using_eticket,
    to: order.to && { ...address, ...order.to },
    note: body.delivery_instruction,
    utensil: body.include_utensil ?? true,
    payment_method: isOnline ? "Card" : price.wallet_adjustment ? "Wallet" : "Cash",
    willPay: isOnline ? undefined : body.change_amount,
    scheduled_at: body.scheduled_at,
    coupon_code: order.coupon_code,
    giftCard,
    parts: parts.map(({ store, lines }, index) => ({
      store,
      log: [],
      lines: [
        ...lines.map(({ item, qty, price: each }, place) => ({
          ...order.orders[index]!.items[place]!,
          item,
          qty,
          price: each,
          tickets: store.using_eticket ? issueTickets(backend, qty) : undefined,
        })),
        ...freeDrinks
          .filter(({ id }) => taken?.get(store.store_id)?.includes(id))
          .map((item) => ({ item, qty: 1, price: 0, options: [], isFree: true })),
      ],
    })),
    bill: {
      food_price: price.sub_total,
      packing_charge: price.packing_charge,
      delivery_fee: price.delivery_charge,
      cloud_pickup_fee: price.cloud_pickup_fee,
      tip_amount: tip,
      offer_discount: price.discount,
      coupon_discount: price.coupon_discount,
      plan_delivery: price.plan_delivery,
      plan_subtotal: price.plan_subtotal,
      plan_discount_order: price.plan_subtotal,
      wallet_adjustment: price.wallet_adjustment + walletTip,
      prize: price.prize,
      collect_from_customer: price.total + tip - walletTip,
    },
  });

  // The first store stands for the whole order in the wallet's entry, even where several stores
  // share it.
  const { company_name: en, name_km: km } = parts[0]!.store;
  const description = { en: `Order ${placed.no}`, km: `ការកុម្ម៉ង់ ${placed.no}` };
  payFromWallet(backend, account, price.wallet_adjustment + walletTip, description, {
    kind: "order",
    order: placed,
    store: { en, km },
  });
  return placed;
}
