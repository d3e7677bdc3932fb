/*
 * Ties the name of each reward screen to its parameters and to the module that draws it.
 * `RewardsParams` is where the types begin: `Routes<RewardsParams>` checks the table against it,
 * and the global declaration hands it to React Navigation, so that calls to `navigate` are checked
 * too. The table loads its screens by dynamic `import()`, so a module isn't evaluated until its
 * function is called. A new screen takes an entry in the type and one in the table.
 */
import { CircularBack, HeaderBack } from "@/components/buttons/HeaderBack";
import { HeaderText } from "@/components/text/HeaderText";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { PlanKind } from "@/core/api/RewardApi";
import type {
  CouponReward,
  PlanOffer,
  PointRate,
  RedeemCompany,
  RedeemHistoryEntry,
  RewardItemRecord,
} from "@/core/api/rewards";
import type { Routes } from "@/core/navigation";
import type { Donee } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

export interface RewardsParams {
  /** The points are asked for anew on every return. */
  MyPointsScreen: { reloadPoint?: boolean } | undefined;
  /**
   * The `undefined` in such a union lets the screen be opened by name alone, so it has to manage
   * without `rate`.
   */
  PointRedeemScreen: { rate?: PointRate } | undefined;
  /**
   * Nothing here but `is_locked` may be left out: a link that knows only an id can't open this
   * page.
   */
  PointDetailScreen: {
    item: PlanOffer;
    badgeId: Id;
    redeemTo: PlanKind;
    is_locked?: boolean;
  };
  PointProgramScreen: undefined;
  /**
   * The type doesn't rule out a mix: both ids and `item` may come together, or none of them, so
   * the screen can't count on exactly one.
   */
  ItemsDetailScreen:
    | {
        /** Shows an item that can be redeemed, */
        rewardId?: Id;
        /** or one that was. */
        redeemId?: Id;
        /** Offers to redeem it. */
        type?: "PressDetail";
        /** In place of both ids. */
        item?: RewardItemRecord;
      }
    | undefined;
  MyCouponScreen: undefined;
  MyRewardScreen: undefined;
  RewardHistoryScreen:
    | {
        /**
         * A position and not a name: whoever reorders the tabs also changes what callers with a
         * fixed number open, such as the 1 that the wallet's test expects.
         */
        activeTabIndex?: number;
        /** Leaving leads to the hub, whatever was open before. */
        backHome?: boolean;
      }
    | undefined;
  PointHistoryScreen: { activeTabIndex?: number } | undefined;
  RedeemToCouponScreen: undefined;
  /**
   * Without `data` the page still opens, but its button stays disabled; a test holds it to that.
   */
  RedeemToCouponDetailScreen: { data?: CouponReward } | undefined;
  /**
   * Takes the whole entry and not its id, so the caller must already have loaded the history.
   */
  CouponDetailScreen: { data: RedeemHistoryEntry };
  RedeemToLuckyDrawScreen: undefined;
  RedeemToLuckyDrawDetailScreen: undefined;
  LuckyDrawTicketDetailScreen: { data: RedeemHistoryEntry };
  LuckyDrawWinnerDetailScreen: { data: RedeemHistoryEntry };
  RedeemToItemScreen: undefined;
  ItemRedemptionDetailScreen: {
    rewardId: Id;
    /** Leaving leads to the hub, whatever was open before. */
    backToHome?: boolean;
  };
  /**
   * The company is needed beside the item, because the same item at another company counts as
   * another purchase.
   */
  RedeemToItemDetailScreen: {
    item: RewardItemRecord;
    company: RedeemCompany;
    badgeId?: Id;
    /** The offer is a coupon. */
    coupon?: boolean;
  };
  RedeemToBadgeScreen: undefined;
  RedeemToWalletScreen: { rate?: PointRate } | undefined;
  RedeemToDonationScreen: undefined;
  RedeemToDonationDetailScreen: { donee: Donee };
  DonatedDetailScreen: { data: RedeemHistoryEntry };
  RewardFAQScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    // Interfaces of one name merge, so these screens join those declared elsewhere for the app. A
    // name declared twice with different parameters is a type error.
    interface RootParamList extends RewardsParams {}
  }
}

/** For pages that begin with a picture. */
const overPicture = { headerTransparent: true, headerLeft: () => <CircularBack /> };

export const routes: Routes<RewardsParams> = {
  MyPointsScreen: { screen: () => import("./legacy/MyPointsScreen") },
  PointRedeemScreen: {
    screen: () => import("./legacy/PointRedeemScreen"),
    isWide: true,
    options: {
      headerTransparent: true,
      // The header is transparent, so the arrow lies on the page itself and gets its colour here.
      headerLeft: () => <HeaderBack color={BaseTheme.colors.white} />,
    },
  },
  PointDetailScreen: {
    screen: () => import("./legacy/PointDetailScreen"),
    title: "reward_detail_title",
    options: { headerLeft: () => <HeaderBack /> },
  },
  PointProgramScreen: {
    screen: () => import("./legacy/PointProgramScreen"),
    title: "reward_program",
  },
  ItemsDetailScreen: {
    screen: () => import("./legacy/ItemsDetailScreen"),
    options: {
      // A component in place of `title`, as that is how the size of 18 gets in.
      headerTitle: () => <HeaderText code="item_detail_screen" fontSize={18} />,
    },
  },
  MyCouponScreen: { screen: () => import("./coupons/MyCouponScreen"), title: "my_coupon" },
  MyRewardScreen: { screen: () => import("./hub/MyRewardLayout") },
  RewardHistoryScreen: { screen: () => import("./history/RewardHistoryScreen") },
  PointHistoryScreen: { screen: () => import("./history/PointHistoryScreen") },
  RedeemToCouponScreen: {
    screen: () => import("./offers/RedeemToCouponScreen"),
    title: "redeem_coupon",
  },
  RedeemToCouponDetailScreen: {
    // `overPicture` is one object shared by six screens; a change to it reaches them all, so a
    // screen with other wishes needs options of its own.
    screen: () => import("./redeem/RedeemToCouponDetailScreen"),
    options: overPicture,
  },
  CouponDetailScreen: {
    screen: () => import("./history/CouponDetailScreen"),
    options: overPicture,
  },
  RedeemToLuckyDrawScreen: { screen: () => import("./EmptyScreen") },
  RedeemToLuckyDrawDetailScreen: {
    screen: () => import("./redeem/RedeemToLuckyDrawDetailScreen"),
    options: overPicture,
  },
  LuckyDrawTicketDetailScreen: {
    screen: () => import("./history/LuckyDrawTicketDetailScreen"),
    title: "ur_entry_ticket",
  },
  LuckyDrawWinnerDetailScreen: {
    screen: () => import("./history/LuckyDrawWinnerDetailScreen"),
    title: "awarded_vouchers",
  },
  RedeemToItemScreen: {
    screen: () => import("./offers/RedeemToItemScreen"),
    title: "redeem_item",
  },
  ItemRedemptionDetailScreen: {
    screen: () => import("./history/ItemRedemptionDetailScreen"),
    options: overPicture,
  },
  RedeemToItemDetailScreen: {
    screen: () => import("./redeem/RedeemToItemDetailScreen"),
    options: overPicture,
  },
  RedeemToBadgeScreen: { screen: () => import("./EmptyScreen") },
  RedeemToWalletScreen: { screen: () => import("./legacy/RedeemToWalletScreen") },
  RedeemToDonationScreen: { screen: () => import("./offers/RedeemToDonationScreen") },
  RedeemToDonationDetailScreen: {
    screen: () => import("./redeem/RedeemToDonationDetailScreen"),
    options: overPicture,
  },
  DonatedDetailScreen: { screen: () => import("./history/DonatedDetailScreen") },
  RewardFAQScreen: { screen: () => import("./hub/RewardFAQScreen") },
};
