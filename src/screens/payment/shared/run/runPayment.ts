import { isRefusal } from "@/core/api/refusals";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { delay } from "@/core/utils/CoreUtils";
import { fingerprint } from "@/core/utils/fingerprint";

import { askForPin } from "../pin/askForPin";
import { checkPayment } from "./checkPayment";
import { handOff } from "./handOff";
import { type OpenPaymentKeeper, openPaymentOf } from "./openPayments";
import type { PaymentOutcome, PaymentPlan } from "./PaymentPlan";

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
    // Paid, but the app closed before it could say so.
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
