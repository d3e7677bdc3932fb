/*
 * Buys gift cards, donations and memberships through the app's screens, and follows shared cards
 * and links to the people they are meant for. Where two people take part, one page plays both, by
 * signing in as another account or by clearing the stored data and opening the shared link as a
 * guest. Double clicks on the buttons that pay or claim are followed by counts in the backend's
 * state or in a list, so a second tap that counted would show. One gateway is paid in a frame of
 * the page, another in a popup.
 */
import type { Page } from "@playwright/test";

import type { Account } from "../backend/Accounts";
import type { Backend } from "../backend/Backend";
import payments from "../backend/payments/payments";
import { signInAs } from "./appState";
import { expect, navigate, opened, test } from "./test";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
/**
 * Names otherwise match without regard to case and as parts of longer ones; exact rules both out.
 */
const field = (page: Page, name: string) => page.getByRole("textbox", { name, exact: true });
const isAtHome = (page: Page) => expect(page.getByRole("tab", { name: "Home" })).toBeVisible();
/**
 * Leaves out payments that were begun but not paid.
 */
const paid = (backend: Backend) =>
  backend.state(payments).payments.filter(({ isPaid }) => isPaid).length;

/** The home's films have frames of their own. */
const payAtGateway = (page: Page) =>
  page.locator("iframe").last().contentFrame().getByRole("button", { name: "Pay now" }).click();

/**
 * Goes from the choice of the gateway to the payment in its frame. The double click taps the
 * confirming button twice, so a caller that then expects paid() to be 1 also checks that two taps
 * make one payment.
 */
async function payOnline(page: Page, confirm: string) {
  await button(page, "Online Payment").click();
  await button(page, "Mekong Pay").click();
  await button(page, confirm).dblclick();
  await payAtGateway(page);
}

/** Follows what the open share sheet holds, on the phone of somebody without an account. */
async function openAsGuest(page: Page, pattern: RegExp) {
  // Has to be read before the page is left, since the sheet goes with it.
  const shared = await page.getByRole("dialog").getByRole("paragraph").textContent();
  // Clearing drops the sign-in together with the chosen language. The language is set again
  // because the tests find buttons and fields by their English names.
  await page.evaluate(() => {
    localStorage.clear();
    localStorage.locale = "en";
  });
  // The first group of the pattern has to be the link. /AppLink :(\S+)$/, for example, takes what
  // stands between the colon and the end of the text.
  await page.goto(pattern.exec(shared ?? "")?.[1] ?? "");
}

test("a friend finds the card that was bought for them, and claims another by its code", async ({
  page,
  backend,
}) => {
  test.slow();
  // This has to be the account behind the phone number typed below, or the card would wait in
  // somebody else's inbox.
  const friend = backend.accounts.all[1] as Account;
  await page.goto("/");
  await page.getByRole("tab", { name: "Account" }).click();
  await button(page, "Gift Card").click();
  await button(page, "Buy Gift Card").click();
  await button(page, "Wedding wishes").click();
  await page.getByRole("radio", { name: "$ 20" }).click();
  await page.getByRole("radio", { name: "For friend on Zorvik" }).click();
  await field(page, "Phone number").fill("098 765 432");
  await field(page, "Gift Card Message").fill("All the best to both of you!");
  // The name appears only once the number has been looked up, so the purchase waits for the
  // recipient.
  await expect(page.getByText("Recipient: Sok Dara")).toBeVisible();
  await payOnline(page, "Buy");
  const thanks = page.getByRole("alertdialog", { name: /successfully purchased Wedding wishes/ });
  await thanks.getByRole("button").click();
  await isAtHome(page);
  expect(paid(backend)).toBe(1);
  await navigate(page, "GiftCardHistoryScreen");
  await expect(page.getByText("For: Sok Dara")).toHaveCount(1);

  await signInAs(page, backend, friend);
  await page.getByRole("tab", { name: "Inbox" }).click();
  await button(page, /You got a gift card/).click();
  await button(page, "Order now").click();
  await opened(page, "GiftCardScreen");
  const cards = page.getByRole("button", { name: /Available: \$/ });
  // With an array the number of cards is checked too: the friend has just this one before claiming
  // another.
  await expect(cards).toHaveText([/Wedding wishes.*From Chan Sophea. All the best.*20\.00/]);
  await button(page, "Add Gift Card").click();
  await field(page, "Gift card code").fill("GIFT2026");
  await button(page, "Submit").click();
  await expect(field(page, "Gift card code")).toHaveAccessibleDescription(/This code is wrong/);
  // Spaces and lower case are forgiven: " gift2027 " is taken as GIFT2027.
  await field(page, "Gift card code").fill(" gift2027 ");
  await button(page, "Submit").dblclick();
  await page.getByRole("alertdialog", { name: "Success" }).getByRole("button").click();
  await isAtHome(page);
  await navigate(page, "GiftCardScreen");
  await expect(cards.filter({ hasText: /Khmer New Year.*10\.00/ })).toHaveCount(1);
  // One bought and one claimed. The double click on "Submit" neither claimed a second card nor
  // spoiled the first claim.
  await expect(cards).toHaveCount(2);
});

test("a claimed card whose answer got lost shows among the others", async ({ page, backend }) => {
  await page.goto("/");
  await navigate(page, "GiftCardScreen");
  const cards = page.getByRole("button", { name: /Available: \$/ });
  await expect(cards).toHaveCount(1);
  await button(page, "Add Gift Card").click();
  await field(page, "Gift card code").fill("GIFT2027");
  // The connection ends without an answer, for repeated requests as well. The claim itself still
  // counts at the backend, which is why the list grows from one card to two below.
  backend.inject("POST /customer/prize/apply/code", { hangUp: true, lasts: true });
  await button(page, "Submit").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Gift Card" }).click();
  await expect(cards).toHaveCount(2);
});

test("a card that was paid as the app ended is told of before another is bought", async ({
  page,
  backend,
}) => {
  test.slow();
  // Stops right after "Buy" and leaves the payment open. Because it begins by loading the page,
  // the second call also ends the app that was still waiting for the first payment.
  async function buy(amount: string) {
    await page.goto("/");
    await navigate(page, "GiftCardTemplateListScreen");
    await button(page, "Wedding wishes").click();
    await page.getByRole("radio", { name: amount, exact: true }).click();
    await button(page, "Online Payment").click();
    await button(page, "Lotus Bank").click();
    await button(page, "Buy").click();
  }
  // Listening has to begin before the click that opens the popup, or the event could pass unheard.
  // It is awaited only after buy().
  const bank = page.waitForEvent("popup");
  await buy("$ 10");
  await (await bank).getByRole("button", { name: "Pay now" }).click();
  // The backend must have booked the payment before the next load, or there would be nothing to
  // tell of.
  await expect.poll(() => paid(backend)).toBe(1);

  await buy("$ 20");
  const question = page.getByRole("alertdialog", { name: "Wedding wishes" });
  // The question names the $ 10 of the earlier card, though $ 20 was chosen just now. The s flag
  // lets the dot run across line breaks.
  await expect(question.getByText(/^\$ 10 · .*This went through/s)).toBeVisible();
  await question.getByRole("button", { name: "No" }).click();
  // The other one still stands there.
  await expect(button(page, "Buy")).toBeEnabled();
  // Counts unpaid payments too, so the second "Buy" may not even have begun one.
  expect(backend.state(payments).payments).toHaveLength(1);
});

test("a shared link leads a friend to a donation, which is paid once", async ({
  page,
  backend,
}) => {
  test.slow();
  await page.goto("/");
  await navigate(page, "DoneeListScreen");
  await button(page, "Donate Now").nth(1).click();
  await button(page, "Share").click();
  await openAsGuest(page, /(http\S+)/);
  await button(page, "Login").click();
  await field(page, "Phone number").fill("098 765 432");
  await field(page, "Password").fill("phnompenh");
  await button(page, "Login").click();
  await opened(page, "DonationScreen");
  await field(page, "Your Donation").fill("25.50");
  await payOnline(page, "Continue");
  // The 25.50 typed above comes out as 25$, and as $ 25.00 in the history: the cents are dropped,
  // not rounded up.
  await expect(page.getByText("25$ to Clean Water for Forty Villages")).toBeVisible();
  await button(page, "OK").click();
  await isAtHome(page);
  expect(paid(backend)).toBe(1);
  await navigate(page, "DonationHomeScreen");
  await expect(page.getByText("$ 25.00")).toHaveCount(1);
});

test("whoever registers through an invitation stands among the inviter's friends", async ({
  page,
  backend,
}) => {
  test.slow();
  const host = backend.accounts.all[1] as Account;
  await page.goto("/");
  await signInAs(page, backend, host);
  await page.getByRole("tab", { name: "Account" }).click();
  await button(page, "Invite").click();
  await button(page, "Share link").click();
  await openAsGuest(page, /AppLink :(\S+)$/);
  await button(page, "Register").click();
  await field(page, "Phone number").fill("070 111 222");
  await button(page, "Get OTP Code").click();
  // Taken straight from the backend, as no message is delivered that the test could read.
  await field(page, "OTP code").fill(backend.accounts.code);
  await button(page, "Continue").click();
  await field(page, "First Name").fill("Maly");
  await field(page, "Last Name").fill("Nhem");
  await field(page, "Password").fill("Secret");
  await button(page, "Continue").click();
  await isAtHome(page);

  await signInAs(page, backend, host);
  await navigate(page, "InviteFriendScreen");
  await button(page, "Invited friends").click();
  await expect(page.getByText("Nhem Maly")).toBeVisible();
  // A fixed date can be expected because the platform's clock stands still.
  await expect(page.getByText("16-Jun-2027")).toBeVisible();
});

test("a membership is subscribed to at a gateway or by wallet, and stands in the history", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "VantraNewSubscriptionScreen");
  await button(page, /VANTRA Light/).dblclick();
  await button(page, "Mekong Pay").click();
  await payAtGateway(page);
  await opened(page, "VantraNewSubscriptionSuccessScreen");
  await button(page, "OK").click();
  await isAtHome(page);
  // Checked before the second subscription, so it speaks for the double click at the gateway
  // alone.
  expect(paid(backend)).toBe(1);

  await navigate(page, "VantraNewSubscriptionScreen");
  await button(page, /VANTRA Light/).click();
  await button(page, /WALLET/).dblclick();
  await opened(page, "VantraNewSubscriptionSuccessScreen");
  await navigate(page, "VantraHistoryScreen");
  // One entry for each of the two subscriptions, despite the double clicks. Both have the same
  // dates: the second starts on the same day and isn't added to the end of the first.
  await expect(page.getByText("2027-06-16 - 2027-07-16")).toHaveCount(2);
});
