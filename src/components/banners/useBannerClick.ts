/*
 * Turns a press on a banner or a service-menu entry into a navigation, an external link or
 * nothing. handleClick gives the banner to openBanner, which picks the first destination it finds
 * and leaves the longer cases to helpers. Helpers that ask the server check afterwards that the
 * starting screen still has focus. The click is logged after openBanner has finished without an
 * error, so a failed look-up leaves no report.
 */
import { Analytics } from "@/core/analytics/Analytics";
import { DonationApi } from "@/core/api/DonationApi";
import { RewardApi } from "@/core/api/RewardApi";
import SettingsApi from "@/core/api/SettingsApi";
import { type AllParams, openAbove, useMainStackNavigation } from "@/core/navigation";
import { findService } from "@/core/serviceMenu/findService";
import { type MenuPress, openMenuItem } from "@/core/serviceMenu/menuRoutes";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { isSet } from "@/core/utils/flags";
import { type Id, sameId } from "@/core/utils/sameId";
import { openLink } from "@/platform/openLink";

import type { Banner, RedirectService } from "./Banner";

/**
 * The type check demands a screen for each RedirectService and rejects unknown screen names, so a
 * new redirect can't be forgotten here.
 */
const redirects = {
  "gift-card": "GiftCardScreen",
  "invite-friend": "InviteFriendScreen",
  voucher: "VoucherScreen",
  reward: "MyRewardScreen",
  wallet: "WalletsScreen",
  "wallet-withdraw": "WalletWithdrawalRequestScreen",
} as const satisfies Record<RedirectService, keyof AllParams>;

type Navigation = MenuPress["navigation"];

/**
 * Where banners lead, and the entries of the service menu outside the home screen.
 * @param isAside They stand beside something that goes on, such as a checkout, where back leads again.
 */
export function useBannerClick({ isAside = false } = {}) {
  const { mainStackNavigation } = useMainStackNavigation();
  // Aside, destinations open through openAbove, but the focus check still asks the main stack, so
  // late answers are dropped in both modes.
  const navigation: Navigation = isAside
    ? { navigate: openAbove, isFocused: () => mainStackNavigation.isFocused() }
    : mainStackNavigation;
  return {
    async handleClick(banner: Banner) {
      try {
        // The await matters: without it, a failed look-up would escape this try and the click
        // would be logged all the same.
        await openBanner(banner, navigation);
      } catch {
        return; // What it needs to know didn't come, so nothing opens.
      }
      // Also reached when the banner names no destination or the person has left meanwhile: the
      // tap still counts.
      Analytics.logBannerClick({ banner_id: banner.id, position: banner.position });
    },

    onMenuItemPress: ({
      menu,
      cloud_id: cloudId,
      extraData,
    }: {
      menu: ServiceMenuItem;
      cloud_id?: Id | null;
      extraData?: object;
    }) => openMenuItem(menu, { navigation, cloudId, extraData }),
  };
}

/**
 * The first part of a banner that names a destination decides. What must be looked up first no longer
 * opens once the person has gone elsewhere.
 */
async function openBanner(banner: Banner, navigation: Navigation) {
  const { redirect_service, feature, spotlight_id, service_id, instruction_id } = banner;
  const title = banner.title ?? "";

  // A name that the table lacks falls through to the checks below. Testing own keys keeps
  // inherited ones such as "toString" from matching.
  if (redirect_service && Object.hasOwn(redirects, redirect_service))
    return navigation.navigate(redirects[redirect_service]);
  if (isSet(banner.is_donation) || feature === "donation") return openDonation(banner, navigation);
  if (feature === "gift-card") return navigation.navigate("GiftCardScreen");
  // Needs both ids; a spotlight without a service goes on to the later checks.
  if (spotlight_id && service_id)
    return navigation.navigate("SpotlightListByIDScreen", {
      title,
      serviceId: service_id,
      spotlight: { id: spotlight_id },
      image: banner.image,
    });
  if (service_id) return openService(banner, service_id, navigation);
  if (instruction_id) return navigation.navigate("BannerInstructionScreen", { banner, title });
  if (banner.service_slug) {
    // The spread brings the banner's own id along; setting id afterwards keeps it from passing for
    // the id of a service.
    const menu = { ...banner, id: service_id, slug: banner.service_slug };
    return openMenuItem(menu, { navigation, cloudId: banner.cloud_id });
  }
  if (banner.external_link) return openExternal(banner.external_link);
  if (isSet(banner.is_consent)) return openConsent(banner, navigation);
  return openReward(banner, navigation);
}

async function openDonation({ donee }: Banner, navigation: Navigation) {
  if (!donee) return navigation.navigate("DoneeListScreen");
  // One donee per page is enough, since just the lists of cards and payments are used from this
  // answer.
  const { card_list, payment_list } = await DonationApi.getDoneeList({ page: 1, perPage: 1 });
  if (!navigation.isFocused()) return;
  navigation.navigate("DonationScreen", {
    donee,
    cards: card_list ?? [],
    payments: payment_list ?? [],
  });
}

async function openService(banner: Banner, serviceId: Id, navigation: Navigation) {
  const { company_id, company, food_item, category, deliveryMethod } = banner;
  // A store needs no look-up, so it opens at once. The whole banner goes along as analyticBanner.
  if (company_id || company)
    return navigation.navigate("StoreItemListingScreen", {
      item: food_item ?? undefined,
      category: category ?? undefined,
      store: company ?? undefined,
      serviceId,
      analyticBanner: banner,
      storeId: company_id ?? undefined,
      deliveryMethod,
    });
  const menu = await findService(({ id }) => sameId(id, serviceId), { includeInactive: true });
  if (!navigation.isFocused()) return;
  // Not awaited, so the click is logged without waiting for the entry to open. An unknown service
  // still gets a store screen with its id.
  if (menu) void openMenuItem(menu, { navigation, isListed: true });
  else navigation.navigate("StoreHomeScreen", { serviceId });
}

async function openExternal(link: string) {
  // When openLink answers false this warns and doesn't throw, so the click is still logged.
  if (!(await openLink(link))) console.warn("Can't open the link", link);
}

async function openConsent({ agreement }: Banner, navigation: Navigation) {
  const data = await SettingsApi.getConsent();
  // Without a clear yes or no from the server, neither the terms nor the partner's link opens.
  if (typeof data.consent !== "boolean" || !navigation.isFocused()) return;
  // Someone who has agreed still sees the terms screen if the banner has no address to go on to.
  if (data.consent && agreement?.redirect_url) return openExternal(agreement.redirect_url);
  navigation.navigate("ConsentTermsScreen", { data, utm_source: "banner" });
}

async function openReward({ reward }: Banner, navigation: Navigation) {
  if (reward?.type === "lucky-draw") navigation.navigate("RedeemToLuckyDrawDetailScreen");
  // A lucky draw has navigated already and ends here too, as do other reward types and banners
  // without a reward.
  if (reward?.type !== "coupon") return;
  if (!reward.couponId) return navigation.navigate("RedeemToCouponScreen");
  const data = await RewardApi.getCouponItemById(reward.couponId);
  if (navigation.isFocused()) navigation.navigate("RedeemToCouponDetailScreen", { data });
}
