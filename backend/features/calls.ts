/*
 * Stands in for a voice service with two steps: the app gets a sealed token for an order, then
 * asks to ring a receiver.
 */
import { z } from "zod";

import { fail, found, read, text } from "../answers";
import { feature } from "../Backend";
import { credentials } from "../credentials";
import { seal } from "../seal";

const order = { order_no: text };

/** The call-trigger service. */
export default feature({
  seed: () => ({
    /** Whom the app has rung, the last one at the end. */
    rung: [] as { order_no: string; receiver: unknown }[],
  }),

  start({ app }, { rung }) {
    // Guards every route below this path. Hono runs handlers in the order they were added, so it
    // must stay above them.
    app.use("/api/voice/v1/*", async (c, next) => {
      if (c.req.header("Authorization") !== `Bearer ${credentials.voice}`)
        fail(401, "Unauthorized");
      await next();
    });

    app.post("/api/voice/v1/token", async (c) => {
      // `looseObject` keeps the user's unlisted fields, so they end up in the token too.
      const { order_no, user } = await read(c, { ...order, user: z.looseObject({}) });
      return c.json({ token: seal({ kind: "call", order_no, user }) });
    });

    app.post("/api/voice/v1/trigger", async (c) => {
      const { order_no, receiver } = await read(c, { ...order, receiver: z.unknown() });
      // `z.unknown()` accepts a missing receiver as well, so the check is left to `found`.
      rung.push({ order_no, receiver: found(receiver, "Receiver") });
      return c.json({});
    });
  },
});
