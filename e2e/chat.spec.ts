import playwright from "../playwright.config";
import { expect, navigate, opened, test } from "./test";

// A microphone, which the browser lets the app use.
const args = ["--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"];
test.use({
  launchOptions: { ...playwright.use?.launchOptions, args },
  permissions: ["notifications", "microphone"],
});

test("a rider writes to the driver, has the answer translated, and is called", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "TripChatScreen", { channel: "driver-13", name: "Vuthy", service: "taxi" });
  await page.getByLabel("Type your message").fill("Where are you?");
  await page.getByRole("button", { name: "Send" }).click();
  await expect
    .poll(() => backend.received.some(({ route }) => route.includes("message/send")))
    .toBe(true);
  backend.clock.advance(4000);
  await page.getByText("ខ្ញុំនៅផ្លូវ").waitFor();
  await page.getByRole("button", { name: "See translation" }).first().click();
  await expect(page.getByText("I'm on Street 310")).toBeVisible();

  await backend.actions.get("A driver calls")!();
  await page.getByText("is calling you").click();
  await opened(page, "CallScreen");
  await page.getByRole("button", { name: "Answer" }).click();
  await expect(page.getByRole("timer")).toBeVisible();
  await page.getByRole("button", { name: "Hang up" }).click();
  await opened(page, "TripChatScreen");
});
