import type { Account } from "../Accounts";
import { byId, paged } from "../answers";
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
    description: "For those who order now and then.",
    available: true,
    features: [{ name: "4 free deliveries a month", count: 4 }],
    discount: 0,
  },
  {
    id: 2,
    name: "VANTRA Plus",
    price: 4.99,
    description: "For those who eat in the office every day.",
    available: true,
    features: [
      { name: "20 free deliveries a month", count: 20 },
      { name: "5 % off in partner stores", count: undefined },
    ],
    /** Of what an order's items cost. */
    discount: 0.05,
  },
  {
    id: 3,
    name: "VANTRA Family",
    price: 9.99,
    description: "",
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

const endOf = ({ at, days = 30 }: Subscription) => at + days * day;

/** The paid membership. */
const memberships = feature({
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
      return c.json({ data: plans });
    });
    api.get("/customer/vantra/history", (c) =>
      paged(c, backend.own(c, subscriptions), 10, {}, ({ plan, ...period }) => ({
        name: plan.name,
        description: plan.description,
        starts_at: clock.textOf(period.at).slice(0, 10),
        ends_at: clock.textOf(endOf({ plan, ...period })).slice(0, 10),
        features: plan.features.map(({ name, count }) => ({
          name,
          used: count && 0,
          remian: count,
        })),
      })),
    );
    api.post("/customer/vantra/subscribe/check/:id", (c) => {
      const account = backend.account(c);
      byId(c, plans, "id", "Plan");
      return c.json({ wallet: balanceOf(backend, account) });
    });
    api.post("/customer/vantra/subscribe/:id", (c) => {
      const account = backend.account(c);
      const plan = byId(c, plans, "id", "Plan");
      payFromWallet(backend, account, plan.price, { en: plan.name, km: plan.name });
      subscribe(backend, account, plan.id);
      return c.json({ data: {} });
    });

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
  if (plan) own.unshift({ id: own.length + 1, plan, at: backend.clock.now, days });
}

/** Those that the person can use now. */
export const plansOf = (backend: Backend, account: Account) => {
  const subscriptions = backend.state(memberships).subscriptions.of(account);
  const running = subscriptions.filter((one) => endOf(one) > backend.clock.now);
  return plans.filter((plan) => running.some((one) => one.plan === plan));
};
