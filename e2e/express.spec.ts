/*
 * Three tests send parcels and follow them, with the backend's list of deliveries as the common
 * ground. They read and change that list directly, for instance to give a drop its address, and
 * then check what the page makes of it. Two clocks are involved: the backend's moves a delivery
 * along, while the page's own decides when its timers run. A test that moves one does not move the
 * other.
 */
import type { Page } from "@playwright/test";

import parcels from "../backend/express/express";
import { place } from "../backend/world";
import { expect, navigate, opened, test } from "./test";

/** A step of a delivery, which shows its time once it is reached. */
const step = (page: Page, title: string) => page.getByRole("listitem").filter({ hasText: title });
/**
 * It has no global flag, so it keeps no position between uses and can serve many checks. A step
 * that shows no such time has not been reached.
 */
const time = /\d\d:\d\d/;

test("a cake goes to somebody whose address comes by a link, and then another one", async ({
  page,
  backend,
  browser,
}) => {
  const press = (name: string, exact = true) => page.getByRole("button", { name, exact }).click();

  await page.goto("/");
  await page.getByRole("button", { name: "Express", exact: true }).first().click();
  await opened(page, "DeliveryHomeScreen");

  await press("Add Drop Off");
  await page.getByRole("checkbox", { name: "Add address later" }).click();
  await page.getByRole("textbox", { name: "Recipient" }).fill("Sreyleak");
  await page.getByRole("textbox", { name: "Phone number" }).fill("077410225");
  await page.getByRole("button", { name: /Type of item/ }).click();
  await page.getByRole("radio", { name: "Cake" }).click();
  await press("OK");
  await opened(page, "DeliveryHomeScreen");
  await press("Pick up now");
  await opened(page, "RidersDetailScreen");
  await expect(page.getByText("Waiting for location")).toBeVisible();

  await press("Share link with receiver");
  const text = await page.getByRole("dialog").innerText();
  // A page from the browser itself gets a context of its own, so the receiver shares neither
  // storage nor account with the sender.
  const receiver = await browser.newPage();
  // The label of the copy button is cut from the end of the dialog's text, as it could otherwise
  // stick to the link. What is then taken is a link that reaches to the end of its line.
  await receiver.goto(/https?:\S+$/m.exec(text.replace(/\s*Copy\s*$/, ""))![0]);
  await receiver.getByRole("textbox").fill("Central Market");
  await receiver.getByRole("button", { name: "Search" }).click();
  await receiver
    .getByRole("button", { name: /^Central Market/ })
    .first()
    .click();
  await expect(receiver.getByRole("status")).toContainText("Central Market");
  await receiver.close();
  await page.getByRole("dialog").getByRole("button").last().click();

  // The address was given on another page, so this one has to ask again before the parcel can be
  // dispatched.
  await press("Retry");
  await press("Dispatch now");
  await opened(page, "DeliveryHomeScreen");
  await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
  await press("Pick up now");
  await opened(page, "ExpressOrderTrackingScreen");
  await expect(step(page, "Driver has delivered the item(s)")).not.toContainText(time);
  // The app tells its push token only after a while.
  backend.accounts.sessions.at(-1)!.device_token = backend.pushService.devices.names()[0]!;
  // Ten steps of 60,000 ms take the backend ten minutes further, enough for the delivery to be
  // finished. The page's clock stays as it is.
  for (let minute = 0; minute < 10; minute++) backend.clock.advance(60_000);
  await expect(step(page, "Driver has delivered the item(s)")).toContainText(time);

  await press("Delivery Details");
  await press("Re-order");
  await opened(page, "DeliveryHomeScreen");
  await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
  await press("Pick up now");
  await opened(page, "ExpressOrderTrackingScreen");
  // A number of its own shows that the repeated order became a new delivery.
  await expect(page.getByText(/#EX-10016/i)).toBeVisible();

  // The former delivery's details are still open below.
  await press("Delivery Details");
  // Going back from here must lead to the new delivery, which shows that its details were put on
  // top and that the page did not return to the older ones.
  await opened(page, "RidersDetailScreen");
  await page.goBack();
  await opened(page, "ExpressOrderTrackingScreen");
});

test("a vehicle that can't go leaves the former prices pale, and a long name inside its card", async ({
  page,
  backend,
}) => {
  const flowers = backend.state(parcels).deliveries.find(({ request_id }) => request_id === 11)!;
  // Changed in the backend before the page loads, so the app receives the long name like any
  // other.
  flowers.drops[0]!.name = "Maximilian-Alexander Featherstonehaugh-Cholmondeley";
  await page.goto("/");
  await navigate(page, "RidersDetailScreen", { data: { request_id: 11 } });
  await page.getByRole("button", { name: "Re-order" }).click();

  const card = page.getByRole("button", { name: /Maximilian/ });
  const prices = [card.getByText("$ 3.60"), page.getByText("$ 6.60").last()];
  // Full opacity is checked first, so that the 0.5 at the end is known to come from the refused
  // vehicle.
  for (const price of prices) await expect(price).toHaveCSS("opacity", "1");
  const phone = await card.getByText("015903472").boundingBox();
  const edge = await card.boundingBox();
  // The right edge of the phone number has to lie left of the card's, so the long name may not
  // push it out.
  expect(phone!.x + phone!.width).toBeLessThan(edge!.x + edge!.width);

  const body = { message: "Too far for a truck" };
  // Set up after the first prices are there, so that the refusal meets the estimate for the truck
  // and leaves prices to turn pale.
  backend.inject("POST /customer/express/estimate/13", { status: 422, body });
  await page.getByRole("radio", { name: "Truck" }).click();
  await expect(page.getByText(body.message)).toBeVisible();
  for (const price of prices) await expect(price).toHaveCSS("opacity", "0.5");
});

test.describe("on a phone that takes no messages", () => {
  // This replaces the whole list of permissions, so notifications are not granted and the page has
  // to learn of progress without them.
  test.use({ permissions: ["geolocation"] });

  test("parcels are found again, followed, cancelled and sent off", async ({ page, backend }) => {
    const press = (name: string) => page.getByRole("button", { name, exact: true }).click();

    await page.goto("/");
    await navigate(page, "RidersDetailScreen", { data: { request_id: 11 } });
    await press("Re-order");
    await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
    await press("Pick up now");
    await opened(page, "ExpressOrderTrackingScreen");
    // At once, before the screen has been built.
    await page.goBack();
    await expect(page.getByRole("tab", { name: "Express", selected: true })).toBeVisible();

    await press("View All History");
    const courier = page.frameLocator("iframe[src*=courier]");
    const parcel = courier.getByRole("button", { name: /EX-10015/ });
    await expect(parcel).toContainText("On its way");
    // The page's clock is taken over at its present time, and before the parcel is opened, so that
    // the timers which the next screen sets can be moved by the test.
    await page.clock.install({ time: await page.evaluate(() => Date.now()) });
    await parcel.click();
    const accepted = step(page, "Driver has accepted your order");
    await expect(accepted).not.toContainText(time);
    // The backend goes first: when the page's timers then fire within the 31 seconds, there is
    // already something new to find.
    backend.clock.advance(10_000);
    await page.clock.fastForward(31_000);
    await expect(accepted).toContainText(time);

    await press("Request cancellation");
    await page.getByRole("radio", { name: "I changed my mind" }).click();
    await press("Cancel Entire Order");
    // The list in the frame has to drop the cancelled parcel by itself, as the test does not load
    // it again.
    await expect(parcel).toHaveCount(0);

    // Another one has waited for its address.
    const cake = courier.getByRole("button", { name: /EX-10012/ });
    await expect(cake).toContainText("Waits for its address");
    const { deliveries } = backend.state(parcels);
    const [drop] = deliveries.find(({ request_id }) => request_id === 12)!.drops;
    // The drop is filled in place, so the backend's own delivery has the address before its
    // details are opened.
    Object.assign(drop!, place("Wat Phnom"));
    await cake.click();
    await press("Dispatch now");
    await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
    await press("Pick up now");
    await opened(page, "ExpressOrderTrackingScreen");
    // Unlike a repeated order, a delivery that waited keeps its number when it is sent off.
    await expect(page.getByText(/#EX-10012/i)).toBeVisible();
  });
});
