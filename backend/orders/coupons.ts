import type { Context } from "hono";

import type { Account } from "../Accounts";
import { type Bilingual, fail, say } from "../answers";
import { type Backend, feature } from "../Backend";
import { day } from "../Clock";
import rewardRedemptions from "../rewards/rewardRedemptions";

interface Coupon {
  code: string;
  title: Bilingual;
  /** Only for those who have given points for it, and once. */
  isEarned?: boolean;
  discount(price: { subTotal: number; delivery: number }): number;
}

const fifthOff = ({ subTotal }: { subTotal: number }) => Math.min(3, subTotal * 0.2);
const coupons: Coupon[] = [
  {
    code: "WELCOME",
    title: { en: "20% off, up to $3", km: "បញ្ចុះ 20% រហូតដល់ $3" },
    discount: fifthOff,
  },
  {
    code: "FREERIDE",
    title: { en: "Free delivery", km: "ដឹកឥតគិតថ្លៃ" },
    isEarned: true,
    discount: ({ delivery }) => delivery,
  },
  {
    code: "NEXTMEAL",
    title: { en: "20% off, up to $3", km: "បញ្ចុះ 20% រហូតដល់ $3" },
    isEarned: true,
    discount: fifthOff,
  },
];

/** What the person got for points. */
const earnedBy = (backend: Backend, account: Account) =>
  backend
    .state(rewardRedemptions)
    .redemptions.of(account)
    .flatMap((one) => (one.kind === "coupon" ? [one] : []));

/** The coupons that the person can use now, with the last day of each. */
export function couponsOf(backend: Backend, account: Account) {
  const { clock } = backend;
  const earned = earnedBy(backend, account)
    .map((one) => ({ ...one, left: one.at + one.offer.days * day - clock.now }))
    .filter(({ isClaimed, left }) => !isClaimed && left > 0);
  return coupons.flatMap((coupon) => {
    if (!coupon.isEarned) return { ...coupon, endsOn: "2027-12-31" };
    const own = earned.find(({ code }) => code === coupon.code);
    return own ? { ...coupon, endsOn: clock.text(own.left).slice(0, 10) } : [];
  });
}

/** The coupons that the person has got for points and used. */
export const usedCouponsOf = (backend: Backend, account: Account) =>
  earnedBy(backend, account)
    .filter(({ isClaimed }) => isClaimed)
    .flatMap((one) => coupons.find(({ code }) => code === one.code) ?? []);

export const findCoupon = (backend: Backend, account: Account, code: string) =>
  couponsOf(backend, account).find((one) => one.code === code.trim().toUpperCase());

/** Marks a coupon that was good for one order as used, or gives it back after a cancellation. */
export function spendCoupon(backend: Backend, account: Account, code = "", isSpent = true) {
  const earned = earnedBy(backend, account).findLast(
    (one) => one.code === code.trim().toUpperCase() && !!one.isClaimed !== isSpent,
  );
  if (earned) earned.isClaimed = isSpent;
}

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
