import { HeaderBack } from "@/components/HeaderBack";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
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
      headerTitle: () => (
        <TextProximaSoft role="heading" fontSize={18} fontWeight="600">
          <TextI18n code="item_detail_screen" />
        </TextProximaSoft>
      ),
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
