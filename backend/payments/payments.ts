/*
 * Takes payments, and sets and checks payment PINs. A payment with a saved card is normally
 * settled at once; any other gets the address of a page, and a post from there settles it. The app
 * then asks verify whether it is paid. Settling marks the payment and runs the callback that
 * whenPaid holds for it, so what follows a payment is decided outside this feature. The mood,
 * which the actions switch, changes these outcomes for everybody.
 */
import { randomInt, randomUUID } from "node:crypto";

import type { Context } from "hono";
import { z } from "zod";

import type { Account } from "../Accounts";
import {
  type Bilingual,
  fail,
  found,
  languageOf,
  number,
  read,
  say,
  secret,
  text,
} from "../answers";
import { type Backend, feature } from "../Backend";
import { payPage } from "../payPage";

interface Payment {
  tran_id: string;
  /**
   * Compared with === when looking for an earlier payment, so it has to be the very object that
   * backend.account returns, not a copy.
   */
  account: Account;
  order_id: string;
  /** What is paid, such as "for_order". */
  purpose: string;
  payment_type: string;
  /**
   * Stays undefined if the request names no amount, and is handed to the pay page like that.
   */
  amount?: number;
  /**
   * Turns true once, in settle, and is not turned back here.
   */
  isPaid: boolean;
}

/** How gateways and banks behave, for trying what the app makes of it. */
const moods = {
  usual: "Payments go through",
  pending: "Payments stay pending",
  refused: "Saved cards are refused",
  lost: "Payments go through, but the answer is lost",
};

/** What people may pay with online. Whatever offers payments hands these on. */
export function gatewaysOf({ pictures }: Backend, c?: Context) {
  // Without a request there is no language to go by, so the words are English.
  const tell = (words: Bilingual) => (c ? say(c, words) : words.en);
  return [
    {
      value: "mekong",
      label: "Mekong Pay",
      icon: pictures.icon("📱"),
      description: tell({ en: "Pay on a page of the bank", km: "បង់ប្រាក់លើទំព័ររបស់ធនាគារ" }),
    },
    {
      value: "abapay",
      label: "Lotus Bank",
      icon: pictures.icon("🏛️"),
      description: tell({ en: "Opens the app of your bank", km: "បើកកម្មវិធីធនាគាររបស់អ្នក" }),
    },
    {
      value: "riverside",
      label: "Riverside Bank",
      icon: pictures.icon("🏦"),
      disabled: true,
      payment_warning: tell({ en: "Back at 6 in the evening", km: "ប្រើបានវិញនៅម៉ោង ៦ ល្ងាច" }),
    },
  ];
}

/** Names something that is to be paid, as people can read it: "V-481920". Orders have mere numbers. */
export const purchaseId = (prefix: string) => `${prefix}-${randomInt(1e5, 1e6)}`;

/** Takes payments as gateways and banks would, and keeps each person's PIN. */
export default feature({
  seed: () => ({
    /** Of the accounts that have one. */
    pins: new Map([
      [1, "1234"],
      [2, "1234"],
    ]),
    payments: [] as Payment[],
    mood: "usual" as keyof typeof moods,
    /** What happens once something is paid, by its purpose, or by the id of that one thing. */
    whenPaid: new Map<string, (payment: Payment) => void>(),
  }),

  start(backend, state) {
    const { actions, api, app, url } = backend;
    /** Airtime is asked for by the id of what is paid, which may have been tried before. */
    const paymentOf = (id: string | undefined) => {
      // One order can have several tries, because a new payment is added for each request as long
      // as none is paid.
      const tries = state.payments.filter(
        ({ tran_id, order_id }) => tran_id === id || order_id === id,
      );
      // A paid try wins over later unpaid ones. Of unpaid A, paid B and unpaid C this gives B;
      // without B it gives C, the latest.
      return found(tries.find(({ isPaid }) => isPaid) ?? tries.at(-1), "Payment");
    };
    const settle = (payment: Payment) => {
      // The pay page can be posted more than once, and whenPaid must run only once for each
      // payment.
      if (payment.isPaid) return;
      payment.isPaid = true;
      const { order_id, purpose } = payment;
      // A callback for this one order takes the place of the one for its purpose; they don't both
      // run. With neither, the payment is just marked as paid.
      (state.whenPaid.get(order_id) ?? state.whenPaid.get(purpose))?.(payment);
    };

    for (const [mood, title] of Object.entries(moods))
      actions.set(title, () => (state.mood = mood as keyof typeof moods));

    api.get("/pin/check", (c) => c.json({ status: state.pins.has(backend.account(c).id) }));

    api.post("/pin/verify", async (c) => {
      const { id } = backend.account(c);
      const { pin } = await read(c, { pin: secret });
      // A wrong PIN is no error here: the answer is a status of false.
      return c.json({ status: pin === state.pins.get(id) });
    });

    // Kept as text, so that "0042" doesn't lose its zeros.
    const newPin = z.string().regex(/^\d{4}$/, "The PIN must have 4 digits.");
    const pinSaved = { en: "Your payment PIN is set.", km: "លេខកូដសម្ងាត់បង់ប្រាក់របស់អ្នកបានកំណត់រួច។" };

    api.post("/pin/set", async (c) => {
      const { id } = backend.account(c);
      const { pin, pin_confirmation } = await read(c, { pin: newPin, pin_confirmation: secret });
      // Only for a first PIN. Changing one goes through /pin/update, which asks for the old one.
      if (state.pins.has(id)) fail(422, "You already have a payment PIN.");
      if (pin !== pin_confirmation) fail(422, "The PINs differ.");
      state.pins.set(id, pin);
      return c.json({ message: say(c, pinSaved) });
    });

    api.post("/pin/update", async (c) => {
      const { id } = backend.account(c);
      const body = await read(c, {
        new_pin: newPin,
        new_pin_confirmation: secret,
        old_pin: z.string(),
      });
      // Whoever has no PIN yet fails here too, as no text equals undefined. So this route can't
      // create a first PIN.
      if (body.old_pin !== state.pins.get(id))
        fail(422, { en: "The current PIN is wrong.", km: "លេខកូដសម្ងាត់បច្ចុប្បន្នមិនត្រឹមត្រូវទេ។" });
      if (body.new_pin !== body.new_pin_confirmation) fail(422, "The PINs differ.");
      state.pins.set(id, body.new_pin);
      return c.json({ message: say(c, pinSaved) });
    });

    api.get("/payment-gateways/list", (c) => c.json({ data: gatewaysOf(backend, c) }));

    api.post("/payment-gateways/pay", async (c) => {
      const account = backend.account(c);
      const { pin, ...body } = await read(c, {
        order_id: text.optional(),
        trans_type: z.string().optional(),
        payment_type: text,
        has_card: z.boolean().default(false),
        amount: number.optional(),
        pin: z.string().optional(),
      });
      if (pin !== undefined && pin !== state.pins.get(account.id))
        fail(422, "Invalid PIN confirmation");
      // Refused before anything is recorded, so no payment is left behind. Payments on a page are
      // not touched by this mood.
      if (body.has_card && state.mood === "refused")
        fail(422, {
          en: "Your bank has refused the payment.",
          km: "ធនាគាររបស់អ្នកបានបដិសេធការបង់ប្រាក់។",
        });

      const { order_id = "", trans_type: purpose = "for_order", payment_type, amount } = body;
      // What is paid is never charged again, and browsers repeat a request whose answer was lost.
      // Only a membership names its plan, which people pay every month.
      const paid = state.payments.find(
        (one) =>
          one.isPaid &&
          one.account === account &&
          one.order_id === order_id &&
          one.purpose === purpose &&
          purpose !== "for_vantra",
      );
      // A repeated request for something paid gets the id of the first payment, so the app can
      // verify it as if the first answer had arrived.
      const tran_id = paid?.tran_id ?? randomUUID();
      if (!paid) {
        const payment = {
          tran_id,
          account,
          order_id,
          payment_type,
          amount,
          purpose,
          isPaid: false,
        };
        state.payments.push(payment);
        // Without a saved card the payment stays unpaid until its page is posted.
        if (body.has_card && state.mood !== "pending") settle(payment);
      }
      // Must come after the payment is recorded and settled: the point is a payment that went
      // through unheard, which the app's next try then finds as paid.
      if (state.mood === "lost") (c.env as Socketed).incoming.socket.destroy();

      if (body.has_card || paid) return c.json({ data: { tran_id } });
      const page = `${url}/pay/${tran_id}?language=${languageOf(c)}`;
      // Both answers carry the same page. Only "abapay" gets it as a deep link, under the nested
      // key.
      if (payment_type !== "abapay") return c.json({ data: { tran_id, url: page } });
      return c.json({ data: { tran_id, deeplinks_payload: { abapay_deeplink: page } } });
    });

    api.post("/payment-gateways/verify", async (c) => {
      backend.account(c);
      const { tran_id } = await read(c, { tran_id: text });
      if (!paymentOf(tran_id).isPaid)
        fail(422, { en: "The payment has not been made.", km: "ការបង់ប្រាក់មិនទាន់បានធ្វើទេ។" });
      return c.json({ data: {} });
    });

    app.get("/pay/:id", (c) => {
      const { order_id, amount } = paymentOf(c.req.param("id"));
      return c.html(payPage({ order: order_id, amount, language: c.req.query("language") }));
    });
    app.post("/pay/:id", (c) => {
      const payment = paymentOf(c.req.param("id"));
      // While payments are pending the page still answers normally, but verify goes on failing.
      if (state.mood !== "pending") settle(payment);
      return c.json({});
    });
  },
});

/**
 * The part of c.env that is needed to cut a connection. Hono's Node server puts the raw request
 * there as incoming.
 */
interface Socketed {
  incoming: { socket: { destroy(): void } };
}
