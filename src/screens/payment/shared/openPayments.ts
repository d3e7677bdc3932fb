import { onPersonForgotten } from "@/core/user/forgetPerson";

export type PaymentState = "paid" | "unpaid" | "unknown";

/** A payment that has begun, and that nobody has seen end. */
export interface OpenPayment {
  /** The server's record of what is paid. */
  made: unknown;
  /** What was bought, as text. */
  draft: string;
  /** Asks the server how it ended. Nothing comes where there is nothing to ask by. */
  check(): Promise<PaymentState | undefined>;
}

/**
 * By the form that pays. They outlive its screen: whoever leaves it in the middle and comes back must
 * not pay again. They belong to the person, and go at the sign-out.
 */
export const openPayments = new Map<string, OpenPayment>();
onPersonForgotten(() => openPayments.clear());
