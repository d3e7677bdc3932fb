/*
 * Follows the history behind the tabs: one step back from Inbox selects Home, and the next returns
 * to the blank page the browser began with.
 */
import { expect, test } from "./test";

test("the back key returns to the home tab, and then leaves the app", async ({ page }) => {
  await page.goto("/");
  const home = page.getByRole("tab", { name: "Home" });
  const inbox = page.getByRole("tab", { name: "Inbox" });
  await expect(page.getByRole("tab")).toHaveCount(5);
  await expect(home).toHaveAttribute("aria-selected", "true");

  await inbox.click();
  await expect(inbox).toHaveAttribute("aria-selected", "true");
  await page.goBack();
  await expect(home).toHaveAttribute("aria-selected", "true");
  await page.goBack();
  await expect(page).toHaveURL("about:blank");
});
