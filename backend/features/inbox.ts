/*
 * Records the ids of inbox messages as read. They are kept in a set, so marking one twice changes
 * nothing.
 */
import { read, text } from "../answers";
import { feature } from "../Backend";

/** What people have read of their messages. */
export default feature({
  seed: () => ({ read: new Set<string>() }),

  start(backend, state) {
    backend.api.post("/user/inbox/read", async (c) => {
      backend.account(c);
      state.read.add((await read(c, { inbox_id: text })).inbox_id);
      return c.json({ data: {} });
    });
  },
});
