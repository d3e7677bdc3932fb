import { expect, started, test } from "./test";

test.use({ viewport: { width: 360, height: 740 } });

test("rows are dragged by the mouse without a press", async ({ page }) => {
  await page.goto("/");
  await started(page);
  const first = page.getByRole("button", { name: "Favorites" });
  const { x, y } = (await first.boundingBox())!;
  await page.mouse.move(x + 20, y + 20);
  await page.mouse.down();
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
