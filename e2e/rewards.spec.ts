/*
 * Follows loyalty points from agreeing to the terms to what the points buy: an item, a gift card,
 * a membership. The tests on terms replace or abort the answers that the app gets, to see when
 * agreeing is possible and whether the text can be read. The others redeem through the dialogs,
 * and then look for the result on the screens that list it.
 */
import { expect, navigate, opened, test } from "./test";

test("nobody agrees to terms that they couldn't read", async ({ page }) => {
  const isTerms = /page\/loyalty/;
  await page.goto("/");
  // Set after the app has loaded and before the screen opens, so that only the terms fail.
  await page.route(isTerms, (route) => route.abort());
  await navigate(page, "MyRewardScreen");
  const retry = page.getByRole("button", { name: "Retry" });
  await retry.waitFor();
  const agree = page.getByRole("button", { name: "Agree" });
  // Checked once "Retry" is there, so the button is disabled because of the failure and not just
  // while loading.
  await expect(agree).toBeDisabled();
  await page.unroute(isTerms);
  await retry.click();
  await expect(agree).toBeEnabled();
});

test("a programme without terms is open to everybody", async ({ page, backend }) => {
  // An empty list is a successful answer, unlike the aborted page above, so it must not block
  // "Agree".
  const body = { data: [] };
  backend.inject("GET /pages/loyalty/term", { status: 200, body, lasts: true });
  await page.goto("/");
  await navigate(page, "MyRewardScreen");
  await page.getByRole("button", { name: "Agree" }).click();
  await expect(page.getByRole("button", { name: "My Rewards" })).toBeVisible();
});

test("points become an item, which a courier can fetch, and which stays in the history", async ({
  page,
  backend,
}) => {
  // Screens further down may keep buttons of the same name in the page, so only visible ones
  // count.
  const press = (name: string | RegExp) =>
    page.getByRole("button", { name }).filter({ visible: true }).first().click();

  await page.goto("/");
  await navigate(page, "MyRewardScreen");
  await press("Agree");
  await expect(page.getByText("3669")).toBeVisible();
  await press("Items");
  await press(/T-shirt/);
  await press(/Step Up Shoes/);
  await opened(page, "RedeemToItemDetailScreen");
  await press("Redeem now");
  // The dialog repeats the name of the button that opened it, so the search is limited to the
  // dialog.
  await page.getByRole("dialog").getByRole("button", { name: "Redeem now" }).click();

  await opened(page, "ItemRedemptionDetailScreen");
  await expect(page.getByRole("img", { name: "QR" })).toBeVisible();
  await press("Book Now");
  // The booking has to arrive with the shop filled in as the place of pickup.
  expect(await opened(page, "AppPortalBrowser")).toMatchObject({
    params: { pickup_name: "Step Up Shoes" },
  });
  // Two steps lead from the booking past the redeemed item to MyRewardScreen. The screen where it
  // was redeemed must not come up again, as it could spend points twice.
  await page.goBack();
  await page.goBack();

  await opened(page, "MyRewardScreen");
  // The item has cost 800 points: 3669 - 800 = 2869.
  await expect(page.getByText("2869")).toBeVisible();
  await press("My Rewards");
  await press(/T-shirt/);
  await opened(page, "ItemRedemptionDetailScreen");
  const paid = backend.received.filter(({ route }) => route.startsWith("POST /customer/point"));
  expect(paid).toHaveLength(1);
});

test("points become a gift card and a membership, which the person finds among their own", async ({
  page,
}) => {
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  await page.goto("/");
  for (const name of ["Gift card of $10", "A month of VANTRA Plus"]) {
    await navigate(page, "PointRedeemScreen");
    // In a pattern, a bare $ means the end of the text, so "$10" is escaped to "\$10". A pattern
    // also lets the button's name hold more than the reward's.
    await page.getByRole("button", { name: new RegExp(name.replace("$", "\\$")) }).click();
    await opened(page, "PointDetailScreen");
    await expect(page.getByText("**")).toHaveCount(0);
    await press("Redeem now");
    await page.getByRole("dialog").getByRole("button", { name: "Redeem now" }).click();
    await press("OK");
    await opened(page, "PointHistoryScreen");
    await expect(page.getByText(name).filter({ visible: true })).toBeVisible();
  }
  await navigate(page, "RewardHistoryScreen");
  await expect(page.getByText("A month of VANTRA Plus").filter({ visible: true })).toBeVisible();
  await navigate(page, "GiftCardScreen");
  await expect(page.getByRole("button", { name: /Available: \$ 10\.00/ })).toBeVisible();
  await navigate(page, "VantraHistoryScreen");
  await expect(page.getByText("2027-06-16 - 2027-07-16")).toBeVisible();
});

test("terms can be read although their page doesn't tell its height", async ({ page }) => {
  // This plain page has no script that could report a height, so the app has to choose one itself.
  await page.route(/page\/loyalty/, (route) =>
    route.fulfill({ contentType: "text/html", body: "<h1>One coupon for each order</h1>" }),
  );
  await page.goto("/");
  await navigate(page, "RedeemToCouponDetailScreen", { data: { id: 501, name: "Free delivery" } });
  const terms = page.locator("iframe").last();
  await expect(terms.contentFrame().getByText("One coupon for each order")).toBeVisible();
  // A frame that isn't visible has no box. The height is then undefined, which fails the
  // comparison too.
  expect((await terms.boundingBox())?.height).toBeGreaterThan(200);
});
