import { expect, navigate, opened, test } from "./test";

test("nobody agrees to terms that they couldn't read", async ({ page }) => {
  const isTerms = /page\/loyalty/;
  await page.goto("/");
  await page.route(isTerms, (route) => route.abort());
  await navigate(page, "MyRewardScreen");
  const retry = page.getByRole("button", { name: "Retry" });
  await retry.waitFor();
  const agree = page.getByRole("button", { name: "Agree" });
  await expect(agree).toBeDisabled();
  await page.unroute(isTerms);
  await retry.click();
  await expect(agree).toBeEnabled();
});

test("points become an item, which a courier can fetch, and which stays in the history", async ({
  page,
  backend,
}) => {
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
  await page.getByRole("dialog").getByRole("button", { name: "Redeem now" }).click();

  await opened(page, "ItemRedemptionDetailScreen");
  await expect(page.getByRole("img", { name: "QR" })).toBeVisible();
  await press("Book Now");
  expect(await opened(page, "AppPortalBrowser")).toMatchObject({
    params: { pickup_name: "Step Up Shoes" },
  });
  await page.goBack();
  await page.goBack();

  await opened(page, "MyRewardScreen");
  await expect(page.getByText("2869")).toBeVisible();
  await press("My Rewards");
  await press(/T-shirt/);
  await opened(page, "ItemRedemptionDetailScreen");
  const paid = backend.received.filter(({ route }) => route.startsWith("POST /customer/point"));
  expect(paid).toHaveLength(1);
});
