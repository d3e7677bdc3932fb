import type { PaymentCard, PaymentProvider, PaymentPurpose } from "@/core/api/payments";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { delay } from "@/core/utils/CoreUtils";
import { fingerprint } from "@/core/utils/fingerprint";
import type { Id } from "@/core/utils/sameId";

import { askForPin } from "../pin/askForPin";
import { checkPayment } from "./checkPayment";
import { handOff } from "./handOff";
import { isRefusal } from "./isRefusal";
import { type OpenPaymentKeeper, openPaymentOf } from "./openPayments";

/** "direct" is what needs no payment call: cash, the wallet, a gift card, a total of 0. */
export type PaymentMethod =
  | { type: "online"; provider: PaymentProvider }
  | { type: "card"; card: PaymentCard }
  | { type: "direct" };

export interface PaymentPlan<Made> {
  /** Names the form that pays, with an id where it can be open for several things. */
  form: string;
  /** What is bought, and how it is paid. An unpaid record is paid later only while this is the same. */
  draft: unknown;
  method: PaymentMethod;
  /** Makes the server's record of what is paid. Nothing is charged before there is one. */
  create(pin: string | undefined): Promise<Made>;
  /** The record's id, by which it is paid. */
  idOf(made: Made): Id | undefined;
  /** Left out where the gateway's own default is to be used. */
  purpose?: PaymentPurpose;
  /** For a gateway's page. */
  amount?: number | string;
  /** For a saved card; most forms send neither. */
  cardFields?: { card_id?: Id; amount?: number | string };
  /** The membership names its plan instead of a record. */
  vantraId?: Id;
  /** Asks again when the gateway may not have reported yet. */
  retriesCheck?: boolean;
  /** Saved cards are paid on the gateway's screen too, which can lead to the bank's app. */
  takesCardsToGateway?: boolean;
  /** Airtime is asked for by an id of its own. */
  transactionOf?(made: Made, transaction: string | undefined): string | undefined;
  /** Also asks whether a card was charged that needed no page. */
  checksCards?: boolean;
  /** Reads it from the record, where no transaction is known. Nothing means that it doesn't say. */
  isPaid?(made: Made): Promise<boolean | undefined>;
  /** Whether the record can't be paid any more, such as a cancelled order. Another is made then. */
  isOver?(made: Made): Promise<boolean>;
  /** Takes an unpaid record back before another is made in its place. */
  abandon?(made: Made): Promise<unknown>;
  /** The PIN is being asked for, or no longer. */
  onPinPrompt?(isOpen: boolean): void;
  /** Whether the form still shows. */
  isShown?(): boolean;
}

export type PaymentOutcome<Made> =
  | {
      status: "paid";
      made: Made;
      /** It was an earlier purchase, and not what the form holds now. */
      isEarlier?: boolean;
    }
  /** The person thought better of it. Nothing has happened. */
  | { status: "cancelled" }
  /** The server refused to make the record. Nothing is charged. */
  | { status: "refused"; failure: unknown }
  /** The making was never answered: the record may exist, and by wallet may even be paid. */
  | { status: "lost"; failure: unknown }
  /** There is a record, and it isn't paid. The next run pays it. */
  | { status: "unpaid"; made: Made; failure?: unknown }
  /** Nobody knows yet. The next run asks again before anything is charged. */
  | { status: "unknown"; made: Made; failure?: unknown };

const running = new Set<string>();

/** A record that waits longer is no longer paid, but made anew. */
const lifetime = 3_600_000;

/** What an earlier run left behind: an outcome that ends this one, or a record that is still to be paid. */
async function takeUp<Made>(
  plan: PaymentPlan<Made>,
  open: OpenPaymentKeeper,
  draft: string,
): Promise<{ outcome?: PaymentOutcome<Made>; waiting?: { made: Made } }> {
  const payment = await open.read();
  if (!payment) return {};
  if (payment.stage === "making") {
    await open.end();
    return { outcome: { status: "lost", failure: undefined } };
  }
  const made = payment.made as Made;
  const isSame = payment.draft === draft;
  const isFresh = isSame && Date.now() - payment.began < lifetime;
  const isOver = async () => !!(await plan.isOver?.(made).catch(() => false));
  if (payment.stage === "settled") {
    await open.end();
    // Nobody was there to be told of it.
    return isFresh && !(await isOver()) ? { outcome: { status: "paid", made } } : {};
  }
  const state = (await checkPayment(plan, payment))?.status;
  // Where there is nothing to ask by, paying the same record again is safe. For another one the
  // person is told, and then decides.
  const status = state ?? (isFresh ? "unpaid" : "unknown");
  if (status === "paid" || (!state && !isFresh)) await open.end();
  if (status === "paid") return { outcome: { status, made, ...(!isSame && { isEarlier: true }) } };
  if (status === "unknown") return { outcome: { status, made } };
  const isGone = await isOver();
  if (isFresh && !isGone) return { waiting: { made } };
  if (!isGone) await plan.abandon?.(made);
  await open.end();
  return {};
}

async function run<Made>(
  plan: PaymentPlan<Made>,
  open: OpenPaymentKeeper,
  isSamePerson: () => boolean,
): Promise<PaymentOutcome<Made>> {
  const { method, create } = plan;
  const isHere = () => isSamePerson() && plan.isShown?.() !== false;
  // It can hold a picture, and whom a gift is for.
  const draft = fingerprint(JSON.stringify(plan.draft) ?? "");
  const { outcome, waiting } = await takeUp(plan, open, draft);
  if (outcome) return outcome;

  let pin: string | undefined;
  if (method.type === "card" && method.card.pin_require) {
    plan.onPinPrompt?.(true);
    pin = await askForPin();
    plan.onPinPrompt?.(false);
    if (!pin) return { status: "cancelled" };
    await delay(700); // The prompt is still closing.
  }
  if (!isHere()) return { status: "cancelled" };

  let made: Made;
  if (waiting) ({ made } = waiting);
  else {
    await open.begin(draft);
    try {
      made = await create(pin);
    } catch (failure) {
      // Whoever is gone can't be told now. The next run does it.
      if (isRefusal(failure) || isSamePerson()) await open.end();
      return { status: isRefusal(failure) ? "refused" : "lost", failure };
    }
    await open.update({ stage: method.type === "direct" ? "settled" : "made", made });
  }
  if (method.type !== "direct" && !isHere()) return { status: "unpaid", made };

  const result = await handOff({ plan, made, pin, open, isHere });
  if (result.status === "paid" && isSamePerson()) await open.end();
  return { ...result, made };
}

/**
 * Pays for one thing, once: asks for the PIN, makes the record, takes the person to where the payment
 * is finished, and asks the server how it ended. A payment that was interrupted at any point is
 * settled by the next run of the same form before anything new is charged.
 */
export async function runPayment<Made>(plan: PaymentPlan<Made>): Promise<PaymentOutcome<Made>> {
  const open = openPaymentOf(plan.form);
  if (running.has(open.key)) return { status: "cancelled" };
  running.add(open.key);
  const userId = currentUserId();
  const isSamePerson = () => isStillHere(userId);
  try {
    const outcome = await run(plan, open, isSamePerson);
    // What came of it is nobody else's business.
    return isSamePerson() ? outcome : { status: "cancelled" };
  } catch (failure) {
    return { status: "refused", failure };
  } finally {
    running.delete(open.key);
  }
}
