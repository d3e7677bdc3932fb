/*
 * Sells airtime, either straight to a phone number or as a pin. Both routes read their body and
 * pass it to take, which checks operator and amount, registers a delivery under a new payment id
 * and answers with that id. The purchase enters the account's list when the payments feature runs
 * that delivery, and the history route shows the list page by page.
 */
import { randomInt } from "node:crypto";

import type { Context } from "hono";

import type { Account } from "../Accounts";
import { fail, found, number, paged, read, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { day } from "../Clock";
import { cardsOf } from "../payments/paymentCards";
import payments, { gatewaysOf, purchaseId } from "../payments/payments";

/**
 * A pinless purchase carries the phone, the other kind the pin.
 */
interface Purchase {
  id: string;
  operator: string;
  /**
   * The moment of the payment, not of the order.
   */
  at: number;
  service: "pin" | "pinless";
  amount: number;
  phone?: string;
  pin?: string;
}

/** Names, pictures and the beginnings of their numbers. */
const operators = [
  ["Lotus Mobile", "🪷", "012 017 061 076 077 078 079 085 089 092 095 099 011 014"],
  ["Naga Cell", "🐉", "010 015 016 069 070 081 086 087 093 096 098"],
  ["Tonle Telecom", "🐟", "031 060 066 067 068 071 088 090 097"],
  ["Krama Connect", "🧣", "013 080 083 084"],
] as const;

/**
 * Joins ten random digits and four more into a code of 14. Neither part can begin with 0, so the
 * length never varies.
 */
const newPin = () => String(randomInt(1e9, 1e10)) + String(randomInt(1000, 10000));

/** Sells airtime, for a number or as a code. */
export default feature({
  seed: ({ clock }) => ({
    /** What has been bought and paid, the newest first. */
    purchases: new ByAccount(({ id }: Account): Purchase[] =>
      id === 1
        ? Array.from({ length: 22 }, (_, index) => {
            // Index 1, 4, 7 and so on are pins of the second operator, the others top-ups with the
            // first. Index 1, for example, is a pin for 2 dollars from 11 days ago. Each entry is
            // 6 days older than the one before, which keeps the newest first.
            const isPin = index % 3 === 1;
            return {
              id: `past-${index}`,
              operator: operators[isPin ? 1 : 0]![0],
              at: clock.now - (5 + index * 6) * day,
              service: isPin ? "pin" : "pinless",
              amount: [5, 2, 1, 10][index % 4]!,
              ...(isPin
                ? { pin: String(48_210_000_000_000 + index * 7_391_117) }
                : { phone: "012345678" }),
            };
          })
        : [],
    ),
  }),

  start(backend, { purchases }) {
    const { api, clock, pictures } = backend;
    // Also serves as the register of known operators, which take consults. The titles are widened
    // to string so that any text from a request can be looked up.
    const logos = new Map(
      operators.map(([title, emoji]) => [title as string, pictures.icon(emoji)]),
    );

    api.get("/customer/phone/operators", (c) =>
      c.json({
        data: operators.map(([title, , prefixes]) => ({
          title,
          logo: logos.get(title),
          prefixes: prefixes.split(" "),
        })),
        allowed_payment: { wallet: false },
        payments: gatewaysOf(backend, c),
        cards: cardsOf(backend, backend.account(c)),
        predefined_amount: [1, 2, 5, 10, 20, 50],
        pin_enabled: true,
      }),
    );

    const order = { operator: text, payment_gateway: text, amount: number };

    /** Nothing is topped up before it is paid. */
    function take(c: Context, purchase: Omit<Purchase, "id" | "at">) {
      // Settled now, while the request is at hand, because the delivery below runs later.
      const account = backend.account(c);
      found(logos.get(purchase.operator), "Operator");
      // Both ends are allowed, and they are also the smallest and largest of the predefined
      // amounts.
      if (purchase.amount < 1 || purchase.amount > 50)
        fail(422, { en: "You can top up $1 to $50.", km: "អ្នកអាចបញ្ចូលពី $1 ដល់ $50។" });
      const id = purchaseId("P");
      // The pin is drawn inside the callback, so an unpaid order never has one.
      backend.state(payments).whenPaid.set(id, () =>
        purchases.of(account).unshift({
          ...purchase,
          id,
          at: clock.now,
          pin: purchase.service === "pin" ? newPin() : undefined,
        }),
      );
      return c.json({ payment_id: id });
    }

    api.post("/customer/phone/topup/pinless", async (c) => {
      const { phone, operator, amount } = await read(c, { ...order, phone: text });
      // A 0 and then 8 or 9 digits, so 9 or 10 in all and without spaces: 012345678 passes.
      if (!/^0\d{8,9}$/.test(phone))
        fail(422, { en: "The phone number isn't right.", km: "លេខទូរស័ព្ទមិនត្រឹមត្រូវទេ។" });
      return take(c, { operator, amount, phone, service: "pinless" });
    });

    api.post("/customer/phone/topup/pin", async (c) => {
      const { operator, amount } = await read(c, order);
      return take(c, { operator, amount, service: "pin" });
    });

    api.get("/customer/phone/history", (c) =>
      paged(c, backend.own(c, purchases), 15, {}, ({ at, ...purchase }) => ({
        ...purchase,
        image: logos.get(purchase.operator),
        date: clock.textOf(at).slice(0, 16),
      })),
    );
  },
});
