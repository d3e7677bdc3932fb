/*
 * Declares the screens of gift cards, donations, invitations and Vantra: which params each one
 * takes, and what its header shows. The params interface is the base for both uses, the app-wide
 * navigation types and the table of routes, so a screen is added to the interface and to the table
 * together. Most entries need just a title key; the others build their header through options.
 */
import { CircularBack } from "@/components/HeaderBack";
import { HeaderText } from "@/components/HeaderText";
import type { Routes } from "@/core/navigation";

interface GiftCardParams {
  /**
   * Undefined means that the screen is opened without params.
   */
  GiftCardScreen: undefined;
  GiftCardHistoryScreen: undefined;
  GiftCardDetailScreen: undefined;
  GiftCardClaimWithCodeScreen: undefined;
  GiftCardForSaleListScreen: undefined;
  GiftCardTemplateListScreen: undefined;
  GiftCardForSaleDetailScreen: undefined;
  GiftCardBuyScreen: undefined;
  DonationHomeScreen: undefined;
  /** With `doneeId` alone, the screen loads the rest itself. */
  DonationScreen:
    | { donee: object; payments: object[]; cards: object[] }
    | { doneeId: number | string };
  DoneeListScreen: undefined;
  InviteFriendScreen: undefined;
  InviteFiendsListScreen: undefined;
  InviteFiendScanQrCodeScreen: undefined;
  /**
   * The title is optional, and so are the params as a whole.
   */
  VantraHistoryScreen: { title?: string } | undefined;
  VantraNewSubscriptionScreen: undefined;
  VantraNewSubscriptionSuccessScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    // Merges these screens into React Navigation's global list, by which useNavigation checks
    // names and params without a type argument.
    interface RootParamList extends GiftCardParams {}
  }
}

export const routes: Routes<GiftCardParams> = {
  GiftCardScreen: { title: "gift_card" },
  GiftCardHistoryScreen: { title: "gift_card_history" },
  GiftCardDetailScreen: { title: "gift_details" },
  GiftCardClaimWithCodeScreen: { title: "add_gift_card" },
  GiftCardForSaleListScreen: { title: "buy_gift_card" },
  GiftCardTemplateListScreen: { title: "buy_gift_card" },
  GiftCardForSaleDetailScreen: { title: "buy_gift_card_detail" },
  GiftCardBuyScreen: { title: "buy_gift_card" },
  DonationHomeScreen: {
    options: {
      // A component in place of a title, as this header needs its own weight and capitals.
      headerTitle: () => (
        <HeaderText code="charity_n_donation" fontWeight="bold" textTransform="uppercase" />
      ),
    },
  },
  DonationScreen: { options: { headerTransparent: true, headerLeft: () => <CircularBack /> } },
  DoneeListScreen: {
    options: {
      headerTitle: () => <HeaderText code="charity_n_donation" fontWeight="bold" />,
    },
  },
  InviteFriendScreen: { title: "invite_friends" },
  InviteFiendsListScreen: { title: "invited_friends" },
  InviteFiendScanQrCodeScreen: { title: "invite_friends" },
  VantraHistoryScreen: {
    // Options are a function here because the title depends on the params of the opened route.
    // Only a missing title gives way to the fallback; an empty one would stay empty.
    options: ({ route }) => ({
      headerTitle: () => <HeaderText>{route.params?.title ?? "VANTRA"}</HeaderText>,
    }),
  },
  VantraNewSubscriptionScreen: { title: "subscribe_new_vantra" },
  VantraNewSubscriptionSuccessScreen: {},
};
