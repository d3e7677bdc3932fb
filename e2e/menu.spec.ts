import { expect, navigate, opened, test } from "./test";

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
  await top.hover();
  await page.mouse.wheel(0, 900);
  await expect(top).not.toBeInViewport();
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
  const heart = page.getByRole("checkbox", { name: "Favorites" }).filter({ visible: true });
  await expect(heart).not.toBeChecked();
  const answer = page.waitForResponse(/store\/detail/);
  await page.getByRole("button", { name: "Sreymom Noodle House" }).click();
  await opened(page, "StoreItemListingScreen");
  await answer;
  await expect(page.getByRole("button", { name: /^Increase/ }).first()).toBeVisible();
  await expect(heart).not.toBeChecked();
  await heart.click();
  await expect(heart).toBeChecked();
  await page.goBack();
  await opened(page, "StoreFilterResultScreen");
  await expect(heart).toBeChecked();
});
