/*
 * Fits a chosen plan to the shared redemption hook; without a plan it isn't ready and has no
 * draft, name or price.
 */
import { RewardApi } from "@/core/api/RewardApi";

import { useRedemption } from "../redeem/useRedemption";
import type { Plan } from "./planKinds";

/** @param plan The one that was chosen, if any. */
export const usePlanRedemption = (plan?: Plan) =>
  useRedemption({
    kind: "plan",
    draft: plan && [plan.badgeId, plan.redeemTo, plan.offer.id],
    name: plan?.offer.name,
    point: plan?.offer.point,
    isReady: !!plan,
    pause: 500,
    redeem(key) {
      // The assertion relies on redeem not being called while isReady is false.
      const { badgeId, redeemTo, offer } = plan!;
      return RewardApi.onRedeemBadgeTo({ badgeId, redeemTo, planId: offer.id }, key);
    },
  });
