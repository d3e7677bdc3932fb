import { RewardApi } from "@/core/api/RewardApi";

import { useRedemption } from "../redeem/useRedemption";
import type { Plan } from "./planKinds";

/** @param plan The one that was chosen, if any. */
export const usePlanRedemption = (plan?: Plan) =>
  useRedemption({
    isReady: !!plan,
    pause: 500,
    redeem: () =>
      RewardApi.onRedeemBadgeTo({
        badgeId: plan!.badgeId,
        redeemTo: plan!.redeemTo,
        planId: plan!.offer.id,
      }),
  });
