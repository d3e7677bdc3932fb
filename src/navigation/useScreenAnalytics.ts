/*
 * Turns navigation states into analytics reports. The recorder follows the focused routes down to
 * the innermost one, drops a repeated name, and passes either a reporter's selection or the outer
 * route's params to Analytics. The last name lives in the recorder's closure, which the hook keeps
 * for as long as its component is mounted.
 */
import type { NavigationState, PartialState } from "@react-navigation/native";
import { useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import type { AllParams } from "@/core/navigation";

type State = NavigationState | PartialState<NavigationState>;
type Route = State["routes"][number];

/**
 * Params are partial because a route may come without them; reporters then receive an empty object
 * and must cope with missing fields.
 */
type Reporters = {
  [Name in keyof AllParams]?: (params: Partial<NonNullable<AllParams[Name]>>) => object;
};

/** For screens whose params are records. Whatever stands here, only what may be told is sent. */
const reporters: Reporters = {
  StoreHomeScreen: ({ serviceId }) => ({ service_id: serviceId }),
  StoreItemListingScreen: ({ serviceId, store, item, analyticBanner, analyticSpotlight }) => ({
    service_id: serviceId,
    store_id: store?.store_id,
    store_name: store?.company_name,
    item_id: item?.id,
    banner_id: analyticBanner?.id,
    spotlight_id: analyticSpotlight?.id,
  }),
  StoreCheckoutScreen: ({ serviceId, store }) => ({
    service_id: serviceId,
    store_id: store?.store_id,
  }),
  StoreCheckoutPaymentScreen: ({ title, utensil, serviceId, store }) => ({
    delivery_option: title,
    utensil,
    service_id: serviceId,
    store_id: store?.store_id,
  }),
  OrderTrackingScreen: ({ backToHome }) => ({ reutrn_to_home: backToHome ? "YES" : "NO" }),
  // Spreads all the params and replaces the provider record by its label: { label: "Wing" }
  // becomes "Wing".
  OnlinePaymentScreen: (params) => ({ ...params, provider: params.provider?.label }),
};

/**
 * A partial state may lack its index; the first route then counts.
 */
const focusedRoute = ({ routes, index = 0 }: State) => routes[index];

function currentRoute(top: Route) {
  // For HomeScreen with InboxScreen inside, the loop takes one step and ends at InboxScreen, which
  // has no state.
  let route: Route | undefined = top;
  while (route?.state) route = focusedRoute(route.state);
  return route;
}

/** Logs every change of the screen that shows. */
function createRecorder() {
  let lastName = "";

  return (state?: State) => {
    try {
      // Kept apart from the innermost route, since its params are the ones sent when there is no
      // reporter.
      const top = state && focusedRoute(state);
      const route = top && currentRoute(top);
      // Compares names only: the same screen with other params isn't logged again.
      if (!route?.name || route.name === lastName) return;

      const report = reporters[route.name as keyof AllParams] as
        | ((params: object) => object)
        | undefined;
      Analytics.logScreenView({
        currentName: route.name,
        params: report ? report(route.params ?? {}) : top?.params,
      });
      Analytics.logScreenFocus({ screen_name: route.name });
      // Set last, so that a screen whose logging threw is tried again at the next state.
      lastName = route.name;
    } catch (error) {
      console.warn(error);
    }
  };
}

export function useScreenAnalytics() {
  // React calls createRecorder once, so lastName outlives renders and the returned function stays
  // the same.
  const [recordScreenView] = useState(createRecorder);
  return { recordScreenView };
}
