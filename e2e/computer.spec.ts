/*
 * Three tests use the app as on a computer, with mouse, keyboard and a wide window. The first and
 * last compare positions on the screen, while the second checks that a focused tab answers to the
 * space bar.
 */
import { expect, navigate, started, test } from "./test";

test.use({ viewport: { width: 360, height: 740 } });

test("rows are dragged by the mouse without a press", async ({ page }) => {
  await page.goto("/");
  await started(page);
  const first = page.getByRole("button", { name: "Favorites" });
  const { x, y } = (await first.boundingBox())!;
  await page.mouse.move(x + 20, y + 20);
  await page.mouse.down();
  // From x + 20 to x - 50 makes 70 pixels to the left, and the row has to follow by exactly that.
  await page.mouse.move(x - 50, y + 20, { steps: 5 });
  await page.mouse.up();
  await expect.poll(async () => (await first.boundingBox())!.x).toBe(x - 70);
  await first.click();
  await expect(first).toBeHidden();
});

test("the space bar presses tabs", async ({ page }) => {
  await page.goto("/");
  const inbox = page.getByRole("tab", { name: "Inbox" });
  await inbox.focus();
  await page.keyboard.press("Space");
  await expect(inbox).toHaveAttribute("aria-selected", "true");
});

test("a sheet is as wide as its screen's column", async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto("/");
  await navigate(page, "MobileTopUpScreen");
  const form = page.getByRole("heading", { name: "Mobile TopUp" });
  const left = (await form.boundingBox())!.x;
  await page.getByRole("button", { name: "Top Up Amount" }).click();
  const title = page.getByRole("heading", { name: "Top Up Amount" });
  // Polled, as the sheet may still be moving or not yet have a box when it is first asked.
  await expect.poll(async () => (await title.boundingBox())?.x).toBe(left);
});
