/*
 * Records payments and tells whether they are paid. The pay route creates one, which a saved card
 * settles at once; otherwise the answer carries the address of a page whose button settles it
 * later. The verify route then looks at the same record. Apart from that, it checks the PIN and
 * reports a debt that an action switches on and off.
 */
import { randomUUID } from "node:crypto";

import { html, raw } from "hono/html";
import { z } from "zod";

import { fail, found, read, secret, text } from "../answers";
import { feature } from "../Backend";

interface Payment {
  tran_id: string;
  order_id: string;
  isPaid: boolean;
}

/** Takes payments as a gateway would: saved cards at once, everything else on its own page. */
export default feature({
  seed: () => ({
    pin: "1234",
    payments: [] as Payment[],
    /** What the first demo account owes for earlier rides. */
    outstanding: 0,
  }),

  start(backend, state) {
    const { accounts, actions, api, app, url } = backend;
    // The page's POST route sets `isPaid` on what this returns, so it has to be the stored payment
    // and not a copy.
    const paymentOf = (tran_id: string | undefined) =>
      found(
        state.payments.find((payment) => payment.tran_id === tran_id),
        "Payment",
      );

    api.get("/customer/outstanding", (c) => {
      // Compares by reference, so only the very object that stands first in `accounts.all` can owe
      // anything.
      const isDebtor = backend.account(c) === accounts.all[0];
      // No debt goes out as null, not as 0.
      return c.json({ data: { amount: isDebtor && state.outstanding ? state.outstanding : null } });
    });

    actions.set("Leave a ride unpaid, or forget about it", () => {
      // Works as a switch: the first use sets 2.5, the next one clears it.
      state.outstanding = state.outstanding ? 0 : 2.5;
    });

    api.post("/pin/verify", async (c) => {
      backend.account(c);
      const { pin } = await read(c, { pin: secret });
      return c.json({ status: pin === state.pin });
    });

    api.post("/payment-gateways/pay", async (c) => {
      backend.account(c);
      const { order_id, has_card, pin } = await read(c, {
        order_id: text,
        payment_type: text,
        has_card: z.boolean().default(false),
        pin: z.string().optional(),
      });
      // Checked before the payment is stored, so a wrong PIN leaves no record behind.
      if (pin !== undefined && pin !== state.pin) fail(422, "Invalid PIN confirmation");
      const tran_id = randomUUID();
      state.payments.push({ tran_id, order_id, isPaid: has_card });
      // Spreading `false` adds nothing, so a saved card gets only the `tran_id` and no page to
      // open.
      return c.json({ data: { tran_id, ...(!has_card && { url: `${url}/pay/${tran_id}` }) } });
    });

    api.post("/payment-gateways/verify", async (c) => {
      backend.account(c);
      const { tran_id } = await read(c, { tran_id: text });
      if (!paymentOf(tran_id).isPaid) fail(422, "The payment has not been made.");
      return c.json({ data: {} });
    });

    app.get("/pay/:id", (c) => c.html(payPage(paymentOf(c.req.param("id")).order_id)));
    app.post("/pay/:id", (c) => {
      paymentOf(c.req.param("id")).isPaid = true;
      return c.json({});
    });
  },
});

/**
 * The button is disabled first, so that a second tap sends nothing. The app around the page hears
 * "success" only after the POST has been answered, so a verify call made then comes after the
 * payment was marked.
 */
const payPage = (order: string) =>
  html`${raw("<!doctype html>")}
    <html lang="en">
      <meta name="viewport" content="width=device-width" />
      <title>Mekong Pay</title>
      <link rel="stylesheet" href="/mini-apps/style.css" />
      <script src="/frame.js"></script>
      <main class="centre">
        <div class="picture"><img class="icon" src="/images/emoji/1f4f1.webp" alt="" /></div>
        <h1>Mekong Pay</h1>
        <p>Order ${order}</p>
        <button class="main" id="pay">Pay now</button>
      </main>
      <script>
        pay.onclick = async () => {
          pay.disabled = true;
          await fetch(location.href, { method: "POST" });
          ReactNativeWebView.postMessage("success");
        };
      </script>
    </html>`;
