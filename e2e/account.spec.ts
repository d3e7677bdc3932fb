/*
 * Drives the account screens in a browser and compares them with the backend's own objects, which
 * the tests hold at the same time. The tests tend to run one way: open a screen by name, fill it
 * in, let a first request fail through backend.inject, try again, then look at the page or at the
 * state behind it. giveNewNumber is the shared detour for changing the phone number; it starts on
 * the screen that asks for the number and ends after the code.
 */
import type { Page } from "@playwright/test";

import accountSettings from "../backend/account/accountSettings";
import type { Account } from "../backend/Accounts";
import type { Backend } from "../backend/Backend";
import { cardsOf } from "../backend/payments/paymentCards";
import { balanceOf } from "../backend/wallet/wallet";
import { expect, navigate, opened, test } from "./test";

const picture = "src/assets/images/google128.png";

/** On the screen that changes it, and the one after it that takes the code. */
async function giveNewNumber(page: Page, { accounts }: Backend) {
  // Typed with the leading 0 and spaces; the tests later expect +855 70 111 222 on screen and
  // 70111222 in the account.
  await page.getByRole("textbox", { name: "Phone" }).fill("070 111 222");
  // The profile has an Update button as well, so the last one in the page is meant.
  await page.getByRole("button", { name: "Update" }).last().click();
  await opened(page, "ConfirmPhoneOTPScreen");
  await page.getByRole("textbox").last().fill(accounts.code);
  await page.getByRole("button", { name: "Continue" }).click();
}

test("what people change of themselves shows everywhere, also after a restart", async ({
  page,
  backend,
}) => {
  // This is the backend's live object, so the assertions below see what the requests change in it.
  const { user } = backend.accounts.all[0]!;
  await page.goto("/");
  await navigate(page, "MyAccountScreen");
  await page.getByText(user.email).click();
  await page.getByLabel("Job").fill("Baker");
  await page.getByRole("combobox", { name: "Nationality" }).click();
  await page.getByRole("button", { name: "Cambodian" }).click();
  for (const [part, value] of Object.entries({ Year: "1990", Month: "2", Day: "28" })) {
    await page.getByRole("combobox", { name: part }).click();
    // Exact, because "2" would otherwise also match 12.
    await page.getByRole("dialog").getByText(value, { exact: true }).click();
  }
  // Fails one request. The second Update goes through without filling anything in again, so the
  // form must have kept its values.
  backend.inject("POST /customer/me/profile", { status: 500 });
  await page.getByRole("button", { name: "Update" }).click();
  await page.getByText("Something went wrong").click();
  await page.getByRole("button", { name: "Update" }).click();
  await opened(page, "MyAccountScreen");
  expect(user).toMatchObject({ job: "Baker", country_id: 1, birth_date: "1990-2-28" });

  const before = user.image;
  // The wait begins before the click and is awaited after it; awaiting it here would block the
  // click that opens the chooser.
  const chooser = page.waitForEvent("filechooser");
  await page.getByRole("button", { name: "Select a photo" }).click();
  await (await chooser).setFiles(picture);
  await expect.poll(() => user.image).not.toBe(before);

  await page.getByText(user.email).click();
  await page.getByRole("link", { name: "Change" }).click();
  await giveNewNumber(page, backend);
  // Nothing is left unsaved on the profile here, and the way ends at the account; the next test
  // has unsaved input and ends at the profile.
  await opened(page, "MyAccountScreen");
  await expect(page.getByText("+855 70 111 222")).toBeVisible();

  // After a reload the values have to come from what was kept or sent, not from the page's memory.
  await page.reload();
  await navigate(page, "MyProfile");
  await expect(page.getByLabel("Job")).toHaveValue("Baker");
  await expect(page.getByRole("combobox", { name: "Cambodian" })).toBeVisible();
  await expect(page.getByText("+855 70 111 222")).toBeVisible();
});

test("what was typed waits while the number changes, and half a date is marked as not saved", async ({
  page,
  backend,
}) => {
  const { user } = backend.accounts.all[0]!;
  await page.goto("/");
  await navigate(page, "MyAccountScreen");
  await page.getByText(user.email).click();
  await page.getByLabel("Job").fill("Baker");
  const unsaved = page.getByText("not saved until it is complete");
  const choose = async (part: string, value: string) => {
    await page.getByRole("combobox", { name: part }).click();
    await page.getByRole("dialog").getByText(value, { exact: true }).click();
  };
  await page.getByRole("combobox", { name: "Year" }).click();
  await expect(page.getByRole("radio", { name: "2000" })).toBeInViewport();
  await page.getByRole("radio", { name: "1996" }).click();
  await choose("Month", "3");
  await choose("Day", "31");
  await expect(unsaved).toBeHidden();
  // 31 March is complete, but February 1996 has 29 days, so the day no longer fits and the notice
  // appears.
  await choose("Month", "2");
  await expect(unsaved).toBeVisible();

  await page.getByRole("link", { name: "Change" }).click();
  await giveNewNumber(page, backend);
  await opened(page, "MyProfile");
  await expect(page.getByText("+855 70 111 222").last()).toBeVisible();
  // The incomplete date survives the detour for the number as well.
  await expect(unsaved).toBeVisible();
  await page.getByRole("button", { name: "Update" }).click();
  await opened(page, "MyAccountScreen");
  expect(user).toMatchObject({ job: "Baker", phone: "70111222" });
  // The rest of the profile is saved while the date stays out.
  expect(user.birth_date).toBeFalsy();
});

test("people without a password or a phone number are led to it, and then go on", async ({
  page,
  backend,
}) => {
  const [account, receiver] = backend.accounts.all as [Account, Account];
  // Emptied before the page loads, so the app meets an account without them.
  account.password = "";
  Object.assign(account.user, { phone: "", phone_display: "" });
  const before = balanceOf(backend, receiver);
  await page.goto("/");
  await navigate(page, "TransferScreen");
  // The account holds the number without its leading 0.
  await page.getByRole("textbox", { name: "Phone" }).fill(`0${receiver.user.phone}`);
  await page.getByRole("textbox", { name: "amount" }).fill("5");
  await page.getByRole("button", { name: "Send now" }).click();
  await page.getByRole("button", { name: "Set Password" }).click();
  await opened(page, "ChangePasswordScreen");
  for (const name of ["New Password", "Confirm Password"])
    await page.getByRole("textbox", { name }).fill("Mekong-1");
  await page.getByRole("button", { name: "Update" }).click();
  await page.getByRole("button", { name: "OK" }).click();
  // Back at the transfer, which goes on to the password without phone or amount being typed again.
  await page.getByPlaceholder("******").fill("Mekong-1");
  await page.getByRole("button", { name: "Confirm" }).click();
  await page.getByRole("button", { name: "OK" }).click();
  expect(balanceOf(backend, receiver)).toBe(before + 5);

  await navigate(page, "DeactiveAccountScreen");
  await page.getByRole("button", { name: "Add Phone Number" }).click();
  await giveNewNumber(page, backend);
  await opened(page, "DeactiveAccountScreen");
  await page.getByRole("button", { name: "Get OTP Code" }).click();
  await expect(page.getByRole("textbox", { name: "Enter OTP code" })).toBeVisible();
});

test("settings and letters arrive, and wait where they are when they can't", async ({
  page,
  backend,
}) => {
  const { notifications, refunds, letters } = backend.state(accountSettings);
  const toast = page.getByText("Something went wrong");
  const ok = page.getByRole("alertdialog").getByRole("button", { name: "OK" });
  /** Fails the first time. */
  const send = async (name: string, route: string, notice = toast) => {
    // One failure for the first click; the second sends what is still on the screen. The notice is
    // what must be clicked away between them: the toast, or a dialog's OK.
    backend.inject(`POST ${route}`, { status: 500 });
    const button = page.getByRole("button", { name }).last();
    await button.click();
    await notice.click();
    await button.click();
  };
  await page.goto("/");
  await navigate(page, "NotificationSettingScreen");
  await page.getByRole("switch", { name: "Offers" }).click();
  await send("Update", "/customer/notification/status/save", ok);
  await expect(page.getByRole("button", { name: "Update" })).toHaveCount(0);
  // Offers is promotion here, and switching it off gives 0; the key 1 is the account's id.
  expect(notifications.get(1)).toEqual({ order: 1, promotion: 0, market: 1 });

  await navigate(page, "RefundPreferenceScreen");
  await page.getByRole("switch", { name: "The way I paid" }).click();
  await page.getByRole("button", { name: "Update" }).click();
  await expect.poll(() => refunds.get(1)).toBe("source");

  await navigate(page, "BecomeSellerScreen");
  const subject = page.getByRole("textbox", { name: "Subject" });
  await subject.fill("A bakery");
  await page.getByRole("textbox", { name: "Your Enquiry" }).fill("Bread");
  await send("Send", "/telegram/support/contact");
  await ok.click();
  // Emptied once the letter has gone; had the failure emptied it, the second try couldn't have
  // sent "A bakery".
  await expect(subject).toHaveValue("");

  await navigate(page, "CustomerFeedbackScreen");
  await page.getByRole("radio", { name: "Taxi" }).click();
  await page.getByPlaceholder("Title").fill("Lights");
  await page.getByPlaceholder("What can we improve?").fill("More of them");
  const chooser = page.waitForEvent("filechooser");
  await page.getByRole("button", { name: "Attach Picture" }).click();
  await (await chooser).setFiles(picture);
  // Shows that the picture is attached; sending earlier could leave it out.
  await page.getByRole("button", { name: "Delete" }).waitFor();
  await send("Send Feedback", "/feedback");
  await expect(page.getByText("Your feedback has been submitted")).toBeVisible();
  // Two entries exactly, so the failed tries have left no letter behind.
  expect(letters).toEqual([
    { subject: "A bakery", message: "Bread", channel: "sale" },
    {
      title: "Lights",
      description: "More of them",
      image: expect.stringMatching(/^data:image\/png;base64,./),
      service_id: expect.anything(),
    },
  ]);
});

test("whoever deletes their account leaves nothing of theirs on the phone", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  // Planted by hand, to see that deleting the account clears this entry too.
  await page.evaluate(() => localStorage.setItem("cwCookie-1", "conversation"));
  const kept = () => page.evaluate(() => JSON.stringify(localStorage));
  const cardPayment = cardsOf(backend, backend.accounts.all[0]!).find((card) => !card.pin_require)!;
  await navigate(page, "TopUpConfirmScreen", {
    cardPayment,
    phoneOperator: { title: "Lotus Mobile" },
    param: { payment_gateway: "aba", amount: "2", isPin: false, phoneNumber: "0987654321" },
  });
  // This failure lasts, unlike the other injected ones, so the payment stays open and its number
  // remains in storage.
  backend.inject("POST /payment-gateways/pay", { status: 502, lasts: true });
  await page.getByRole("button", { name: "Confirm" }).click();
  await page.getByRole("alertdialog").getByRole("button", { name: "OK" }).click();
  // "0987654321" contains 98765432. Without this check the last assertion could pass with nothing
  // ever stored.
  expect(await kept()).toContain("98765432");
  await navigate(page, "MyProfile");
  await page.getByRole("link", { name: "Delete Account" }).click();
  await page.getByRole("button", { name: "OK" }).click();
  await page.getByRole("button", { name: "Get OTP Code" }).click();
  await page.getByRole("textbox", { name: "Enter OTP code" }).fill(backend.accounts.code);
  backend.inject("POST /request/suspend", { status: 500 });
  const deactivate = page.getByRole("button", { name: "Deactivate Now" });
  await deactivate.click();
  await page.getByText("Something went wrong").click();
  await deactivate.click();
  await opened(page, "AuthHomeScreen");
  // Looks at keys and values in one string, so neither the person's name and number nor the
  // unfinished payment may be left.
  expect(await kept()).not.toMatch(/Sophea|12345678|userToken|conversation|openPayment|98765432/);
});
