import type { Context } from "hono";

import { type Bilingual, fail, say } from "../answers";
import { feature } from "../Backend";
import { findCoupon } from "../stores/coupons";

/** Checks the codes that people type. */
export default feature({
  start(backend) {
    backend.api.get("/customer/coupon/:code/service/:service/store/:store", (c) => {
      const { code } = c.req.param();
      const coupon = findCoupon(backend, backend.account(c), code);
      if (!coupon) fail(404, { en: `There is no coupon ${code}.`, km: `មិនមានគូប៉ុង ${code} ទេ។` });
      return c.json({ data: toCoupon(c, coupon) });
    });
  },
});

/** A coupon as the app reads it. */
export const toCoupon = (
  c: Context,
  { code, title, endsOn = "2026-12-31" }: { code: string; title: Bilingual; endsOn?: string },
) => ({
  code,
  discount: code === "FREERIDE" ? say(c, { en: "Free", km: "ឥតគិតថ្លៃ" }) : "20%",
  apply_on: say(c, { en: "Delivery All", km: "ដឹកជញ្ជូនទាំងអស់" }),
  description: say(c, title),
  expired_date: endsOn.split("-").reverse().join("/"),
  usage: say(c, { en: "Once a day", km: "មួយដងក្នុងមួយថ្ងៃ" }),
});
