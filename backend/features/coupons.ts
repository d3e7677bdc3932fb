/*
 * Looks a typed code up among the coupons for orders and describes it in the caller's language.
 * `toCoupon` is exported, so other lists can show a coupon alike.
 */
import type { Context } from "hono";

import { fail, say } from "../answers";
import { feature } from "../Backend";
import { coupons } from "../menus/priceOrder";

/** Checks the codes that people type. */
export default feature({
  start({ api }) {
    api.get("/customer/coupon/:code/service/:service/store/:store", (c) => {
      // " welcome" becomes "WELCOME"; the comparison below is exact and needs this. Service and
      // store aren't read, so the answer is the same for all of them.
      const code = c.req.param("code").trim().toUpperCase();
      const coupon = coupons.find((one) => one.code === code);
      if (!coupon) fail(404, { en: `There is no coupon ${code}.`, km: `មិនមានគូប៉ុង ${code} ទេ។` });
      return c.json({ data: toCoupon(c, coupon) });
    });
  },
});

/** A coupon as the app reads it. */
export const toCoupon = (
  c: Context,
  { code, title }: Pick<(typeof coupons)[number], "code" | "title">,
) => ({
  code,
  discount: code === "WELCOME" ? "20%" : say(c, { en: "Free", km: "ឥតគិតថ្លៃ" }),
  apply_on: "Delivery All",
  description: say(c, title),
  expired_date: "31/12/2027",
  usage: say(c, { en: "Once a day", km: "មួយដងក្នុងមួយថ្ងៃ" }),
});
