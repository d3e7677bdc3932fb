import { isNo } from "@/core/api/refusals";

import { PaymentApi } from "../PaymentApi";
import type { OpenPayment, PaymentState } from "./openPayments";
import type { PaymentPlan } from "./PaymentPlan";
import { verifyWithRetries } from "./useVerifyPayment";

export interface PaymentResult {
  status: PaymentState;
  failure?: unknown;
}

/** Asks the server how a payment ended. Nothing comes where there is nothing to ask by. */
export async function checkPayment<Made>(
  { isPaid, retriesCheck }: PaymentPlan<Made>,
  { stage, made, payment_type, transaction: tran_id }: OpenPayment,
): Promise<PaymentResult | undefined> {
  if (stage === "made") return { status: "unpaid" };
  if (!tran_id) {
    const paid = await isPaid?.(made as Made).catch(() => undefined);
    if (paid !== undefined) return { status: paid ? "paid" : "unpaid" };
    if (stage === "asked") return undefined;
  }
  const verify = retriesCheck ? verifyWithRetries : PaymentApi.verifyPayment;
  try {
    await verify({ payment_type, tran_id });
    return { status: "paid" };
  } catch (failure) {
    // Only the server's refusal means that nothing was paid.
    return { status: isNo(failure) ? "unpaid" : "unknown", failure };
  }
}
