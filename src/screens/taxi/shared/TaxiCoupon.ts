import type { Coupon } from "@/screens/store/shared/estimation";

export interface TaxiCoupon extends Coupon {
  /** Not one that the estimate offered. */
  isManual?: boolean;
}
