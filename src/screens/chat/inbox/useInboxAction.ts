/*
 * Derives from a message's fields the label of its button and what a press does. The checks at the
 * end run from top to bottom and the first match wins, so their order is the priority between
 * fields that occur together. Consent closes the message only once the settings have arrived; the
 * other actions close it before they open anything.
 */
import { useBannerClick } from "@/components/banners/useBannerClick";
import { showFailure } from "@/components/overlays/feedback";
import SettingsApi from "@/core/api/SettingsApi";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { openAbove, useMainStackNavigation } from "@/core/navigation";
import { findService } from "@/core/serviceMenu/findService";
import { sameId } from "@/core/utils/sameId";
import { openLink } from "@/platform/openLink";

import type { InboxItem } from "../shared/InboxApi";

interface Action {
  label: TranslationKey;
  /** It leads on, instead of only closing the message. */
  isForward?: boolean;
  /**
   * May return a promise. The async functions below show their own failures, so it needn't be
   * awaited.
   */
  run(): unknown;
}

/** What a message's button does: the first of its fields that leads somewhere decides. */
export function useInboxAction(item: InboxItem, close: () => void): Action {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { onMenuItemPress } = useBannerClick();
  const { service_id, service_slug, store_id, spotlight_id, url, order_id, order_no } = item;

  async function openConsent() {
    try {
      const { agreement } = await SettingsApi.getSettings();
      // Comes after the request, so that a failure leaves the message open for another try.
      close();
      // Consent that is still false leads to the question. If it was given, the agreement's own
      // address opens, if there is one; otherwise the message just closes.
      if (agreement?.consent === false)
        openAbove("ConsentTermsScreen", { data: agreement, utm_source: "inbox" });
      else if (agreement?.consent && agreement.redirect_url) await openLink(agreement.redirect_url);
    } catch (error) {
      showFailure(error);
    }
  }

  function openStore() {
    close();
    // Set whenever this runs, as the action is only chosen with a service and a store or
    // spotlight. For the same reason store_id is set in the last branch, where there is no
    // spotlight.
    const serviceId = service_id!;
    if (item.applink === "/applink/voucher") openAbove("VoucherScreen");
    else if (item.applink === "/applink/giftcard") openAbove("GiftCardScreen");
    else if (spotlight_id)
      openAbove("SpotlightListByIDScreen", {
        title: item.title ?? "",
        serviceId,
        spotlight: { id: spotlight_id },
      });
    else
      openAbove("StoreItemListingScreen", {
        storeId: store_id!,
        serviceId,
        returnHomeScreen: true,
      });
  }

  async function openService() {
    close();
    try {
      // The slug is only compared if the message has one; otherwise a service without a slug would
      // match a message without one.
      const menu = await findService(
        ({ id, slug }) => sameId(id, service_id) || (service_slug && slug === service_slug),
      );
      // Finding the service takes time, so nothing opens if the person has moved on, or if no
      // service matches.
      if (menu && navigation.isFocused())
        await onMenuItemPress({ menu, cloud_id: item.cloud_id, extraData: item });
    } catch (error) {
      showFailure(error);
    }
  }

  // Builds the handler without running it: the message closes when the button is pressed, not
  // while rendering.
  const closingFirst = (open: () => unknown) => () => {
    close();
    open();
  };

  if (item.is_consent) return { label: "ok", run: openConsent };
  // A service alone isn't enough and falls through to the check further down, which opens the
  // service itself.
  if (service_id && (store_id || spotlight_id))
    return { label: "order_now", isForward: true, run: openStore };
  if (url)
    return { label: "learn_more", isForward: true, run: closingFirst(() => void openLink(url)) };
  if (order_id && order_no)
    return {
      label: "view_order",
      run: closingFirst(() =>
        openAbove("OrderTrackingScreen", {
          orderId: order_id,
          orderNo: order_no,
          backToHome: true,
        }),
      ),
    };
  // Comes after the order, so a message with order 1, number "ZV-1" and the slug "food" leads to
  // tracking and not to the food service.
  if (service_slug || service_id) return { label: "open", run: openService };
  if (item.is_reward_history)
    return {
      label: "open",
      run: closingFirst(() => openAbove("RewardHistoryScreen")),
    };
  return { label: "ok", run: close };
}
