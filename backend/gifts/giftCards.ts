/*
 * Sells gift cards and keeps the cards that each account holds. The purchase route builds a
 * `Purchase`, which goes to `give` at once if the wallet pays; otherwise it waits in `pending`
 * until the payments feature reports its id as paid. Both ways end in `give`, which records the
 * purchase, creates the receiver's card and tells the receiver about a present. The remaining
 * routes show templates, offers, cards and past purchases.
 */
import type { Context } from "hono";
import { z } from "zod";

import { type Account, fullNumber } from "../Accounts";
import { type Bilingual, found, paged, read, say, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { writeTo } from "../chat/inbox";
import { money } from "../money";
import { cardsOf } from "../payments/paymentCards";
import payments, { gatewaysOf } from "../payments/payments";
import stores from "../stores/stores";
import { payFromWallet } from "../wallet/wallet";

/**
 * What remains is not stored but worked out as `amount` less `used`: the seeded card of 20 with
 * 7.5 used has 12.5 left.
 */
export interface GiftCard {
  id: number;
  name: Bilingual;
  image: string;
  amount: number;
  used: number;
  /** What came with it. */
  greeting?: Bilingual;
}

/**
 * Serves both while payment is awaited and later as the entry in the history. For a card bought
 * for oneself, `buyer` and `receiver` are the same object.
 */
interface Purchase {
  id: number;
  buyer: Account;
  receiver: Account;
  name: Bilingual;
  amount: number;
  image: string;
  /** Instead of one of the templates'. */
  hasOwnPicture: boolean;
  message?: string;
  date: string;
}

/**
 * Names a card whose picture matches no template, and labels the payment from the wallet.
 */
export const plainName = { en: "Gift card", km: "កាតកាដូ" };
export const names = {
  birthday: { en: "Happy birthday", km: "រីករាយថ្ងៃកំណើត" },
  wedding: { en: "Wedding wishes", km: "ជូនពរថ្ងៃមង្គលការ" },
  graduation: { en: "For your graduation", km: "អបអរការបញ្ចប់ការសិក្សា" },
  newYear: { en: "Khmer New Year", km: "បុណ្យចូលឆ្នាំខ្មែរ" },
  home: { en: "For your new home", km: "សម្រាប់ផ្ទះថ្មី" },
};
/** Cards that people buy for themselves and each other. */
export default feature({
  seed({ pictures }) {
    // A function, so that each call makes a new card whose balance can change alone.
    const birthdayCard = (): GiftCard => ({
      id: 301,
      name: names.birthday,
      image: pictures.banner("🎂🎈🎁"),
      amount: 20,
      used: 7.5,
    });
    // The period stays in both languages here; the routes pick one for each request.
    const template = (id: number, name: Bilingual, emojis: string) => ({
      id,
      name,
      image: pictures.banner(emojis),
      period: { en: "12 months", km: "១២ ខែ" },
    });
    return {
      cards: new ByAccount(({ id }) => (id === 1 ? [birthdayCard()] : [])),
      templates: [
        template(1, names.birthday, "🎂🎈🎁"),
        template(2, names.wedding, "💍❤️💐"),
        template(3, names.graduation, "🎓🎈"),
        template(4, names.newYear, "🧧🎈"),
        template(5, names.home, "🏡🎁"),
      ],
      purchases: [] as Purchase[],
      /** Made, and not yet paid. */
      pending: new Map<string, Purchase>(),
    };
  },

  start(backend, state) {
    const { accounts, api, clock, pictures, url } = backend;

    const link_item = `${url}/api/v1/customer/prize/items`;
    // Takes the request first, for its language, and returns the function that `paged` applies to
    // the cards. A card without a greeting has an undefined description, which JSON leaves out.
    const describe = (c: Context) => (card: GiftCard) => ({
      id: card.id,
      name: say(c, card.name),
      description: card.greeting && say(c, card.greeting),
      image: card.image,
      amount: money(card.amount),
      used: money(card.used),
      remain: money(card.amount - card.used),
      expired: "2028-06-16",
      services: ["food & drink", "grocery"],
      stores: [],
      link_item,
    });

    api.get("/customer/prize/list", (c) =>
      paged(c, backend.own(c, state.cards), 10, {}, describe(c)),
    );

    api.get("/customer/prize/items", (c) => {
      const sold = backend.state(stores).stores.slice(0, 40);
      return paged(c, sold, 15, {}, ({ store_id, company_name }) => ({
        id: store_id,
        company: company_name,
        menu_en: "Everything on the menu",
        menu_km: "អ្វីៗទាំងអស់ក្នុងម៉ឺនុយ",
      }));
    });

    // Goes beside the page of templates and of offers, so the app can show the ways to pay along
    // with them.
    const waysToPay = (c: Context) => ({
      allowed_payment: { wallet: true },
      payment: gatewaysOf(backend, c),
      cards: cardsOf(backend, backend.account(c)),
    });
    api.get("/customer/prize/image/template", (c) =>
      paged(
        c,
        state.templates,
        10,
        { ...waysToPay(c), template_amount: [5, 10, 20, 50] },
        ({ name, period, ...template }) => ({
          ...template,
          name: say(c, name),
          period: say(c, period),
        }),
      ),
    );
    // Prices follow from the template's id: template 1 sells 10 for 9, template 2 sells 20 for 18
    // and template 3 sells 30 for 27. Renumbering the templates would change them.
    api.get("/customer/prize/sale", (c) =>
      paged(c, state.templates.slice(0, 3), 10, waysToPay(c), (offer) => ({
        ...offer,
        name: say(c, offer.name),
        period: say(c, offer.period),
        amount: 10 * offer.id,
        sale_price: 9 * offer.id,
        description: say(c, { en: "One tenth off", km: "ចុះថ្លៃមួយភាគដប់" }),
        link_item,
      })),
    );

    api.get("/customer/prize/history", (c) => {
      const { id } = backend.account(c);
      const filter = c.req.query("filter[purchase_for]");
      // The second filter compares two booleans. "me" keeps the cards bought for oneself, any
      // other value keeps those for someone else, and no value keeps both.
      const own = state.purchases
        .filter(({ buyer }) => buyer.id === id)
        .filter(({ receiver }) => !filter || (receiver.id === id) === (filter === "me"));
      // `gift` still holds the buyer's account, so its fields are picked one by one and not spread
      // into the answer.
      return paged(c, own, 10, {}, ({ receiver, name, amount, image, date, ...gift }) => ({
        gift_card_name: say(c, name),
        gift_card_image: image,
        date,
        amount: money(amount),
        friend_name: receiver.id === id ? "" : receiver.user.fullname,
        additional: { message: gift.message, image: gift.hasOwnPicture ? image : null },
      }));
    });

    // Completes a purchase, so it must run once for each, and only when the money is settled. The
    // new card takes the purchase's id and starts unused. Both lists get their newest entry at the
    // front.
    const give = (purchase: Purchase) => {
      const { id, buyer, receiver, name, amount, image, message = "" } = purchase;
      state.purchases.unshift(purchase);
      const card: GiftCard = { id, name, image, amount, used: 0 };
      state.cards.of(receiver).unshift(card);
      // A card for oneself needs neither greeting nor message. The comparison is by reference,
      // which holds when no phone was given, as the receiver is then the buyer's own object.
      if (receiver === buyer) return;
      const from = buyer.user.fullname;
      // The card is already in the receiver's list, but the list holds this same object, so the
      // greeting shows up there too.
      card.greeting = { en: `From ${from}. ${message}`, km: `ពី ${from}។ ${message}` };
      writeTo(backend, receiver, {
        title: { en: "You got a gift card", km: "អ្នកទទួលបានកាតកាដូ" },
        body: {
          en: `${from} has sent you $${amount}. ${message}`,
          km: `${from} បានផ្ញើ ${amount} ដុល្លារជូនអ្នក។ ${message}`,
        },
        service_id: 1,
        store_id: 1,
        applink: "/applink/giftcard",
        image,
      });
    };
    // Ids that are not in `pending` are ignored. The map is keyed by strings because `order_id`
    // comes as one.
    backend.state(payments).whenPaid.set("for_gift_card", ({ order_id }) => {
      const purchase = state.pending.get(order_id);
      if (purchase) give(purchase);
    });

    // Other purchases go the same way: they are left to their own parts.
    api.post("/purchase/service", async (c, next) => {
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
      // Without a phone the buyer is the receiver. A number that belongs to no account fails here,
      // before anything is paid or stored.
      const receiver = phone
        ? found(accounts.withPhone(fullNumber(country_code, phone)), "Account")
        : buyer;
      // A picture of one's own arrives as a data URL and is handed to `keepData`. Any other image
      // is kept as sent, and gives the card a template's name only if it equals that template's
      // image exactly.
      const hasOwnPicture = !!body.image?.startsWith("data:");
      const template = state.templates.find(({ image }) => image === body.image);
      // The id starts at 8000 and grows with both lists. A wallet purchase raises the sum by one;
      // one paid by card raises it when made and again when paid. Nothing here is removed from
      // either list, so the sum never falls and ids don't repeat.
      const purchase: Purchase = {
        id: 8000 + state.pending.size + state.purchases.length,
        buyer,
        receiver,
        amount,
        message,
        name: template?.name ?? plainName,
        hasOwnPicture,
        image: hasOwnPicture ? pictures.keepData(body.image!) : (body.image ?? ""),
        date: clock.text().slice(0, 10),
      };
      // The wallet pays before `give` runs, so if that call throws, no card is created and nothing
      // is recorded.
      if (body.payment_type === "wallet") {
        payFromWallet(backend, buyer, amount, plainName);
        give(purchase);
      } else state.pending.set(String(purchase.id), purchase);
      return c.json({ data: { id: purchase.id } });
    });
  },
});
