import { HeaderBack } from "@/components/HeaderBack";
import { HeaderText } from "@/components/HeaderText";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { Routes } from "@/core/navigation";

export interface RewardsParams {
  MyPointsScreen: undefined;
  PointRedeemScreen: undefined;
  PointDetailScreen: undefined;
  PointProgramScreen: undefined;
  ItemsDetailScreen: undefined;
  MyCouponScreen: undefined;
  MyRewardScreen: undefined;
  RewardHistoryScreen: undefined;
  PointHistoryScreen: undefined;
  RedeemToCouponScreen: undefined;
  RedeemToCouponDetailScreen: { data: object };
  CouponDetailScreen: undefined;
  RedeemToLuckyDrawScreen: undefined;
  RedeemToLuckyDrawDetailScreen: undefined;
  LuckyDrawTicketDetailScreen: undefined;
  LuckyDrawWinnerDetailScreen: undefined;
  RedeemToItemScreen: undefined;
  ItemRedemptionDetailScreen: undefined;
  RedeemToItemDetailScreen: undefined;
  RedeemToBadgeScreen: undefined;
  RedeemToWalletScreen: undefined;
  RedeemToDonationScreen: undefined;
  RedeemToDonationDetailScreen: undefined;
  DonatedDetailScreen: undefined;
  RewardFAQScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RewardsParams {}
  }
}

export const routes: Routes<RewardsParams> = {
  MyPointsScreen: {},
  PointRedeemScreen: {
    options: {
      headerTransparent: true,
      headerLeft: () => <HeaderBack color={BaseTheme.colors.white} />,
    },
  },
  PointDetailScreen: {
    title: "reward_detail_title",
    options: { headerLeft: () => <HeaderBack /> },
  },
  PointProgramScreen: { title: "reward_program" },
  ItemsDetailScreen: {
    options: {
      headerTitle: () => <HeaderText code="item_detail_screen" fontSize={18} />,
    },
  },
  MyCouponScreen: { title: "my_coupon" },
  MyRewardScreen: {},
  RewardHistoryScreen: {},
  PointHistoryScreen: {},
  RedeemToCouponScreen: {},
  RedeemToCouponDetailScreen: { options: { headerTransparent: true } },
  CouponDetailScreen: { options: { headerTransparent: true } },
  RedeemToLuckyDrawScreen: {},
  RedeemToLuckyDrawDetailScreen: { options: { headerTransparent: true } },
  LuckyDrawTicketDetailScreen: { title: "ur_entry_ticket" },
  LuckyDrawWinnerDetailScreen: { title: "awarded_vouchers" },
  RedeemToItemScreen: {},
  ItemRedemptionDetailScreen: { options: { headerTransparent: true } },
  RedeemToItemDetailScreen: { options: { headerTransparent: true } },
  RedeemToBadgeScreen: {},
  RedeemToWalletScreen: {},
  RedeemToDonationScreen: {},
  RedeemToDonationDetailScreen: { options: { headerTransparent: true } },
  DonatedDetailScreen: {},
  RewardFAQScreen: {},
};
