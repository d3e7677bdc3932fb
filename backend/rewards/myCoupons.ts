/*
 * Answers a customer's request for coupons, chosen by the status in the query. Active and used
 * ones come from the coupons of the orders, and account 1 also gets two fixed ones from the past.
 * Each coupon is then filled up with the fields that apps read.
 */
import { paged, say } from "../answers";
import { feature } from "../Backend";
import { couponsOf, toCoupon, usedCouponsOf } from "../orders/coupons";

const old = [
  { code: "NEWYEAR", title: { en: "$2 off over the holidays", km: "បញ្ចុះ $2 ថ្ងៃបុណ្យ" } },
  { code: "RAINYDAY", title: { en: "Free delivery in the rain", km: "ដឹកឥតគិតថ្លៃពេលភ្លៀង" } },
];

/** The coupons that people have, and had. */
export default feature({
  start(backend) {
    backend.api.get("/customer/coupon/list", (c) => {
      const account = backend.account(c);
      const status = c.req.query("filter[status]");
      const past = account.id === 1 ? old : [];
      // Position decides: for account 1, NEWYEAR falls under used and RAINYDAY under expired. A
      // missing status matches no list and is answered with an empty one.
      const list = {
        active: couponsOf(backend, account),
        used: [...usedCouponsOf(backend, account), ...past.slice(0, 1)],
        expired: past.slice(1),
      }[status ?? ""];
      return paged(c, list ?? [], 10, {}, (coupon) => ({
        ...toCoupon(c, coupon),
        remain: status !== "active" ? 0 : "isEarned" in coupon ? 1 : 3,
        expired_date: "endsOn" in coupon ? coupon.endsOn : "2026-12-31",
        target_amount: "$5.00",
        services: [
          say(c, { en: "Food", km: "អាហារ" }),
          say(c, { en: "Grocery", km: "ម៉ាត" }),
          say(c, { en: "Pharmacy", km: "ឱសថស្ថាន" }),
        ],
        stores: status === "active" ? ["Sreymom Noodle House", "Golden Rice", "Green Basket"] : [],
        menus: [],
      }));
    });
  },
});
