/*
 * Points the courier service at a page of the test's backend, opens it from the home screen and
 * follows the talk between that page in its iframe and the app around it. What the mini app shows
 * is looked for inside the frame, the app's own pickers and payment on the page, and the headers
 * sent along in the backend's record of requests. The tests cover a whole order, a page that leads
 * to another host, and pages that fail or hang.
 */
import type { Page } from "@playwright/test";

import type { Backend } from "../backend/Backend";
import { partnerUrl } from "../backend/home/miniApps";
import services from "../backend/home/services";
import { expect, test } from "./test";

/** What a page finds in its `window`. */
interface Client {
  /**
   * A refused action still resolves and carries an error in place of data, so callers look at the
   * answer and need no catch.
   */
  zorvik: {
    supported: string[];
    token: string;
    request(action: string, params?: object): Promise<{ data?: unknown; error?: object }>;
  };
}

/** Opens the courier service, which is the page at this path. */
async function open(page: Page, backend: Backend, path: string) {
  const service = backend.state(services).modules.find(({ slug }) => slug === "superapp-courier")!;
  // Changed before page.goto, so that the app loads the new address when it starts. A second call
  // in the same test therefore starts the app afresh.
  service.base_url = `${backend.url}/mini-apps/${path}`;
  await page.goto("/");
  await page.getByRole("button", { name: "Courier" }).click();
  return page.locator("iframe[src*=mini-apps]");
}

test("a mini app takes an order, from the places to the payment", async ({ page, backend }) => {
  const frame = await open(page, backend, "courier.html");
  const courier = frame.contentFrame();
  await expect(courier.getByRole("heading", { name: "Where to, Sophea?" })).toBeVisible();
  const request = backend.received.find(({ route }) => route === "GET /mini-apps/courier.html");
  // The token sent with the page's request has to belong to the person whom the page greets.
  expect(backend.accounts.find(request?.headers.token)?.user.first_name).toBe("Sophea");

  for (const name of [/^From/, /^To/]) {
    await courier.getByRole("button", { name }).click();
    await page.getByText("Use current location").click();
    await expect(courier.getByRole("button", { name })).toContainText("Phnom Penh");
  }
  // Playwright dismisses a dialog that has no listener, so this one is set before the click. The
  // text answers the prompt with two numbers, of which the app then lets one be chosen.
  page.once("dialog", (dialog) => void dialog.accept("012 111 222, 098 333 444"));
  await courier.getByRole("button", { name: /^Receiver/ }).click();
  await page.getByText("098 333 444").click();

  // Quotes, a backslash and Khmer letters would come out changed if the app passed the text to the
  // page without proper escaping.
  const label = String.raw`"សួស្ដី" \ 'n'`;
  await courier.getByRole("button", { name: /^Label/ }).click();
  await page.getByRole("textbox", { name: "Code" }).fill(label);
  await page.getByRole("button", { name: "Scan" }).click();
  await expect(courier.getByRole("button", { name: /^Label/ })).toContainText(label);

  const send = courier.getByRole("button", { name: "Send for" });
  await send.click();
  await expect(page.getByRole("heading", { name: "Payment" })).toBeVisible();
  await page.goBack();
  await expect(courier.getByRole("alert")).toHaveText("It isn't paid yet.");
  await send.click();
  // The bank may still report the first one.
  await page.getByRole("alertdialog").getByRole("button", { name: "Yes" }).click();
  // The payment is a second iframe on the app's page, not part of the courier's frame.
  await page.frameLocator("iframe[src*=pay]").getByRole("button", { name: "Pay now" }).click();
  await expect(courier.getByRole("heading", { name: "On its way" })).toBeVisible();

  // The page has a way back of its own, and leaves when there is nowhere else to go.
  await page.goBack();
  await expect(send).toBeVisible();
  await page.goBack();
  await expect(frame).toHaveCount(0);
});

test("a page to which a trusted one leads gets no token, and can be left", async ({
  page,
  backend,
}) => {
  const frame = await open(page, backend, "moved");
  await expect(frame.contentFrame().getByRole("heading", { name: "City quiz" })).toBeVisible();
  // Running code inside needs the frame itself, not a locator. It is looked up after the heading
  // shows, when the frame has already reached the partner's address.
  const partner = page.frames().find((one) => one.url().startsWith(partnerUrl(backend.url)))!;
  const client = await partner.evaluate(async () => {
    const { zorvik } = window as unknown as Client;
    const { supported, token } = zorvik;
    return {
      supported,
      token,
      ping: await zorvik.request("ping"),
      user: await zorvik.request("request/user"),
    };
  });
  // The bridge does work here, as the ping shows, yet asking for the user is refused.
  expect(client).toMatchObject({
    token: "",
    ping: { data: "pong" },
    user: { error: { code: "404" } },
  });
  expect(client.supported).toContain("app/share");
  expect(client.supported).not.toContain("request/user");
  const request = backend.received.find(({ route }) => route === "GET /mini-apps/quiz.html");
  expect(request?.headers.token).toBeUndefined();
  // The page tries to replace the whole app with itself, and the browser has to refuse. The void
  // keeps the assigned value from being returned.
  const takePlace = partner.evaluate(() => void (top!.location.href = location.href));
  await expect(takePlace).rejects.toThrow("permission to navigate");

  await page.goBack();
  await expect(frame).toHaveCount(0);
});

test("a page that fails can be tried again, and one that hangs can be left", async ({
  page,
  backend,
}) => {
  // Fails one request, so that Retry gets the real page.
  backend.inject("GET /mini-apps/courier.html", { status: 500 });
  const frame = await open(page, backend, "courier.html");
  await expect(page.getByText("Unable to connect to the server")).toBeVisible();
  await page.getByRole("button", { name: "Retry" }).click();
  await expect(frame.contentFrame().getByRole("heading", { name: "Where to" })).toBeVisible();

  await open(page, backend, "endless");
  // Shows that the hanging page did cover the home screen; otherwise the last check could pass
  // without anything having been left.
  await expect(page.getByRole("tab", { name: "Home" })).toBeHidden();
  await page.goBack();
  await expect(page.getByRole("tab", { name: "Home" })).toBeVisible();
});
