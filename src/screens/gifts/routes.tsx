/*
 * Declares the gift, donation, invitation and membership screens: what params each one takes, and
 * how it is loaded and titled. GiftCardParams is the common source. It types the routes table and
 * is merged into React Navigation's global param list, so navigate calls are checked against it.
 * Adding a screen therefore means an entry in both the interface and the table, under the same
 * name.
 */
import { CircularBack } from "@/components/buttons/HeaderBack";
import { HeaderText } from "@/components/text/HeaderText";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import type { Routes } from "@/core/navigation";
import type { Donee } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import type { GiftCard, GiftCardOffer, OfferPage } from "./cards/PrizeApi";
import type { VantraPlan } from "./vantra/VantraApi";

/**
 * What the offer screens need besides the offer itself. The payment fields are picked from
 * OfferPage, so their types follow the API.
 */
interface OfferParams extends Pick<OfferPage, "allowed_payment" | "payment" | "cards"> {
  item: GiftCardOffer;
}

interface GiftCardParams {
  GiftCardScreen: undefined;
  GiftCardHistoryScreen: undefined;
  GiftCardDetailScreen: { data: GiftCard };
  GiftCardClaimWithCodeScreen: undefined;
  GiftCardForSaleListScreen: undefined;
  GiftCardTemplateListScreen: undefined;
  GiftCardForSaleDetailScreen: OfferParams;
  /**
   * The preset amounts are optional, so the screen can also be opened with nothing more than the
   * offer params.
   */
  GiftCardBuyScreen: OfferParams & { templates?: OfferPage["template_amount"] };
  DonationHomeScreen: undefined;
  /** With `doneeId` alone, the screen loads the rest itself. */
  DonationScreen:
    | { donee: Donee; payments?: PaymentProvider[]; cards?: PaymentCard[] }
    | { doneeId: Id };
  DoneeListScreen: undefined;
  InviteFriendScreen: undefined;
  InviteFiendsListScreen: undefined;
  /**
   * A plain string and not a nullable one: the caller has to make sure there is a link before it
   * navigates here.
   */
  InviteFiendScanQrCodeScreen: { deplink: string };
  /**
   * The whole params object may be missing, which is why the header below reads the title with
   * optional chaining.
   */
  VantraHistoryScreen: { title?: string } | undefined;
  VantraNewSubscriptionScreen: undefined;
  VantraNewSubscriptionSuccessScreen: { plan: VantraPlan; payment: Partial<PaymentProvider> };
}

/**
 * Merges these screens into the global type that React Navigation reads, so useNavigation and
 * navigate know their names and params without a type argument.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends GiftCardParams {}
  }
}

/**
 * The screens are given as functions that import on demand, so a screen's module is loaded when
 * its function is called and not when this table is.
 */
export const routes: Routes<GiftCardParams> = {
  GiftCardScreen: { screen: () => import("./cards/GiftCardScreen"), title: "gift_card" },
  GiftCardHistoryScreen: {
    screen: () => import("./cards/GiftCardHistoryScreen"),
    title: "gift_card_history",
  },
  GiftCardDetailScreen: {
    screen: () => import("./cards/GiftCardDetailScreen"),
    title: "gift_details",
  },
  GiftCardClaimWithCodeScreen: {
    screen: () => import("./cards/GiftCardClaimWithCodeScreen"),
    title: "add_gift_card",
  },
  GiftCardForSaleListScreen: {
    screen: () => import("./cards/GiftCardForSaleListScreen"),
    title: "buy_gift_card",
  },
  GiftCardTemplateListScreen: {
    screen: () => import("./cards/GiftCardTemplateListScreen"),
    title: "buy_gift_card",
  },
  GiftCardForSaleDetailScreen: {
    screen: () => import("./cards/GiftCardForSaleDetailScreen"),
    title: "buy_gift_card_detail",
  },
  GiftCardBuyScreen: { screen: () => import("./cards/GiftCardBuyScreen"), title: "buy_gift_card" },
  DonationHomeScreen: {
    screen: () => import("./donation/DonationHomeScreen"),
    options: {
      // A component takes the place of a plain title here, because the text needs its own weight
      // and capitals.
      headerTitle: () => (
        <HeaderText code="charity_n_donation" fontWeight="bold" textTransform="uppercase" />
      ),
    },
  },
  DonationScreen: {
    // The transparent header lets the donee's picture reach up behind it, and a circular back
    // button replaces the usual one.
    screen: () => import("./donation/DonationScreen"),
    options: { headerTransparent: true, headerLeft: () => <CircularBack /> },
  },
  DoneeListScreen: {
    screen: () => import("./donation/DoneeListScreen"),
    options: {
      headerTitle: () => <HeaderText code="charity_n_donation" fontWeight="bold" />,
    },
  },
  InviteFriendScreen: {
    screen: () => import("./invite/InviteFriendScreen"),
    title: "invite_friends",
  },
  InviteFiendsListScreen: {
    screen: () => import("./invite/InviteFiendsListScreen"),
    title: "invited_friends",
  },
  InviteFiendScanQrCodeScreen: {
    screen: () => import("./invite/InviteFiendScanQrCodeScreen"),
    isWide: true,
    title: "invite_friends",
  },
  VantraHistoryScreen: {
    screen: () => import("./vantra/VantraHistoryScreen"),
    // A function and not a fixed object, because the header text comes from the params of the
    // opened route. Without params or a title it falls back to the fixed name.
    options: ({ route }) => ({
      headerTitle: () => <HeaderText>{route.params?.title ?? "VANTRA"}</HeaderText>,
    }),
  },
  VantraNewSubscriptionScreen: {
    screen: () => import("./vantra/VantraNewSubscriptionScreen"),
    title: "subscribe_new_vantra",
  },
  VantraNewSubscriptionSuccessScreen: {
    screen: () => import("./vantra/VantraNewSubscriptionSuccessScreen"),
  },
};
