import { expect, navigate, opened, test } from "./test";

const shoot = process.env.SHOTS;
test.use({ viewport: { width: 360, height: 740 } });

test("points become a coupon, an item, a donation and entries, each once", async ({
  page,
  backend,
}) => {
  test.setTimeout(180_000);
  const press = (name: string | RegExp) =>
    page.getByRole("button", { name }).filter({ visible: true }).last().click();
  let n = 0;
  const look = async (name: string) => {
    if (!shoot) return;
    await page.waitForTimeout(900);
    await page.screenshot({ path: `${shoot}/${String(++n).padStart(2, "0")}-${name}.png` });
  };
  const redeemed = () =>
    backend.received.filter(({ route }) => /^POST .*point\/redeem/.test(route)).length;

  await page.goto("/");
  await navigate(page, "MyRewardScreen");
  await press("Agree");
  await expect(page.getByText("3669")).toBeVisible();

  await press("Coupons");
  await look("coupons");
  await press(/Free delivery/);
  await opened(page, "RedeemToCouponDetailScreen");
  await look("coupon");
  await press("Redeem now");
  await look("coupon-question");
  await press("Confirm");
  await expect(page.getByText("FREERIDE")).toBeVisible();
  await look("coupon-result");
  await press("View History");
  await opened(page, "RewardHistoryScreen");
  await expect(
    page
      .getByRole("button", { name: /Free delivery.*FREERIDE|Free delivery/ })
      .filter({ visible: true })
      .first(),
  ).toBeVisible();
  await look("history");
  await page.getByRole("tab", { name: "Points History" }).click();
  await look("points");
  await page.goBack();
  await opened(page, "MyRewardScreen");
  await expect(page.getByText("3519")).toBeVisible();

  await press("Items");
  await look("items");
  await press(/T-shirt/);
  await look("stores");
  await page
    .getByRole("button", { name: /8 In stock/ })
    .last()
    .click();
  await opened(page, "RedeemToItemDetailScreen");
  await look("item");
  await press("Redeem now");
  await press("Redeem now");
  await opened(page, "ItemRedemptionDetailScreen");
  await expect(page.getByRole("img", { name: "QR" })).toBeVisible();
  await look("redeemed");
  await press("Book Now");
  await opened(page, "AppPortalBrowser");
  await look("courier");
  await page.goBack();
  await page.goBack();
  await opened(page, "MyRewardScreen");

  await press("Donation");
  await look("donees");
  await press(/School Bags/);
  await look("donation");
  await page.getByRole("slider").click({ position: { x: 200, y: 20 } });
  await look("donation-more");
  await press("Donate now");
  await look("donation-question");
  await press("Confirm");
  await expect(page.getByText(/Thank you for/)).toBeVisible();
  await look("donation-result");
  await press("Close");
  await opened(page, "RedeemToDonationScreen");
  await page.goBack();

  await press("Lucky Draw");
  await look("draw");
  await press("Redeem now");
  await look("draw-question");
  await press("Confirm");
  await expect(page.getByText("Success!")).toBeVisible();
  await look("draw-result");
  await press("Close");
  await opened(page, "MyRewardScreen");
  expect(redeemed()).toBe(4);
});
