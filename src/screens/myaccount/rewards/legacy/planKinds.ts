/*
 * Flattens a badge's coupons, gift cards and plans into one list, tagging each offer with the kind
 * that usePlanRedemption sends along.
 */
import { entriesOf } from "@/core/api/answers";
import type { PlanKind } from "@/core/api/RewardApi";
import type { PlanOffer, RewardBadge } from "@/core/api/rewards";
import { isSet } from "@/core/utils/flags";

export interface Plan {
  offer: PlanOffer;
  redeemTo: PlanKind;
  badgeId: RewardBadge["id"];
  isLocked: boolean;
}

/** What a badge offers beside its items: coupons first, then gift cards and plans. */
export function plansOf(badge: RewardBadge): Plan[] {
  const { coupons, gift_cards, plans, id: badgeId, is_locked } = badge;
  // Each offer carries its badge's id and lock, since the flat list no longer tells where it came
  // from.
  const toPlans = (offers: PlanOffer[] | null | undefined, redeemTo: PlanKind) =>
    entriesOf(offers).map((offer) => ({ offer, redeemTo, badgeId, isLocked: isSet(is_locked) }));
  return [
    ...toPlans(coupons, "coupon"),
    ...toPlans(gift_cards, "gift-card"),
    ...toPlans(plans, "plan"),
  ];
}
