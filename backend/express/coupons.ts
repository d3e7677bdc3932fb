/*
 * Finds a parcel coupon by its code and works out what it takes off a price.
 */
import type { Bilingual } from "../answers";
import { toCents } from "../money";

/** For parcels. */
const coupons = [
  {
    code: "PARCEL1",
    discount: "$1",
    amount: 1,
    description: { en: "A dollar off your parcels", km: "បញ្ចុះ ១ ដុល្លារ លើការផ្ញើអីវ៉ាន់" },
  },
  {
    code: "SEND20",
    discount: "20%",
    share: 0.2,
    description: { en: "20% off every parcel this week", km: "បញ្ចុះ ២០% រាល់ការផ្ញើអីវ៉ាន់សប្ដាហ៍នេះ" },
  },
] satisfies {
  code: string;
  discount: string;
  amount?: number;
  share?: number;
  description: Bilingual;
}[];

/**
 * Spaces around the code and its case don't matter, so " send20 " finds SEND20. Codes in the list
 * must be in capitals.
 */
export const findCoupon = (code: string) =>
  coupons.find((coupon) => coupon.code === code.trim().toUpperCase());

/** What a coupon takes off a price. */
export function discountOf(code: string | null | undefined, price: number) {
  // No code or an unknown one takes off 0. SEND20 on 12 gives 0 + 0.2 * 12 = 2.4.
  const coupon = code ? findCoupon(code) : undefined;
  return toCents((coupon?.amount ?? 0) + (coupon?.share ?? 0) * price);
}
