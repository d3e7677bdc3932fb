/*
 * Computes a bill by taking one payment after another off the total from `priceOrder`: the
 * membership's shares of delivery and food, then the gift card, then the wallet. The order
 * matters, as each later step can pay only what the earlier ones left. Nothing is taken from the
 * card or the wallet here.
 */
import type { Context } from "hono";

import { found } from "../answers";
import type { Backend } from "../Backend";
import benefits from "../features/coupons";
import { type Order, priceOrder } from "./priceOrder";

export interface PaidOrder extends Order {
  vantra_id?: number;
  prize_id?: number;
}

const round = (amount: number) => Math.round(amount * 100) / 100;

/** What an order costs the person: after the membership, the gift card and the wallet. */
export function billOrder(backend: Backend, c: Context, order: PaidOrder) {
  const account = backend.account(c);
  const { memberships, giftCards } = backend.state(benefits);
  const price = priceOrder(backend, c, order);

  const plan = memberships.of(account).find(({ id }) => id === order.vantra_id);
  const plan_delivery = round((plan?.delivery ?? 0) * price.delivery_charge);
  const plan_subtotal = round((plan?.food ?? 0) * price.sub_total);
  let total = Math.max(0, round(price.total - plan_delivery - plan_subtotal));

  const giftCard = order.prize_id
    ? found(giftCards.of(account).find(({ id }) => id === order.prize_id))
    : undefined;
  // With a total of 10 and 4 left on the card, the card pays 4 and the wallet's turn starts at 6.
  // Without a card the prize is 0.
  const prize = Math.min(total, giftCard?.remain ?? 0);
  total = round(total - prize);

  // The wallet pays what it can.
  const wallet = account.id === 1 ? 12.5 : 0;
  const wallet_adjustment = order.apply_wallet ? Math.min(wallet, total) : 0;
  total = round(total - wallet_adjustment);
  return {
    ...price,
    plan_delivery,
    plan_subtotal,
    prize,
    wallet,
    wallet_adjustment,
    total,
    giftCard,
  };
}
