/*
 * Checks what the home asks the backend, where its buttons and messages lead, and how it copes
 * with silence, a lost connection and maintenance. The tests steer it from the backend's side, by
 * injecting faults, editing the state of the services or running named actions, and then look at
 * the screen, the recorded requests or the opened links. Most of them begin with open(), which
 * takes a visible "Food" button as the sign that the services are there. Changes to the backend's
 * state reach a running app only with a refresh or reload.
 */
import type { Page } from "@playwright/test";

import type { Backend } from "../backend/Backend";
import services from "../backend/home/services";
import type { ScreenName } from "./screens";
import { expect, opened, started, test } from "./test";

const service = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

async function open(page: Page) {
  await page.goto("/");
  await started(page);
  await expect(service(page, "Food")).toBeVisible();
}

/**
 * Goes back after the check and waits for the home, so that calls can follow one another.
 */
async function expectScreen(page: Page, name: ScreenName) {
  await opened(page, name);
  await page.goBack();
  await opened(page, "HomeTabScreen");
  await expect(service(page, "Food")).toBeVisible();
}

test("the home asks each of its questions once", async ({ page, backend }) => {
  await open(page);
  await service(page, "Food").hover();
  // Scrolls and looks by turns until the block shows. The short timeout makes a failed look end
  // soon, so that the next 600 pixels can follow.
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(page.getByText("Videos", { exact: true })).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.waitForTimeout(500); // For what its last blocks might ask.
  // The query is part of the question: one route asked with two different queries counts as two
  // questions.
  const asked = backend.received
    .filter(({ route }) => route.startsWith("GET"))
    .map(({ route, query }) => `${route} ${JSON.stringify(query)}`);
  // indexOf gives the first place of a question, so only repeats remain: [A, B, A] leaves [A], and
  // no repeats leave an empty list.
  expect(asked.filter((question, index) => asked.indexOf(question) !== index)).toEqual([]);
});

test("the home leads to services, offers and what belongs to the person", async ({ page }) => {
  await open(page);
  await service(page, "Taxi").click();
  await expectScreen(page, "TaxiHomeScreen");
  await page.getByRole("button", { name: "Gift cards" }).click();
  await expectScreen(page, "GiftCardScreen");
  await page.getByRole("button", { name: "Favorites" }).click();
  await expectScreen(page, "StoreFavoriteListScreen");

  await page.getByRole("button", { name: "Four noodle soups worth getting up for" }).click();
  await expect(page.getByRole("heading", { name: /Four noodle soups/ })).toBeVisible();
});

test("whoever scrolls to the end finds the ways to reach the company", async ({ page }) => {
  await open(page);
  await page.waitForTimeout(3000); // The list has settled, and only the scrolling moves it on.
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 1000);
    await expect(page.getByRole("button", { name: "Contact us" })).toBeInViewport({ timeout: 500 });
  }).toPass();
});

for (const path of ["/customer/banner", "/customer/banner/list"])
  test(`offers of ${path} that never come don't keep back what stands below them`, async ({
    page,
    backend,
  }) => {
    // Has to be in place before the page loads, as the home asks for its offers at the start.
    backend.inject(`GET ${path}`, { odd: "silence", lasts: true });
    await page.goto("/");
    await opened(page, "HomeTabScreen");
    // The long timeout leaves the app time to stop waiting for the offers.
    await expect(page.getByRole("button", { name: "Contact us" })).toBeVisible({ timeout: 14_000 });
  });

test("a refresh brings new services, in the layout of the day", async ({ page, backend }) => {
  await open(page);
  const state = backend.state(services);
  state.layout = 2;
  // Replaces the list in the backend only; the app still shows "Games" until the refresh.
  state.modules = state.modules.filter(({ slug }) => slug !== "games");
  await page.getByRole("button", { name: "Refresh" }).press("Enter");
  await expect(service(page, "Games")).toBeHidden();
  await expect(service(page, "Food")).toBeVisible();
  // In this layout the button keeps its name, but the word itself no longer shows.
  await expect(page.getByText("Food", { exact: true })).toBeHidden();
});

test("a refresh ends without a connection, and keeps what was there", async ({ page, context }) => {
  await open(page);
  // Lets the first load finish, so that the lost connection meets the refresh alone.
  await page.waitForLoadState("networkidle");
  await context.setOffline(true);
  const refresh = page.getByRole("button", { name: "Refresh" });
  await refresh.press("Enter");
  // The button is disabled while a refresh runs. Without this check the next one could pass before
  // the refresh has begun.
  await expect(refresh).toBeDisabled();
  await expect(refresh).toBeEnabled();
  await expect(service(page, "Food")).toBeVisible();
});

test("a running trip shows at once, and opens by its card and by the taxi", async ({
  page,
  backend,
}) => {
  await backend.actions.get("Start or end a taxi trip")!();
  await open(page);
  await page.getByText("Heng Rithy").click();
  await opened(page, "TaxiOnTripScreen");
  // The back key is off during a ride.
  await page.getByRole("button", { name: "Back", exact: true }).click();
  await opened(page, "HomeTabScreen");
  await service(page, "Taxi").click();
  await opened(page, "TaxiOnTripScreen");
});

test("during maintenance the services rest, until the server is back", async ({
  page,
  backend,
}) => {
  await open(page);
  // Every route answers 503 until the returned function is called.
  const lift = backend.inject("*", { status: 503, lasts: true });
  const refresh = page.getByRole("button", { name: "Refresh" });
  const strip = page.getByText("Service is under maintenance");
  await refresh.press("Enter");
  await expect(strip).toBeVisible();
  await expect(service(page, "Food")).toBeDisabled();

  lift();
  // The refresh from before may still be running, and its button takes no key press until it ends.
  await expect(refresh).toBeEnabled();
  await refresh.press("Enter");
  await expect(strip).toBeHidden();
  await expect(service(page, "Food")).toBeEnabled();
});

test("a service that has moved says so, and opens in the partner's app, or here if there is none", async ({
  page,
  backend,
  openedLinks,
}) => {
  await backend.actions.get("Send people who tap Food to the partner's app, or no longer")!();
  await open(page);
  await service(page, "Food").click();
  await page.getByRole("button", { name: "Open Trelis App" }).click();
  await expect.poll(() => openedLinks).toEqual([`${backend.url}/page/detail/4`]);

  // This is the backend's own object, not a copy, so clearing its link below changes what the app
  // gets after the reload. The service still counts as moved, but without a link the app offers
  // "Continue" and opens its own screen.
  const food = backend.state(services).services.find(({ slug }) => slug === "food")!;
  food.external_url = undefined;
  await page.reload();
  await service(page, "Food").click();
  await page.getByRole("button", { name: "Continue" }).click();
  await expectScreen(page, "StoreHomeScreen");
});

/**
 * Delivers a message as one that the person has already tapped.
 */
async function tapMessage(page: Page, backend: Backend, data: Record<string, unknown>) {
  const devices = () => backend.pushService.devices.names();
  // The app registers its device some time after the start. Until then the list is empty and there
  // is no name to push to.
  await expect.poll(devices).toHaveLength(1);
  const notification = { title: "Zorvik", body: "See you soon" };
  backend.push(devices()[0]!, { notification, data }, "opened");
}

test("an opened message leads where it says, or shows itself", async ({ page, backend }) => {
  await open(page);
  await tapMessage(page, backend, { order_id: "1001", order_no: "ZV-1001" });
  await opened(page, "OrderTrackingScreen");
  await page.goBack();

  // Without an order in its data the message has nowhere to lead, so the app shows its text.
  await tapMessage(page, backend, {});
  await expect(page.getByText("See you soon")).toBeVisible();
  await page.getByRole("button", { name: "Close" }).last().click();
  await expect(page.getByText("See you soon")).toBeHidden();
});
