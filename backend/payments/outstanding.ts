/*
 * Keeps the debts for rides, lists them and settles them. Paying takes two steps: the pay route
 * notes the chosen card and returns the debt's id as the payment id, and the debt stays unpaid
 * until the handler under "outstanding" is called for that id.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, number, paged, read } from "../answers";
import { feature } from "../Backend";
import { cardsOf } from "./paymentCards";
import payments, { gatewaysOf } from "./payments";

interface Debt {
  id: number;
  accountId: number;
  amount: number;
  status: "Unpaid" | "Paid";
  service_no: string;
  service_date: string;
  description: string;
  trip_id: number;
  paid_by_card?: { icon: string; mask: string; expire_at?: string };
  paid_by_provider?: { icon: string; value: string };
}

/** Names one of the past rides, as its bill does. */
const nameRide = (trip_id: number) => ({ trip_id, service_no: `TX-${10_000 + trip_id}` });

/** What people owe for rides that weren't paid in full. */
export default feature({
  seed: ({ clock }) => ({
    debts: [
      {
        id: 31,
        accountId: 1,
        amount: 1.75,
        status: "Paid",
        ...nameRide(9004),
        service_date: clock.text(-3000 * 60_000),
        description: "The way was longer than booked.",
      },
    ] as Debt[],
  }),

  start(backend, { debts }) {
    const { actions, api } = backend;
    const own = (c: Context) => backend.mine(c, debts);

    actions.set("Leave a ride unpaid", () =>
      debts.unshift({
        id: 32 + debts.length,
        accountId: 1,
        amount: 2.5,
        status: "Unpaid",
        ...nameRide(9001),
        service_date: backend.clock.text(-95 * 60_000),
        description: "The payment for this ride didn't reach us.",
      }),
    );

    api.get("/customer/outstanding", (c) => {
      const due = own(c).filter(({ status }) => status === "Unpaid");
      const amount = due.reduce((sum, debt) => sum + debt.amount, 0);
      // Two debts of 2.5 give the text 5.00. Owing nothing gives null, not 0.00.
      return c.json({ data: { amount: amount ? amount.toFixed(2) : null } });
    });
    api.get("/customer/outstanding/histories", (c) => paged(c, own(c)));
    api.get("/customer/outstanding/detail/:id", (c) =>
      c.json({
        data: byId(c, own(c), "id", "Payment"),
        payment: gatewaysOf(backend, c),
        cards: cardsOf(backend, backend.account(c)),
      }),
    );
    api.post("/customer/outstanding/pay/:id", async (c) => {
      const { card_id } = await read(c, {
        card_id: number.optional(),
        payment_type: z.string().nullish(),
      });
      const debt = byId(c, own(c), "id", "Payment");
      // A card id that matches none, or none at all, clears the card noted by an earlier try.
      debt.paid_by_card = cardsOf(backend, backend.account(c)).find(({ id }) => id === card_id);
      return c.json({ payment_id: debt.id });
    });

    // The order id arrives as text, so ids are compared as strings, and one without a debt is
    // ignored. The provider is noted only if the payment type is one of the gateways.
    backend.state(payments).whenPaid.set("outstanding", ({ order_id, payment_type }) => {
      const debt = debts.find(({ id }) => String(id) === order_id);
      if (!debt) return;
      debt.status = "Paid";
      const provider = gatewaysOf(backend).find(({ value }) => value === payment_type);
      if (provider) debt.paid_by_provider = { icon: provider.icon, value: provider.label };
    });
  },
});
