import { expect, test } from "./test";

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
