/*
 * Covers how a session begins, lasts and ends: by password or Google, through a reload, a renewal,
 * an expiry and a sign-out. Several tests prepare the backend's sessions or the browser's stored
 * token first, then let the app start and react. Reloading shows whether the app has stored the
 * new state, and the backend's sessions and received requests show that nothing was done twice.
 */
import { expect, navigate, started, test } from "./test";

const home = { name: "Home" };

test.describe("a guest", () => {
  test.use({ isGuest: true });

  test("signs in with a password, and still is signed in when the app opens again", async ({
    page,
    backend,
  }) => {
    await page.goto("/");
    await started(page);
    await expect(page.getByRole("button", { name: "Food" })).toBeVisible();
    await page.getByRole("button", { name: "Login" }).click();
    const signIn = page.getByRole("button", { name: "Login", exact: true });
    // With both fields still empty, there is nothing to send.
    await expect(signIn).toBeDisabled();
    await page.getByLabel("Phone number").fill("012 345 678");
    // Differs from the right password only by its blank, so blanks in passwords have to count.
    await page.getByLabel("Password").fill("phnom penh");
    await signIn.click();
    await expect(page.getByRole("alert")).toHaveText("The login or the password is not correct.");
    // The field drops the leading zero, and keeps the number after the refusal.
    await expect(page.getByLabel("Phone number")).toHaveValue("12 345 678");

    await page.getByLabel("Password").fill("phnompenh");
    // A double click must open one session only. The list at the end has a single entry, and
    // matching an array also compares its length.
    await signIn.dblclick();
    await expect(page.getByRole("tab", home)).toBeVisible();
    await page.reload();
    await started(page);
    await expect(page.getByRole("tab", home)).toBeVisible();
    expect(backend.accounts.sessions).toMatchObject([{ device_name: "Browser on Linux" }]);
  });

  test("signs in with a new Google account and a phone number", async ({ page, backend }) => {
    await page.goto("/");
    const google = page.getByRole("button", { name: "Google" });
    const dialog = page.getByRole("dialog", { name: "Sign in with Google" });
    await google.click();
    await expect(dialog).toBeVisible();
    // Going back has to close the dialog without leaving the page, as the same button is used
    // again right after.
    await page.goBack();
    await expect(dialog).toBeHidden();

    await google.click();
    await dialog.getByPlaceholder("Name").fill("Maly Tan");
    await dialog.getByPlaceholder("E-mail").fill("maly@example.com");
    await dialog.getByRole("button", { name: "Continue" }).click();
    await page.getByLabel("Phone number").fill("070 111 222");
    await page.getByRole("button", { name: "Get OTP Code" }).click();
    await page.getByPlaceholder("OTP code").fill(backend.accounts.code);
    await page.getByRole("button", { name: "Continue" }).click();
    await expect(page.getByRole("tab", home)).toBeVisible();
    // "Maly Tan" is stored with the last name first, and 070 111 222 without its leading zero.
    expect(backend.accounts.withEmail("maly@example.com")?.user).toMatchObject({
      fullname: "Tan Maly",
      phone: "70111222",
    });
  });
});

test("a sign-in that the server has ended leads back to the start, for good", async ({
  page,
  backend: { accounts },
}) => {
  // Ends the session before the page opens, so the app starts with a token that the backend no
  // longer accepts.
  accounts.signOutAll(accounts.all[0]!);
  await page.goto("/");
  const message = "Your current session has expired. Please login again.";
  const alert = page.getByRole("alertdialog").filter({ hasText: message });
  await alert.getByRole("button", { name: "OK" }).click();
  const guests = page.getByRole("heading", { name: "Explore as Guest" });
  await expect(guests).toBeVisible();
  // The expired sign-in has to be gone from the storage too, or the message would return with each
  // start.
  await page.reload();
  await started(page);
  await expect(guests).toBeVisible();
  await expect(page.getByRole("alertdialog")).toHaveCount(0);
});

test("a sign-in that is about to expire is renewed once", async ({ page, backend }) => {
  const refreshes = () =>
    backend.received.filter(({ route }) => route === "POST /auth/refresh").length;
  await page.addInitScript(() => {
    // Init scripts run at every load, but the token may be aged only once. The mark in
    // sessionStorage outlives the reload; without it, the renewed token would be aged as well and
    // a second refresh would follow.
    if (sessionStorage.aged) return;
    sessionStorage.aged = "yes";
    const record = JSON.parse(localStorage["secure.userToken"]);
    // Leaves the token one hour, 3,600,000 ms, which the app has to regard as too little.
    record.token.expires_after = Date.now() + 3_600_000;
    localStorage["secure.userToken"] = JSON.stringify(record);
  });
  await page.goto("/");
  await started(page);
  await expect(page.getByRole("tab", home)).toBeVisible();
  expect(refreshes()).toBe(1);
  await page.reload();
  await started(page);
  await expect(page.getByRole("tab", home)).toBeVisible();
  // The count is still one after the reload, so the renewed token was stored and used.
  expect(refreshes()).toBe(1);
});

test("a sign-out holds for every tab of the browser", async ({ page, context }) => {
  await page.goto("/");
  // Pages of one context share their localStorage, as tabs of a browser do.
  const other = await context.newPage();
  await other.goto("/promotion/noodles");
  // The other tab has to be up and signed in before the first one signs out.
  await other.getByText("Sreymom Noodle House").first().waitFor();

  await page.getByRole("tab", { name: "Account" }).click();
  await page.getByRole("button", { name: "Logout" }).click();
  for (const tab of [page, other])
    await expect(tab.getByRole("heading", { name: "Explore as Guest" })).toBeVisible();
  // The next person hasn't followed that link.
  expect(new URL(other.url()).pathname).toBe("/");
});

test("who signs out without a network gets no messages on what is another's phone now", async ({
  page,
  backend,
}) => {
  const [sophea, dara] = backend.accounts.all;
  const devices = () => backend.pushService.devices.names();
  await page.goto("/");
  await started(page);
  await expect.poll(devices).toHaveLength(1);
  // Ties the device to the first account's session directly, instead of waiting for the app to
  // report it.
  backend.accounts.sessions[0]!.device_token = devices()[0]!;
  await page.getByRole("tab", { name: "Account" }).click();
  // The sign-out gets no answer from the backend, yet the page has to complete it.
  backend.inject("POST /auth/logout", { hangUp: true });
  await page.getByRole("button", { name: "Logout" }).click();
  await page.getByRole("heading", { name: "Explore as Guest" }).waitFor();

  await navigate(page, "AuthLoginScreen");
  // The second account now signs in on the same device.
  await page.getByLabel("Phone number").fill(dara!.user.phone);
  await page.getByLabel("Password").fill(dara!.password);
  await page.getByRole("button", { name: "Login", exact: true }).click();
  await page.getByRole("tab", { name: "Home" }).waitFor();
  // Sent before the message that must show. Once that one is visible, this one has had its chance,
  // so the missing dialog below means that it was ignored or never came.
  backend.pushTo(sophea!, { data: { action: "forcingLogout" } });
  backend.pushTo(dara!, { notification: { title: "Hello", body: "Your rice is here" }, data: {} });
  await expect(page.getByText("Your rice is here")).toBeVisible();
  await expect(page.getByRole("alertdialog")).toBeHidden();
});
