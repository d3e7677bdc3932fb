/*
 * Takes letters to support, each with a subject, a text and optionally the order or trip it is
 * about, and answers with thanks in the customer's language.
 */
import { number, read, say, text } from "../answers";
import { feature } from "../Backend";

/** What customers write to support about their orders and trips. */
export default feature({
  seed: () => ({
    letters: [] as { subject: string; message: string; order_id?: number; request_id?: number }[],
  }),

  start(backend, { letters }) {
    backend.api.post("/telegram/support", async (c) => {
      backend.account(c);
      // The body is read before anything is added, so one that fails the check leaves no letter
      // behind.
      letters.push(
        await read(c, {
          subject: text,
          message: text,
          order_id: number.optional(),
          request_id: number.optional(),
        }),
      );
      const thanks = {
        en: "We have your message, and answer within the hour.",
        km: "យើងបានទទួលសាររបស់អ្នកហើយ ហើយនឹងឆ្លើយតបក្នុងរយៈពេលមួយម៉ោង។",
      };
      return c.json({ message: say(c, thanks) });
    });
  },
});
