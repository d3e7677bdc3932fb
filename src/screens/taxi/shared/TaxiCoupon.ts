import type { Coupon } from "@/screens/checkout/shared/estimation";

export interface TaxiCoupon extends Coupon {
  /** Not one that the estimate offered. */
  isManual?: boolean;
}
