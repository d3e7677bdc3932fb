import address from "../backend/features/address";
import { expect, navigate, test } from "./test";

// What phones have of themselves, and a browser needs stand-ins for.

test.describe("guests", () => {
  test.use({ isGuest: true });

  test("an alert waits for an answer, and the back key leaves the screen it led to", async ({
    page,
  }) => {
    await page.goto("/");
    const dialog = page.getByRole("alertdialog", { name: /register/i });
    await page.getByRole("button", { name: "Taxi" }).click();
    await dialog.getByRole("button", { name: "Cancel" }).click();
    await expect(dialog).toBeHidden();

    await page.getByRole("button", { name: "Taxi" }).click();
    await page.goBack();
    await expect(dialog).toBeVisible();
    await dialog.getByRole("button", { name: "Register" }).click();
    await expect(page.getByRole("heading", { name: "Join Us" })).toBeHidden();
    await page.goBack();
    await expect(page.getByRole("heading", { name: "Join Us" })).toBeVisible();
  });
});

test("a push message shows over the app, and leads where it says", async ({ page, backend }) => {
  await page.goto("/");
  const home = page.getByRole("tab", { name: "Home" });
  await expect(home).toBeVisible();
  const [device = ""] = backend.pushService.devices.names();
  const notification = { title: "Support", body: "We have found your order." };
  backend.push(device, { notification, data: { action: "chat_support" } });

  await page.getByText(notification.body).click();
  await expect(page.getByText(notification.body)).toBeHidden();
  await expect(home).toBeHidden();
  await page.goBack();
  await expect(home).toBeVisible();
});

test("a list has a button where phones are pulled", async ({ page, backend }) => {
  await page.goto("/");
  await expect(page.getByRole("tab", { name: "Home" })).toBeVisible();
  await navigate(page, "MyAddressScreen");
  await expect(page.getByText("Blue gate, 2nd floor")).toBeVisible();

  backend.state(address).addresses.of(backend.accounts.all[0]!)[0]!.landmark = "Green gate";
  await page.getByRole("button", { name: "Update" }).click();
  await expect(page.getByText("Green gate")).toBeVisible();
});
