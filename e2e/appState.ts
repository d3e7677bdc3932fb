import type { Page } from "@playwright/test";

import type { Account } from "../backend/Accounts";
import type { Backend } from "../backend/Backend";

/** When journeys take place: the shops are open. */
export const journeyStart = Date.parse("2027-06-16T10:00:00+07:00");

interface Choices {
  locale?: string;
  isGuest?: boolean;
  account?: Account;
  theme?: { color: "system" | "light" | "dark"; dim: boolean };
}

/** What the app finds on its device: a language and, unless it is a guest's, an account. */
export function storedState(
  { accounts, url }: Backend,
  { locale = "en", isGuest, theme, account = accounts.all[0]! }: Choices,
) {
  const stored: Record<string, string> = { locale };
  if (theme) stored["@theme"] = JSON.stringify(theme);
  if (!isGuest) {
    stored["secure.userToken"] = JSON.stringify({ username: "", token: accounts.signIn(account) });
    stored.userInfo = JSON.stringify(account.user);
  }
  const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
  return { cookies: [], origins: [{ origin: url, localStorage }] };
}

/** The same device in another person's hands. */
export async function signInAs(page: Page, backend: Backend, account: Account) {
  const [device] = storedState(backend, { account }).origins;
  await page.evaluate((entries) => {
    localStorage.clear();
    for (const { name, value } of entries) localStorage.setItem(name, value);
  }, device!.localStorage);
  await page.goto("/");
}
