/*
 * Joins the membership chooser, the bill and the coupon block for a store's order. The estimate
 * supplies the plans and the offered coupons, while the parent says which plan and coupon are
 * applied. Coupon presses go straight to the parent's handlers. Membership presses also change
 * state outside the parent, so both have to stay in step.
 */
import { View } from "react-native";

import { dispatch } from "@/core/store";
import * as OrderApplyVantraActions from "@/core/store/applyVantra";
import { sameId } from "@/core/utils/sameId";
import type { Coupon, MembershipPlan, OrderEstimation } from "@/screens/store/shared/estimation";

import { CouponBlock } from "./CouponBlock";
import { EstimationBill } from "./EstimationBill";
import { rememberMembership } from "./useFirstMembership";
import { VantraChooser } from "./VantraChooser";

interface Props {
  estimation: OrderEstimation;
  loading?: boolean;
  /** Its amounts are former ones. */
  isPale?: boolean;
  tip?: string;
  coupon?: Coupon;
  /**
   * Only stops new coupons from being applied. One that is passed in coupon still shows in the
   * bill.
   */
  hideCoupon?: boolean;
  hideVantra?: boolean;
  onApplyCouponPress?(): void;
  onRemoveCouponPress?(): void;
  onCouponApplied?(coupon: Coupon): void;
  onDetailVantra?(plan: MembershipPlan): void;
  onApplyVantra?(plan: MembershipPlan): void;
  onRemoveApplyVantra?(): void;
  vantraApplied?: MembershipPlan;
}

/**
 * Stands in for coupon handlers that aren't passed, since CouponBlock requires all three.
 */
const ignore = () => {};

/** The bill of a store's order, with the coupon and the membership that lower it. */
export function StoreEstimationSummary({
  estimation,
  loading = false,
  isPale,
  tip,
  coupon,
  hideCoupon = false,
  hideVantra = false,
  onApplyCouponPress = ignore,
  onRemoveCouponPress = ignore,
  onCouponApplied = ignore,
  onDetailVantra,
  onApplyVantra,
  onRemoveApplyVantra,
  vantraApplied,
}: Props) {
  const plans = estimation.available_vantra;

  return (
    <View className="gap-4">
      {!hideVantra && plans.length > 0 && (
        <VantraChooser
          plans={plans}
          applied={vantraApplied}
          onDetail={onDetailVantra}
          onToggle={(plan) => {
            // One press handler both applies and removes. With plan 3 applied, a press on 5
            // applies 5 without calling onRemoveApplyVantra first, and a press on 3 removes it.
            if (!sameId(plan.id, vantraApplied?.id)) {
              onApplyVantra?.(plan);
              rememberMembership(plan);
            } else {
              onRemoveApplyVantra?.();
              // The applied plan is also kept in the app's store, so telling the parent isn't
              // enough. This runs even when no remove handler was passed.
              dispatch(OrderApplyVantraActions.clearOrderApplyVantra());
            }
          }}
        />
      )}
      <EstimationBill estimation={estimation} isPale={isPale} tip={tip}>
        <CouponBlock
          coupon={coupon}
          offered={estimation.coupons}
          isFixed={hideCoupon}
          loading={loading}
          onApplyCouponPress={onApplyCouponPress}
          onRemoveCouponPress={onRemoveCouponPress}
          onCouponApplied={onCouponApplied}
        />
      </EstimationBill>
    </View>
  );
}
