/*
 * Drives order tracking from both ends. One test moves the backend's clock and watches the page
 * react without a tap, and the other swipes in the page and reads the order's status from the
 * backend.
 */
import { statusOf } from "../backend/orders/Order";
import orderBook from "../backend/orders/orders";
import { swipe } from "./interruptions";
import { expect, navigate, opened, test } from "./test";

test("an order is followed to the door without a tap, and then rated", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await page.getByRole("tab", { name: "History" }).click();
  await page.getByRole("button", { name: /Mekong Grill/ }).click();
  await opened(page, "OrderTrackingScreen");

  const steps = page.getByRole("listitem");
  const delivered = steps.filter({ hasText: "Delivered" });
  // No AM or PM means that the step has no time yet. The same locator is read again at the end,
  // once the delivery has given it one.
  await expect(delivered).not.toContainText(/AM|PM/);
  // The app tells its push token only after a while.
  backend.accounts.sessions.at(-1)!.device_token = backend.pushService.devices.names()[0]!;
  backend.clock.advance(5 * 60_000);
  await opened(page, "OrderRatingModalScreen");
  await page.getByRole("button", { name: "Close" }).click();
  await expect(delivered).toContainText(/AM|PM/);
});

test("an order is collected with a swipe", async ({ page, backend }) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "OrderTrackingScreen", { orderId: 1003 });
  const order = backend.state(orderBook).orders.find(({ id }) => id === 1003)!;

  await swipe(page, "Order collected", 0.4);
  // Gives a wrongly accepted swipe time to reach the backend. The swipe of 0.4 must leave the
  // status at 18, and the one of 0.75 turns it into 6.
  await page.waitForTimeout(500);
  expect(statusOf(order)).toBe(18);
  await swipe(page, "Order collected", 0.75);
  await opened(page, "OrdersMainScreen");
  expect(statusOf(order)).toBe(6);
});
