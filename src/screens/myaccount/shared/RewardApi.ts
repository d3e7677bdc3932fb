import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import { segment } from "@/core/api/encode";
import type { Id } from "@/core/utils/sameId";

export const RewardApi = {
  getCouponItemById: async (id: Id) =>
    ApiClient.get<{ data: object }>(
      `/api/v1/customer/point/reward/coupon/${segment(id)}`,
      await withAuthorization(),
    ),
};
