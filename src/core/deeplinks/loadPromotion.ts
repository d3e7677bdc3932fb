/*
 * Fetches a promotion by its id and opens the one screen that its fields call for. An agreement
 * comes before everything else, then a donation; what remains is chosen by which of the search,
 * service, spotlight and company fields are filled. Only that last path logs the spotlight event,
 * and it does so even when no screen fitted.
 */
import { Analytics } from "../analytics/Analytics";
import { type Agreement, readAgreement } from "../api/SettingsApi";
import { openAbove } from "../navigation";
import { AppUtils } from "../utils/AppUtils";
import { delay } from "../utils/CoreUtils";
import { PromotionApi, type PromotionDetail } from "./PromotionApi";

const isSearch = (type: PromotionDetail["type"]) =>
  type === "search_store" || type === "search_item";

function askForConsent(asked: Agreement, utm_source: PromotionDetail["utm_source"]) {
  const agreement = readAgreement(asked);
  const source = { utm_source, step: agreement.step };
  const log = (name: string) =>
    Analytics.handleLog(() => Analytics.getInstance()?.logEvent(name, source));
  log("deeplink_agreement");
  // Only an explicit `false` opens the terms. With consent that is true or absent, the first event
  // is logged and nothing opens.
  if (agreement.consent !== false) return;
  log("deeplink_agreement_open");
  openAbove("ConsentTermsScreen", { data: agreement, utm_source: utm_source ?? undefined });
}

function openOffer(promotion: PromotionDetail) {
  const { service_id: serviceId, spotlight_id, company, search, type, items } = promotion;
  const title = AppUtils.getLocaleField(promotion, "title", null, promotion.title ?? "");

  // The cases run from the most to the least specific: a search for "tea" with service 2 and
  // spotlight 3 opens the store search, not the spotlight. A search text without a search type
  // falls through to the cases below.
  if (search && type && isSearch(type)) {
    if (serviceId)
      openAbove("StoreSearchScreen", { serviceId, searchType: type, searchValue: search });
    else openAbove("GlobalSearchScreen", { searchText: search, searchType: type });
  } else if (serviceId && spotlight_id) {
    openAbove("SpotlightListByIDScreen", { title, serviceId, spotlight: { id: spotlight_id } });
  } else if (serviceId && company) {
    openAbove("StoreItemListingScreen", {
      serviceId,
      store: company,
      item: promotion.item ?? undefined,
      category: promotion.category ?? undefined,
      promotions: items ? { items, title } : undefined,
      returnHomeScreen: true,
    });
  } else if (serviceId) {
    openAbove("StoreHomeScreen", { serviceId });
  }
}

/** Opens what a promotion is about. */
export async function loadPromotion(promotionId: string) {
  const { data: promotion } = await PromotionApi.getPromotionDetail(promotionId);
  if (!promotion) return;
  await delay(700);

  if (promotion.agreement) return askForConsent(promotion.agreement, promotion.utm_source);
  // Returns with or without a donee id, so a donation that also names a service never ends up in
  // that service's store.
  if (promotion.type === "donee_detail") {
    if (promotion.donee_id) openAbove("DonationScreen", { doneeId: promotion.donee_id });
    return;
  }
  openOffer(promotion);
  Analytics.logDeeplinkSpotlight({
    promotion_id: promotionId,
    store_id: promotion.company?.store_id,
    spotlight_id: promotion.spotlight_id,
  });
}
