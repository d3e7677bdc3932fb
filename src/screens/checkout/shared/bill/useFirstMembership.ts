/*
 * Picks a membership when a price first arrives, reports it to the caller and stores its id for
 * the next time.
 */
import { useEffect, useEffectEvent } from "react";

import { AppStore, dispatch } from "@/core/store";
import * as OrderApplyVantraActions from "@/core/store/applyVantra";
import { sameId } from "@/core/utils/sameId";
import type { MembershipPlan, OrderEstimation } from "@/screens/store/shared/estimation";

export const rememberMembership = (plan: MembershipPlan) =>
  void dispatch(OrderApplyVantraActions.setOrderApplyVantra(String(plan.id)));

/** With the first estimate, applies the membership that the person used last, or else the first. */
export function useFirstMembership(
  estimation: OrderEstimation | undefined,
  onApply?: (plan: MembershipPlan) => void,
) {
  const applyFirst = useEffectEvent(() => {
    const plans = estimation?.available_vantra ?? [];
    const { vantra_id } = AppStore.getState().applyVantra;
    const plan = plans.find(({ id }) => sameId(id, vantra_id)) ?? plans[0];
    // An estimate without memberships leaves the remembered id untouched.
    if (!plan) return;
    onApply?.(plan);
    rememberMembership(plan);
  });
  const isPriced = !!estimation;
  // Depends on whether there is an estimate, not on its content, so a re-estimate doesn't override
  // a later choice.
  useEffect(() => {
    if (isPriced) applyFirst();
  }, [isPriced]);
}
