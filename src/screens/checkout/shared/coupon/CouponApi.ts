/*
 * Asks the server about a coupon code, for a store's order or for a trip, and turns both kinds of
 * answer into a coupon or an error through couponOf. Callers therefore handle a refusal like a
 * failed request.
 */
import { type as shape, string } from "superstruct";

import { parse, recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";
import type { Coupon } from "@/screens/store/shared/estimation";

interface Answer {
  data?: Coupon;
  /** 404 for a code that the server doesn't know. */
  code?: number | string;
  message?: string;
}

interface OrderToCheck {
  couponCode: string;
  serviceId: Id;
  storeId: Id;
  total?: number;
  /**
   * Sent as one text: 3 and 8 become "[3,8]", and an empty list becomes "[]".
   */
  items?: Id[];
  delivery_method?: string;
}

function couponOf({ data, code, message }: Answer): Coupon {
  // The refusal stands in the answer's body, as a number or as text, so it has to be turned into
  // an error here, before the data is checked.
  if (Number(code) === 404) throw new Error(message);
  parse(shape({ code: string() }), data);
  return recordOf<Coupon>(data);
}

/** Checks codes that the person types. */
export const CouponApi = {
  verifyForDelivery: async (
    { couponCode, serviceId, storeId, total, items, delivery_method }: OrderToCheck,
    signal?: AbortSignal,
  ) =>
    couponOf(
      await request.get<Answer>(
        `/api/v1/customer/coupon/${segment(couponCode)}/service/${segment(serviceId)}/store/${segment(storeId)}`,
        {
          query: { total, items: items && `[${items.join(",")}]`, delivery_method },
          dropEmpty: true,
          signal,
        },
      ),
    ),

  /** For a ride or a parcel. */
  validateCoupon: async (
    { coupon_code, vehicle_id, group_id }: { coupon_code: string; vehicle_id?: Id; group_id?: Id },
    kind: "ride" | "express",
    signal?: AbortSignal,
  ) => {
    // The id is an optional part of the path: vehicle/7/ride with one, vehicle/ride without.
    const vehicle = vehicle_id ? `${segment(vehicle_id)}/` : "";
    const path = `/api/v1/customer/coupon/${segment(coupon_code)}/vehicle/${vehicle}${kind}`;
    return couponOf(await request.get<Answer>(path, { query: { group_id }, signal }));
  },
};
