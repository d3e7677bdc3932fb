/*
 * Works out what is left to pay on a priced order and how much each source covers: membership,
 * then gift card, then wallet, each limited to what the one before left. It only computes; the
 * result lists the shares and holds the chosen card.
 */
import type { Context } from "hono";

import { found } from "../answers";
import type { Backend } from "../Backend";
import giftCards from "../gifts/giftCards";
import { plansOf } from "../gifts/memberships";
import { toCents } from "../money";
import { balanceOf } from "../wallet/wallet";
import { type Order, priceOrder } from "./priceOrder";

export interface PaidOrder extends Order {
  vantra_id?: number;
  prize_id?: number;
}

/** What an order costs the person: after the membership, the gift card and the wallet. */
export function billOrder(backend: Backend, c: Context, order: PaidOrder) {
  const account = backend.account(c);
  const price = priceOrder(backend, c, order);

  const plan = plansOf(backend, account).find(({ id }) => id === order.vantra_id);
  // Any plan covers the whole delivery charge, while its discount is a fraction of the subtotal:
  // 0.1 of 20 is 2.
  const plan_delivery = plan ? price.delivery_charge : 0;
  const plan_subtotal = toCents((plan?.discount ?? 0) * price.sub_total);
  let total = Math.max(0, toCents(price.total - plan_delivery - plan_subtotal));

  const cards = backend.state(giftCards).cards.of(account);
  const giftCard = order.prize_id
    ? found(
        cards.find(({ id }) => id === order.prize_id),
        "Gift card",
      )
    : undefined;
  // A card of 10 with 7.50 used pays at most 2.50, and less if the total is smaller.
  const prize = giftCard ? Math.min(total, toCents(giftCard.amount - giftCard.used)) : 0;
  total = toCents(total - prize);

  // The wallet pays what it can.
  const wallet = balanceOf(backend, account);
  const wallet_adjustment = order.apply_wallet ? Math.min(wallet, total) : 0;
  total = toCents(total - wallet_adjustment);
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
