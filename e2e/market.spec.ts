/*
 * Drives the marketplace through the browser and compares the screens with the backend's own list
 * of ads, which the tests read and change directly. The first journey hands one ad from seller to
 * buyer and back, and its steps lean on one another: the photos, the comment and the price that a
 * later step looks for were left by an earlier one. The second starts from ads that the backend
 * already holds.
 */
import type { FileChooser, Page } from "@playwright/test";
import sharp from "sharp";

import type { Account } from "../backend/Accounts";
import market from "../backend/market/market";
import { signInAs } from "./appState";
import { expect, navigate, opened, test } from "./test";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const chip = (page: Page, name: string) => page.getByRole("checkbox", { name, exact: true });

async function attach(page: Page, source: string, file: Parameters<FileChooser["setFiles"]>[0]) {
  await button(page, /^Add Photo/).click();
  // Listening starts before the click that opens the chooser, or the event could pass unseen. The
  // promise is awaited after that click, since waiting for it here would halt the test before
  // anything had opened a chooser.
  const chooser = page.waitForEvent("filechooser");
  await page.getByRole("radio", { name: source }).click();
  await (await chooser).setFiles(file);
}

test("something is sold with photos and a video, found, asked about, changed and taken away", async ({
  page,
  backend,
  openedLinks,
}) => {
  // Two people and three starts of the app take longer than a journey should.
  test.slow();
  const [seller, buyer] = backend.accounts.all as [Account, Account];
  // Looks at the first ad afresh on each call, so the new ad has to stand at the head of the list.
  const media = () => backend.state(market).ads[0]!.galleries.map(({ has_video }) => has_video);
  const picture = sharp({ create: { width: 4000, height: 3000, channels: 3, background: "teal" } });
  const photo = {
    name: "DSC1.JPG",
    mimeType: "image/jpeg",
    buffer: await picture.jpeg().toBuffer(),
  };
  const film = { name: "ride.mp4", mimeType: "video/mp4", buffer: Buffer.from("film") };

  await page.goto("/");
  await navigate(page, "MarketHomeScreen");
  await button(page, "Create an ad").click();
  await button(page, "Select a Category *").click();
  await chip(page, "Vehicles").click();
  await chip(page, "Bicycles").click();
  await button(page, "OK").click();
  await page.getByRole("textbox", { name: "Title" }).fill("Blue city bicycle");
  await page.getByRole("textbox", { name: "Price" }).fill("85");
  await attach(page, "Photo Gallery", photo);
  await attach(page, "Photo Gallery", "src/assets/icon.png");
  await attach(page, "Video Gallery", film);
  await button(page, "Save").click();
  // What is still missing stands on the other side.
  await button(page, "Select Location *").click();
  await page.getByRole("radio", { name: "Kampot" }).click();
  // The second click falls while the first save may still be running; the count of one tile below
  // shows that it makes no second ad.
  await button(page, "Save").dblclick();
  await page.getByRole("alertdialog", { name: "Success" }).getByRole("button").click();
  await opened(page, "MyproductScreen");
  // The pattern wants a comma and a dollar sign after the title, which keeps out the tile's menu
  // button, named with a colon. The locator is looked up anew on each use, so it serves the
  // buyer's screens too.
  const ad = button(page, /^Blue city bicycle, \$/);
  await expect(ad).toHaveCount(1);
  expect(media()).toEqual([false, false, true]);
  const stored = await page.request.get(backend.state(market).ads[0]!.galleries[0]!.image);
  // 4000 by 3000 comes back as 1600 by 1200: both sides times 0.4, so the shape is kept.
  expect(await sharp(await stored.body()).metadata()).toMatchObject({ width: 1600, height: 1200 });

  await signInAs(page, backend, buyer);
  await navigate(page, "MarketHomeScreen");
  await page.getByRole("searchbox").fill("city bicycle");
  await page.keyboard.press("Enter");
  await opened(page, "SearchScreen");
  await expect(ad).toBeVisible();
  await page.goBack();
  await button(page, "All Ads").click();
  await button(page, "Filter").click();
  await button(page, /Please select a location/).click();
  await chip(page, "Kampot").click();
  await chip(page, "Vehicles").click();
  await chip(page, "Bicycles").click();
  await button(page, "OK").click();
  await expect(page.getByRole("button", { name: /, [$R] / })).toHaveCount(1);
  await page.getByRole("checkbox", { name: "Favorites" }).click();
  await ad.click();
  await opened(page, "AdsDetail");
  await button(page, "Call").click();
  await expect.poll(() => openedLinks).toEqual(["tel:+85512345678"]);
  await page.getByRole("textbox", { name: "Write comment here..." }).fill("Does it have gears?");
  await button(page, "Send").click();
  await expect(page.getByText("Does it have gears?")).toBeVisible();

  await signInAs(page, backend, seller);
  await navigate(page, "MyproductScreen");
  await ad.click();
  await button(page, "1 Comments").click();
  await page.getByRole("button", { name: "Reply", exact: true }).click();
  await page.getByRole("textbox", { name: "Write comment here..." }).fill("Yes, seven");
  await button(page, "Send").click();
  await expect(page.getByText("Yes, seven")).toBeVisible();
  await page.goBack();

  await button(page, "Blue city bicycle: …").click();
  await page.getByRole("radio", { name: "Edit" }).click();
  await page.getByRole("textbox", { name: "Price" }).fill("70");
  // Takes away the first of the three attachments, so [false, false, true] becomes [false, true]
  // after saving.
  await button(page, "Close").first().click();
  await button(page, "Save").click();
  await page.getByRole("alertdialog", { name: "Success" }).getByRole("button").click();
  await expect(button(page, "Blue city bicycle, $ 70")).toBeVisible();
  expect(media()).toEqual([false, true]);

  await button(page, "Blue city bicycle: …").click();
  await page.getByRole("radio", { name: "Delete" }).click();
  // From here the seller's list answers with an error, so a fresh list cannot be what removes the
  // tile: the app has to drop it by itself. This is set before the OK because a reload could
  // follow that at once.
  backend.inject("GET /customer/market/post/user", { status: 500, lasts: true });
  await page.getByRole("alertdialog").getByRole("button", { name: "OK" }).click();
  await expect(ad).toHaveCount(0);
});

test("a seller who leaves at once hears that the ad is saved, and an ad that is gone says so", async ({
  page,
  backend,
}) => {
  const { ads } = backend.state(market);
  const { reactions: _, ...own } = ads.find(({ owner_id }) => owner_id === 1)!;
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "MyproductScreen");
  await opened(page, "MyproductScreen");
  await navigate(page, "CreateProductScreen", { ...own, contact_name: "Sok" } as never);
  await page.getByRole("textbox", { name: "Title" }).fill("Moon");
  await page.getByRole("textbox", { name: "Price" }).fill("1".repeat(25));
  await button(page, "Save").click();
  // Asks the backend and not the screen, so the test can leave as soon as the ad is stored. The
  // Success dialog then has to show over the list.
  await expect.poll(() => ads.some(({ title }) => title === "Moon")).toBe(true);
  await navigate(page, "MyproductScreen");
  await page.getByRole("alertdialog", { name: "Success" }).getByRole("button").click();
  const tile = (await button(page, /^Moon, /).boundingBox())!;
  const price = (await page.getByText(/^\S+ 1{25}$/).boundingBox())!;
  expect(price.x + price.width).toBeLessThan(tile.x + tile.width);

  await navigate(page, "MarketHomeScreen");
  const sold = ads.find(({ status, owner_id }) => status === "published" && owner_id !== 1)!;
  const card = button(page, new RegExp(`^${sold.title}, `)).first();
  await expect(card).toBeVisible();
  // Removed once the card is on the screen, so the tap leads to an ad that the app still shows and
  // the backend no longer has. Asking again could not bring it back, hence no Retry.
  ads.splice(ads.indexOf(sold), 1);
  await card.click();
  await expect(page.getByText("Ad(s) removed by the poster")).toBeVisible();
  await expect(button(page, "Retry")).toHaveCount(0);
});
