/*
 * Checks what a browser does differently from a phone: storage that fails, the back key, files
 * lost while loading, push messages and refreshing a list. The faults are set up before the page
 * loads, so that the app meets them as it starts. The later tests change something in the backend
 * and expect the page to show it.
 */
import address from "../backend/city/address";
import { expect, navigate, started, test } from "./test";

// What phones have of themselves, and a browser needs stand-ins for.

test.describe("guests", () => {
  test.use({ isGuest: true });

  // Each key completes a test's title, and each function is handed to the page as an init script.
  // It runs there before the app's own scripts, so it can't use variables of this module.
  for (const [state, spoil] of Object.entries({
    "refuses its storage": () =>
      Object.defineProperty(window, "localStorage", {
        configurable: true,
        // Throws as soon as the property is read, so even a check whether there is a storage
        // fails, not just reading from it.
        get() {
          throw new DOMException("Access is denied", "SecurityError");
        },
      }),
    "has kept garbage": () => {
      // The value is JSON that breaks off within a string, so parsing it throws.
      for (const name of ["updates.downloaded", "userInfo", "@theme", "@appSettings"])
        localStorage.setItem(name, '{"');
    },
  }))
    test(`the app starts where the browser ${state}`, async ({ page }) => {
      await page.addInitScript(spoil);
      await page.goto("/");
      await started(page);
      await expect(page.getByRole("tab").or(page.getByRole("button")).first()).toBeVisible();
    });

  test("the back key takes a question away, and leaves the screen that it led to", async ({
    page,
  }) => {
    await page.goto("/");
    const dialog = page.getByRole("alertdialog", { name: /register/i });
    await page.getByRole("button", { name: "Taxi" }).click();
    await dialog.getByRole("button", { name: "Cancel" }).click();
    await expect(dialog).toBeHidden();

    // The same question again, now closed by the back key instead of its button. The page beneath
    // has to stay, as the next step presses "Taxi" on it once more.
    await page.getByRole("button", { name: "Taxi" }).click();
    await expect(dialog).toBeVisible();
    await page.goBack();
    await expect(dialog).toBeHidden();

    await page.getByRole("button", { name: "Taxi" }).click();
    await dialog.getByRole("button", { name: "Register" }).click();
    await expect(page.getByRole("heading", { name: "Join Us" })).toBeHidden();
    await page.goBack();
    await expect(page.getByRole("heading", { name: "Join Us" })).toBeVisible();
  });
});

for (const [lost, files, times] of [
  ["code", /\/index-\w+\.js$/, 3],
  ["styles", /\/global-\w+\.css$/, 2], // Asked for ahead, and then used.
] as const)
  test(`the app starts although its first ${lost} got lost on the way`, async ({ page }) => {
    // Only the first requests are aborted, and later ones pass. The app therefore starts with the
    // fourth request for its code, or with the third for its styles.
    await page.route(files, (route) => route.abort(), { times });
    await page.goto("/");
    await started(page);
    await expect(page.getByRole("button", { name: "Food" })).toBeVisible();
  });

test("a push message shows over the app, and leads where it says", async ({ page, backend }) => {
  await page.goto("/");
  await started(page);
  const home = page.getByRole("tab", { name: "Home" });
  await expect(home).toBeVisible();
  const [device = ""] = backend.pushService.devices.names();
  const notification = { title: "Support", body: "We have found your order." };
  backend.push(device, { notification, data: { action: "chat_support" } });

  await page.getByText(notification.body).click();
  await expect(page.getByText(notification.body)).toBeHidden();
  // The tab being hidden shows that the tap has led to another screen, and going back has to
  // return from there.
  await expect(home).toBeHidden();
  await page.goBack();
  await expect(home).toBeVisible();
});

test("a list has a button where phones are pulled", async ({ page, backend }) => {
  await page.goto("/");
  await started(page);
  await expect(page.getByRole("tab", { name: "Home" })).toBeVisible();
  await navigate(page, "MyAddressScreen");
  await expect(page.getByText("Blue gate, 2nd floor")).toBeVisible();

  // Changes the address behind the app's back, so the new landmark can appear only if the button
  // loads the list again. It is pressed by keyboard, which has to work too.
  backend.state(address).addresses.of(backend.accounts.all[0]!)[0]!.landmark = "Green gate";
  await page.getByRole("button", { name: "Refresh" }).press("Enter");
  await expect(page.getByText("Green gate")).toBeVisible();
});
