/*
 * Fetches one coupon of the rewards by its id, which goes into the path as an encoded segment, and
 * returns the answer's inner `data` through `recordOf`.
 */
import { recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export const RewardApi = {
  async getCouponItemById(id: Id, signal?: AbortSignal) {
    const path = `/api/v1/customer/point/reward/coupon/${segment(id)}`;
    const { data } = await request.get<{ data: object }>(path, { signal });
    return recordOf(data);
  },
};
