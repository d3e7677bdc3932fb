import type { Page } from "@playwright/test";

import { ring } from "./interruptions";
import { expect, opened, started, test } from "./test";

/** Opens the app, and returns what sends its device a message. */
async function start(page: Page, backend: { actions: Map<string, () => unknown> }) {
  await page.goto("/");
  await started(page);
  await expect(page.getByRole("tab", { name: "Home" })).toBeVisible();
  return (message: string) => backend.actions.get(message)!();
}

const banner = (page: Page, text: string) => page.getByRole("alert").filter({ hasText: text });

async function drag(page: Page, text: string, distance: number) {
  await banner(page, text).hover(); // Waits until it has slid in.
  const { x, y, width, height } = (await banner(page, text).boundingBox())!;
  const [center, middle] = [x + width / 2, y + height / 2];
  await page.mouse.down();
  // A busy browser would take what comes within one frame for a single move.
  for (let step = 1; step <= 5; step++) {
    await page.mouse.move(center, middle + (distance * step) / 5);
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(done)));
  }
  await page.mouse.up();
}

test("the newest banner lies on top, and gives way to a fling", async ({ page, backend }) => {
  const send = await start(page, backend);
  const order = banner(page, "Mekong Grill is cooking.");
  const chat = banner(page, "I'm at the gate");
  // A banner stays for ten seconds. If a busy machine needs longer for all this, it begins anew.
  await expect(async () => {
    await expect(page.getByRole("alert")).toHaveCount(0);
    await send("A store accepts an order");
    await expect(order).toBeVisible();
    await send("A driver writes");
    await expect(chat).toBeVisible();
    await expect(order).toBeHidden();

    await drag(page, "I'm at the gate", -15);
    await expect(chat).toBeVisible({ timeout: 1000 }); // A short drag neither opens nor removes it.
    await drag(page, "I'm at the gate", -80);
    await expect(chat).toBeHidden();
    await order.click({ timeout: 2000 });
  }).toPass();
  await opened(page, "OrderTrackingScreen");
  await expect(order).toBeHidden();
});

test("a driver's call leads to the call", async ({ page, backend }) => {
  await start(page, backend);
  await ring(page, backend);
  await banner(page, "is calling you").click();
  expect(await opened(page, "CallScreen")).toMatchObject({
    order_no: "1001",
    callerName: "Chea Vuthy",
  });
});
