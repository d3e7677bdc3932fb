import { showToast } from "@/components/overlays/feedback";
import { translateSync } from "@/core/i18n/I18n";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { firstMessage, parseErrorSync } from "@/core/utils/ErrorUtils";

/** Messages of the server for which the app has words in every language. */
const known: Partial<Record<string, TranslationKey>> = {
  "Stock not available": "stock_not_available",
  "The delivery out of range": "msg_out_of_service_area",
  "The delivery location is out of range": "msg_out_of_service_area",
};

function messageOf(failure: unknown) {
  const message = firstMessage(failure);
  return message && (known[message] ?? message);
}

/** Why an order has no price. */
export const estimateFailure = (failure: unknown) =>
  translateSync(messageOf(failure) || "msg_unable_to_estimate_order");

export const showOrderFailure = (failure: unknown) =>
  showToast({ text: messageOf(failure) || "msg_estimate_unknown_error", type: "error" });

interface Refusal {
  response?: { data?: { verify_age?: unknown } | string | null };
}

/** The question that the order's items ask of the person's age, if that is why. */
export function ageQuestionOf(failure: unknown) {
  const body = (failure as Refusal | null)?.response?.data;
  const question = typeof body === "object" ? body?.verify_age : undefined;
  return typeof question === "string" ? question : undefined;
}

/** Whether a coupon is what the server refused. */
export const isAboutCoupon = (failure: unknown, code: string) =>
  parseErrorSync(failure).status === 422 && !!firstMessage(failure)?.includes(code);
