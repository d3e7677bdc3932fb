/*
 * Sells gift cards, redeems printed codes and lists what each account holds. A card reaches an
 * account in two ways: by claiming a code, which moves it out of `codes`, or by a purchase, which
 * `give` hands to the receiver. Wallet purchases are given at once; card purchases wait in
 * `pending` until the payments feature calls back with their id. Cards are kept by account, while
 * purchases lie in one list that the history filters by buyer.
 */
import { z } from "zod";

import { type Account, fullNumber } from "../Accounts";
import { type Bilingual, fail, found, paged, read, say, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { cardsOf } from "./paymentCards";
import payments, { gatewaysOf } from "./payments";
import stores from "./stores";
import { payFromWallet } from "./wallet";

interface GiftCard {
  id: number;
  name: string;
  image: string;
  amount: number;
  /**
   * How much of `amount` is spent; the rest is worked out when the card is shown.
   */
  used: number;
}

interface Purchase {
  id: number;
  buyer: Account;
  /**
   * The same account as the buyer when somebody buys for themselves.
   */
  receiver: Account;
  amount: number;
  image: string;
  message?: string;
  date: string;
}

/**
 * Text with two decimals: 7.5 becomes "7.50".
 */
const money = (amount: number) => amount.toFixed(2);
const thanks = { en: "The gift card is yours now.", km: "កាតកាដូនេះជារបស់អ្នកហើយ។" };
const unknownCode: Bilingual = {
  en: "This code is wrong, or the card was claimed already.",
  km: "លេខកូដនេះមិនត្រឹមត្រូវ ឬកាតត្រូវបានគេយកហើយ។",
};

/** Cards that people buy for themselves and each other. */
export default feature({
  seed({ pictures }) {
    const card = (
      id: number,
      name: string,
      emojis: string,
      amount: number,
      used = 0,
    ): GiftCard => ({
      id,
      name,
      image: pictures.banner(emojis),
      amount,
      used,
    });
    const template = (id: number, name: string, emojis: string) => ({
      id,
      name,
      image: pictures.banner(emojis),
      period: "12 months",
    });
    // Account 1 starts with one card of 20 dollars, 7.50 of it used; the others start with none.
    return {
      cards: new ByAccount<GiftCard[]>(({ id }) =>
        id === 1 ? [card(301, "Happy birthday", "🎂🎈🎁", 20, 7.5)] : [],
      ),
      /** Printed codes that nobody has claimed yet. */
      codes: new Map([["GIFT2027", card(302, "Khmer New Year", "🧧🎈", 10)]]),
      templates: [
        template(1, "Happy birthday", "🎂🎈🎁"),
        template(2, "Wedding wishes", "💍❤️💐"),
        template(3, "For your graduation", "🎓🎈"),
        template(4, "Khmer New Year", "🧧🎈"),
        template(5, "For your new home", "🏡🎁"),
      ],
      purchases: [] as Purchase[],
      /** Made, and not yet paid. */
      pending: new Map<string, Purchase>(),
    };
  },

  start(backend, state) {
    const { accounts, api, clock, url } = backend;

    const link_item = `${url}/api/v1/customer/prize/items`;
    // `remain` is derived, so it can't disagree with the other two: 20 with 7.5 used shows
    // "12.50".
    const describe = ({ id, name, image, amount, used }: GiftCard) => ({
      id,
      name,
      image,
      amount: money(amount),
      used: money(used),
      remain: money(amount - used),
      expired: "2028-06-16",
      services: ["food & drink", "grocery"],
      stores: [],
      link_item,
    });

    api.get("/customer/prize/list", (c) => paged(c, backend.own(c, state.cards), 10, {}, describe));

    api.get("/customer/prize/items", (c) => {
      const sold = backend.state(stores).stores.slice(0, 40);
      return paged(c, sold, 15, {}, ({ store_id, company_name }) => ({
        id: store_id,
        company: company_name,
        menu_en: "Everything on the menu",
        menu_km: "អ្វីៗទាំងអស់ក្នុងម៉ឺនុយ",
      }));
    });

    // Worked out at each request, since the saved cards depend on the account.
    const waysToPay = (account: Account) => ({
      allowed_payment: { wallet: true },
      payment: gatewaysOf(backend),
      cards: cardsOf(backend, account),
    });
    api.get("/customer/prize/image/template", (c) =>
      paged(c, state.templates, 10, {
        ...waysToPay(backend.account(c)),
        template_amount: [5, 10, 20, 50],
      }),
    );
    // Amounts follow the template's id: the second costs 18 for a card of 20. Other ids would
    // change the prices.
    api.get("/customer/prize/sale", (c) =>
      paged(c, state.templates.slice(0, 3), 10, waysToPay(backend.account(c)), (offer) => ({
        ...offer,
        amount: 10 * offer.id,
        sale_price: 9 * offer.id,
        description: "One tenth off",
        link_item,
      })),
    );

    api.get("/customer/prize/history", (c) => {
      const { id } = backend.account(c);
      const filter = c.req.query("filter[purchase_for]");
      // "me" keeps what the buyer bought for themselves, another value keeps what went to others,
      // and no filter keeps both.
      const own = state.purchases
        .filter(({ buyer }) => buyer.id === id)
        .filter(({ receiver }) => !filter || (receiver.id === id) === (filter === "me"));
      return paged(
        c,
        own,
        10,
        {},
        ({ id: purchaseId, receiver, amount, image, message, date }) => ({
          id: purchaseId,
          gift_card_name: "Gift card",
          gift_card_image: image,
          date,
          amount: money(amount),
          friend_name: receiver.id === id ? "" : receiver.user.fullname,
          additional: message ? { message } : null,
        }),
      );
    });

    api.post("/customer/prize/apply/code", async (c) => {
      // Settled before the code is touched, so a request that fails here doesn't use it up.
      const own = backend.own(c, state.cards);
      const { code } = await read(c, { code: text });
      // Codes are stored in capitals, so "gift2027" works too. Nothing is awaited between this and
      // the delete, so one code can't be claimed twice.
      const claimed = state.codes.get(code.toUpperCase()) ?? fail(422, unknownCode);
      state.codes.delete(code.toUpperCase());
      own.unshift(claimed);
      return c.json({ message: say(c, thanks) });
    });

    // Records the purchase and puts the card in front of the receiver's others. Call it once the
    // money is there, as it checks nothing itself.
    const give = (purchase: Purchase) => {
      const { id, receiver, amount, image } = purchase;
      state.purchases.unshift(purchase);
      state.cards.of(receiver).unshift({ id, name: "Gift card", image, amount, used: 0 });
    };
    backend.state(payments).whenPaid.set("for_gift_card", ({ order_id }) => {
      const purchase = state.pending.get(order_id);
      // An id that isn't pending here is passed over.
      if (purchase) give(purchase);
    });

    // Other purchases go the same way: they are left to their own parts.
    api.post("/purchase/service", async (c, next) => {
      // Reads just the kind of service at first, so that another service's body isn't held to the
      // rules for gift cards.
      const { service_type } = await read(c, { service_type: z.string() });
      if (service_type !== "gift_card") return next();
      const buyer = backend.account(c);
      const body = await read(c, {
        payment_type: z.enum(["card", "wallet"]),
        amount: z.coerce.number().positive(),
        image: z.string().nullish(),
        phone: text.optional(),
        country_code: z.coerce.string().optional(),
        message: z.string().optional(),
      });
      const { phone, country_code = "", amount, message } = body;
      // With a phone number, the card goes to the account that has it; without one, to the buyer.
      const receiver = phone
        ? found(accounts.withPhone(fullNumber(country_code, phone)), "Account")
        : buyer;
      // Neither collection shrinks here, so numbers keep rising: the first is 8000, and the next
      // 8001. A purchase paid by card counts in both, so the number after it may skip one. A photo
      // sent as data is stored; other image values stay as sent.
      const purchase: Purchase = {
        id: 8000 + state.pending.size + state.purchases.length,
        buyer,
        receiver,
        amount,
        message,
        image: body.image?.startsWith("data:")
          ? backend.pictures.keepData(body.image)
          : (body.image ?? ""),
        date: clock.text().slice(0, 10),
      };
      if (body.payment_type === "wallet") {
        // Before `give`, so that no card is handed out if taking the money throws.
        payFromWallet(backend, buyer, amount, { en: "Gift card", km: "កាតកាដូ" });
        give(purchase);
      } else state.pending.set(String(purchase.id), purchase);
      // For a card payment this id, as text, is the `order_id` that the callback above looks up.
      return c.json({ data: { id: purchase.id } });
    });
  },
});
