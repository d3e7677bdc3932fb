/*
 * Brings an order, a parcel or a card halfway and then lets something interrupt it: a link, a
 * call, a banner, a delivery, a lost network or hours that pass. Two helpers lead up to the
 * payment; the interruptions come mostly through the backend, as they would from outside.
 * Afterwards the tests go back screen by screen to see that the unfinished work is still there,
 * and look into the backend's state or requests to see what was really ordered or cancelled. The
 * order of steps is the point of each test, so moving one changes what it proves.
 */
import type { Page } from "@playwright/test";

import type { DeliveryMethod } from "@/core/store/CartActions";

import express from "../backend/express/express";
import homeBanners from "../backend/home/homeBanners";
import orderHistory from "../backend/orders/orders";
import { shiftDate } from "../jest/shiftDate";
import { deliver, hangUp, hold, openLink, press, send, takeCall } from "./interruptions";
import { turnTo } from "./kitchens";
import { expect, navigate, opened, test } from "./test";

/** As far as the payment of a glass of tea, to be brought or to be collected later. */
async function chooseTea(page: Page, deliveryMethod: DeliveryMethod = "delivery") {
  // The app must be running by now: fillCheckout starts it, and tests that call this directly do
  // so themselves. Three screens are put on top of the current one, the menu, the checkout and the
  // payment, so three steps back undo it.
  await navigate(page, "StoreItemListingScreen", {
    serviceId: 1,
    store: { store_id: 1, company_name: "Sreymom Noodle House" },
    deliveryMethod,
  });
  await press(page, /Increase Iced jasmine tea/);
  await press(page, /Order Now/i);
  await opened(page, "StoreCheckoutScreen");
  // A delivery needs an address and a later pickup needs a time; either has to be chosen before
  // going on to pay.
  if (deliveryMethod === "delivery") {
    await page.getByRole("radio", { name: /HOME/ }).click();
    await press(page, "Proceed to Pay");
  } else {
    await press(page, "Pick up later");
    await page.getByRole("radio", { name: "Today" }).click();
    await press(page, "Set Schedule");
    await press(page, "Proceed to Pay");
  }
  await opened(page, "StoreCheckoutPaymentScreen");
}

async function fillCheckout(page: Page) {
  await page.goto("/");
  await chooseTea(page);
}

test("a rating waits until the order is paid, and another order's banner pays nothing", async ({
  page,
  backend,
}) => {
  const { orders } = backend.state(orderHistory);
  // A plain number taken now. The array itself is the backend's and grows, so it could not serve
  // for comparison later.
  const { length } = orders;
  await fillCheckout(page);
  await press(page, /Visa/);
  await press(page, "Place Order Now");
  const pin = page.getByRole("textbox", { name: /PIN/ });
  await expect(pin).toBeVisible();

  await backend.actions.get("A store accepts an order")!();
  // The banner belongs to order 1001, not to the one that is waiting for its PIN. Following it
  // must drop the PIN and place nothing.
  await page.getByText("Mekong Grill is cooking.").click();
  expect(await opened(page, "OrderTrackingScreen")).toMatchObject({ orderId: "1001" });
  await expect(pin).toBeHidden();
  await page.goBack();
  await opened(page, "StoreCheckoutPaymentScreen");
  expect(orders).toHaveLength(length);

  await press(page, "Place Order Now");
  deliver(backend);
  // Gives the rating time to push in. The PIN field must still be there to fill after it, and the
  // rating opens once the order is paid.
  await page.waitForTimeout(1000);
  await pin.fill("1234");
  await opened(page, "OrderRatingModalScreen");
  await press(page, "Close");
  await opened(page, "OrderTrackingScreen");
  expect(orders).toHaveLength(length + 1);
});

test("an order that is placed during a call shows its way after it, and leaves what came into the cart", async ({
  page,
  backend,
}) => {
  await fillCheckout(page);
  await page.getByRole("radio", { name: "Cash on Delivery" }).click();
  // Held before the button is pressed, so that the order is known to the backend but stays
  // unanswered until release.
  const checkout = hold(backend, "POST /customer/order/checkout");
  await press(page, "Place Order Now");
  await checkout.arrived();

  // A friend's link to a store, and then a call.
  openLink(backend, "zorvik://promotion/noodles");
  await opened(page, "StoreItemListingScreen");
  // Goes into the cart while the order is still on its way. When the order succeeds, it may clear
  // what it contained but not this.
  await press(page, /Increase Steamed dumplings/);
  await takeCall(page, backend);
  checkout.release();
  // The answer comes in during the call. The second lets the app deal with it before the call
  // ends.
  await page.waitForTimeout(1000);
  await hangUp(page);
  await opened(page, "StoreItemListingScreen");
  await expect(page.getByRole("button", { name: /Order Now/i })).toContainText("1");
  await page.goBack();
  // The tracking has taken its place beneath the store that the link opened, instead of jumping in
  // front of it.
  await opened(page, "OrderTrackingScreen");
});

test("a parcel that the office cancels leaves the payment above it alone", async ({
  page,
  backend,
}) => {
  const { request_id } = backend
    .state(express)
    .deliveries.find(({ status }) => status === "delivering")!;
  await page.goto("/");
  await navigate(page, "ExpressOrderTrackingScreen", { historyItem: { request_id } });
  await chooseTea(page);
  send(backend, { event: "TripCancelByAdmin", request_id, vTitle: "No driver is free" });
  await page.getByRole("alertdialog", { name: "No driver is free" }).getByRole("button").click();
  await expect(page.getByRole("radio", { name: "Cash on Delivery" })).toBeVisible();
  await opened(page, "StoreCheckoutPaymentScreen");
  // The stack was home, parcel, menu, checkout, payment. Three steps take off the last three, and
  // home comes next because the cancelled parcel's screen was removed from below them.
  for (let step = 0; step < 3; step++) await page.goBack();
  await opened(page, "HomeTabScreen");
});

test("a time that passes while the phone rests is asked for anew", async ({ page, backend }) => {
  await page.goto("/");
  await chooseTea(page, "pickup");
  await page.getByRole("radio", { name: /^Cash/ }).click();
  const fiveHours = 5 * 60 * 60_000;
  // Backend and browser each keep their own clock, so both move by the same 18,000,000
  // milliseconds; otherwise they would disagree about the time.
  backend.clock.advance(fiveHours);
  // The function's source text is sent to the browser, so it can use nothing from outside its own
  // body but the two arguments.
  await page.evaluate(`(${shiftDate.toString()})(globalThis, ${fiveHours})`);
  await press(page, "Place Order Now");
  const notice = page.getByRole("alertdialog").getByText("The time you chose has passed.");
  await expect(notice).toBeVisible();
  await press(page, "OK");
  // The app has to notice by itself, before it sends anything. This is checked ahead of the second
  // attempt, which does send an order.
  expect(backend.received.some(({ route }) => route === "POST /customer/order/checkout")).toBe(
    false,
  );
  await page.getByRole("radio", { name: "Tomorrow" }).click();
  await press(page, "Set Schedule");
  await press(page, "Place Order Now");
  await opened(page, "OrderTrackingScreen");
});

test("the payment asks for its price again once there is a network", async ({ page, context }) => {
  await fillCheckout(page);
  await page.getByRole("radio", { name: "Cash on Delivery" }).click();
  await expect(page.getByRole("button", { name: "Place Order Now" })).toBeVisible();
  await context.setOffline(true);
  // Another way to pay needs a new price, which cannot be fetched offline.
  await page.getByRole("radio", { name: /^Wallet/ }).click();
  await expect(page.getByRole("button", { name: "Retry" })).toBeVisible();
  await context.setOffline(false);
  // Retry is not pressed: the network's return alone has to bring the price back.
  await expect(page.getByRole("button", { name: "Place Order Now" })).toBeVisible();
});

test("a Cloud's order goes where its checkout said, wherever else the person looks meanwhile", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await press(page, "Cloud");
  await press(page, "Street 278 Kitchens");
  await press(page, "Increase Steamed dumplings");
  // Puts food from a second kitchen into the same order.
  await turnTo(page, "Mekong Grill");
  await press(page, "Increase Green papaya salad");
  await press(page, /Order Now/i);
  await opened(page, "CloudCheckoutScreen");
  await page.getByRole("radio", { name: /HOME/ }).click();
  await press(page, "Proceed to Pay");
  await page.getByRole("radio", { name: "Cash on Delivery" }).click();

  openLink(backend, "zorvik://promotion/grocery");
  await opened(page, "StoreHomeScreen");
  // Screens that are covered stay in the page, so the filter picks the one in front.
  const place = page.getByRole("button", { name: /Your Location/ }).filter({ visible: true });
  await place.click();
  await opened(page, "SelectLocationScreen");
  await press(page, /WORK /);
  await opened(page, "StoreHomeScreen");
  // Waits until the new place has really taken effect; ordering earlier would not show whether it
  // leaks into the waiting order.
  await expect(place).toContainText("WORK");
  await page.goBack();
  await press(page, "Place Order Now");
  await opened(page, "OrderTrackingScreen");
  const route = "POST /customer/order/cloudkitchen/checkout";
  const placed = backend.received.find((one) => one.route === route);
  // The address has to be the one chosen at the checkout, though the app's current place is now
  // another.
  expect(placed?.body).toMatchObject({ delivery_address_id: 1 });
});

test("an item that a question keeps from the cart goes in, though a rating opens meanwhile", async ({
  page,
  backend,
}) => {
  // Leaves tea from the first store in the cart, so that adding from the second one raises a
  // question.
  await fillCheckout(page);
  await navigate(page, "HomeTabScreen");
  await navigate(page, "StoreItemListingScreen", {
    serviceId: 1,
    store: { store_id: 2, company_name: "Mekong Grill" },
  });
  await page
    .getByRole("button", { name: /^Green papaya salad/ })
    .first()
    .click();
  await opened(page, "ProductDetailModalScreen");
  await press(page, /Add to cart/i);
  const question = page.getByRole("alertdialog");
  await expect(question).toBeVisible();
  deliver(backend);
  await opened(page, "OrderRatingModalScreen");
  // Answered while the rating is open. The item must still go in, and its own screen must close
  // beneath the rating, so that closing that one shows the menu.
  await question.getByRole("button", { name: "OK" }).click();
  await press(page, "Close");
  await opened(page, "StoreItemListingScreen");
  await expect(page.getByRole("button", { name: /Order Now/i })).toBeVisible();
});

test("the reason to cancel one parcel is about no other whose link is opened meanwhile", async ({
  page,
  backend,
}) => {
  const { deliveries } = backend.state(express);
  const running = deliveries.find(({ status }) => status === "delivering")!;
  // Changed before the app starts, so that the parcel it loads is one whose cancellation can be
  // requested.
  running.status = "Pending";
  await page.goto("/");
  await navigate(page, "ExpressOrderTrackingScreen", {
    historyItem: { request_id: running.request_id },
  });
  await press(page, "Request Cancel");
  const reason = page.getByRole("radio", { name: "I changed my mind" });
  await reason.click();
  openLink(backend, "zorvik://promotion/express/tracking/1");
  await expect(reason).toBeHidden();
  // The same screen opens a second time for another parcel. The reason chosen for the first must
  // be hidden here, yet still be checked one step back.
  expect(await opened(page, "ExpressOrderTrackingScreen")).toEqual({ trackingId: "1" });
  await page.goBack();
  await expect(reason).toBeChecked();
  await press(page, "Cancel Entire Order");
  // The object found at the start is the backend's own, so its status tells that the right parcel
  // was cancelled.
  await expect.poll(() => running.status).toBe("Canceled");
});

test("an item that is being chosen waits below the stores and items that a link leads to", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "StoreItemListingScreen", { storeId: 3, serviceId: 1 });
  await press(page, "Increase Sour fish soup");
  await page.getByRole("radio", { name: /Large/ }).click();

  openLink(backend, "zorvik://spotlight?service_id=1&spotlight_id=1");
  await opened(page, "SpotlightListByIDScreen");
  await press(page, "Leakena Noodles");
  await opened(page, "StoreItemListingScreen");
  await press(page, /^Increase .*(soup|noodle)/i);
  await opened(page, "ProductDetailModalScreen");
  // The stack is now item, spotlight, store, item. Going back has to pass through both screens
  // between, not jump to the lower item because its screen has the same name.
  for (const below of ["StoreItemListingScreen", "SpotlightListByIDScreen"] as const) {
    await page.goBack();
    await opened(page, below);
  }
  await page.goBack();
  await opened(page, "ProductDetailModalScreen");
  // The lower item kept its own choice while another one was open above it.
  await expect(page.getByRole("radio", { name: /Large/ })).toBeChecked();
});

test("a card that is being added waits below a checkout that a link leads to, which adds another", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "PaymentMethodHomeScreen");
  await press(page, "Add Bank or Card");
  await press(page, /^Credit or debit card/);
  await opened(page, "PaymentAddCardScreen");
  // Looked up anew on each use: while two card forms are open it would mean the last in the page,
  // and at the end it finds the first form again.
  const number = page.getByRole("textbox", { name: /Card number/i }).last();
  await number.fill("4111");

  openLink(backend, "zorvik://promotion/noodles");
  await opened(page, "StoreItemListingScreen");
  await press(page, /Increase Iced jasmine tea/);
  await press(page, /Order Now/i);
  await page.getByRole("radio", { name: /HOME/ }).click();
  await press(page, "Proceed to Pay");
  await press(page, "Add Bank or Card");
  await page.waitForTimeout(500); // The sheet with the ways to pay has slid in.
  // The sheet's button has the same name as the one that opened it, so the last is taken.
  await page.getByRole("button", { name: "Add Bank or Card" }).last().click();
  await press(page, /^Credit or debit card/);
  await opened(page, "PaymentAddCardScreen");
  await page.goBack();
  await opened(page, "StoreCheckoutPaymentScreen");
  // Takes off the payment, the checkout and the menu, which brings up the form that was left half
  // filled.
  for (let step = 0; step < 3; step++) await page.goBack();
  await opened(page, "PaymentAddCardScreen");
  await expect(number).toHaveValue(/^4111/);
});

test("a banner beside the ways to pay leads away from the checkout, and back to it", async ({
  page,
  backend,
}) => {
  const { banners } = backend.state(homeBanners);
  const banner = banners.find(({ position }) => position === "checkout-payment")!;
  banner.target = { service_id: 1, spotlight_id: 1 };
  await page.goto("/");
  // Puts a list of the same kind under the checkout. The banner must open its own list, with id 1,
  // above the payment and not return to this one with id 2.
  await navigate(page, "SpotlightListByIDScreen", { serviceId: 1, spotlight: { id: 2 } });
  await chooseTea(page);
  const cash = page.getByRole("radio", { name: "Cash on Delivery" });
  await cash.click();
  await page.getByRole("link", { name: "Pay from your wallet" }).click();
  expect(await opened(page, "SpotlightListByIDScreen")).toMatchObject({ spotlight: { id: 1 } });
  await page.goBack();
  await opened(page, "StoreCheckoutPaymentScreen");
  // The payment screen was covered and not rebuilt, so the chosen way to pay is still set.
  await expect(cash).toBeChecked();
});
