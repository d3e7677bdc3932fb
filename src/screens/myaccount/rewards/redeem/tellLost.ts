import { confirm } from "@/components/overlays/feedback";
import { isRefusal } from "@/core/api/refusals";

/**
 * For a redemption that failed. When the server has refused it, that is thrown again. Otherwise nobody
 * knows whether the points are spent, and the person is asked to look before trying again.
 */
export async function tellLost(failure: unknown, showHistory: () => void) {
  if (isRefusal(failure)) throw failure;
  if (await confirm({ text: "msg_answer_lost", action: "view_history" })) showHistory();
}
