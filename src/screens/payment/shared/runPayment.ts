import { delay } from "@/core/utils/CoreUtils";
import type { Id } from "@/core/utils/sameId";

import { askForPin } from "./askForPin";
import { handOff } from "./handOff";
import { isRefusal } from "./isRefusal";
import { type OpenPayment, openPayments } from "./openPayments";
import type { PaymentCard, PaymentProvider, PaymentPurpose } from "./payments";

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
}

export type PaymentOutcome<Made> =
  | { status: "paid"; made: Made }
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

/** What an earlier run left behind: an outcome that ends this one, or a record that is still to be paid. */
async function takeUp<Made>({ form, abandon, isOver }: PaymentPlan<Made>, draft: string) {
  const open = openPayments.get(form);
  if (!open) return {};
  const made = open.made as Made;
  const isSame = open.draft === draft;
  const state = await open.check();
  // Where there is nothing to ask by, paying the same record again is safe. For another one the
  // person is told, and then decides.
  const status = state ?? (isSame ? "unpaid" : "unknown");
  if (status === "paid" || !state) openPayments.delete(form);
  if (status !== "unpaid") return { outcome: { status, made } };
  const isGone = !!(await isOver?.(made).catch(() => false));
  if (isSame && !isGone) return { made };
  if (!isGone) await abandon?.(made);
  openPayments.delete(form);
  return {};
}

async function run<Made>(plan: PaymentPlan<Made>): Promise<PaymentOutcome<Made>> {
  const { form, method, create } = plan;
  const draft = JSON.stringify(plan.draft) ?? "";
  const earlier = await takeUp(plan, draft);
  if (earlier.outcome) return earlier.outcome;

  let pin: string | undefined;
  if (method.type === "card" && method.card.pin_require) {
    plan.onPinPrompt?.(true);
    pin = await askForPin();
    plan.onPinPrompt?.(false);
    if (!pin) return { status: "cancelled" };
    await delay(700); // The prompt is still closing.
  }

  let { made } = earlier;
  try {
    made ??= await create(pin);
  } catch (failure) {
    return { status: isRefusal(failure) ? "refused" : "lost", failure };
  }
  if (method.type === "direct") return { status: "paid", made };

  const open: OpenPayment = { made, draft, check: async () => "unpaid" };
  openPayments.set(form, open);
  const result = await handOff({ plan, made, pin, open });
  if (result.status === "paid") openPayments.delete(form);
  return { ...result, made };
}

/**
 * Pays for one thing, once: asks for the PIN, makes the record, takes the person to where the payment
 * is finished, and asks the server how it ended. A payment that was interrupted at any point is
 * settled by the next run of the same form before anything new is charged.
 */
export async function runPayment<Made>(plan: PaymentPlan<Made>): Promise<PaymentOutcome<Made>> {
  if (running.has(plan.form)) return { status: "cancelled" };
  running.add(plan.form);
  try {
    return await run(plan);
  } catch (failure) {
    return { status: "refused", failure };
  } finally {
    running.delete(plan.form);
  }
}
