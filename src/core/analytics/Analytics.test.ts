/*
 * Checks which reports leave for app analytics and for the advertising network, and what they
 * carry. Calls go through the real `Analytics` object, or through cart actions dispatched to the
 * store, and end up in the shared `sentReports` list, in the order sent. That list and the
 * analytics switch are reset before each test.
 */
import { dispatch } from "@/core/store";
import { addItemToCard, reOrder } from "@/core/store/CartActions";
import { appAnalytics } from "@/platform/analytics";
import { sentReports } from "@/platform/browser/sentReports";

import { Analytics } from "./Analytics";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockConfig = { GA_ENABLED: true };
jest.mock("@/core/AppConfig", () => ({
  // A getter, so that a test can turn the switch after the modules are loaded.
  get GA_ENABLED() {
    return mockConfig.GA_ENABLED;
  },
}));

beforeEach(() => {
  // Emptied in place, since the reporting side holds this same array.
  sentReports.length = 0;
  mockConfig.GA_ENABLED = true;
});

const sentNames = () => sentReports.map(({ name }) => name);
const order = { amount: 9, cartItems: [{ id: 5, qty: 2 }], payment_method: "cash" };

// Names are cut to 39 characters. The payment prefix takes 33, so `wallet_cash` keeps only
// `wallet`, while `cash` fits whole. `Purchased` needs both an amount and cart lines, so the order
// without lines lacks it.
test.each<[string, () => void, string[]]>([
  [
    "a store",
    () => Analytics.logStoreView({ service_id: 1 }),
    ["store_view", "store_view_by_service_1"],
  ],
  [
    "an order placed again",
    () => Analytics.logReorder({ service_id: 1, store_id: 2 }),
    ["reorder_click", "reorder_click_by_service_1", "reorder_clickby_store_2"],
  ],
  [
    "an order without lines",
    () => Analytics.logOrderCheckout({ amount: 9, payment_method: "wallet_cash" }),
    ["order_checkout", "order_checkout_by_payment_method_wallet"],
  ],
  [
    "an order that is paid",
    () => Analytics.logOrderCheckout({ ...order, service_id: 1 }),
    [
      "order_checkout",
      "order_checkout_by_service_1",
      "order_checkout_by_payment_method_cash",
      "Purchased",
    ],
  ],
  ["a focus", () => Analytics.logScreenFocus({ screen_name: "Inbox" }), ["Inbox_focus"]],
])("names the events of %s", (_, log, names) => {
  log();
  expect(sentNames()).toEqual(names);
});

test("a screen view tells ids, kinds and flags, and nothing of the person", () => {
  const told = { serviceId: 3, store_id: "pizza-place", id: 7, type: "ride", isNew: true };
  const secret = {
    pin: "1234",
    ctid: "c",
    otp: "555067",
    hash: "ab12",
    email: "d@b.co",
    phone_number: "12345678",
    url: "https://pay.example.com/pay/760f7811",
    trackingId: "760f7811-5b3c-4ad1-9a52-0b2f6f3b1d11",
    cards: [{ id: 3 }],
    onCallback() {},
  };
  Analytics.logScreenView({ currentName: "AnyScreen", params: { ...told, ...secret } });
  // Equality with `told` works both ways: nothing secret gets through, and no permitted field is
  // lost.
  expect(sentReports[0]?.data).toEqual(told);
});

test("every line that enters the cart is reported as one unit", () => {
  const item = { id: 5, name_en: "Milk", price: 2 };
  const store = { store_id: 1 };
  dispatch(addItemToCard({ serviceId: 1, store, item, quantity: 4 }));
  // Adding four of an item makes one report to each service, with quantity 1 and the price of a
  // single unit. The number 5 is sent as the text "5".
  expect(sentReports).toEqual([
    {
      to: "analytics",
      name: "add_to_cart",
      data: {
        currency: "USD",
        items: [{ item_id: "5", item_name: "Milk", quantity: 1 }],
        value: 2,
      },
    },
    {
      to: "ads",
      name: "AddedToCart",
      data: {
        value: 2,
        ContentType: "product",
        Currency: "USD",
        Content: '[{"id":"5","quantity":1}]',
      },
    },
  ]);

  const line = { iMenuItemId: 5, fPrice: 2, iQty: 3 };
  dispatch(reOrder({ store, order: { serive_id: 1, orderDetail: [line, line] } }));
  // The list still holds the report from the first action; the two order lines add one each,
  // whatever their `iQty`, which makes three.
  expect(sentNames().filter((name) => name === "add_to_cart")).toHaveLength(3);
});

test("only the advertising network hears of anything while app analytics is off", () => {
  mockConfig.GA_ENABLED = false;
  Analytics.logOrderCheckout(order);
  Analytics.logAddToCart({ item_id: 5, currency: "USD" });
  Analytics.logViewedProduct({ item: { id: 5, price: 2 } });
  Analytics.setUserId("7");
  // Only the advertising part of each call is left, and `setUserId` has none.
  expect(sentNames()).toEqual(["Purchased", "AddedToCart", "ViewedContent"]);
});

test("a report that fails stops neither the caller nor the next one", () => {
  // Both app events of the order throw, each within its own guard, so the purchase that comes
  // after them is still sent.
  const failing = jest.spyOn(appAnalytics, "logEvent").mockImplementation(() => {
    throw new Error("no service");
  });
  Analytics.logOrderCheckout(order);
  failing.mockRestore();
  expect(sentNames()).toEqual(["Purchased"]);
});
