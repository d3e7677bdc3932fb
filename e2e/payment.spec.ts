/*
 * Breaks off two payments halfway, one in a gateway framed by the page and one in a popup, and
 * then starts the same thing again. The app has to ask about the earlier attempt first. The page
 * shows what the customer is told, while the backend's list tells how many payments exist and are
 * paid.
 */
import payments from "../backend/payments/payments";
import { expect, navigate, opened, test } from "./test";

test("a ride that is owed for is paid once, though the gateway was left and the app restarted", async ({
  page,
  backend,
}) => {
  backend.actions.get("Leave a ride unpaid")!();
  // A locator looks its element up at each use, so this one can be made before there is a frame,
  // and still serves after the reload.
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
  // The payment was started twice, so the list is filtered: unpaid attempts may stay in it, but
  // only one may be paid.
  expect(backend.state(payments).payments.filter(({ isPaid }) => isPaid)).toHaveLength(1);
});

test("a top-up that was paid as the app ended is told of days later, and not taken for the next", async ({
  page,
  backend,
}) => {
  async function topUp() {
    await page.goto("/");
    await navigate(page, "WalletTopUpScreen");
    await page.getByRole("textbox").fill("12");
    await page.getByRole("button", { name: "Online Payment" }).click();
    await page.getByRole("button", { name: "Lotus Bank" }).click();
    await page.getByRole("button", { name: "Proceed to Pay" }).click();
    await page.getByRole("button", { name: "Confirm" }).click();
  }
  const paid = () => backend.state(payments).payments.filter(({ isPaid }) => isPaid).length;
  // Listening starts before the top-up, because the popup may open during its last click and would
  // then be missed.
  const bank = page.waitForEvent("popup");
  await topUp();
  await (await bank).getByRole("button", { name: "Pay now" }).click();
  // The payment has to have arrived before its record is aged and the page is loaded again.
  await expect.poll(paid).toBe(1);
  await page.evaluate(() => {
    const place = Object.keys(localStorage).find((key) => key.endsWith("wallet-top-up"))!;
    const payment = JSON.parse(localStorage[place]);
    // Moves the start back by 3 × 86,400,000 ms, which is three days. The next top-up begins with
    // a fresh page load, so the app finds the aged record.
    localStorage[place] = JSON.stringify({ ...payment, began: payment.began - 3 * 86_400_000 });
  });

  await topUp();
  const question = page.getByRole("alertdialog", { name: "Wallet Top Up" });
  await expect(question.getByText(/^\$ 12 · 13 June.*This went through/s)).toBeVisible();
  await question.getByRole("button", { name: "No" }).click();
  await expect(page.getByRole("button", { name: "Proceed to Pay" })).toBeEnabled();
  await expect(page.getByText(/successfully/)).toBeHidden();
  // After "No" the second top-up is still only a filled form, so the first payment remains the
  // only one.
  expect(backend.state(payments).payments).toHaveLength(1);
});
