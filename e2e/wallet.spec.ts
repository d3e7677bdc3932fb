/*
 * Compares what the app shows of money and tickets with what the backend holds. The two tests
 * about money read the balance before the app acts, so their sums hold for any starting amount,
 * and the one about a ticket counts the used ones before and after.
 */
import { balanceOf } from "../backend/wallet/wallet";
import { expect, navigate, opened, test } from "./test";

test("money that is topped up stands in the wallet and its history", async ({ page, backend }) => {
  const account = backend.accounts.all[0]!;
  const before = balanceOf(backend, account);
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "WalletsScreen");
  await expect(page.getByText(`$ ${before}`)).toBeVisible();
  await page.getByRole("button", { name: "TOP UP" }).click();
  // The cents are dropped on the way: 12.75 is typed, and 12 is what the message, the balance and
  // the history show. A wallet of 10 has to stand at 22 afterwards.
  await page.getByRole("textbox", { name: "Amount" }).fill("12.75");
  await page.getByRole("button", { name: "Online Payment" }).click();
  await page.getByRole("button", { name: "Mekong Pay" }).click();
  await page.getByRole("button", { name: "Proceed to Pay" }).click();
  await page.getByRole("button", { name: "Confirm" }).click();
  // The payment page is a document of its own inside a frame, which the page's own locators don't
  // look into.
  const gateway = page.frameLocator("iframe[src*=pay]");
  await gateway.getByRole("button").first().click();
  await expect(page.getByText("You have successfully recharged $12 to your Wallet")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(page.getByText(`$ ${before + 12}`)).toBeVisible();
  await expect(page.getByText("+ $ 12.00")).toBeVisible();
});

test("money goes once, though the connection breaks as it is sent", async ({ page, backend }) => {
  const account = backend.accounts.all[0]!;
  const before = balanceOf(backend, account);
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "TransferScreen");
  await page.getByRole("textbox", { name: "Phone" }).fill("098765432");
  await page.getByRole("textbox", { name: "amount" }).fill("5");
  await page.getByRole("button", { name: "Send now" }).click();
  await page.getByPlaceholder("******").fill("phnompenh");
  // Set just before the confirmation, so that nothing but the transfer itself loses its
  // connection.
  backend.inject("POST /wallet/transfer", { hangUp: true });
  await page.getByRole("button", { name: "Confirm" }).click();
  // Chromium repeats the request by itself.
  await page.getByRole("button", { name: "OK" }).click();
  const sent = backend.received.filter(({ route }) => route === "POST /wallet/transfer");
  // Both requests have reached the platform, yet 5 is taken once: 100 must become 95 and not 90.
  expect(sent).toHaveLength(2);
  expect(balanceOf(backend, account)).toBe(before - 5);
});

test("a ticket that the store has taken says so once its code is closed", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "ETicketDetailScreen", { orderId: 1002 });
  const used = page.getByRole("button", { name: "Used" });
  await expect(used).toHaveCount(1);
  await page.getByRole("button", { name: "Show Ticket" }).first().click();
  await expect(page.getByRole("img", { name: "QR" })).toBeVisible();
  // The ticket is taken while its code is still on show; the second Used is looked for after the
  // dialog is closed.
  backend.actions.get("The store takes a ticket")!();
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
  await expect(used).toHaveCount(2);
});
