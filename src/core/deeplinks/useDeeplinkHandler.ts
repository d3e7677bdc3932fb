/*
 * Turns links into opened screens or, for a payment, into stored state. A link loses its prefix,
 * then the matcher picks the route whose handler navigates at once or fetches something first. The
 * link that opened the app and those that come later take the same path, and a failure on it ends
 * as a console warning.
 */
import { useEffect, useEffectEvent } from "react";

import { links } from "@/platform/links";

import { DonationApi } from "../api/DonationApi";
import { openAbove } from "../navigation";
import { dispatch } from "../store/index";
import { setUserPayment } from "../store/user";
import { currentUserId, isStillHere } from "../user/isStillHere";
import { deeplinkMatcher } from "./deeplinkMatcher";
import { DeeplinkPaymentApi } from "./DeeplinkPaymentApi";
import { loadPromotion } from "./loadPromotion";
import { stripPrefixes } from "./stripPrefixes";

async function openDonation(doneeId: number) {
  // Only the payment and card lists of this answer are used, so one donee per page is enough. The
  // donee itself comes from the next request.
  const { payment_list: payments, card_list: cards } = await DonationApi.getDoneeList({
    perPage: 1,
  });
  const donee = await DonationApi.getDonationDetail(doneeId);
  // Nothing opens if either list is absent, but an empty list is enough.
  if (payments && cards) openAbove("DonationScreen", { donee, payments, cards });
}

async function keepPayment(key: string) {
  // Must be read before the request: the answer may arrive after the user has changed, and an id
  // read by then would only be compared with itself.
  const userId = currentUserId();
  const payment = await DeeplinkPaymentApi.getPaymentByEncryptedKey(key);
  if (isStillHere(userId)) dispatch(setUserPayment(payment));
}

/**
 * Takes the promotion handler from outside because that one depends on the hook's props; the other
 * routes need nothing from the component.
 */
function createMatcher(openPromotion: (promotionId: string) => unknown) {
  const matcher = deeplinkMatcher();
  matcher.add("/promotion/:promotionId", (_, { promotionId }) => openPromotion(promotionId));
  matcher.add("/e-menu/:serviceSlug/:storeSlug", (_, { serviceSlug, storeSlug }) =>
    openAbove("EMenuScreen", { serviceId: serviceSlug, storeId: storeSlug }),
  );
  // Leads to the same screen with the ids the other way round: `/e-menu/5/serviceId/2` means store
  // 5 of service 2, which the route above writes as `/e-menu/2/5`.
  matcher.add("/e-menu/:storeId/serviceId/:serviceId", (_, { storeId, serviceId }) =>
    openAbove("EMenuScreen", { storeId, serviceId }),
  );
  matcher.add("/share/donation/:donationId", (_, { donationId }) =>
    openDonation(Number(donationId)),
  );
  matcher.add("/promotion/express/tracking/:trackingId", (_, { trackingId }) =>
    openAbove("ExpressOrderTrackingScreen", { trackingId }),
  );
  matcher.add("/deeplink/payment/:encrypted_key", (_, { encrypted_key }) =>
    keepPayment(encrypted_key),
  );
  matcher.add("/applink/taxi/track/:hash", (_, { hash }) =>
    openAbove("ExploreTrackingTaxiScreen", { hash }),
  );
  matcher.add("/spotlight", (_, { service_id, spotlight_id }) => {
    // The pattern names neither id, so a link can match without them. Unless both are there as
    // strings, it opens nothing.
    if (typeof service_id !== "string" || typeof spotlight_id !== "string") return;
    openAbove("SpotlightListByIDScreen", {
      serviceId: service_id,
      spotlight: { id: spotlight_id },
    });
  });
  return matcher;
}

/**
 * Follows links while its screen is mounted: the one that opened the app, and each that comes later.
 * @param enabled Changes nothing: a screen that is there follows links.
 * @param onPromotionCode Takes a promotion link's code in place of opening the promotion.
 */
export function useDeeplinkHandler(enabled?: boolean, onPromotionCode?: (code: string) => unknown) {
  // Reads the latest `onPromotionCode` without being a dependency of the effect. If the effect ran
  // again for a new callback, it would follow the opening link a second time.
  const openPromotion = useEffectEvent((promotionId: string) =>
    onPromotionCode ? onPromotionCode(promotionId) : loadPromotion(promotionId),
  );

  useEffect(() => {
    const matcher = createMatcher((promotionId) => openPromotion(promotionId));
    const evaluateDeepLink = async (link: string | null) => {
      if (link) await matcher.evaluate(stripPrefixes(link));
    };
    const logFailure = (failure: unknown) => console.warn("The link led nowhere", failure);

    links.getOpening().then(evaluateDeepLink).catch(logFailure);
    // What `follow` returns serves as the effect's cleanup. Each link has its own `catch`, so one
    // that fails doesn't keep later ones from being followed.
    return links.follow((link) => void evaluateDeepLink(link).catch(logFailure));
  }, []);
}
