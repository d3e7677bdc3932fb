/*
 * Runs the gates that can hold a person up: the notice about the partner's app, the update sheet
 * and the request for consent. Each test runs one of the backend's named actions before the page
 * loads, so the gate is in force from the start, then tries to pass it with buttons, the back key
 * and reloads. What the app did is read from two records, the links it opened and the requests the
 * backend received.
 */
import { expect, opened, started, test } from "./test";

// What can stand between people and the app.

test.use({ isGuest: true });

test("an invitation to the partner's app can be closed, and a farewell can't", async ({
  backend,
  openedLinks,
  page,
}) => {
  const card = page.getByRole("dialog", { name: "Zorvik is moving to Trelis" });
  const link: unknown = expect.stringContaining("/partner-app");
  await backend.actions.get("Invite people to the partner's app")!();
  await page.goto("/");
  await card.getByRole("button", { name: "Continue to Trelis App" }).click();
  await expect.poll(() => openedLinks).toEqual([link]);
  await card.getByRole("button", { name: "Close" }).click();
  await expect(card).toBeHidden();

  await backend.actions.get("Send people to the partner's app for good")!();
  await page.reload();
  await started(page);
  await expect(card).toBeVisible();
  // Nothing was clicked since the reload, so the second link shows that the farewell opens the
  // partner's app by itself.
  expect(openedLinks).toEqual([link, link]);
  // An array of one text also demands exactly one button, so a "Close" beside it would fail here.
  await expect(card.getByRole("button")).toHaveText(["Continue to Trelis App"]);
  await page.goBack();
  await expect(card).toBeVisible();
});

test("an update that everybody needs blocks the app until it runs", async ({ backend, page }) => {
  // Filters anew at each call, because the backend's record grows while the app runs.
  const reports = () =>
    backend.received.filter(({ route }) => route.includes("/events/")).map(({ route }) => route);
  const sheet = page.getByRole("dialog", { name: "Update available" });
  const version = page.getByText(/^Bundle: [0-9a-f]{8}$/);
  await backend.actions.get("Publish an update that everybody must install")!();
  await page.goto("/");
  await started(page);
  await expect(sheet).toBeVisible();
  await page.goBack();
  await expect.poll(reports).toHaveLength(1); // The restart would cut it off.
  await sheet.getByRole("button", { name: "Update Now" }).click();
  await expect(version).toBeVisible();
  // It notes what it has reported once that has arrived.
  await page.waitForFunction(() => localStorage.getItem("@relvo:event:installed"));

  await page.reload();
  await started(page);
  await expect(version).toBeVisible();
  await expect(sheet).toBeHidden();
  // The whole list is compared, so a report sent a second time after the reload would fail too.
  expect(reports()).toEqual([
    "POST /api/updates/zorvik/events/downloaded",
    "POST /api/updates/zorvik/events/installed",
  ]);
});

test.describe("a member", () => {
  test.use({ isGuest: false });

  test("is asked for consent at each start until the answer is yes", async ({
    backend,
    openedLinks,
    page,
  }) => {
    const button = (name: string) => page.getByRole("button", { name });
    await backend.actions.get("Ask people to share their data with the partner")!();
    await page.goto("/");
    await opened(page, "ConsentTermsScreen");
    await expect(button("Yes, I Accept")).toBeVisible();
    await page.goBack();
    await page
      .frameLocator("iframe >> nth=-1")
      .getByRole("link", { name: "privacy policy" })
      .click();
    await expect.poll(() => openedLinks).toEqual([`${backend.url}/page/detail/33`]);
    await button("No, Decline").click();
    await expect(button("No, Decline")).toBeHidden();

    await page.reload();
    await opened(page, "ConsentTermsScreen");
    await button("Accept Offers").click();
    await expect(button("Accept Offers")).toBeHidden();
    // Entry 0 is the privacy policy from before the reload; the record outlives a page load.
    expect(openedLinks[1]).toContain("/partner-app");
    const answers = backend.received.filter(({ route }) => route === "POST /agreement");
    expect(answers.map(({ body }) => body)).toMatchObject([
      { action: "decline", consent_type: "data_sharing" },
      { action: "accept", consent_type: "data_sharing" },
    ]);
  });
});
