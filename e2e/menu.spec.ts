/*
 * Opens store menus and checks what a person sees and can reach there: the sum in the cart, the
 * place in a scrolled list, the heart shared with the list behind, and the contrast of texts. Each
 * test waits for the home tab before it navigates inside the running app. Layout is judged by
 * measured boxes and computed styles. The last test also changes a store in the backend before the
 * app starts.
 */
import catalogue from "../backend/stores/stores";
import { expect, navigate, opened, test } from "./test";

/**
 * The value lives in the browser's window, not in the test's process, so the test has to fetch it
 * with evaluate. It takes var for TypeScript to see the name on globalThis.
 */
declare global {
  /** How high on the screen the column of categories has ever been. */
  var highest: number | undefined;
}

test("a cart fills from a menu, with choices and without, and goes to its checkout", async ({
  page,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name }).first();
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "StoreItemListingScreen", { storeId: 3, serviceId: 1 });
  await button("Increase Steamed rice").click();

  // Soup needs choices.
  await button("Increase Sour fish soup").click();
  await page.getByRole("radio", { name: "Large +$1" }).click();
  await page.getByRole("radio", { name: "Mild" }).click();
  await button("Add to Cart | $ 4.25").click();
  await opened(page, "StoreItemListingScreen");
  // The soup's 4.25 already includes the dollar for Large; the other 0.50 is the rice.
  await expect(page.getByText("Subtotal: $ 4.75")).toBeVisible();
  await button(/^Order Now/).click();
  await opened(page, "StoreCheckoutScreen");
});

test("a menu that has been scrolled stays in its place while its view changes", async ({
  page,
}) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "StoreItemListingScreen", { storeId: 2, serviceId: 1 });
  const top = page.getByRole("heading", { name: "Mekong Grill" });
  await expect(page.getByRole("button", { name: "Increase French fries" })).toBeAttached();
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the menu first.
  await top.hover();
  await page.mouse.wheel(0, 900);
  // Without this check the last line of the test would prove nothing, for a menu that had not
  // moved could not lose its place.
  await expect(top).not.toBeInViewport();
  // Exact, because "Increase French fries" contains this name as well.
  const fries = page.getByRole("button", { name: "French fries", exact: true });
  const height = async () => (await fries.boundingBox())?.height ?? 0;
  const before = await height();
  await page.getByRole("button", { name: "Change view" }).last().click();
  await expect.poll(height).toBeGreaterThan(before);
  await expect(top).not.toBeInViewport();
});

test("a store's heart is that of the list behind its menu, and changes there too", async ({
  page,
}) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  // The first demo account likes this store for deliveries only.
  await navigate(page, "StoreFilterResultScreen", {
    serviceId: 1,
    filterName: "Sreymom",
    deliveryMethod: "pickup",
  });
  // Looked up on each use, so it means the list's heart, then the menu's, then the list's again.
  // The filter leaves out hearts on screens that are covered but still in the page.
  const heart = page.getByRole("checkbox", { name: "Favorites" }).filter({ visible: true });
  await expect(heart).not.toBeChecked();
  const answer = page.waitForResponse(/store\/detail/);
  await page.getByRole("button", { name: "Sreymom Noodle House" }).click();
  await opened(page, "StoreItemListingScreen");
  // The store's details could still overwrite the heart taken from the list, so it is looked at
  // again after they have arrived and the items are drawn.
  await answer;
  await expect(page.getByRole("button", { name: /^Increase/ }).first()).toBeVisible();
  await expect(heart).not.toBeChecked();
  await heart.click();
  await expect(heart).toBeChecked();
  await page.goBack();
  await opened(page, "StoreFilterResultScreen");
  await expect(heart).toBeChecked();
});

test("categories beside a menu come in their place, and stay under the finger and for the Tab key", async ({
  page,
}) => {
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await page.evaluate(() => {
    // Runs once per frame and keeps the smallest top seen, so even a single frame with the column
    // too high is caught. It has to start after page.goto, which would wipe it, and before the
    // menu opens.
    const watch = () => {
      const top = document.querySelector("[role=radiogroup]")?.getBoundingClientRect().top;
      if (top !== undefined) globalThis.highest = Math.min(globalThis.highest ?? Infinity, top);
      requestAnimationFrame(watch);
    };
    watch();
  });
  await navigate(page, "StoreItemListingScreen", { storeId: 2, serviceId: 1 });
  const category = (name: string) => page.getByRole("radio", { name });
  const topOf = async (name: string) => Math.round((await category(name).boundingBox())?.y ?? 0);
  await expect(page.getByRole("button", { name: "Increase French fries" })).toBeAttached();
  await page.waitForTimeout(300);
  const name = await page.getByRole("heading", { name: "Mekong Grill" }).boundingBox();
  // The column must have stayed below the heading's lower edge in every frame measured: with a
  // heading at 200 that is 30 high, the highest top has to exceed 230.
  expect(await page.evaluate(() => globalThis.highest)).toBeGreaterThan(name!.y + name!.height);

  await category("House specials").click();
  await expect(page.getByRole("button", { name: "Increase French fries" })).toHaveCount(0);
  const before = await topOf("Desserts");
  await category("Desserts").click();
  await expect(page.getByRole("heading", { name: "Desserts" }).first()).toBeVisible();
  await page.waitForTimeout(300);
  // The column may not shift when its own choice changes, or the next tap would land on another
  // category. The pause before this lets a late movement show.
  expect(await topOf("Desserts")).toBe(before);

  const back = page.getByRole("button", { name: "Back" });
  // Moving the focus makes a browser scroll to it; the ratio of 1 asks that the whole Back button
  // is still in view afterwards.
  for (let count = 0; count < 12; count++) await page.keyboard.press("Tab");
  await expect(back).toBeInViewport({ ratio: 1 });
});

test("the way to share an item is gone before it would lie below the cross", async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "StoreItemListingScreen", { storeId: 3, serviceId: 1 });
  await page.getByRole("button", { name: "Sour fish soup", exact: true }).first().click();
  await opened(page, "ProductDetailModalScreen");
  const cross = (await page.getByRole("button", { name: "Close" }).last().boundingBox())!;
  const share = page.getByRole("button", { name: "Share" }).last();
  const look = () =>
    share.evaluate((button) => ({
      top: button.getBoundingClientRect().top,
      opacity: Number(getComputedStyle(button.parentElement!).opacity),
    }));
  await expect.poll(look).toMatchObject({ opacity: 1 });
  await page.getByRole("heading", { name: "Sour fish soup" }).last().hover();
  // Scrolls just far enough to bring the button's top to the cross's lower edge: from 300, with a
  // cross at 20 that is 40 high, by 240. It must have faded completely by then.
  await page.mouse.wheel(0, (await look()).top - cross.y - cross.height);
  await expect.poll(look).toMatchObject({ opacity: 0 });
});

test("what stores say about their hours and choices can be read", async ({ page, backend }) => {
  const { stores } = backend.state(catalogue);
  stores[1]!.store_open = false;
  /** Between a text and its ground, as accessibility guidelines measure it. */
  const contrastOf = (text: string) =>
    page
      .getByText(text)
      .last()
      .evaluate((element) => {
        const light = (colour: string) => {
          // Picks the numbers out of a colour such as "rgb(118, 118, 118)"; a fourth one, for
          // opacity, is dropped.
          const [red = 0, green = 0, blue = 0] = (colour.match(/[\d.]+/g) ?? []).map((value) => {
            const share = Number(value) / 255;
            return share <= 0.04 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
          });
          return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05;
        };
        let ground = element;
        // Climbs to the nearest ancestor that paints a background. If there is none up to the
        // root, the next getComputedStyle gets null and throws, so no false ratio comes out.
        while (getComputedStyle(ground).backgroundColor === "rgba(0, 0, 0, 0)")
          ground = ground.parentElement!;
        const text = light(getComputedStyle(element).color);
        const back = light(getComputedStyle(ground).backgroundColor);
        // The lighter goes over the darker, so the order of text and ground doesn't matter. White
        // on black gives 1.05 / 0.05 = 21; on white, a grey of 118 gives about 4.54 and passes the
        // 4.5 below, while 119 gives about 4.48 and fails.
        return Math.max(text, back) / Math.min(text, back);
      });

  await page.goto("/");
  await opened(page, "HomeTabScreen");
  await navigate(page, "StoreItemListingScreen", { storeId: 2, serviceId: 1 });
  expect(await contrastOf("Opens tomorrow")).toBeGreaterThan(4.5);
  await page.getByRole("button", { name: "Details" }).click();
  expect(await contrastOf("Monday")).toBeGreaterThan(4.5);
  await navigate(page, "StoreItemListingScreen", { storeId: 3, serviceId: 1 });
  await page.getByRole("button", { name: "Sour fish soup", exact: true }).first().click();
  expect(await contrastOf("Scroll for options")).toBeGreaterThan(4.5);
});
