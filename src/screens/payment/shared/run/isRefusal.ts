import { parseErrorSync } from "@/core/utils/ErrorUtils";

/** Answers that speak of the sign-in, the wait or the number of requests, and not of what was asked. */
const undecided = [401, 408, 429];

/**
 * Whether the server has said no. Anything else, such as a lost answer, says nothing about what
 * happened there.
 */
export function isRefusal(failure: unknown) {
  const { status } = parseErrorSync(failure);
  return status >= 400 && status < 500 && !undecided.includes(status);
}
