/*
 * Shows the vouchers of the catalogue and sells them. The list gives each value a slug from
 * slugOf, and when the app sends one back, find turns it into the voucher and its price. A
 * purchase is checked first and then delivered, either right after the wallet has paid or when the
 * payment service reports the payment. Both ways run the same deliver, which puts the voucher at
 * the front of the account's list for the histories route.
 */
import { randomUUID } from "node:crypto";

import type { Context } from "hono";
import { z } from "zod";

import type { Account } from "../Accounts";
import { type Bilingual, fail, found, number, paged, read, say } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { cardsOf } from "../payments/paymentCards";
import payments, { gatewaysOf, purchaseId } from "../payments/payments";
import { categories, type Voucher, vouchers } from "./catalogue";
import { payFromWallet } from "./wallet";

/**
 * Refers to the entry in the catalogue itself, so the history shows the name and picture that
 * stand there.
 */
interface Bought {
  voucher: Voucher;
  amount: number;
  /** Empty for what went straight to an account. */
  code: string;
}

/**
 * The first 13 characters of a UUID are 8 hexadecimal digits, a hyphen and 4 more digits.
 */
const newCode = () => randomUUID().slice(0, 13).toUpperCase();

/**
 * Finds the voucher by identity, so it must be the object from the catalogue; a copy would give
 * -1.
 */
const slugOf = (voucher: Voucher, index: number) => `${vouchers.indexOf(voucher)}-${index}`;

function nameOf(c: Context, { unit }: Voucher, amount: number) {
  // Whole amounts stay short, as $5, while others get two decimals, as $4.50.
  const price = `$${Number.isInteger(amount) ? amount : amount.toFixed(2)}`;
  if (!unit) return say(c, { en: `${price} voucher`, km: `ប័ណ្ណ ${price}` });
  // 5 dollars at 86 for a dollar are named "430 diamonds". In Khmer the unit comes before the
  // count.
  const count = amount * unit.perDollar;
  return say(c, { en: `${count} ${unit.en}`, km: `${unit.km} ${count}` });
}

/**
 * A body without fields counts as an empty record, so buyers of a code needn't send any.
 */
const fields = z.record(z.string(), z.string()).default({});

/** Sells vouchers, as codes or straight to an account elsewhere. */
export default feature({
  // The samples pick vouchers by position, and their amounts match values of those entries.
  seed: () => ({
    /** The newest first. */
    bought: new ByAccount(({ id }: Account): Bought[] =>
      id === 1
        ? [
            { voucher: vouchers[1]!, amount: 10, code: "7F2C-91KD-44" },
            { voucher: vouchers[0]!, amount: 5, code: "" },
            { voucher: vouchers[6]!, amount: 25, code: "BODHI-2210-8841-QX" },
            { voucher: vouchers[4]!, amount: 4.5, code: "M3K0-NG77" },
          ]
        : [],
    ),
  }),

  start(backend, { bought }) {
    const { api, pictures } = backend;

    const show = (c: Context, voucher: Voucher) => ({
      name: say(c, voucher.name),
      description: say(c, voucher.description),
      image: pictures.icon(voucher.emoji),
    });
    const texts = (c: Context, list: Bilingual[]) => list.map((text) => say(c, text));

    api.get("/customer/voucher/categories", (c) =>
      c.json({
        data: Object.entries(categories).map(([slug, name]) => ({ slug, name: say(c, name) })),
      }),
    );

    api.get("/customer/vouchers", (c) => {
      const category = c.req.query("filter[category]");
      // Sent along with each page of the list, so the app can offer the ways of paying.
      const beside = {
        allowed_payment: { wallet: true },
        payments: gatewaysOf(backend, c),
        cards: cardsOf(backend, backend.account(c)),
      };
      // Without a category everything is listed; an unknown one gives an empty list.
      const list = vouchers.filter((one) => !category || one.category === category);
      return paged(c, list, 10, beside, (voucher) => ({
        ...show(c, voucher),
        badges: texts(c, voucher.badges),
        is_active: !voucher.isClosed,
        category: say(c, categories[voucher.category]),
        is_selected_value: !voucher.range,
        allowed_values: voucher.values.map(([value, former], index) => ({
          slug: slugOf(voucher, index),
          name: nameOf(c, voucher, value),
          value,
          original_value: former,
        })),
        min_value: voucher.range?.[0],
        max_value: voucher.range?.[1],
        is_direct: !!voucher.accountFields,
      }));
    });

    /** What a value's slug stands for. */
    function find(slug: string) {
      // "1-2" becomes 1 and 2. A part that is missing or no number finds nothing in the arrays, so
      // found gets undefined for it.
      const [voucher, value] = slug.split("-").map(Number);
      const record = found(vouchers[voucher!], "Voucher");
      // A value is a pair of price and former price, and only the price counts here.
      return { voucher: record, price: found(record.values[value!], "Voucher")[0] };
    }

    api.get("/customer/voucher/topup/fields", (c) => {
      // Vouchers that are delivered as a code have no fields, so the app gets an empty list.
      const { accountFields = {} } = find(c.req.query("slug") ?? "").voucher;
      return c.json({
        data: Object.entries(accountFields).map(([name, lable]) => ({
          name,
          lable: say(c, lable),
        })),
      });
    });

    /** Accounts elsewhere have six characters or more. */
    const findPlayer = (account: Record<string, string>) => {
      // Only the first value is looked at. "dragon88" gives Naga_drag, while an empty record or a
      // value under six characters gives undefined.
      const [name = ""] = Object.values(account);
      return name.length < 6 ? undefined : `Naga_${name.slice(0, 4)}`;
    };

    api.post("/customer/voucher/verify/account", async (c) => {
      const body = await read(c, { fields, slug: z.string() });
      // An account that isn't found is no error here: user is undefined and drops out of the JSON.
      return c.json({ data: { user: findPlayer(body.fields) } });
    });

    api.post("/customer/voucher/purchase", async (c) => {
      const account = backend.account(c);
      const {
        slug,
        amount,
        payment_gateway,
        fields: target,
      } = await read(c, {
        slug: z.string(),
        amount: number,
        payment_gateway: z.string(),
        fields,
      });
      const { voucher, price } = find(slug);
      // Without a range both bounds are the price, so the amount must match it exactly. With one,
      // the price from the slug plays no part.
      const [min, max] = voucher.range ?? [price, price];
      if (voucher.isClosed || amount < min || amount > max)
        fail(422, {
          en: "This voucher can't be bought for this amount.",
          km: "មិនអាចទិញប័ណ្ណនេះតាមចំនួនទឹកប្រាក់នេះបានទេ។",
        });
      // Checked again here, because nothing ties a purchase to an earlier call of the verify
      // route.
      if (voucher.accountFields && !findPlayer(target))
        fail(422, { en: "There is no such account.", km: "គ្មានគណនីនេះទេ។" });

      const id = purchaseId("V");
      // Keeps account, voucher and amount from this request, so it can run long after the answer.
      // The code is made only on delivery.
      const deliver = () =>
        bought
          .of(account)
          .unshift({ voucher, amount, code: voucher.accountFields ? "" : newCode() });
      if (payment_gateway) backend.state(payments).whenPaid.set(id, deliver);
      else {
        // The wallet pays before the delivery, so if this throws, nothing has been handed out.
        payFromWallet(backend, account, amount, voucher.name);
        deliver();
      }
      return c.json({ voucher_payment_id: id });
    });

    api.get("/customer/voucher/histories", (c) =>
      paged(c, backend.own(c, bought), 10, {}, ({ voucher, amount, code }) => ({
        ...show(c, voucher),
        amount,
        code,
      })),
    );
  },
});
