import payments from "../backend/payments/payments";
import { expect, navigate, opened, test } from "./test";

test("a ride that is owed for is paid once, though the gateway was left and the app restarted", async ({
  page,
  backend,
}) => {
  backend.actions.get("Leave a ride unpaid")!();
  const gateway = page.frameLocator("iframe[src*=pay]").getByRole("button").first();

  async function payNow() {
    await navigate(page, "OutstandingPaymentScreen");
    await page.getByRole("button", { name: /TX-19001/ }).click();
    await page.getByRole("button", { name: "Select a payment method" }).click();
    await page.getByRole("button", { name: "Mekong Pay" }).click();
    await page.getByRole("button", { name: "Pay Now" }).click();
  }

  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await payNow();
  await expect(gateway).toBeVisible();
  await page.goBack();
  await expect(page.getByText(/^Your payment isn't confirmed yet/)).toBeVisible();
  await page.reload();
  await opened(page, "HomeTabScreen");
  await payNow();
  // The bank may still report the first one.
  await page.getByRole("alertdialog").getByRole("button", { name: "Yes" }).click();
  await gateway.click();
  // Beside the one that the list below has shown from the beginning.
  await expect(page.getByText("Paid")).toHaveCount(2);
  expect(backend.state(payments).payments.filter(({ isPaid }) => isPaid)).toHaveLength(1);
});
