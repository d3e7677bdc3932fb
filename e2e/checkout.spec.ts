/*
 * Two tests go through a store's checkout, one from the menu to a paid order and one from an old
 * order back through the menu. Each step waits with opened for the next screen, whose parameters
 * it also returns. Those parameters link the page to the backend: the order id from the tracking
 * screen finds the stored order, whose status and bill are then checked.
 */
import { statusOf } from "../backend/orders/Order";
import orderHistory from "../backend/orders/orders";
import { expect, navigate, opened, test } from "./test";

test("from a store's menu to an order that is paid by card and on its way", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "StoreItemListingScreen", {
    serviceId: 1,
    store: { store_id: 1, company_name: "Sreymom Noodle House" },
  });
  await page
    .getByRole("button", { name: /Increase Iced jasmine tea/ })
    .first()
    .click();
  await page.getByRole("button", { name: /Order Now/i }).click();

  await opened(page, "StoreCheckoutScreen");
  await page.getByRole("radio", { name: /HOME/ }).click();
  await page.getByRole("button", { name: "Proceed to Pay" }).click();

  await opened(page, "StoreCheckoutPaymentScreen");
  await page.getByRole("button", { name: /Visa/ }).click();
  // Without exact the name would also match longer amounts that begin alike, such as $ 10. This is
  // the tip that the bill must show in the end.
  await page.getByRole("radio", { name: "$ 1", exact: true }).click();
  await page.getByRole("button", { name: "Place Order Now" }).click();
  await page.getByRole("textbox", { name: /PIN/ }).fill("1234");

  const { orderId } = (await opened(page, "OrderTrackingScreen")) as { orderId: string };
  // At once, before the screen has been built.
  await page.goBack();
  await opened(page, "HomeTabScreen");
  const order = backend.state(orderHistory).orders.find(({ id }) => String(id) === orderId)!;
  expect(statusOf(order)).toBe(1);
  expect(order.bill).toMatchObject({ tip_amount: 1 });
});

test("a repeated order keeps its note while more is added from the menu", async ({ page }) => {
  // Several buttons can carry the same name, some of them hidden, so the first visible one is
  // pressed.
  const press = (name: string | RegExp) =>
    page.getByRole("button", { name }).filter({ visible: true }).first().click();
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "OrderDetailScreen", {
    orderId: 1006,
    historyItem: { id: 1006, allow_reorder: true },
  });
  await press("Re-order");
  await opened(page, "StoreCheckoutScreen");
  // A locator searches anew at each use, so the same one serves after the checkout has been left
  // and reached again.
  const note = page.getByRole("textbox", { name: "Delivery instructions" });
  await note.fill("Ring twice");
  await press(/See full menu/i);
  await opened(page, "StoreItemListingScreen");
  await press(/^Order Now/);
  // The way through the menu must not lose which order is being repeated.
  expect(await opened(page, "StoreCheckoutScreen")).toMatchObject({ originOrderId: 1006 });
  await expect(note).toHaveValue("Ring twice");
});
