import { expect, opened, test } from "./test";

test("a cake goes to somebody whose address comes by a link, and then another one", async ({
  page,
  backend,
  browser,
}) => {
  const press = (name: string, exact = true) => page.getByRole("button", { name, exact }).click();

  await page.goto("/");
  await page.getByRole("button", { name: "Express", exact: true }).first().click();
  await opened(page, "DeliveryHomeScreen");

  await press("Add Drop Off");
  await page.getByRole("checkbox", { name: "Add address later" }).click();
  await page.getByRole("textbox", { name: "Recipient" }).fill("Sreyleak");
  await page.getByRole("textbox", { name: "Phone number" }).fill("077410225");
  await page.getByRole("button", { name: /Type of item/ }).click();
  await page.getByRole("radio", { name: "Cake" }).click();
  await press("OK");
  await opened(page, "DeliveryHomeScreen");
  await press("Pick up now");
  await opened(page, "RidersDetailScreen");
  await expect(page.getByText("Waiting for location")).toBeVisible();

  await press("Share link with receiver");
  const text = await page.getByRole("dialog").innerText();
  const receiver = await browser.newPage();
  await receiver.goto(/https?:\S+$/m.exec(text.replace(/\s*Copy\s*$/, ""))![0]);
  await receiver.getByRole("textbox").fill("Central Market");
  await receiver.getByRole("button", { name: "Search" }).click();
  await receiver
    .getByRole("button", { name: /^Central Market/ })
    .first()
    .click();
  await expect(receiver.getByRole("status")).toContainText("Central Market");
  await receiver.close();
  await page.getByRole("dialog").getByRole("button").last().click();

  await press("Retry");
  await press("Dispatch now");
  await opened(page, "DeliveryHomeScreen");
  await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
  await press("Pick up now");
  await opened(page, "ExpressOrderTrackingScreen");
  for (let minute = 0; minute < 10; minute++) backend.clock.advance(60_000);
  await expect(page.getByText("Driver has delivered the item(s)")).toBeVisible();

  await press("Delivery Details");
  await press("Re-order");
  await opened(page, "DeliveryHomeScreen");
  await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
  await press("Pick up now");
  await opened(page, "ExpressOrderTrackingScreen");
  await expect(page.getByText(/#EX-10016/i)).toBeVisible();

  // The former delivery's details are still open below.
  await press("Delivery Details");
  await opened(page, "RidersDetailScreen");
  await page.goBack();
  await opened(page, "ExpressOrderTrackingScreen");
});
