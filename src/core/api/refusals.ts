import { isAxiosError } from "axios";

import { translateSync } from "@/core/i18n/I18n";
import { parseErrorSync } from "@/core/utils/ErrorUtils";
import { readFlag } from "@/core/utils/flags";

import { OddAnswer } from "./answers";

/** A no that came with a status of 200, as `{ success: false, message }`. */
export class Refusal extends Error {}

/** Passes an answer on, unless it is a no. An empty one is a yes. */
export function accepted<Body>(body: Body): Body {
  const { success, message } = (body ?? {}) as { success?: unknown; message?: unknown };
  if (success === "" || readFlag(success) !== false) return body;
  const hasText = typeof message === "string" && message;
  throw new Refusal(hasText ? message : translateSync("msg_estimate_unknown_error"));
}

function isRefused(failure: unknown, exceptions: number[]) {
  if (failure instanceof Refusal) return true;
  const { status } = parseErrorSync(failure);
  return status >= 400 && status < 500 && !exceptions.includes(status);
}

/**
 * Whether the server has refused to do something. Anything else, such as a lost answer, leaves open
 * whether it was done.
 */
export const isRefusal = (failure: unknown) => isRefused(failure, [408]);

/** Whether something was sent, and nobody knows whether the server has done it. */
export const isLost = (failure: unknown) =>
  (isAxiosError(failure) || failure instanceof OddAnswer) && !isRefusal(failure);

/**
 * Whether the server has answered a question with a no. The exceptions speak of the sign-in, the wait
 * or the number of requests, and not of what was asked.
 */
export const isNo = (failure: unknown) => isRefused(failure, [401, 408, 429]);
