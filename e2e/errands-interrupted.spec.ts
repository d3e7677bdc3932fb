/*
 * One test is made for each entry of a table, to see what becomes of a request whose answer
 * arrives during a call. The request is held at the backend, the call is taken, and the answer is
 * let go while the call is on. After hanging up, the person must find the news, if there is any,
 * and the right screen. The entries differ in how the errand begins, which request is held and
 * where it ends.
 */
import type { Page } from "@playwright/test";

import { beginParcel, hangUp, hold, press, takeCall } from "./interruptions";
import { navigate, opened, test } from "./test";

/**
 * The name matches in part and in either case, so a short one has to be unique on its screen.
 */
const field = (page: Page, name: string) => page.getByRole("textbox", { name });

interface Errand {
  /** As far as the press that sends it. */
  begin(page: Page, code: string): Promise<unknown>;
  /**
   * Method and path of the request to hold, which must be the one that the last press of begin
   * sends. An earlier request would leave begin stuck halfway.
   */
  route: string;
  /** What it says once the call is over. */
  news?: string;
  /** Where the person is after the call. */
  end: Parameters<typeof opened>[1];
}

/**
 * The keys become the beginnings of the test titles, so they are worded to fit the sentence there.
 */
const errands: Record<string, Errand> = {
  "a phone number that is free": {
    async begin(page) {
      await navigate(page, "ChangePhoneNumberScreen");
      await field(page, "Phone").fill("070 111 222");
      await press(page, "Update");
    },
    route: "POST /auth/phone/available",
    end: "ConfirmPhoneOTPScreen",
  },
  "a new phone number": {
    async begin(page, code) {
      // Account and profile are opened first so that they lie below the phone screen, and the
      // account is where this errand ends.
      await navigate(page, "MyAccountScreen");
      await navigate(page, "MyProfile");
      await navigate(page, "ChangePhoneNumberScreen");
      await field(page, "Phone").fill("070 111 222");
      await press(page, "Update");
      await opened(page, "ConfirmPhoneOTPScreen");
      // The code comes from the backend's accounts and is passed to every begin, though the other
      // errands do without it.
      await page.getByRole("textbox").last().fill(code);
      await press(page, "Continue");
    },
    route: "POST /customer/me/profile",
    end: "MyAccountScreen",
  },
  "a withdrawal": {
    async begin(page) {
      await navigate(page, "WalletWithdrawalRequestScreen");
      await press(page, "Please select a bank");
      await page.getByRole("radio", { name: /Riverside/ }).click();
      await field(page, "Amount").fill("5");
      await press(page, "Submit");
    },
    route: "POST /wallet/withdrawal",
    news: "Success",
    end: "WalletWithdrawalHistoryScreen",
  },
  "a parcel": {
    async begin(page) {
      await beginParcel(page);
      await press(page, "Pick up now");
    },
    route: "POST /customer/express/dispatch/11",
    end: "RidersDetailScreen",
  },
  "a new card": {
    async begin(page) {
      await navigate(page, "PaymentAddCardScreen", {});
      await field(page, "Card Number").fill("4111 1111 1111 1111");
      await field(page, "MM").fill("12");
      await field(page, "YY").fill("29");
      await field(page, "CVC").fill("123");
      await press(page, "Continue");
    },
    route: "POST /cashier/cards/mpgs/add",
    end: "PaymentAddCarVeificationScreen",
  },
  "a reward": {
    async begin(page) {
      await navigate(page, "MyRewardScreen");
      await press(page, "Agree");
      await press(page, "Items");
      await press(page, /T-shirt/);
      await press(page, /Step Up Shoes/);
      await press(page, "Redeem now");
      // The button behind the dialog has the same name, so the search is limited to the dialog.
      await page.getByRole("dialog").getByRole("button", { name: "Redeem now" }).click();
    },
    route: "POST /customer/point/redeem/reward/601",
    end: "ItemRedemptionDetailScreen",
  },
  "a gift card": {
    async begin(page) {
      await navigate(page, "GiftCardTemplateListScreen");
      await press(page, "Wedding wishes");
      await page.getByRole("radio", { name: "$ 10", exact: true }).click();
      await page.getByRole("radio", { name: /Wallet/i }).click();
      await press(page, "Buy");
    },
    route: "POST /purchase/service",
    news: "successfully purchased",
    end: "HomeTabScreen",
  },
};

for (const [name, errand] of Object.entries(errands))
  test(`${name} is done with after a call, and not with the call`, async ({ page, backend }) => {
    await page.goto("/");
    await opened(page, "HomeTabScreen");
    // Held before the errand begins, as its last press sends the request at once.
    const request = hold(backend, errand.route);
    await errand.begin(page, backend.accounts.code);
    // Without this wait the call could come before the request is sent, and nothing would be
    // interrupted.
    await request.arrived();
    await takeCall(page, backend);
    request.release();
    // The answer is there while the call goes on. This second gives a screen that would open too
    // early the time to do so.
    await page.waitForTimeout(1000);
    await hangUp(page);
    if (errand.news)
      await page.getByRole("alertdialog", { name: errand.news }).getByRole("button").click();
    await opened(page, errand.end);
  });
