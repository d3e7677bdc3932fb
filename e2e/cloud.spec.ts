/*
 * Three tests order from a group of kitchens whose cards and menus have to stay in step. The card
 * of the kitchen in view is disabled, and the tests use this to tell which one is open. The first
 * goes as far as the stored order, and the other two look at turning: by a slow drag, and by a
 * choice made while the list of kitchens is still growing.
 */
import orderHistory from "../backend/orders/orders";
import { turnTo } from "./kitchens";
import { expect, navigate, opened, test } from "./test";

test("dishes of several kitchens come as one order", async ({ page, backend }) => {
  const press = (name: string | RegExp) => page.getByRole("button", { name }).click();

  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await press("Cloud");
  await press("Street 278 Kitchens");
  await press("Increase Steamed dumplings");
  // The menus follow the row of kitchens above them.
  await turnTo(page, "Mekong Grill");
  await press("Increase Green papaya salad");
  await expect(page.getByText("2 / 3 Stores")).toBeVisible();
  await press("Stores (6)");
  const list = page.getByRole("dialog");
  // Searched within the dialog, because the row of cards may have a button of the same name.
  await list.getByRole("button", { name: "Samnang Grill" }).click();
  await expect(list).toBeHidden();
  await expect(page.getByRole("button", { name: "Samnang Grill" })).toBeDisabled();
  await press("Increase Green papaya salad");
  await press("Increase Green papaya salad");
  await press("Increase Local beer");
  await expect(page.getByText("3 / 3 Stores")).toBeVisible();
  await press(/Order Now/i);

  await opened(page, "CloudCheckoutScreen");
  await press("OK"); // Over 18.
  await press("Yes"); // The free drink.
  await page.getByRole("radio", { name: /HOME/ }).click();
  await press("Proceed to Pay");
  await page.getByRole("radio", { name: "Cash on Delivery" }).click();
  await press("Place Order Now");

  const { orderId } = (await opened(page, "OrderTrackingScreen")) as { orderId: string };
  const order = backend.state(orderHistory).orders.find(({ id }) => String(id) === orderId)!;
  // The order keeps one part for each kitchen, in the sequence in which they were chosen.
  expect(order.parts.map(({ store, lines }) => [store.company_name, lines.length])).toEqual([
    ["Sreymom Noodle House", 1],
    ["Mekong Grill", 1],
    ["Samnang Grill", 4],
  ]);
});

test("a drag that rests before it lets go turns to the next kitchen", async ({ page }) => {
  await page.goto("/");
  await navigate(page, "CloudGroupDetailScreen", { cloud_id: 1 });
  await expect(page.getByRole("button", { name: "Steamed dumplings", exact: true })).toBeVisible();
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(0.8 * width, height / 2);
  await page.mouse.down();
  // The drag covers 70% of the width, so on a screen of 400 pixels it goes from 320 to 40. The
  // pause that follows takes away its speed, and the distance alone has to turn the page.
  await page.mouse.move(0.1 * width, height / 2, { steps: 10 });
  await page.waitForTimeout(300);
  await page.mouse.up();
  // The cards above the menus follow.
  await expect(page.getByRole("button", { name: "Mekong Grill" })).toBeDisabled();
});

test("a kitchen that was chosen opens, also when more of them come meanwhile", async ({ page }) => {
  // The promise hands over its resolve at once, so the empty function is replaced before anything
  // can call it.
  let sendMore = () => {};
  const isWanted = new Promise<void>((resolve) => (sendMore = resolve));
  await page.route("**/customer/store?**cloud_group_id**", async (route) => {
    // With two kitchens to a page instead of fifteen, the six of them need three requests. The
    // third is held until sendMore, which lets the list grow after the choice.
    const url = route.request().url().replaceAll("per_page=15", "per_page=2");
    if (url.includes("page=3")) await isWanted;
    await route.continue({ url });
  });
  // Once the person is found, the list begins anew.
  await page.addInitScript(() => {
    const { geolocation } = navigator;
    const locate = geolocation.getCurrentPosition.bind(geolocation);
    // Each request for the position waits for the found event, so the test decides when the person
    // is located. The event has to come after the app has asked, as an earlier one would go
    // unheard.
    geolocation.getCurrentPosition = (...args) =>
      addEventListener("found", () => locate(...args), { once: true });
  });
  await page.goto("/");
  await navigate(page, "CloudGroupDetailScreen", { cloud_id: 1 });
  await page.getByRole("button", { name: /^Stores/ }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Samnang Grill" }).click();
  await page.evaluate(() => dispatchEvent(new Event("found")));
  // The rows of cards and menus are on their way now.
  await page.waitForTimeout(250);
  sendMore();
  await expect(page.getByRole("button", { name: "Stores (6)" })).toBeVisible();
  // Time for a late jump to show itself. Checked at once, the card might still be in place and
  // slip away afterwards.
  await page.waitForTimeout(500);
  const card = page.getByRole("button", { name: "Samnang Grill" });
  await expect(card).toBeDisabled();
  await expect(card).toBeInViewport({ ratio: 0.99 });
});
