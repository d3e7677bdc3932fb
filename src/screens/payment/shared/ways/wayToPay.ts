import type { PaymentCard, PaymentProvider } from "@/core/api/payments";

import type { PaymentMethod } from "../run/PaymentPlan";

/** What the person has chosen on a form that also takes the wallet. */
export type WayToPay = Exclude<PaymentMethod, { type: "direct" }> | { type: "wallet" };

export const cardOf = (way?: WayToPay): PaymentCard | undefined =>
  way?.type === "card" ? way.card : undefined;

export const providerOf = (way?: WayToPay): PaymentProvider | undefined =>
  way?.type === "online" ? way.provider : undefined;

/** For the payment's plan: the purchase itself takes the money from the wallet. */
export const toPaymentMethod = (way: WayToPay): PaymentMethod =>
  way.type === "wallet" ? { type: "direct" } : way;

/** How purchases name the gateway or the kind of card. */
export const paymentOptionOf = (way?: WayToPay) =>
  providerOf(way)?.value ?? cardOf(way)?.card_type ?? "";
