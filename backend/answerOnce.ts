import type { MiddlewareHandler } from "hono";

import type { Accounts } from "./Accounts";
import { bearer } from "./answers";

/**
 * Idempotency: a request whose `Idempotency-Key` is known is answered as the first time, and not done
 * again, also while the first is still being worked on. What was refused hasn't been done.
 */
export function answerOnce(accounts: Accounts): MiddlewareHandler {
  const answers = new Map<string, Promise<Response | undefined>>();

  return async (c, next) => {
    const key = c.req.header("Idempotency-Key");
    if (!key) return next();
    const request = [accounts.find(bearer(c))?.id, c.req.method, c.req.path, key].join(" ");
    while (answers.has(request)) {
      const first = await answers.get(request);
      if (first) return first.clone();
    }
    const answer = next().then(() => {
      if (c.res.ok) return c.res.clone();
      answers.delete(request);
      return undefined;
    });
    answers.set(request, answer);
    if (answers.size > 1000) answers.delete([...answers.keys()][0]!);
    await answer;
    return undefined;
  };
}
