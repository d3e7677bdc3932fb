import type { Context } from "hono";

import { fail, say } from "../answers";
import { type Backend, feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { coupons } from "../menus/priceOrder";

interface GiftCard {
  id: number;
  from: string;
  remain: number;
}

const memberships = [
  {
    id: 1,
    name: { en: "VANTRA Plus", km: "VANTRA Plus" },
    description: {
      en: "Free delivery, and 5% off food",
      km: "ដឹកជញ្ជូនឥតគិតថ្លៃ និងបញ្ចុះ 5% លើអាហារ",
    },
    delivery: 1,
    food: 0.05,
  },
  {
    id: 2,
    name: { en: "VANTRA Food", km: "VANTRA Food" },
    description: { en: "10% off food", km: "បញ្ចុះ 10% លើអាហារ" },
    delivery: 0,
    food: 0.1,
  },
];

/** What the person may use to pay less. */
const benefits = feature({
  seed: () => ({
    giftCards: new ByAccount(({ id }): GiftCard[] =>
      id === 1 ? [{ id: 1, from: "Sok Dara", remain: 10 }] : [],
    ),
    memberships: new ByAccount(({ id }) => (id === 1 ? memberships : [])),
  }),

  start({ api }) {
    api.get("/customer/coupon/:code/service/:service/store/:store", (c) => {
      const code = c.req.param("code").trim().toUpperCase();
      const coupon = coupons.find((one) => one.code === code);
      if (!coupon) fail(404, { en: `There is no coupon ${code}.`, km: `មិនមានគូប៉ុង ${code} ទេ។` });
      return c.json({ data: toCoupon(c, coupon) });
    });
  },
});

export default benefits;

/** A coupon as the app reads it. */
export const toCoupon = (c: Context, { code, title }: (typeof coupons)[number]) => ({
  code,
  discount: code === "WELCOME" ? "20%" : say(c, { en: "Free", km: "ឥតគិតថ្លៃ" }),
  apply_on: "Delivery All",
  description: say(c, title),
  expired_date: "31/12/2027",
  usage: say(c, { en: "Once a day", km: "មួយដងក្នុងមួយថ្ងៃ" }),
});

export const giftCardsOf = (c: Context, backend: Backend) =>
  backend
    .own(c, backend.state(benefits).giftCards)
    .filter(({ remain }) => remain > 0)
    .map(({ id, from, remain }) => ({
      id,
      name: say(c, { en: "Birthday gift", km: "កាដូខួបកំណើត" }),
      description: say(c, { en: `From ${from}`, km: `ពី ${from}` }),
      image: backend.pictures.icon("🎁"),
      remain,
    }));

export const membershipsOf = (c: Context, backend: Backend) =>
  backend.own(c, backend.state(benefits).memberships).map((plan) => ({
    id: plan.id,
    name: say(c, plan.name),
    description: say(c, plan.description),
    features: [
      {
        name: say(c, { en: "Food", km: "អាហារ" }),
        description: say(c, plan.description),
        used: 3,
        remian: 27,
        menus: [
          { name: say(c, { en: "All dishes", km: "មុខម្ហូបទាំងអស់" }), type: "include" },
          { name: say(c, { en: "Drinks over $5", km: "ភេសជ្ជៈលើសពី $5" }), type: "exclude" },
        ],
      },
    ],
  }));
