/*
 * Lists coupons by the status in the query. Active ones are those that orders are priced with, the
 * others come from the fixed list below, and all pass through `toCoupon` before the display fields
 * are added.
 */
import { paged, say } from "../answers";
import { feature } from "../Backend";
import { coupons } from "../menus/priceOrder";
import { toCoupon } from "./coupons";

const old = [
  { code: "NEWYEAR", title: { en: "$2 off over the holidays", km: "បញ្ចុះ $2 ថ្ងៃបុណ្យ" } },
  { code: "RAINYDAY", title: { en: "Free delivery in the rain", km: "ដឹកឥតគិតថ្លៃពេលភ្លៀង" } },
];

/** The coupons that everybody has. */
export default feature({
  start(backend) {
    backend.api.get("/customer/coupon/list", (c) => {
      backend.account(c);
      const status = c.req.query("filter[status]");
      // `old` is split by position: the first is used, the rest expired. A status without a key
      // here gives an empty list.
      const list = { active: coupons, used: old.slice(0, 1), expired: old.slice(1) }[status ?? ""];
      return paged(c, list ?? [], 10, {}, (coupon) => ({
        ...toCoupon(c, coupon),
        remain: status === "active" ? 3 : 0,
        expired_date: status === "active" ? "2027-12-31" : "2026-12-31",
        target_amount: "5.00",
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
