/*
 * Feeds navigation states to the recorder and compares what arrives in sentReports, the list that
 * stands for the analytics service in a browser. Each case gives a state and the params that may
 * be told; a focus report must follow each view.
 */
import { renderHook } from "@testing-library/react-native";

import { sentReports } from "@/platform/browser/sentReports";

import { useScreenAnalytics } from "./useScreenAnalytics";

/**
 * The second route has the focus, so the name is the given screen's and not HomeScreen.
 */
const stackOf = (name: string, params?: object) => ({
  routes: [{ name: "HomeScreen" }, { name, params }],
  index: 1,
});

/**
 * There is no index, so the first route counts at both levels. The tab's own param must not
 * appear: the expected params are those of HomeScreen.
 */
const tabsOn = (tab: string, params?: object) => ({
  routes: [{ name: "HomeScreen", params, state: { routes: [{ name: tab, params: { own: 1 } }] } }],
});

/**
 * The phone number is there to be left out of the report.
 */
const store = { store_id: 7, company_name: "Malis", phone: "012" };

test.each([
  [
    "plain values",
    stackOf("EMenuScreen", { storeId: "a", isNew: true, item: {} }),
    { storeId: "a", isNew: true },
  ],
  [
    "the tabs' own params",
    tabsOn("InboxScreen", { screen: "InboxScreen", params: {} }),
    { screen: "InboxScreen" },
  ],
  [
    "a store's menu",
    stackOf("StoreItemListingScreen", {
      serviceId: 3,
      store,
      item: { id: 5 },
      analyticBanner: { id: 6 },
    }),
    { service_id: 3, store_id: 7, store_name: "Malis", item_id: 5, banner_id: 6 },
  ],
  ["a way home", stackOf("OrderTrackingScreen", { backToHome: true }), { reutrn_to_home: "YES" }],
  ["no way home", stackOf("OrderTrackingScreen"), { reutrn_to_home: "NO" }],
  [
    "a payment without its credentials",
    stackOf("OnlinePaymentScreen", { provider: { label: "Wing", pwt: 1 }, amount: 5, pin: "1234" }),
    { provider: "Wing", amount: 5 },
  ],
])("a screen view tells %s", (_, state, params) => {
  // The list is shared by all cases, so it is emptied in place.
  sentReports.length = 0;
  const { result } = renderHook(useScreenAnalytics);
  result.current.recordScreenView(state);

  // The name under which a view is sent comes from the report itself; the focus report must match
  // it.
  const { name } = sentReports[0]!;
  expect(sentReports).toEqual([
    { to: "analytics", name, data: params },
    { to: "analytics", name: `${name}_focus`, data: { screen_name: name } },
  ]);
});
