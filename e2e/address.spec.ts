/*
 * Finds, saves, moves and deletes an address in the browser, then picks places on the map and by
 * name. The tests look at two sides: the strip in the home's header, which shows the chosen place,
 * and backend.received, whose location header tells which coordinates the platform was given.
 * dragMap moves the map under its middle, so the place picked changes with the drag.
 */
import type { Page } from "@playwright/test";

import { expect, navigate, test } from "./test";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });

async function dragMap(page: Page, x: number, y: number) {
  // boundingBox gives null for a map that isn't visible; the drag needs it on screen.
  const box = (await page.getByRole("region", { name: "Geolocation" }).boundingBox())!;
  const [left, top] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(left, top);
  await page.mouse.down();
  // Ten steps, so the page gets moves along the way and not a single jump.
  await page.mouse.move(left + x, top + y, { steps: 10 });
  await page.waitForTimeout(100); // A pause, or the map would slide on.
  await page.mouse.up();
}

/** The strip in the home's header says where orders go, and leads to the picker. */
const strip = (page: Page) => button(page, /^Your Location/);

test("an address is found by its name, saved as work, moved and deleted", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await strip(page).click();
  await button(page, "Add New Address to the Address Book").click();
  await button(page, /^Independence Monument/).click();
  await page.getByRole("searchbox", { name: "Search" }).fill("russian market");
  await button(page, /^Russian Market/).click();

  await button(page, "Select Location").click();
  await expect(page.getByRole("textbox", { name: "Save As" })).toHaveValue("Russian Market");
  await page.getByRole("radio", { name: "WORK" }).click();
  await page.getByRole("textbox", { name: "Note to driver" }).fill("Stall 12");
  const photos = page.waitForEvent("filechooser");
  await button(page, "Photo").click();
  await (await photos).setFiles("src/assets/icon.png");
  // A double click on purpose: one address has to come of it, as the count below and the single
  // POST at the end check.
  await button(page, "Create Now").dblclick();

  await expect(page.getByText(/^Stall 12, Russian Market/)).toHaveCount(1);
  // Orders go there now, and the platform hears of it with every request.
  await expect.poll(() => backend.received.at(-1)?.headers.location).toBe("11.54,104.9154");
  await page.goBack();
  await expect(strip(page)).toHaveText(/WORK - Stall 12$/);

  await page.reload();
  await strip(page).click();
  await button(page, "Edit WORK").last().click();
  await expect(button(page, /^Russian Market/)).toBeVisible();
  // Moved 150 pixels to the right, the map has another street at its middle.
  await dragMap(page, 150, 0);
  await expect(button(page, /^Street 430/)).toBeVisible();
  await button(page, "Select Location").click();
  await button(page, "Update").click();
  const moved = page.getByText(/^Stall 12, Street 430/);
  await expect(moved).toBeVisible();
  await page.goBack();

  // The address book's own way in is the account tab.
  await navigate(page, "MyAddressScreen");
  await expect(moved).toBeVisible();
  await button(page, "Edit").first().click();
  await button(page, "Delete WORK").last().click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Confirm" }).click();
  await expect(moved).toHaveCount(0);
  // Creating is the one request here to a route that begins so; a second POST from the double
  // click would make it 2.
  expect(backend.received.filter(({ route }) => route.startsWith("POST /customer"))).toHaveLength(
    1,
  );
});

test("a place is picked by position, on the map and in Khmer, and the way back picks nothing", async ({
  page,
  backend,
}) => {
  // Takes the newest request that has the header: "11.54,104.9154" gives 11.54. Without one the
  // result is NaN, and the poll goes on.
  const latitude = () =>
    Number(
      backend.received.findLast(({ headers }) => headers.location)?.headers.location?.split(",")[0],
    );

  await page.goto("/");
  await strip(page).click();
  await button(page, "Use Map").click();
  await expect(button(page, /^Independence Monument/)).toBeVisible();
  // Dragging down brings the north to the middle, hence the greater latitude below.
  await dragMap(page, 0, 200);
  await expect(button(page, /^Independence Monument/)).toHaveCount(0);
  await button(page, "Select Location").click();
  await expect(strip(page)).toHaveText(/#7, Street 268/);
  await expect.poll(latitude).toBeGreaterThan(11.5567);

  await strip(page).click();
  await page.getByRole("textbox").fill("ទួលទំពូង");
  await button(page, /^Russian Market/).click();
  await button(page, "Confirm").click();
  await expect(strip(page)).toHaveText(/Russian Market/);
  await expect.poll(latitude).toBe(11.54);

  // Opens the picker and leaves it by going back, which must keep the former choice.
  await strip(page).click();
  await expect(button(page, "Use Map")).toBeVisible();
  await page.goBack();
  await expect(strip(page)).toHaveText(/Russian Market/);

  await strip(page).click();
  await button(page, /^Use current location/).click();
  await expect(strip(page)).toHaveText(/Independence Monument/);
});
