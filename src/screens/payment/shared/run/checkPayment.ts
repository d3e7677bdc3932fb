import { isNo } from "@/core/api/refusals";
import { patience } from "@/core/api/request";
import { atMost } from "@/core/utils/CoreUtils";

import { PaymentApi } from "../PaymentApi";
import type { OpenPayment } from "./openPayments";
import type { PaymentPlan } from "./PaymentPlan";
import { verifyWithRetries } from "./useVerifyPayment";

/** What the server says of a payment. Only its own word counts: anything else is "unknown". */
export type PaymentState = "paid" | "unpaid" | "unknown";

type Verify = typeof PaymentApi.verifyPayment;

async function ask<Made>(
  { isPaid }: PaymentPlan<Made>,
  { stage, made, payment_type, transaction: tran_id }: OpenPayment,
  verify: Verify,
): Promise<PaymentState> {
  if (!tran_id && isPaid) {
    const answer = await isPaid(made as Made).catch(() => undefined);
    if (answer !== undefined) return answer ? "paid" : "unpaid";
  }
  if (!tran_id && stage === "asked") return "unknown";
  try {
    await verify({ payment_type, tran_id });
    return "paid";
  } catch (failure) {
    return isNo(failure) ? "unpaid" : "unknown";
  }
}

/** Asks the server how a payment ended. What takes longer than people wait goes on unseen. */
export async function checkPayment<Made>(
  plan: PaymentPlan<Made>,
  payment: OpenPayment,
  verify: Verify = PaymentApi.verifyPayment,
) {
  return (await atMost(patience, ask(plan, payment, verify))) ?? "unknown";
}

/** The same as the person comes back: gateways take a moment to report. */
export const checkReturn = <Made>(plan: PaymentPlan<Made>, payment: OpenPayment) =>
  checkPayment(plan, payment, plan.retriesCheck ? verifyWithRetries : undefined);
