/*
 * Finds food by filter, by a repeated search and by the name of a dish, each in a test that starts
 * from a freshly loaded app. Waiting with `opened` after a change of screen keeps the next press
 * from hitting the former one, and what it returns is used to check the service under which a
 * store opens.
 */
import { expect, opened, test } from "./test";

test("a store is found by cuisine, filter and search, and opens under its service", async ({
  page,
}) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Food", exact: true }).click();
  await opened(page, "StoreHomeScreen");

  await page.getByRole("button", { name: "Sort & Filter" }).click();
  await page.getByRole("radio", { name: "Top rated" }).click();
  await page.getByRole("checkbox", { name: "Pizza" }).click();
  await page.getByRole("button", { name: "Apply" }).click();
  await opened(page, "StoreFilterResultScreen");
  // The space and the end anchor ask for a longer name that ends in the cuisine, so a button
  // called just Pizza doesn't count.
  await expect(page.getByRole("button", { name: / Pizza$/ }).first()).toBeVisible();

  // The sheet opens with what is chosen, and changes the list that is open.
  await page.getByRole("button", { name: "Sort & Filter" }).click();
  await expect(page.getByRole("checkbox", { name: "Pizza" })).toBeChecked();
  await page.getByRole("checkbox", { name: "Pizza" }).click();
  await page.getByRole("checkbox", { name: "Sushi" }).click();
  await page.getByRole("button", { name: "Apply" }).click();
  await page.getByRole("searchbox").fill("sakura");
  await page.getByRole("button", { name: "Sakura Sushi" }).click();
  expect(await opened(page, "StoreItemListingScreen")).toMatchObject({ serviceId: 1 });
  // The filter was applied twice, yet one step back from the store gives the results and the next
  // one the home: the second Apply must not add another screen to the history.
  await page.goBack();
  await opened(page, "StoreFilterResultScreen");
  await page.goBack();
  await opened(page, "StoreHomeScreen");
});

test("an earlier search is repeated with a press, whatever is half typed", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("tab", { name: "Search" }).click();
  const field = page.getByRole("searchbox");
  await field.fill("noodles");
  await field.press("Enter");
  await expect(page.getByRole("button", { name: /Noodle/ }).first()).toBeVisible();
  await field.fill("piz");
  // Without `exact`, the name would also match a longer one that contains the word in any case,
  // such as that of a noodle shop.
  await page.getByRole("button", { name: "noodles", exact: true }).click();
  await expect(field).toHaveValue("noodles");
  await expect(page.getByRole("button", { name: /Noodle/ }).first()).toBeVisible();
});

test("a dish that was found by its name is ordered with its choices", async ({ page }) => {
  const press = (name: string | RegExp) => page.getByRole("button", { name }).first().click();
  await page.goto("/");
  await page.getByRole("tab", { name: "Search" }).click();
  await page.getByRole("searchbox").fill("iced coffee");
  await page.getByRole("checkbox", { name: "Search items" }).click();
  await press(/Iced coffee/);
  await page.getByRole("radio", { name: /Large/ }).click();
  await press(/Add to Cart/);
  await opened(page, "StoreItemListingScreen");
  await press(/Order Now|Checkout/i);
  await opened(page, "StoreCheckoutScreen");
  // The platform knows what was chosen, and gives it a price.
  await expect(page.getByRole("button", { name: /Iced coffee \$ 1\.90 Large/ })).toBeVisible();
  await page.getByRole("radio", { name: /HOME/ }).click();
  await expect(page.getByRole("button", { name: "Proceed to Pay" })).toBeEnabled();
});
