/*
 * Keeps the saved cards and bank accounts of each person, and links new ones in two steps. Adding
 * one parks it under a random token and answers with the address of a link page; a post to that
 * address moves it into the saved cards. AMK cards go another way: the card number is traded for a
 * token, which the app sends along with the code and again to confirm, and confirming saves the
 * account. The routes share this feature's state, from which cardsOf builds the lists that the app
 * shows.
 */
import { randomInt, randomUUID } from "node:crypto";

import type { Context } from "hono";
import { z } from "zod";

import type { Account } from "../Accounts";
import { fail, found, read, say, secret, text } from "../answers";
import { type Backend, feature } from "../Backend";
import { linkPage } from "../linkPage";

interface Card {
  id: number;
  /**
   * The owner. Listing and removing both compare it with the signed-in account, so nobody sees or
   * removes a card of someone else.
   */
  accountId: number;
  /** Its kind, by which the app removes it. */
  type: "ABA_PAY" | "aba-card" | "mpgs" | "amk" | "cybersource";
  /**
   * Stays on the server: cardsOf takes it out and sends the address of its picture as icon
   * instead.
   */
  emoji: string;
  title?: string;
  sub_title?: string;
  mask: string;
  expire_at?: string;
  pin_require: boolean;
}

/**
 * What is known before linking. The id and the owner are missing because add fills them in at the
 * end.
 */
type NewCard = Omit<Card, "id" | "accountId">;

/** Of a number that nobody else may read whole. */
const ending = (number: string) => `**** **** **** ${number.slice(-4)}`;

/**
 * Lacks type and mask, which each route adds. A route that spreads this first can also replace
 * expire_at, as the one for typed-in cards does.
 */
const mastercard = { emoji: "💳", title: "Mastercard", expire_at: "04/30", pin_require: true };
const bankAccount: NewCard = {
  type: "ABA_PAY",
  emoji: "🏛️",
  title: "Savings",
  mask: "*** *** 512",
  pin_require: true,
};

/**
 * Each entry is an emoji, a label and a description, in the order in which /user/me/cards takes
 * them apart. The keys go to the app unchanged, as the keys of its settings.
 */
const kinds = {
  aof: ["🏛️", "Bank account", "Linked in the app of your bank"],
  cof: ["💳", "Card on file", "Visa, Mastercard or UnionPay"],
  mpgs: ["💳", "Credit or debit card", "Typed in here"],
  cybersource: ["💳", "Card from abroad", ""],
  amk: ["🌾", "AMK account", "By the number of its card"],
} as const;

/** The person's saved cards and accounts, as every list of ways to pay names them. */
export const cardsOf = (backend: Backend, { id }: Account) =>
  backend
    .state(cards)
    .cards.filter(({ accountId }) => accountId === id)
    .map(({ emoji, ...card }) => ({
      ...card,
      icon: backend.pictures.icon(emoji),
      card_type: card.type,
      ctid: `ctid-${card.id}`,
      payment_type: card.type === "amk" ? "amk" : "aba",
      pwt: `pwt-${card.id}`,
    }));

/** Saves cards and bank accounts, and links new ones as the banks would. */
const cards = feature({
  // Both saved entries belong to account 1, so everybody else starts with an empty list.
  seed: () => ({
    cards: [
      {
        id: 1,
        accountId: 1,
        type: "aba-card",
        emoji: "💳",
        title: "Visa",
        mask: "**** **** **** 4821",
        expire_at: "09/29",
        pin_require: true,
      },
      {
        id: 2,
        accountId: 1,
        type: "ABA_PAY",
        emoji: "🏛️",
        title: "Chan Sophea",
        sub_title: "Savings",
        mask: "*** *** 307",
        pin_require: false,
      },
    ] as Card[],
    /** What the banks' pages will link, by the token in their address. */
    links: new Map<string, { accountId: number; card: NewCard }>(),
    /** The AMK cards that await a code, by the token that the app holds. */
    amkCards: new Map<string, { accountId: number; number: string }>(),
  }),

  start(backend, state) {
    const { accounts, api, app, pictures, url } = backend;

    // New ids run from 100 to 999999, clear of the seeded 1 and 2.
    const add = (accountId: number, card: NewCard) =>
      state.cards.push({ ...card, id: randomInt(100, 1e6), accountId });

    // Serves every removal route below. The kind in the address plays no part: the id and its
    // owner decide.
    async function remove(c: Context) {
      const { id } = backend.account(c);
      // Coerced because ids are compared with ===, and a "2" sent as text would not equal the
      // number 2.
      const { card_id } = await read(c, { card_id: z.coerce.number() });
      const index = state.cards.findIndex((card) => card.id === card_id && card.accountId === id);
      // Has to stop here: splice with an index of -1 would remove the last card in the list,
      // whoever owns it.
      if (index < 0) fail(404, "Card not found");
      state.cards.splice(index, 1);
      return c.json({ message: "Removed" });
    }
    api.post("/payment-gateways/card/remove", remove);
    api.post("/payment-gateways/aof/remove", remove);
    for (const kind of ["cybersource", "mpgs", "amk"])
      app.post(`/cashier/cards/${kind}/remove`, remove);

    api.get("/user/me/cards", (c) => {
      const settings = Object.entries(kinds).map(([kind, [emoji, label, description]]) => [
        kind,
        { label, description, icon: pictures.icon(emoji), status: true },
      ]);
      return c.json({
        data: cardsOf(backend, backend.account(c)),
        settings: Object.fromEntries(settings),
        payment_panel: {
          title: say(c, {
            en: "Save a card or a bank account, and pay with one touch.",
            km: "រក្សាទុកកាត ឬគណនីធនាគារ ហើយបង់ប្រាក់ដោយចុចតែម្ដង។",
          }),
          image: pictures.icon("💳"),
        },
      });
    });

    // The banks' pages, one of which stands for the app of a bank.
    const open = (c: Context, card: NewCard) => {
      // The owner is noted now, from the request that asks for the link, because the later post to
      // the link page is known by its token alone.
      const token = randomUUID();
      state.links.set(token, { accountId: backend.account(c).id, card });
      return `${url}/link/${token}`;
    };
    api.post("/payment-gateways/card/add", (c) => {
      // Anything other than "cybersource", a missing payment_type included, counts as "aba-card".
      const type = c.req.query("payment_type") === "cybersource" ? "cybersource" : "aba-card";
      return c.json({ data: { url: open(c, { ...mastercard, type, mask: ending("7730") }) } });
    });
    api.post("/payment-gateways/aof/add", (c) => c.json({ deeplink: open(c, bankAccount) }));
    app.post("/cashier/cards/mpgs/add", async (c) => {
      // The cvc is part of what the app sends, but it is not taken out here and so is not kept.
      const { card_number, expiration_month, expiration_year } = await read(c, {
        card_number: text,
        expiration_month: text,
        expiration_year: text,
        cvc: text,
      });
      if (Number(expiration_month) < 1 || Number(expiration_month) > 12)
        fail(422, { en: "This card has expired.", km: "កាតនេះផុតកំណត់ហើយ។" });
      const expire_at = `${expiration_month}/${expiration_year}`;
      // The spread comes first so that the typed expiry replaces the "04/30" of the template. "as
      // const" keeps the type as the literal "mpgs", which NewCard asks for.
      const card = { ...mastercard, type: "mpgs", mask: ending(card_number), expire_at } as const;
      return c.json({ auth_url: open(c, card) });
    });

    app.get("/link/:token", (c) => c.html(linkPage()));
    app.post("/link/:token", (c) => {
      const { accountId, card } = found(state.links.get(c.req.param("token")), "Link");
      // Each token links once. A repeated post finds nothing under it, so the card is not saved
      // twice.
      state.links.delete(c.req.param("token"));
      add(accountId, card);
      return c.json({});
    });

    // An AMK card's account, which a one-time code unlocks.
    const amkCardOf = (c: Context, token: string) => {
      const card = state.amkCards.get(token);
      // An unknown token gives undefined, which equals no id, so this one comparison refuses both
      // missing tokens and those of other people.
      if (card?.accountId !== backend.account(c).id)
        fail(422, "Please enter the card number again.");
      return card;
    };
    app.post("/cashier/cards/amk/add", async (c) => {
      const { id } = backend.account(c);
      const { card_number } = await read(c, { card_number: text });
      // Spaces count too: "1234 5678 9012 3456" has 19 characters and is refused.
      if (card_number.length !== 16) fail(422, "The card number must have 16 digits.");
      const token = randomUUID();
      state.amkCards.set(token, { accountId: id, number: card_number });
      return c.json({ token });
    });
    app.post("/cashier/cards/amk/resend/otp", async (c) => {
      const { token } = await read(c, { token: text });
      // Called for its check alone. The token stays the same, so the app can go on with the one it
      // holds.
      amkCardOf(c, token);
      return c.json({ token });
    });
    app.post("/cashier/cards/amk/verify/otp", async (c) => {
      const { token, otp } = await read(c, { token: text, otp: secret });
      const { number } = amkCardOf(c, token);
      if (otp !== accounts.code) fail(422, { en: "The code is wrong.", km: "លេខកូដមិនត្រឹមត្រូវទេ។" });
      // The token is the number without spaces: "012 345 678" becomes "012345678". The app sends
      // it back to confirm, which makes the mask "*** *** 678" from its last three characters.
      const account = (accountType: string, accountNumber: string) => ({
        accountType,
        accountNumber,
        accountToken: accountNumber.replaceAll(" ", ""),
        cardNumber: ending(number),
      });
      return c.json([account("Savings", "012 345 678"), account("Payroll", "012 345 912")]);
    });
    app.post("/cashier/cards/amk/confirm", async (c) => {
      const { token, account_token } = await read(c, { token: text, account_token: text });
      const { accountId } = amkCardOf(c, token);
      // From here on the token is refused by resend, verify and confirm alike, so one card number
      // can't be linked twice with it.
      state.amkCards.delete(token);
      add(accountId, {
        type: "amk",
        emoji: "🌾",
        title: "AMK",
        mask: `*** *** ${account_token.slice(-3)}`,
        pin_require: true,
      });
      return c.json({ message: "Linked" });
    });
  },
});

export default cards;
