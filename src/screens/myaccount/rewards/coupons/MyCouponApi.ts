/*
 * Describes the person's coupons and fetches them one page at a time, filtered by status.
 */
import { listBody } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { request } from "@/core/api/request";

/**
 * Sent to the server as the filter, and also used as the labels of the tabs.
 */
export type CouponStatus = "active" | "used" | "expired";

/** A coupon that the person has, in the server's words. */
export interface MyCouponRecord {
  code: string;
  discount?: string | null;
  /** How often it can still be used. */
  remain?: number | string | null;
  expired_date?: string | null;
  /**
   * Shown on the card as it comes, without any formatting.
   */
  target_amount?: number | string | null;
  services?: string[] | null;
  stores?: string[] | null;
  menus?: string[] | null;
  description?: string | null;
}

export const MyCouponApi = {
  // Without a page number, the first page is fetched.
  fetchCoupon: async (
    { page = 1, status }: { page?: number; status: CouponStatus },
    signal?: AbortSignal,
  ) =>
    listBody(
      await request.get<ApiEnvelope<MyCouponRecord[]>>("/api/v1/customer/coupon/list", {
        query: { "filter[status]": status, page },
        signal,
      }),
    ),
};
