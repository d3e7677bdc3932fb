/*
 * Opens screens while the API's answers come slowly and fails when anything with content jumps by
 * itself. An observer that runs in the browser from the page's start fills the global list
 * `moved`. expectSteady empties that list, opens a screen, waits for its closing text and for the
 * answers to run dry, and expects the list to be empty still. slowDown has to be called before the
 * screen is opened, since it catches just the requests made afterwards. The tests differ in the
 * screens they open and in the answers they hold back.
 */
import type { Page } from "@playwright/test";

import { expect, navigate, opened, test } from "./test";

declare global {
  /** What has moved by itself. */
  var moved: string[];
}

interface LayoutShift extends PerformanceEntry {
  hadRecentInput: boolean;
  sources: { node: Node | null; previousRect: DOMRect; currentRect: DOMRect }[];
}

/**
 * Handed over as an init script, so it runs inside the page and can use nothing of this module's
 * scope. Each newly loaded document runs it again and starts with an empty list.
 */
function watchMoves() {
  globalThis.moved = [];
  const hasContent = (node: Node | null) =>
    !!node?.textContent || (node instanceof Element && !!node.querySelector("img, iframe"));
  new PerformanceObserver((list) => {
    // The distance is the straight line: a shift by 6 across and 8 down measures exactly 10 and is
    // let through, one by 11 down is recorded. An entry that follows input gives the inner loop
    // nothing to go through.
    for (const { hadRecentInput, sources } of list.getEntries() as LayoutShift[])
      for (const { node, previousRect: from, currentRect: to } of hadRecentInput ? [] : sources)
        // What a screen above hides has no height, and nobody presses a skeleton.
        if (to.height > 0 && Math.hypot(to.x - from.x, to.y - from.y) > 10 && hasContent(node))
          moved.push(`${node?.textContent} from ${from.x},${from.y} to ${to.x},${to.y}`);
  }).observe({ type: "layout-shift" });
}

/**
 * Answers come one after another, so that each is drawn by itself however fast the machine is. Those
 * of some addresses may come after the rest.
 */
async function slowDown(page: Page, late?: RegExp) {
  // The end of a chain of answers. Fetches run side by side, but each answer is delivered as a
  // link of this chain, 150 ms after the one before.
  let last = Promise.resolve();
  await page.route(/\/api\//, async (route) => {
    const response = await route.fetch();
    // The wait comes before the answer joins the chain, so whatever arrives during these 900 ms
    // lines up ahead of it.
    if (late?.test(route.request().url())) await page.waitForTimeout(900);
    // Reading the old end and setting the new one happen without an await between them, so two
    // requests can't follow the same link.
    last = last.then(async () => {
      await route.fulfill({ response });
      await page.waitForTimeout(150);
    });
    await last;
  });
  /** Once the last answer has been drawn, and has led to no other question. */
  return async function settle() {
    // `seen` begins undefined, so the chain is awaited at least once. The 600 ms then give the app
    // time to ask again: an answer that joins meanwhile has replaced `last`, and the loop goes
    // round once more.
    for (let seen; seen !== last; await page.waitForTimeout(600)) await (seen = last);
  };
}

/** Without the input after which browsers pass over what moves. */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name }).first().dispatchEvent("click");

interface Visit {
  open(): Promise<unknown>;
  /** A text that the screen ends with. */
  until: string;
  settle(): Promise<void>;
}

/**
 * The order counts: emptying the list first leaves out what the former screen did, and reading it
 * after settle takes in what the last answers push aside.
 */
async function expectSteady(page: Page, { open, until, settle }: Visit) {
  await page.evaluate(() => void (globalThis.moved = []));
  await open();
  await expect(page.getByText(until).filter({ visible: true }).first()).toBeVisible();
  await settle();
  expect(await page.evaluate(() => moved)).toEqual([]);
}

test.beforeEach(async ({ page }) => {
  // An init script works for documents loaded after it is added, so this has to precede goto.
  await page.addInitScript(watchMoves);
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  // The app fetches them a while after its start: texts would change their size meanwhile.
  await page.evaluate(async () => {
    // A font that can't be loaded doesn't reject here, so it doesn't fail the tests.
    await Promise.allSettled(Array.from(document.fonts, (font) => font.load()));
  });
});

// Handlers of slowDown may still be waiting when a test ends; what they throw after that is
// ignored.
test.afterEach(({ page }) => page.unrouteAll({ behavior: "ignoreErrors" }));

// Browsers tell of what is in sight.
const tall = { width: 412, height: 2400 };

// Each entry becomes a test: the key goes into its title, the pattern picks the answers that
// slowDown delays.
for (const [what, late] of Object.entries({
  services: /service\/list/,
  "services' banners": /front-service/,
  trends: /position=front-mid/,
}))
  test(`the app's home stays as it begins, though its ${what} come last`, async ({
    page,
    backend,
  }) => {
    // beforeEach has opened the app already. Leaving it makes the later goto a full start with
    // slowed answers.
    await page.goto("about:blank");
    await page.setViewportSize(tall);
    // The home waits for announcements, but not for long.
    backend.inject("GET /announcement", { status: 200, body: { data: [] }, lasts: true });
    const settle = await slowDown(page, late);
    await expectSteady(page, { open: () => page.goto("/"), until: "Contact Us", settle });
  });

for (const [what, late] of Object.entries({
  settings: /settings\/app/,
  banners: /banner\/list/,
  cuisines: /store\/cuisine/,
}))
  test(`the home of Food stays as it begins, though its ${what} come last`, async ({ page }) => {
    await page.setViewportSize(tall);
    const settle = await slowDown(page, late);
    const open = () => press(page, "Food");
    await expectSteady(page, { open, until: "All Stores", settle });
  });

/**
 * Takes the page in a second step, because the table below is built before any test has one.
 */
const openTab = (name: string) => (page: Page) =>
  page.getByRole("tab", { name }).dispatchEvent("click");

// Each group is one test that opens its screens in turn on the same page. They share one settle,
// and expectSteady empties the list before each.
for (const [what, screens] of Object.entries<[(page: Page) => Promise<unknown>, string][]>({
  "the tabs": [
    [openTab("History"), "Street 278 Kitchens"],
    [openTab("Inbox"), "You got a gift card"],
    [openTab("Account"), "Customer since"],
  ],
  "orders and the wallet": [
    [(page) => navigate(page, "OrderTrackingScreen", { orderId: 1001 }), "Order placed"],
    [(page) => navigate(page, "WalletsScreen"), "Taxi ride"],
    [(page) => navigate(page, "WalletHistoryScreen"), "Taxi ride"],
  ],
  "rides, Clouds and a search": [
    [(page) => navigate(page, "TaxiHomeScreen", { serviceId: 21 }), "Available"],
    [(page) => navigate(page, "TaxiHistoryScreen", {}), "Completed"],
    [
      (page) => navigate(page, "StoreSearchScreen", { serviceId: 1, searchValue: "Grill" }),
      "Best selling",
    ],
    [
      (page) =>
        navigate(page, "CloudHomeScreen", { data: { id: 23, slug: "cloud", name: "Cloud" } }),
      "Riverside Food Hall",
    ],
  ],
}))
  test(`${what} stay as they begin`, async ({ page }) => {
    await page.setViewportSize(tall);
    const settle = await slowDown(page);
    for (const [open, until] of screens)
      await expectSteady(page, { open: () => open(page), until, settle });
  });

test("the market's home and an ad stay as they begin", async ({ page }) => {
  // One slowed route serves both screens, so the ad is opened from a home that has settled.
  const settle = await slowDown(page);
  const openHome = () => navigate(page, "MarketHomeScreen");
  await expectSteady(page, { open: openHome, until: "Featured Ads", settle });
  const openAd = () => navigate(page, "AdsDetail", { id: 5000 });
  await expectSteady(page, { open: openAd, until: "Comment", settle });
});

// The two patterns split the same requests: an address with `recommended` after `store/item` fits
// the first, while the lookahead of the second refuses it.
for (const [name, what, late] of [
  ["Sreymom Noodle House", "best sellers", /store\/item.*recommended/],
  ["Mekong Grill", "offers", /store\/item(?!.*recommended)/],
] as const)
  test(`the menu of ${name} stays as it begins, though its ${what} come last`, async ({ page }) => {
    // The search is done at full speed; slowDown begins once the store is there to be pressed.
    await navigate(page, "StoreSearchScreen", { serviceId: 1, searchValue: name });
    await page.getByRole("button", { name }).waitFor();
    const settle = await slowDown(page, late);
    await expectSteady(page, { open: () => press(page, name), until: "$ ", settle });
  });

test("Express and the favourites stay as they begin, whatever comes last", async ({ page }) => {
  const settle = await slowDown(page, /express\/history|explore\/service\/list/);
  const openExpress = () => navigate(page, "DeliveryHomeScreen");
  await expectSteady(page, { open: openExpress, until: "Terms of Use", settle });
  // Shows that the delayed history was drawn at all. A screen on which it stayed missing would
  // count as steady too.
  await expect(page.getByRole("button", { name: "Re-order" })).toBeVisible();
  const openFavorites = () => navigate(page, "StoreFavoriteListScreen");
  await expectSteady(page, { open: openFavorites, until: "Two Sisters Coffee", settle });
});

test("the ways to pay stay as they begin", async ({ page }) => {
  await navigate(page, "StoreItemListingScreen", { storeId: 3, serviceId: 1 });
  await page.getByRole("button", { name: "Increase Steamed rice" }).click();
  await page.getByRole("button", { name: /^Order Now/ }).click();
  await page.getByRole("radio", { name: /HOME/ }).click();
  const settle = await slowDown(page);
  const pay = page.getByRole("button", { name: "Proceed to Pay" });
  await expect(pay).toBeEnabled();
  // Requests of the checkout may still be under way when the routes are set. They have to be
  // through before the list is emptied for the ways to pay.
  await settle();
  const open = () => press(page, "Proceed to Pay");
  await expectSteady(page, { open, until: "Cash on Delivery", settle });
});
