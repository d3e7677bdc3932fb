/*
 * Sends usage events to the app-analytics service and, for purchases, cart additions and product
 * views, to the advertising network as well. Screens call the `Analytics` object; cart additions
 * are also picked up from store actions by the listener at the end, which starts when this module
 * is loaded. Each report runs inside `handleLog`, so an exception in one reaches neither the
 * caller nor the next report. `GA_ENABLED` governs app analytics alone; advertising events go out
 * regardless.
 */
import type { Action } from "@reduxjs/toolkit";

import { GA_ENABLED } from "@/core/AppConfig";
import { storeListeners } from "@/core/store";
import { type CartAction, itemsToAdd } from "@/core/store/CartActions";
import type { Id } from "@/core/utils/sameId";
import { adEvents, type AppAnalytics, appAnalytics } from "@/platform/analytics";

import { withoutPersonalData } from "./withoutPersonalData";

/**
 * Values may be absent or null, which is why names built from an id are made only when the id is
 * there.
 */
type Fields<Name extends string> = Partial<Record<Name, Id | null>>;

/** The app-analytics service, while it is in use. */
const getInstance = (): AppAnalytics | undefined => (GA_ENABLED ? appAnalytics : undefined);

/** Reports once; whatever goes wrong with it is nobody's concern. */
function handleLog(call: () => unknown) {
  try {
    call();
  } catch {
    // The report is lost.
  }
}

/**
 * The service is looked up inside the guarded call, at each event; while analytics is off, `?.`
 * turns the whole call into nothing.
 */
const logEvent = (name: string, params?: object) =>
  handleLog(() => getInstance()?.logEvent(name, params));

/** A logger of one event, whose parameters are what the caller passes. */
const event =
  <Params extends object | void = void>(name: string) =>
  (params: Params) =>
    logEvent(name, params ?? undefined);

/** Logs the same parameters under each name that is given. */
function logAll(params: object, ...names: (string | number | null | undefined)[]) {
  // Callers write `id && name`, so an absent id arrives here as undefined or null and is skipped,
  // as are 0 and an empty string. Each name is logged under its own guard.
  for (const name of names) if (name) logEvent(String(name), params);
}

/**
 * The advertising events carry their lists as JSON text within a single field.
 */
const toJson = (value: unknown) => JSON.stringify(value);

interface CheckoutLine {
  id: Id;
  qty: number;
}

interface OrderCheckout extends Fields<
  | "order_id"
  | "payment_provider"
  | "payment_method"
  | "service_id"
  | "banner_id"
  | "banner_position"
  | "spotlight_id"
  | "reorder_order_id"
> {
  amount?: number;
  cartItems?: CheckoutLine[];
  success?: boolean;
  banner?: unknown;
  spotlight?: unknown;
  reorder?: unknown;
}

/**
 * Logs the order under up to three names, then reports the purchase to the advertising network.
 * The app events get the whole `order` object as parameters, so a field that is added by a caller
 * is sent too.
 */
function logOrderCheckout(order: OrderCheckout) {
  const { service_id, payment_method, amount, cartItems } = order;
  logAll(
    order,
    "order_checkout",
    service_id && `order_checkout_by_service_${service_id}`,
    // The service refuses longer names.
    payment_method && `order_checkout_by_payment_method_${payment_method}`.slice(0, 39),
  );
  // A zero or absent amount, or an empty cart, counts as no purchase; the app events above have
  // been logged by then.
  if (!amount || !cartItems?.length) return;
  // Renames `qty` and makes ids text: `{ id: 5, qty: 2 }` becomes `{ id: "5", quantity: 2 }`.
  const content = cartItems.map(({ id, qty }) => ({ id: String(id), quantity: qty }));
  handleLog(() =>
    adEvents.logPurchase(amount, "USD", { ContentType: "product", Content: toJson(content) }),
  );
}

interface AddedItem {
  item_id: Id;
  item_name?: string | null;
  currency: string;
  quantity?: number;
  price?: number;
}

/**
 * Reports one addition to both services under separate guards, so either can fail alone. A price
 * left undefined is reported as 0.
 */
function logAddToCart({ item_id, item_name, currency, quantity, price = 0 }: AddedItem) {
  const id = String(item_id);
  const items = [{ item_id: id, item_name, quantity: quantity ?? 0 }];
  logEvent("add_to_cart", { currency, items, value: price });
  handleLog(() =>
    adEvents.logEvent("AddedToCart", price, {
      ContentType: "product",
      Currency: "USD",
      Content: toJson([{ id, quantity: quantity ?? 1 }]),
    }),
  );
}

/**
 * Goes to the advertising network only; app analytics gets no event from here.
 */
function logViewedProduct({ item }: { item: { id: Id; price: number } }) {
  handleLog(() =>
    adEvents.logEvent("ViewedContent", item.price, {
      Currency: "USD",
      ContentType: "product",
      ContentID: toJson([item.id]),
    }),
  );
}

/** Without the number: the service may not know who somebody is. */
type PhoneCheck = { success: boolean };
/**
 * The fields sit one level down, so the event is sent with a single parameter, `params`, that
 * holds them.
 */
type TaxiBooking = { params: Fields<"group_id" | "vehicle_id" | "payment_method"> };

export const Analytics = {
  getInstance,
  handleLog,

  // With only `service_id: 1` this logs `store_view` and `store_view_by_service_1`; a `store_id`
  // adds a name of its own.
  logStoreView: (store: Fields<"store_id" | "service_id">) =>
    logAll(
      store,
      "store_view",
      store.store_id && `store_view_by_id_${store.store_id}`,
      store.service_id && `store_view_by_service_${store.service_id}`,
    ),
  logReorder: (order: Fields<"origin_order_id" | "service_id" | "store_id">) =>
    logAll(
      order,
      "reorder_click",
      order.service_id && `reorder_click_by_service_${order.service_id}`,
      order.store_id && `reorder_clickby_store_${order.store_id}`,
    ),
  logOrderCheckout,
  // Banner 4 gives `banner_click` and `banner_click_by_id_4`, both with the same parameters.
  logBannerClick: (banner: Fields<"banner_id" | "position">) =>
    logAll(banner, "banner_click", banner.banner_id && `banner_click_by_id_${banner.banner_id}`),
  logBannerView: (banner: Fields<"banner_id" | "position">) =>
    logAll(banner, "banner_view", banner.banner_id && `banner_view_by_id_${banner.banner_id}`),
  // The type is part of the event's name, so each type is counted as an event of its own.
  logFeaturedGroupStoreClick: (store: Fields<"service_id" | "store_id" | "type">) =>
    logEvent(`feature_store_group_click_${store.type}`, store),
  featureStoreClickService: event<Fields<"service_id" | "store_id">>("feature_store_click_service"),
  logStoreHomeScreenFocus: (service: Fields<"service_id">) =>
    logEvent(`store_home_screen_focus_${service.service_id}`, service),
  logSpotlightItemClick: event<Fields<"spotlight_id" | "store_id">>("spotlight_item_click"),
  // Takes the bare id and wraps it, unlike its neighbours, which take an object.
  spotlightClickGlobalSearch: (spotlight_id: Id) =>
    logEvent("spotlight_click_global_search", { spotlight_id }),
  spotlightClickServiceSearch: event<Fields<"service_id" | "spotlight_id">>(
    "spotlight_click_service_search",
  ),
  logServiceMenuClick: (service: Fields<"service_id">) =>
    logEvent(`service_menu_click_${service.service_id}`, service),
  logArticleClick: event<Fields<"title">>("articlie_click"),
  logDeeplinkSpotlight:
    event<Fields<"promotion_id" | "store_id" | "spotlight_id">>("deeplink_spotlight"),

  // The screen's own name is the event's name. Navigation parameters can hold personal data, so
  // they pass through `withoutPersonalData` first; this happens inside the guard, and not at all
  // while analytics is off.
  logScreenView: ({ currentName, params }: { currentName: string; params?: object }) =>
    handleLog(() => getInstance()?.logEvent(currentName, withoutPersonalData(params))),
  logScreenFocus: (screen: { screen_name: string }) =>
    logEvent(`${screen.screen_name}_focus`, screen),

  logAddToCardByCampaign:
    event<
      Fields<
        | "store_id"
        | "store_name"
        | "item_id"
        | "item_category"
        | "item_name"
        | "quantity"
        | "spotlight_id"
        | "banner_id"
        | "banner_position"
      >
    >("add_to_cart_by_campaign"),
  logFcmTokenUpdated: event("fcm_token_updated"),
  logFcmTokenRefreshed: event("fcm_token_refreshed"),
  logForgotPasswordPhoneConfirmation: event<PhoneCheck>("forgot_password_phone_confirmation"),
  logChangePhoneConfirmation: event<PhoneCheck>("change_phone_number_confirmation"),
  // Adds the moment of the call, in UTC, to a copy; the caller's object stays as it was.
  logLoginFailed: (attempt: Fields<"device_type">) =>
    logEvent("login_with_zorvik_failed", { ...attempt, timestamp: new Date().toISOString() }),

  logTaxiBookingPress: event<TaxiBooking>("taxi_booking_press"),
  logTaxiBookingPressWithNote: event<TaxiBooking>("taxi_booking_with_note"),
  logTaxiBookingPressWithDestination: event<TaxiBooking>("taxi_booking_with_destination"),
  logTaxiBookingPressWithoutDestination: event<TaxiBooking>("taxi_booking_without_destination"),
  logTaxiBookingSuccess: event<TaxiBooking>("taxi_booking_success"),
  logTaxiBookingFail: event<TaxiBooking>("taxi_booking_fail"),
  logTaxiBookingPressCancel: event<Fields<"dispatch_id" | "cancel_reason">>(
    "taxi_booking_press_cancel",
  ),
  logTaxiRecentTripPress: event("taxi_recent_trips_press"),
  logTaxiGiveFeedBackPress: event("taxi_give_feed_back_press"),
  logTaxiSendFeedBackPress: event("taxi_send_feed_back_press"),
  logTaxiPromotionPress: event("taxi_promotion_press"),

  logAddToCart,
  logRemoveFromCart: event<{ currency: string; items: object[]; value?: number }>(
    "remove_from_cart",
  ),
  logBeginCheckout: event<{ value: number; currency: string }>("begin_checkout"),
  // Builds a new object, so whatever else the caller's object holds is not sent.
  logSearch: ({ search_term }: { search_term: string }) => logEvent("search", { search_term }),
  logLogin: (method: "facebook" | "google" | "apple" | "zorvik") => logEvent("login", { method }),
  logSignUp: (method: "zorvik") => logEvent("sign_up", { method }),
  // Tells app analytics alone; the advertising network gets no id from here.
  setUserId: (id: string) => handleLog(() => getInstance()?.setUserId(id)),
  logViewedProduct,
};

/**
 * The prefix is the whole test, so an action whose type begins with `CART_` has to belong to
 * `CartAction` for the narrowing to hold.
 */
const isCartAction = (action: Action): action is CartAction => action.type.startsWith("CART_");

// The store can't know of analytics, so its cart is watched from here.
storeListeners.startListening({
  matcher: isCartAction,
  // Each entry from `itemsToAdd` is reported as one unit at its unit price, whatever quantity was
  // added; an empty list reports nothing. Screens that dispatch such an action needn't call
  // `logAddToCart` too, or the addition would count twice.
  effect: (action) =>
    itemsToAdd(action).forEach(({ item: { id, name_en, price } }) =>
      logAddToCart({ item_id: id, item_name: name_en, currency: "USD", quantity: 1, price }),
    ),
});
