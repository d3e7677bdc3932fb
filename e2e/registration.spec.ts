/*
 * Takes guests through registration and through both ways of replacing a forgotten password. The
 * short helpers find fields and buttons by their exact names, and the right codes are read from
 * the backend's accounts, as no message is really delivered. Refused input comes first in most
 * journeys, followed by a correction on the same form, so they also show that a failure doesn't
 * end the journey. Results are checked in the page and, where it can't tell, in the backend's
 * accounts and received requests.
 */
import type { Page } from "@playwright/test";

import { invitationOf } from "../backend/account/referrals";
import { openLink } from "./interruptions";
import { expect, test } from "./test";

test.use({ isGuest: true });

/**
 * Without "exact", a name also matches any button that merely contains it, and a click on several
 * matches fails.
 */
const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();
const fill = (page: Page, name: string, text: string) =>
  page.getByRole("textbox", { name, exact: true }).fill(text);
/**
 * Asks for the selected tab, since the tab alone could also be there while another one is open.
 */
const isAtHome = (page: Page) =>
  expect(page.getByRole("tab", { name: "Home" })).toHaveAttribute("aria-selected", "true");

/**
 * Needs the phone form to be open. It doesn't wait for the outcome, so it serves for wrong codes
 * as well as for right ones.
 */
async function provePhone(page: Page, phone: string, code: string) {
  await fill(page, "Phone number", phone);
  await press(page, "Get OTP Code");
  await fill(page, "OTP code", code);
  await press(page, "Continue");
}

test("a wrong or an expired code proves nothing, and a new one does", async ({ page, backend }) => {
  const { accounts, clock } = backend;
  await page.goto("/");
  await press(page, "Register");
  await provePhone(page, "070 111 222", "000000");
  const refusal = page.getByText("Invalid OTP Token");
  await expect(refusal).toBeVisible();

  // This is the right code, but the clock moves on by five minutes before it is sent, so it is
  // refused as expired.
  await fill(page, "OTP code", accounts.code);
  clock.advance(5 * 60_000);
  await press(page, "Continue");
  await expect(refusal).toBeVisible();

  // Editing the number has to take the old refusal away. Then the first number is entered again
  // and a new code is asked for.
  await fill(page, "Phone number", "070 111 223");
  await expect(refusal).toBeHidden();
  await provePhone(page, "070 111 222", accounts.code);
  await expect(page.getByRole("heading", { name: "Please enter your details" })).toBeVisible();
});

test("a new customer registers, and a failure keeps what was typed", async ({ page, backend }) => {
  await page.goto("/");
  await press(page, "Register");
  const { code } = backend.accounts;
  // Types a code like 123456 as "123 456", so the blank in the middle must not count.
  await provePhone(page, "070 111 222", `${code.slice(0, 3)} ${code.slice(3)}`);

  await fill(page, "First Name", "Maly");
  await fill(page, "Last Name", "Nhem");
  // This address already belongs to an account. The refusal has to leave the form filled, and an
  // empty address is then accepted.
  await fill(page, "Email", "sophea@example.com");
  await fill(page, "Password", "Secret");
  await press(page, "Continue");
  await expect(page.getByText("This email already exist")).toBeVisible();
  await expect(page.getByRole("textbox", { name: "First Name" })).toHaveValue("Maly");

  await fill(page, "Email", "");
  await press(page, "Continue");
  await isAtHome(page);
  // The number is stored with 855 in place of its leading zero, so 070 111 222 becomes
  // 85570111222. The full name puts the last name first.
  expect(backend.accounts.withPhone("85570111222")?.user.fullname).toBe("Nhem Maly");
});

test("an invitation counts that comes during a registration, and whose first look-up fails", async ({
  page,
  backend,
}) => {
  const { path, ref_code } = invitationOf(backend.accounts.all[1]!);
  await page.goto("/");
  await press(page, "Register");
  await provePhone(page, "070 111 222", backend.accounts.code);
  await fill(page, "First Name", "Maly");
  backend.inject(`GET /explore/customer/promotion/${path}`, { status: 500 });
  // Waiting begins before the link is opened, or a quick answer could be missed.
  const answered = page.waitForResponse((response) => response.url().includes(path));
  openLink(backend, `zorvik://promotion/${path}`);
  // Makes sure that the look-up has failed before the registration goes on.
  await answered;
  await fill(page, "Last Name", "Nhem");
  await fill(page, "Password", "Secret");
  await press(page, "Continue");
  await isAtHome(page);
  // Looks at the request that the app sent: it has to carry the invitation's code in spite of the
  // failed look-up.
  const registration = backend.received.find(({ route }) => route === "POST /auth/register");
  expect(registration?.body).toMatchObject({ referral_code: ref_code });
});

test("a forgotten password is replaced by phone", async ({ page, backend }) => {
  await page.goto("/");
  await press(page, "Login");
  await page.getByRole("link", { name: "Forgot Password" }).click();
  await page.getByRole("tab", { name: "Using phone" }).click();
  await fill(page, "Phone number", "070 111 222");
  await press(page, "Continue");
  await expect(page.getByText("Phone number does not exist")).toBeVisible();

  await fill(page, "Phone number", "012 345 678");
  await press(page, "Continue");
  // 012 345 678 is 85512345678 with its country code. The first six and the last three digits are
  // shown, and stars replace those between.
  await expect(page.getByText("855123* * * 678")).toBeVisible();
  // The field for the code has no other name than these stars.
  await fill(page, "******", "000000");
  await press(page, "Continue");
  await expect(page.getByText("Invalid Verification Code")).toBeVisible();
  await fill(page, "******", backend.accounts.code);
  await press(page, "Continue");

  await fill(page, "New Password", "Better");
  await fill(page, "Confirm Password", "Bitter");
  await press(page, "Reset");
  await expect(page.getByText("Passwords don't match")).toBeVisible();
  await fill(page, "Confirm Password", "Better");
  await press(page, "Reset");
  await press(page, "OK");

  // Signing in with the new password proves that it was really replaced.
  await fill(page, "Phone number", "012 345 678");
  await fill(page, "Password", "Better");
  await press(page, "Login");
  await isAtHome(page);
});

test("a forgotten password is replaced by e-mail", async ({ page, backend }) => {
  await page.goto("/");
  await press(page, "Login");
  await page.getByRole("link", { name: "Forgot Password" }).click();
  await fill(page, "Email", "nobody@example.com");
  await press(page, "Continue");
  await expect(page.getByText("There is no account with this email.")).toBeVisible();
  await fill(page, "Email", "sophea@example.com");
  // A double click must ask for only one token, which the count at the end checks.
  await page.getByRole("button", { name: "Continue" }).dblclick();

  await fill(page, "Token", "nope");
  await fill(page, "New Password", "Better");
  await fill(page, "Confirm Password", "Better");
  await press(page, "Reset");
  await expect(page.getByText("This password reset token is invalid.")).toBeVisible();
  // A blank before the token, as copying may add one, has to be ignored.
  await fill(page, "Token", ` ${backend.accounts.code}`);
  await press(page, "Reset");
  // Back at once: the news of the new password comes all the same.
  await page.goBack();
  await press(page, "OK");
  await expect(page.getByRole("heading", { name: "Login" })).toBeVisible();
  expect(backend.accounts.withEmail("sophea@example.com")?.password).toBe("Better");
  const asked = backend.received.filter(({ route }) => route === "POST /password/forgot");
  // One request for the unknown address and one for the known. If the double click had sent two,
  // there would be three.
  expect(asked).toHaveLength(2);
});
