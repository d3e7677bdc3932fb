/*
 * Sells memberships and answers which of them an account holds. Both ways to pay, straight from
 * the wallet or through a payment settled elsewhere under `for_vantra`, end in `subscribe`, which
 * puts a new entry at the front of the account's list. The history route and `plansOf` read that
 * same list, and `endOf` alone decides how long an entry lasts. Subscriptions point at the very
 * objects in `plans`, and `plansOf` relies on that.
 */
import type { Context } from "hono";

import type { Account } from "../Accounts";
import { byId, paged, say } from "../answers";
import { type Backend, feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { day } from "../Clock";
import payments from "../payments/payments";
import { balanceOf, payFromWallet } from "../wallet/wallet";

const plans = [
  {
    id: 1,
    name: "VANTRA Light",
    price: 1.99,
    description: { en: "For those who order now and then.", km: "សម្រាប់អ្នកដែលកុម្ម៉ង់ម្ដងម្កាល។" },
    available: true,
    features: [{ name: { en: "4 free deliveries a month", km: "ដឹកឥតគិតថ្លៃ ៤ ដងក្នុងមួយខែ" }, count: 4 }],
    discount: 0,
  },
  {
    id: 2,
    name: "VANTRA Plus",
    price: 4.99,
    description: {
      en: "For those who eat in the office every day.",
      km: "សម្រាប់អ្នកដែលញ៉ាំនៅការិយាល័យរាល់ថ្ងៃ។",
    },
    available: true,
    features: [
      { name: { en: "20 free deliveries a month", km: "ដឹកឥតគិតថ្លៃ ២០ ដងក្នុងមួយខែ" }, count: 20 },
      { name: { en: "5 % off in partner stores", km: "បញ្ចុះ ៥ % នៅហាងដៃគូ" }, count: undefined },
    ],
    /** Of what an order's items cost. */
    discount: 0.05,
  },
  {
    id: 3,
    name: "VANTRA Family",
    price: 9.99,
    description: { en: "", km: "" },
    available: false,
    features: [],
    discount: 0,
  },
];

type Plan = (typeof plans)[number];

interface Subscription {
  id: number;
  plan: Plan;
  at: number;
  /** How long it lasts, unless it is a month. */
  days?: number;
}

/**
 * The default applies whenever `days` is undefined, whether left out or passed on as such by
 * `subscribe`. The seeded entry from 12 days ago thus has 18 days left, and the one from 40 days
 * ago ended 10 days ago.
 */
const endOf = ({ at, days = 30 }: Subscription) => at + days * day;

/** The paid membership. */
const memberships = feature({
  // Account 1 starts with one running and one expired membership, all others with an empty list.
  seed: ({ clock }) => ({
    /** The newest first. */
    subscriptions: new ByAccount<Subscription[]>(({ id }) =>
      id === 1
        ? [
            { id: 2, plan: plans[1]!, at: clock.now - 12 * day },
            { id: 1, plan: plans[0]!, at: clock.now - 40 * day },
          ]
        : [],
    ),
  }),

  start(backend, { subscriptions }) {
    const { api, clock } = backend;

    api.get("/customer/vantra/plan", (c) => {
      backend.account(c);
      // A feature with a count of 4 goes out as used 0 and `remian` 4. One without a count leaves
      // both undefined, so JSON drops the two keys.
      return c.json({ data: plans.map((plan) => describePlan(c, plan)) });
    });
    api.get("/customer/vantra/history", (c) =>
      paged(c, backend.own(c, subscriptions), 10, {}, (subscription) => ({
        ...describePlan(c, subscription.plan),
        starts_at: clock.textOf(subscription.at).slice(0, 10),
        ends_at: clock.textOf(endOf(subscription)).slice(0, 10),
      })),
    );
    // Changes nothing: it looks the plan up and reports the wallet's balance, so an app can
    // compare it with the price before it subscribes.
    api.post("/customer/vantra/subscribe/check/:id", (c) => {
      const account = backend.account(c);
      byId(c, plans, "id", "Plan");
      return c.json({ wallet: balanceOf(backend, account) });
    });
    api.post("/customer/vantra/subscribe/:id", (c) => {
      const account = backend.account(c);
      const plan = byId(c, plans, "id", "Plan");
      // Payment comes first, so that an error thrown here skips `subscribe` and no membership
      // begins unpaid.
      payFromWallet(backend, account, plan.price, { en: plan.name, km: plan.name });
      subscribe(backend, account, plan.id);
      return c.json({ data: {} });
    });

    // For this kind of payment `order_id` carries the id of a plan, perhaps as text, hence the
    // conversion.
    backend.state(payments).whenPaid.set("for_vantra", ({ account, order_id }) => {
      subscribe(backend, account, Number(order_id));
    });
  },
});

export default memberships;

/** Lets a membership begin that is paid for. @param days How long it lasts, unless it is a month. */
export function subscribe(backend: Backend, account: Account, planId: number, days?: number) {
  const plan = plans.find(({ id }) => id === planId);
  const own = backend.state(memberships).subscriptions.of(account);
  // An unknown plan id adds nothing and raises no error. The new entry starts now even if another
  // still runs, so periods overlap rather than queue up. The id is the list's length plus one,
  // which stays unique as long as entries are only added.
  if (plan) own.unshift({ id: own.length + 1, plan, at: backend.clock.now, days });
}

/** A plan as apps read it, with what is left of it. */
export const describePlan = (c: Context, { description, features, ...plan }: Plan) => ({
  ...plan,
  description: say(c, description),
  features: features.map(({ name, count }) => ({
    name: say(c, name),
    used: count && 0,
    remian: count,
  })),
});

/** Those that the person can use now. */
export const plansOf = (backend: Backend, account: Account) => {
  const subscriptions = backend.state(memberships).subscriptions.of(account);
  // At the exact moment of its end a subscription no longer counts.
  const running = subscriptions.filter((one) => endOf(one) > backend.clock.now);
  // Going through `plans` gives each plan once, in catalogue order, even if several subscriptions
  // to it run at once. The comparison is by identity, so a copied plan object would not match.
  return plans.filter((plan) => running.some((one) => one.plan === plan));
};
