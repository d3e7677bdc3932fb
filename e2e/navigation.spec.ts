/*
 * Checks the ways back through the app, by the browser's back key and by the screens' own
 * controls, for people who are signed in and for guests. It also covers what can get in the way: a
 * sheet hidden by another screen, a screen whose script cannot be loaded, and a message that might
 * lie over the Back button.
 */
import { expect, navigate, started, test } from "./test";

test("the back key returns to the home tab, and stays there", async ({ page }) => {
  await page.goto("/");
  await started(page);
  const home = page.getByRole("tab", { name: "Home" });
  const inbox = page.getByRole("tab", { name: "Inbox" });
  await expect(page.getByRole("tab")).toHaveCount(5);
  await expect(home).toHaveAttribute("aria-selected", "true");

  await inbox.click();
  await expect(inbox).toHaveAttribute("aria-selected", "true");
  await page.goBack();
  await expect(home).toHaveAttribute("aria-selected", "true");
  // Already on the home tab, a further step back must neither reopen the inbox nor leave the app.
  await page.goBack();
  await expect(home).toHaveAttribute("aria-selected", "true");
});

test.describe("guests", () => {
  test.use({ isGuest: true });

  test("a guest comes back from a screen by its own control and by the back key", async ({
    page,
  }) => {
    await page.goto("/");
    const address = page.url();
    const login = page.getByRole("button", { name: "Login" });
    // Functions, not started calls, so each way back runs in its own round. Both rounds begin and
    // end on the same screen.
    for (const goBack of [
      () => page.getByRole("button", { name: "Back" }).click(),
      () => page.goBack(),
    ]) {
      await login.click();
      await expect(page.getByRole("heading", { name: "Login" })).toBeVisible();
      expect(page.url()).toBe(address);
      await goBack();
      await expect(page.getByRole("heading", { name: "Join Us" })).toBeVisible();
    }
    await expect(page.getByRole("tab")).toHaveCount(0);
  });

  test("a sheet comes back after a screen that covers it for a moment", async ({ page }) => {
    await page.goto("/");
    await page.getByRole("button", { name: "Theme Color" }).click();
    const choice = page.getByRole("radio", { name: "Dark mode" });
    await expect(choice).toBeVisible();
    await navigate(page, "AuthLoginScreen");
    await page.goBack();
    // Checked at once, the sheet could be seen on its way out and pass by mistake.
    await page.waitForTimeout(600); // It was still sliding away.
    await expect(choice).toBeVisible();
  });

  test("a screen whose file has gone from the server comes with the next version", async ({
    page,
  }) => {
    const login = page.getByRole("button", { name: "Login" });
    const file = "**/AuthLoginScreen-*.js";
    // Set before the app starts, so that the screen's script fails whenever it is first asked for.
    // The star stands for the part of the file name that a build may change.
    await page.route(file, (route) => route.abort());
    await page.goto("/");
    await login.click();
    await expect(page.getByRole("alert")).toContainText("Something went wrong");

    await page.unroute(file);
    await page.getByRole("button", { name: "Retry" }).click();
    // Retry leads back to where the Login button is, not straight to the screen that failed, so it
    // is pressed again.
    await login.click();
    await expect(page.getByRole("heading", { name: "Login" })).toBeVisible();
  });
});

test("a message leaves the way back free, also where a screen draws its own", async ({
  page,
  backend,
}) => {
  const refusal = { status: 422, body: { message: "Comments are closed" } } as const;
  backend.inject("POST /customer/comment/store", refusal);
  await page.goto("/");
  await navigate(page, "AdsDetail", { id: 5000 });
  await page.getByRole("textbox", { name: "Write comment here..." }).fill("Does it have gears?");
  await page.getByRole("button", { name: "Send" }).click();
  const message = await page.getByText("Comments are closed").boundingBox();
  const back = await page.getByRole("button", { name: "Back" }).boundingBox();
  // The message has to begin below the button's lower edge, which is its y plus its height.
  expect(message!.y).toBeGreaterThan(back!.y + back!.height);
});
