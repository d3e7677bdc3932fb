/*
 * Runs the payment screen for an order from two kitchens against a backend in the test, and judges
 * it by the requests that arrived, the orders stored there and the route reached. `show` prepares
 * each case: it signs in, fills the cart and renders. Failures are injected or set as a mood of
 * the payments; whether this comes before or after `show` decides which request they meet.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { focusManager } from "@tanstack/react-query";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store";
import { setCloudServiceId } from "@/core/store/CartActions";

import orderHistory from "../../../../backend/orders/orders";
import payments from "../../../../backend/payments/payments";
import { fillCart } from "../../../../jest/fillCart";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import CloudCheckoutPaymentScreen from "./CloudCheckoutPaymentScreen";

const platform = withBackend();
const estimate = "POST /customer/order/cloudkitchen/estimate";
const checkout = "POST /customer/order/cloudkitchen/checkout";

/**
 * Reads the bodies of the checkout requests in the order they arrived, so its length tells how
 * often an order was sent.
 */
const orders = () =>
  platform.backend.received
    .filter(({ route }) => route === checkout)
    .map(({ body }) => body as Record<string, unknown>);
const press = async (role: "button" | "radio", name: string | RegExp) =>
  fireEvent.press(await screen.findByRole(role, { name }));
/**
 * Reaching the tracking screen is the sign that the order went through, so the checks after it see
 * the final state.
 */
const tracked = () =>
  waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("OrderTrackingScreen"));

// Nothing kept on the device by one test may reach the next one.
beforeEach(() => AsyncStorage.clear());

async function show() {
  await platform.signIn();
  const cloud = { id: 1, title: "Street 278 Kitchens", max_stores: 3 };
  AppStore.dispatch(setCloudServiceId({ cloudServiceId: 23 }));
  // 49 is filled first, yet the expectations have kitchen 1 first: the order's parts don't follow
  // the filling.
  for (const storeId of [49, 1]) fillCart(platform.backend, { cloud, storeId, count: 3 });
  const offer = { item: { id: 2 } };
  renderScreen("CloudCheckoutPaymentScreen", CloudCheckoutPaymentScreen, {
    title: cloud.title,
    deliveryInstruction: "Blue gate",
    freeItems: { 49: [offer] },
    tempStoreFreeItems: { 49: [offer] },
  });
}

test("one order is placed for all kitchens, and the cart is empty", async () => {
  await show();
  await press("radio", "Cash on Delivery");
  await press("radio", "$ 20");
  const button = await screen.findByRole("button", { name: "Place Order Now" });
  fireEvent.press(button);
  // The second press comes before the first has finished. The single entry expected below proves
  // that it sends no second order.
  fireEvent.press(button);
  await tracked();
  expect(orders()).toEqual([
    expect.objectContaining({
      group_id: 1,
      service_id: 23,
      payment_option: "Cash",
      change_amount: 20,
      tip_amount: "",
      delivery_instruction: "Blue gate",
      delivery_address_id: 1,
      reference_key: expect.any(String) as string,
    }),
  ]);
  // The offer for kitchen 49 arrives as the bare id of its item, and only in that kitchen's part.
  expect(orders()[0]!.orders).toMatchObject([
    { company_id: 1 },
    { company_id: 49, taken_free_items: [2] },
  ]);
  const placed = platform.backend.state(orderHistory).orders.at(-1);
  expect(placed?.parts.map(({ store }) => store.store_id)).toEqual([1, 49]);
  expect(AppStore.getState().cart.stores).toEqual({});
});

test("a payment that failed is tried again for the same order", async () => {
  await show();
  platform.backend.state(payments).mood = "refused";
  await press("button", /Chan Sophea/);
  await press("button", "Place Order Now");
  await screen.findByText("Your bank has refused the payment.");
  platform.backend.state(payments).mood = "usual";
  // Coming back from a bank's app asks for the price anew.
  const estimates = () => platform.backend.received.filter(({ route }) => route === estimate);
  // Counted before the focus changes, because estimates have already been asked for by then.
  const before = estimates().length;
  // Going from unfocused to focused is what React Query takes as a return to the app, and it lets
  // queries fetch again.
  act(() => {
    focusManager.setFocused(false);
    focusManager.setFocused(true);
  });
  await waitFor(() => expect(estimates().length).toBeGreaterThan(before));
  await press("button", "Place Order Now");
  await tracked();
  // The button was pressed twice but only one checkout arrived: the second press paid for the
  // order that already existed.
  expect(orders()).toHaveLength(1);
});

test("a saved account waits for a PIN as long as nobody knows of one", async () => {
  // Set before `show`, so the check for a PIN already fails when the screen first asks.
  platform.backend.inject("GET /pin/check", { status: 422 });
  await show();
  await press("button", /Chan Sophea/);
  expect(await screen.findByRole("button", { name: "Set up now" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Place Order Now" })).toBeNull();
});

test("a method that the server refuses can be changed", async () => {
  await show();
  await screen.findByRole("radio", { name: "Cash on Delivery" });
  const body = { message: "No wallet today" };
  // Injected only after the first estimate has brought the payment methods, so that the refusal
  // meets the one for the wallet.
  platform.backend.inject(estimate, { status: 422, body });
  await press("radio", /^Wallet/);
  await screen.findByRole("button", { name: "Retry" });
  // Lets pending updates settle before the next press.
  await act(async () => {});
  await press("radio", "Cash on Delivery");
  // The refusal must not stick: with cash chosen, a new estimate enables the button again.
  expect(await screen.findByRole("button", { name: "Place Order Now" })).toBeEnabled();
});
