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

/** The paid membership. */
const memberships = feature({
  seed: ({ clock }) => ({
    subscriptions: new ByAccount<{ id: number; plan: Plan; at: number }[]>(({ id }) =>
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
    const planOf = (id: string) => plans.find((plan) => String(plan.id) === id);
    const subscribe = (account: Account, plan: Plan) => {
      const own = subscriptions.of(account);
      own.unshift({ id: own.length + 1, plan, at: clock.now });
    };

    api.get("/customer/vantra/plan", (c) => {
      backend.account(c);
      return c.json({ data: plans });
    });
    api.get("/customer/vantra/history", (c) =>
      paged(c, backend.own(c, subscriptions), 10, {}, ({ plan, at }) => ({
        name: plan.name,
        description: plan.description,
        starts_at: clock.textOf(at).slice(0, 10),
        ends_at: clock.text(at - clock.now + 30 * day).slice(0, 10),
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
      subscribe(account, plan);
      return c.json({ data: {} });
    });

    backend.state(payments).whenPaid.set("for_vantra", ({ account, order_id }) => {
      const plan = planOf(order_id);
      if (plan) subscribe(account, plan);
    });
  },
});

export default memberships;

/** Those that the person can use now. */
export const plansOf = (backend: Backend, account: Account) => {
  const subscriptions = backend.state(memberships).subscriptions.of(account);
  const running = subscriptions.filter(({ at }) => at + 30 * day > backend.clock.now);
  return plans.filter((plan) => running.some((one) => one.plan === plan));
};
