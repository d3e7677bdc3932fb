import { isNo } from "@/core/api/refusals";
import { patience } from "@/core/api/request";
import { within } from "@/core/utils/within";

import { PaymentApi, type VerifyRequest } from "../PaymentApi";
import type { OpenPayment } from "./openPayments";
import type { PaymentPlan } from "./PaymentPlan";
import { verifyWithRetries } from "./useVerifyPayment";

/** What the server says of a payment. Only its own word counts: anything else is "unknown". */
export type PaymentState = "paid" | "unpaid" | "unknown";

type Verify = typeof PaymentApi.verifyPayment;

const stateOf = (verify: Verify, payment: VerifyRequest): Promise<PaymentState> =>
  verify(payment).then(
    () => "paid",
    (failure: unknown) => (isNo(failure) ? "unpaid" : "unknown"),
  );

type Telling<Made> = Pick<PaymentPlan<Made>, "isPaid">;

async function ask<Made>(
  { isPaid }: Telling<Made>,
  { stage, made, payment_type, transaction, former = [] }: OpenPayment,
  verify: Verify,
): Promise<PaymentState> {
  if (!transaction && isPaid) {
    const answer = await isPaid(made as Made).catch(() => undefined);
    if (answer !== undefined) return answer ? "paid" : "unpaid";
  }
  const isNamed = !!transaction || (stage === "opened" && !former.length);
  const states = await Promise.all([
    ...(isNamed ? [stateOf(verify, { payment_type, tran_id: transaction })] : []),
    ...former.map((tran_id) => stateOf(PaymentApi.verifyPayment, { payment_type, tran_id })),
  ]);
  if (states.includes("paid")) return "paid";
  const isUnanswered = stage === "asked" && !transaction;
  return isUnanswered || states.includes("unknown") ? "unknown" : "unpaid";
}

/** Asks the server how a payment ended. What takes longer than people wait goes on unseen. */
export async function checkPayment<Made>(
  plan: Telling<Made>,
  payment: OpenPayment,
  verify: Verify = PaymentApi.verifyPayment,
) {
  return (await within(patience, ask(plan, payment, verify))) ?? "unknown";
}

/** The same as the person comes back: gateways take a moment to report. */
export const checkReturn = <Made>(plan: PaymentPlan<Made>, payment: OpenPayment) =>
  checkPayment(plan, payment, plan.retriesCheck ? verifyWithRetries : undefined);
