/*
 * Moves the app's maps by choosing addresses, turning the wheel, dragging and finding the device's
 * position, and checks the place they settle on. That place is read from the address shown, or
 * from the backend's record of address look-ups. Opening a map causes look-ups of its own, so the
 * tests that count them first wait for the map and then compare with the number from before. The
 * fixed waits give late look-ups and positions time to do their harm.
 */
import type { Page } from "@playwright/test";

import { expect, navigate, test } from "./test";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const strip = (page: Page) => button(page, /^Your Location/);

const lookUps = "GET /place/reverse";

test("a map obeys from the moment it says that it is ready", async ({ page }) => {
  await page.goto("/");
  await strip(page).click();
  await button(page, /^HOME/).first().click();
  await strip(page).click();
  await button(page, "Use Map").click();
  await expect(button(page, /^Independence Monument/)).toBeVisible();
});

test("a map that lies under another screen can be moved", async ({ page }) => {
  await page.goto("/");
  await strip(page).waitFor();
  await navigate(page, "SelectLocationMapScreen");
  await expect(page.getByPlaceholder(/Monument/)).toBeVisible();
  // Opens the addresses on top of the map; the choice made there has to move the map beneath.
  await button(page, "Select an address").click();
  await button(page, /^WORK/).first().click();
  await expect(page.getByPlaceholder(/^#26, Street 240/)).toBeVisible();
});

test("a look at the whole city leaves the pin where it is", async ({ page, backend }) => {
  await page.goto("/");
  await strip(page).click();
  await button(page, "Use Map").click();
  await expect(button(page, /^Independence Monument/)).toBeVisible();
  const asked = () => backend.received.filter(({ route }) => route === lookUps);
  const before = asked().length;
  await page.mouse.move(206, 320);
  for (let step = 0; step < 6; step++) {
    await page.mouse.wheel(0, 200);
    await page.waitForTimeout(300);
  }
  await expect.poll(() => asked().length).toBeGreaterThan(before);
  await page.waitForTimeout(1000);
  // The last look-up tells where the pin ended up. Four digits allow a difference of less than
  // 0.00005 degrees, some five metres.
  const { latitude, longitude } = asked().at(-1)!.query;
  expect(Number(latitude)).toBeCloseTo(11.5564, 4);
  expect(Number(longitude)).toBeCloseTo(104.9282, 4);
});

test("one drag of a map asks for one address", async ({ page, backend }) => {
  await page.goto("/");
  await strip(page).waitFor();
  await navigate(page, "SelectLocationMapScreen");
  await expect(page.getByPlaceholder(/Monument/)).toBeVisible();
  // Look-ups from the opening have to be over before they are counted, or they would be put down
  // to the drag.
  await page.waitForTimeout(1500);
  const asked = () => backend.received.filter(({ route }) => route === lookUps).length;
  const before = asked();
  await page.mouse.move(200, 400);
  await page.mouse.down();
  await page.mouse.move(200, 550, { steps: 10 });
  await page.waitForTimeout(100); // A pause, or the map would slide on.
  await page.mouse.up();
  await page.waitForTimeout(3000);
  expect(asked() - before).toBe(1);
});

test("a position that is found late doesn't replace the chosen place", async ({
  page,
  backend,
}) => {
  // Wraps the browser's search for the position before the app's code runs. The flag is read at
  // each call, so searches are passed on without added delay until the test sets it, and come 2800
  // ms late from then on. Failures are not held back.
  await page.addInitScript(() => {
    const device = navigator.geolocation;
    // The browser's method works only on its own object, hence the bind.
    const find = device.getCurrentPosition.bind(device);
    device.getCurrentPosition = (found, failed, options) => {
      const wait = "isSlow" in window ? 2800 : 0;
      find((position) => setTimeout(() => found(position), wait), failed, options);
    };
  });
  await page.goto("/");
  await strip(page).click();
  await button(page, /^HOME/).first().click();
  await strip(page).waitFor();
  // Set in the running page, since a reload would lose it.
  await page.evaluate(() => Object.assign(window, { isSlow: true }));
  await strip(page).click();
  await button(page, /^Add New Address/).click();
  await expect(button(page, /^#12, Street 278/)).toBeVisible();
  await button(page, "Select Location").click();
  await page.getByRole("textbox", { name: "Note to driver" }).fill("Green door");
  // Longer than the 2800 ms delay, so the late position arrives after the place was chosen and
  // before the address is created.
  await page.waitForTimeout(3500);
  await button(page, "Create Now").click();
  const created = () => backend.received.find(({ route }) => route.startsWith("POST /customer"));
  await expect.poll(created).toBeDefined();
  expect(created()!.body).toMatchObject({ address: expect.stringMatching(/^#12, Street 278/) });
});
