import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { toAmount } from "@/core/utils/money";
import { sameId } from "@/core/utils/sameId";
import type { PaymentMethod } from "@/screens/payment/shared/run/PaymentPlan";
import type { DefaultPayment } from "@/screens/payment/shared/ways/getDefaultPayment";
import { findDefault } from "@/screens/payment/shared/ways/useDefaultPayment";
import type { PaymentOffer, Prize } from "@/screens/store/shared/estimation";
import type { EstimateOrderRequest, OrderWishes } from "@/screens/store/shared/StoreOrderApi";

/** `card` is every payment online. The wallet pays a cash order as far as it reaches. */
type Flags = Partial<Record<"gift_card" | "cash" | "card" | "wallet", boolean>>;

/** How an order is to be paid. */
export interface PaymentChoice {
  flags: Flags;
  /** One of the two at most. */
  saved?: PaymentCard;
  gateway?: PaymentProvider;
  giftCard?: Prize;
  /** One of the offered amounts, or "". */
  tip: string;
  /** The banknote that cash is paid with; "" for the exact amount. */
  banknote: string;
  /** Cash was never chosen: it stands for an order for nothing. */
  isForNothing?: boolean;
}

export const noChoice: PaymentChoice = { flags: {}, tip: "", banknote: "" };

/** Flags that aren't named are no longer set. */
export function withFlags(choice: PaymentChoice, flags: Flags): PaymentChoice {
  const isOffline = !!flags.cash || !!flags.gift_card;
  return {
    ...choice,
    flags,
    isForNothing: false,
    gateway: flags.card && !isOffline ? choice.gateway : undefined,
    saved: isOffline ? undefined : choice.saved,
    tip: isOffline ? "" : choice.tip,
  };
}

const online = ({ flags }: PaymentChoice) => ({ card: true, gift_card: flags.gift_card });

export const withSaved = (choice: PaymentChoice, saved: PaymentCard): PaymentChoice => ({
  ...choice,
  saved,
  gateway: undefined,
  flags: online(choice),
});

export const withGateway = (choice: PaymentChoice, gateway: PaymentProvider): PaymentChoice => ({
  ...choice,
  gateway,
  saved: undefined,
  flags: online(choice),
});

/** The chosen gift card is taken back by another press. */
export function withGiftCard(choice: PaymentChoice, giftCard: Prize): PaymentChoice {
  if (sameId(giftCard.id, choice.giftCard?.id)) return { ...choice, giftCard: undefined };
  return withFlags({ ...choice, giftCard }, { gift_card: true });
}

/** An order for nothing is paid as by cash, or by the wallet that has made it so. */
const withNothingToPay = (choice: PaymentChoice) => {
  const { cash, wallet, gift_card } = choice.flags;
  const isForNothing = choice.isForNothing || !cash;
  return { ...withFlags(choice, { cash: !wallet, wallet, gift_card }), isForNothing };
};

/**
 * When the gift card or coupon that paid for it all has gone, or cash isn't taken any more, the
 * person has to choose.
 */
function withSomethingToPay(choice: PaymentChoice, { payment_option }: PaymentOffer) {
  const { cash, wallet, gift_card } = choice.flags;
  const isTaken = !!wallet || !!payment_option?.payment_methods?.cash;
  return cash && (choice.isForNothing || !isTaken) ? withFlags(choice, { gift_card }) : choice;
}

/** What the person likes to pay with, where this order can be paid so. */
export function withDefault(
  choice: PaymentChoice,
  payment: DefaultPayment | undefined,
  { cards, payment_v2: providers, payment_option }: PaymentOffer,
): PaymentChoice {
  const { cof, gateway, cash } = payment_option?.payment_methods ?? {};
  if (payment?.type === "cash") return cash ? withFlags(choice, { cash: true }) : choice;
  const found = findDefault(payment, { cards, providers });
  if (found?.type === "card" && cof) return withSaved(choice, found.card);
  if (found?.type === "online" && gateway) return withGateway(choice, found.provider);
  return choice;
}

/** What the wallet has left after this order. */
export const leftInWallet = ({ wallet = 0, wallet_adjustment = 0 }: PaymentOffer) =>
  // In whole cents: 5.10 less 4.10 would be a little under 1.
  wallet && wallet_adjustment ? Math.round((wallet - wallet_adjustment) * 100) / 100 : 0;

/** The tips that can be given with this choice, as the server writes them. */
export function tipsFor({ flags }: PaymentChoice, estimation: PaymentOffer): string[] {
  const { tip_predefined: offer } = estimation;
  if (!offer || Array.isArray(offer) || !Array.isArray(offer.items)) return [];
  const tips = offer.items.map((tip) => String(tip ?? "")).filter(Boolean);
  const left = leftInWallet(estimation);
  if (flags.wallet) return left >= Number(tips[0]) ? tips.filter((tip) => Number(tip) <= left) : [];
  return flags.card ? tips : [];
}

/** The choice as far as this estimate lets it pay. */
export function withOffer(choice: PaymentChoice, estimation: PaymentOffer): PaymentChoice {
  const payable =
    estimation.total === 0 ? withNothingToPay(choice) : withSomethingToPay(choice, estimation);
  const { tip, flags } = payable;
  const isCovered = !flags.wallet || toAmount(tip) <= leftInWallet(estimation);
  const canTip = isCovered && tipsFor(payable, estimation).length > 0;
  return tip && !canTip ? { ...payable, tip: "" } : payable;
}

/** Whether the choice pays for the order, as far as anyone can tell before it is sent. */
export const isChosen = ({ flags, giftCard }: PaymentChoice, total?: number) =>
  !!flags.cash || !!flags.wallet || !!flags.card || (!!giftCard && total === 0);

/** What both the estimate and the order say of it. */
export function paymentFields({ flags, saved, gateway, giftCard }: PaymentChoice) {
  const isCash = (flags.cash || flags.wallet || flags.gift_card) && !saved && !gateway;
  return {
    apply_wallet: !!flags.wallet,
    payment_option: isCash ? "Cash" : "Card",
    payment_type: gateway?.value ?? saved?.card_type,
    prize_id: giftCard?.id,
    card_mask: saved?.mask ?? undefined,
  } satisfies Partial<EstimateOrderRequest>;
}

/** Sent with the order, but not with estimates. */
export const cashFields = ({ tip, banknote }: PaymentChoice) =>
  ({
    tip_amount: tip,
    change_amount: banknote ? toAmount(banknote) : undefined,
  }) satisfies Partial<OrderWishes>;

/** How the order is paid once it is placed. */
export function methodOf({ flags, saved, gateway }: PaymentChoice): PaymentMethod {
  if (flags.card && gateway) return { type: "online", provider: gateway };
  if (flags.card && saved) return { type: "card", card: saved };
  return { type: "direct" };
}
