/*
 * Serves the web pages that open inside the app, together with the JSON that the courier page
 * works with. A posted order goes into this feature's own state, and the list shows it once the
 * payment service holds a paid payment whose order_id is the delivery's id as text. The same list
 * adds the account's parcels from the express feature, brought into a similar shape. Routes are
 * matched in the order of their registration, so the static files come last and take the paths
 * that no earlier route has answered.
 */
import { serveStatic } from "@hono/node-server/serve-static";
import { z } from "zod";

import { fail, number, read, say, text } from "../answers";
import { feature } from "../Backend";
import { type Delivery as Parcel, isComplete, isOver, noOf } from "../express/Delivery";
import express from "../express/express";
import { priceDelivery } from "../express/priceDelivery";
import { khmerFont } from "../khmerFont";
import paymentService from "../payments/payments";
import { drivers } from "../world";

interface Delivery {
  id: number;
  accountId: number;
  from: string;
  to: string;
  receiver: string;
  price: number;
  rider: string;
  /** The code of the reward that it fetches. */
  reference?: string;
  isCancelled?: boolean;
}

const states = {
  waiting: { en: "Waits for its address", km: "រង់ចាំអាសយដ្ឋាន" },
  ready: { en: "Can be sent off now", km: "អាចផ្ញើបានហើយ" },
  running: { en: "On its way", km: "កំពុងដឹក" },
  done: { en: "Delivered", km: "បានដឹកដល់" },
};

/**
 * The order of the tests matters: a parcel that is over counts as done whatever its status says,
 * and completeness only decides between the two states before the ride.
 */
function stateOf(parcel: Parcel): keyof typeof states {
  if (isOver(parcel)) return "done";
  if (parcel.status !== "Pending Location") return "running";
  return isComplete(parcel) ? "ready" : "waiting";
}

/**
 * Services that come as web pages: the platform's own courier, and a partner's quiz at an address
 * that apps don't trust. One page fails, one never answers, and one leads to the partner's.
 */
export default feature({
  seed: () => ({ deliveries: [] as Delivery[] }),

  start(backend, state) {
    const { app, url } = backend;
    const { payments } = backend.state(paymentService);

    app.get("/mini-apps/broken", () => fail(500, "The page is broken."));
    // This promise never settles, so the request stays open until the client gives up.
    app.get("/mini-apps/endless", () => new Promise<Response>(() => {}));
    app.get("/mini-apps/moved", (c) => c.redirect(`${partnerUrl(url)}/mini-apps/quiz.html`));

    app.get("/mini-apps/courier/deliveries", (c) => {
      const { id } = backend.account(c);
      const paid = payments.filter(({ isPaid }) => isPaid).map(({ order_id }) => order_id);
      // An unpaid order stays in the state but is left out here. Ids are numbers and order_id is
      // text, hence the conversion.
      const data = state.deliveries.filter(
        (delivery) => delivery.accountId === id && paid.includes(String(delivery.id)),
      );
      // The app's own form sends parcels with the same courier.
      const parcels = backend
        .mine(c, backend.state(express).deliveries)
        .filter(({ status }) => status !== "Canceled")
        .toSorted((one, other) => other.requestedAt - one.requestedAt)
        .map((parcel) => {
          // Only the first drop is shown, and a parcel must have at least one.
          const { address, address_km, name } = parcel.drops[0]!;
          const to = address
            ? say(c, { en: address, km: address_km ?? address })
            : say(c, { en: "Its address follows", km: "អាសយដ្ឋាននឹងមកតាមក្រោយ" });
          const { original, discount } = priceDelivery(parcel);
          const state = stateOf(parcel);
          return {
            id: noOf(parcel),
            to,
            receiver: name,
            price: original - discount,
            state: say(c, states[state]),
            isRunning: state === "running",
            request_id: parcel.request_id,
          };
        });
      // Orders are stored oldest first and so get reversed, while the parcels are already sorted
      // newest first. The two groups follow each other and are not merged by time.
      return c.json({ data: [...data.toReversed(), ...parcels] });
    });

    app.post("/mini-apps/courier/deliveries", async (c) => {
      const { id: accountId } = backend.account(c);
      const order = await read(c, {
        from: text,
        to: text,
        receiver: text,
        price: number,
        reference: z.string().optional(),
      });
      // Ids count up from the length of the list, so removing entries would make ids repeat. The
      // first order gets 7001, and 7001 % 3 = 2 picks the third driver.
      const id = 7001 + state.deliveries.length;
      const { person, plate } = drivers[id % 3]!;
      state.deliveries.push({ ...order, id, accountId, rider: `${person.first_name}, ${plate}` });
      return c.json({ data: state.deliveries.at(-1) });
    });

    app.get("/mini-apps/khmer.css", (c) =>
      c.text(khmerFont(), 200, { "Content-Type": "text/css" }),
    );
    app.use("/mini-apps/*", serveStatic({ root: `${__dirname}/..` }));
  },
});

/** The platform's other name, which is another origin. */
export const partnerUrl = (url: string) => url.replace("127.0.0.1", "localhost");
