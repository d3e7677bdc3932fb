import type { Page } from "@playwright/test";

import { expect } from "./test";

/** Turns a Cloud's row to the next kitchen, whose card looks in at the right. */
export async function turnTo(page: Page, name: string) {
  // Only the one in the middle has its role.
  const card = page.getByRole("button", { name });
  const { width } = page.viewportSize()!;
  // The browser drops a click that comes within milliseconds of another one elsewhere.
  await expect(async () => {
    if (!(await card.isVisible())) await page.mouse.click(width - 8, 70);
    await expect(card).toBeDisabled({ timeout: 1000 });
  }).toPass();
}
