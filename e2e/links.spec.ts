/*
 * Opens the app by links, either as the address of the page or sent to the app while it runs, and
 * checks which screen comes up. What opened() returns holds the values that the screen was given,
 * so the tests can tell that the right parts of the link arrived. The later tests follow a link
 * through a registration or a sign-in: it has to last for the guest who opened it, but not pass to
 * the next person on the device.
 */
import { openLink } from "./interruptions";
import { expect, opened, test } from "./test";

test.describe("guests", () => {
  test.use({ isGuest: true });

  test("a menu's link opens it for guests, also while the app runs", async ({ page, backend }) => {
    await page.goto("/km/e-menu/food/mekong-grill?utm_source=poster");
    const menu = await opened(page, "EMenuScreen");
    // toEqual allows nothing extra, so the utm_source of the address must not end up here.
    expect(menu).toEqual({ serviceId: "food", storeId: "mekong-grill" });

    openLink(backend, "zorvik://applink/taxi/track/h4sh");
    const trip = await opened(page, "ExploreTrackingTaxiScreen");
    expect(trip).toEqual({ hash: "h4sh" });
  });

  test("a payment's link travels with the registration", async ({ page, backend }) => {
    const fill = (name: string, text: string) =>
      page.getByRole("textbox", { name, exact: true }).fill(text);
    const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
    // Set up before the page loads, as the answer could come during the load. It is awaited before
    // "Register", so that the app knows the payment by then.
    const answered = page.waitForResponse(/deeplink\/payment/);
    // The key holds a slash, which would split the path if it weren't encoded: "k3y/+9==" travels
    // as k3y%2F%2B9%3D%3D.
    await page.goto(`/deeplink/payment/${encodeURIComponent("k3y/+9==")}`);
    await answered;

    await press("Register");
    await fill("Phone number", "070 111 222");
    await press("Get OTP Code");
    await fill("OTP code", backend.accounts.code);
    await press("Continue");
    await fill("First Name", "Maly");
    await fill("Last Name", "Nhem");
    await fill("Password", "Secret");
    await press("Continue");
    await expect(page.getByRole("tab", { name: "Home" })).toBeVisible();
    const registration = backend.received.find(({ route }) => route === "POST /auth/register");
    expect(registration?.headers.reference).toBe("PAY-2027-0616");
  });
});

test("a promotion's link opens the store that it is about", async ({ page }) => {
  await page.goto("/promotion/noodles");
  const store = await opened(page, "StoreItemListingScreen");
  expect(store).toMatchObject({ store: { company_name: "Sreymom Noodle House" } });
  expect(new URL(page.url()).pathname).toBe("/promotion/noodles");
});

test("a guest's link is followed once more after the sign-in", async ({ page }) => {
  // Runs at each load of the page. The mark in sessionStorage lets it remove the user only the
  // first time; otherwise a later load would undo the sign-in.
  await page.addInitScript(() => {
    if (!sessionStorage.opened) delete localStorage.userInfo;
    sessionStorage.opened = true;
  });
  await page.goto("/promotion/rainy-days");
  await page.getByRole("button", { name: "Login", exact: true }).click();
  await page.getByRole("textbox", { name: "Phone number" }).fill("012 345 678");
  await page.getByRole("textbox", { name: "Password" }).fill("phnompenh");
  await page.getByRole("button", { name: "Login", exact: true }).click();
  const spotlight = await opened(page, "SpotlightListByIDScreen");
  expect(spotlight).toMatchObject({ title: "For rainy days" });
});

test("whoever signs in next has nothing to do with the link of the one who left", async ({
  page,
  backend: { accounts, received },
}) => {
  // Ends the sessions at the backend only. The app still believes it is signed in, and learns
  // otherwise while it follows the link.
  accounts.signOutAll(accounts.all[0]!);
  await page.goto("/promotion/rainy-days");
  await page.getByRole("alertdialog").getByRole("button", { name: "OK" }).click();
  await page.getByRole("button", { name: "Login", exact: true }).click();
  await page.getByRole("textbox", { name: "Phone number" }).fill("098 765 432");
  await page.getByRole("textbox", { name: "Password" }).fill("phnompenh");
  await page.getByRole("button", { name: "Login", exact: true }).click();
  await expect(page.getByRole("tab", { name: "Home" })).toBeVisible();
  await page.waitForTimeout(1000); // The home asks for a promotion as soon as it shows.
  const asked = received.filter(({ route }) => route.includes("/customer/promotion/"));
  // The one request came from the first visit. A second would mean that the link was followed
  // again for the new person.
  expect(asked).toHaveLength(1);
  expect(new URL(page.url()).pathname).toBe("/");
});
