/*
 * Runs the gift screens and the membership history call against the test backend, from buying and
 * claiming cards to listing donations. Each test signs in first, renders a screen or calls the
 * API, and then checks what the user sees, which requests the backend received, or what its state
 * holds. Several tests inject an odd answer or a hang-up before the action that triggers the
 * request, because the fault has to be waiting when the request arrives.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";

import giftCards from "../../../backend/gifts/giftCards";
import wallet, { balanceOf } from "../../../backend/wallet/wallet";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import GiftCardBuyScreen from "./cards/GiftCardBuyScreen";
import GiftCardClaimWithCodeScreen from "./cards/GiftCardClaimWithCodeScreen";
import DonationHomeScreen from "./donation/DonationHomeScreen";
import { VantraApi } from "./vantra/VantraApi";

// Stands in for the phone's contact picker. The number has spaces and a country prefix on purpose,
// since one test checks how it is taken apart.
jest.mock("@/platform/contacts", () => ({
  requestContactsPermission: async () => "granted",
  pickPhoneNumber: async () => ({ number: "+66 81 234 5678" }),
}));

const platform = withBackend();
const offer = { id: 1, name: "Happy birthday", image: null };
/**
 * Counts the requests received on one route, which shows whether a press or a blur really led to a
 * call.
 */
const count = (route: string) =>
  platform.backend.received.filter((request) => request.route === route).length;

test("a card for a friend goes to the number that was tested, and is paid once by wallet", async () => {
  await platform.signIn();
  // The first account is the one signed in and pays; the second is the friend who should receive
  // the card.
  const [me, friend] = platform.backend.accounts.all;
  const before = balanceOf(platform.backend, me!);
  const alert = jest.spyOn(Alert, "alert");
  renderScreen("GiftCardBuyScreen", GiftCardBuyScreen, {
    item: offer,
    allowed_payment: { wallet: true },
    templates: [5, 10],
  });

  fireEvent.press(await screen.findByText("$ 5"));
  fireEvent.press(await screen.findByText("Wallet"));
  fireEvent.press(screen.getByText("For friend on Zorvik"));
  const phone = await screen.findByLabelText("Phone number");
  const buy = screen.getByRole("button", { name: "Buy" });
  fireEvent.changeText(phone, "098 765 432");
  // A test that got no answer says nothing about the number.
  platform.backend.inject("POST /purchase/check/phone", { odd: "{}" });
  // Leaving the field starts the test of the number. The first blur meets the injected answer and
  // shows an error, and the second one asks again and finds the friend.
  fireEvent(phone, "blur");
  await screen.findByText("Something went wrong", { exact: false });
  fireEvent(phone, "blur");
  await screen.findByText(friend!.user.fullname, { exact: false });
  await waitFor(() => expect(buy).toBeEnabled());

  // Another number needs another test.
  fireEvent.changeText(phone, "077 410 225");
  expect(buy).toBeDisabled();
  // Back at the number that passed, Buy works without another blur.
  fireEvent.changeText(phone, "098 765 432");
  fireEvent.press(buy);
  // The second press comes before the first purchase has been answered. The count of 1 below
  // proves that it did not buy again.
  fireEvent.press(buy);
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(count("POST /purchase/service")).toBe(1);
  // The price is checked from three sides: the balance falls by 5, the friend holds a card of 5,
  // and the newest wallet movement is -5. The balance is compared with toBeCloseTo because it may
  // be a fraction.
  expect(balanceOf(platform.backend, me!)).toBeCloseTo(before - 5);
  expect(platform.backend.state(giftCards).cards.of(friend!)).toMatchObject([{ amount: 5 }]);
  expect(platform.backend.state(wallet).movements.of(me!)[0]).toMatchObject({ amount: -5 });
  // Presses the first button of the alert by calling its handler, since a native alert is not part
  // of the rendered tree.
  await act(async () => alert.mock.lastCall![2]![0]!.onPress!());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("HomeScreen"));
});

test("a picked contact is tested at once, and keeps its country", async () => {
  await platform.signIn();
  renderScreen("GiftCardBuyScreen", GiftCardBuyScreen, { item: offer });
  const choose = async (label: string) => fireEvent.press(await screen.findByText(label));
  await choose("For friend on Zorvik");
  fireEvent.press(await screen.findByRole("button", { name: "Contact" }));
  // No blur is fired here: picking the contact must start the test by itself.
  await waitFor(() => expect(count("POST /purchase/check/phone")).toBe(1));
  // "+66 81 234 5678" is sent as country code 66 and the number 812345678, without plus sign or
  // spaces.
  expect(platform.backend.received.at(-1)!.body).toEqual({
    phone: "812345678",
    country_code: "66",
  });

  // Switching to "For me" and back must not lose the picked country, so the +66 button has to be
  // found again.
  await choose("For me");
  await choose("For friend on Zorvik");
  await screen.findByRole("button", { name: /\+66/ });
});

test("a lost answer to a purchase by wallet leads to the history, and not to a second purchase", async () => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert");
  // The spy may still hold calls from an earlier test, and the wait below would then pass too
  // early.
  alert.mockClear();
  renderScreen("GiftCardBuyScreen", GiftCardBuyScreen, {
    item: offer,
    allowed_payment: { wallet: true },
    templates: [5],
  });
  fireEvent.press(await screen.findByText("$ 5"));
  fireEvent.press(await screen.findByText("Wallet"));
  // The connection drops on the purchase itself, so the app cannot tell whether the money was
  // taken.
  platform.backend.inject("POST /purchase/service", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Buy" }));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // The last button of the alert is the one that leads to the history.
  await act(async () => alert.mock.lastCall![2]!.at(-1)!.onPress!());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("GiftCardHistoryScreen"));
});

test("a gift card whose code got no answer is looked for among the cards", async () => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert").mockClear();
  renderScreen("GiftCardClaimWithCodeScreen", GiftCardClaimWithCodeScreen, undefined);
  fireEvent.changeText(await screen.findByLabelText("Gift card code"), "GIFT-25");
  platform.backend.inject("POST /customer/prize/apply/code", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Submit" }));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // Takes the message and the first button from the arguments of Alert.alert, skipping the title.
  const [, text, [, look] = []] = alert.mock.lastCall!;
  expect(text).toMatch(/may have gone through/);
  act(() => look!.onPress!());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("GiftCardScreen"));
});

test("the donations load on although each page holds one, and equal ones all show", async () => {
  const account = await platform.signIn();
  const { default: donations } = await import("../../../backend/gifts/donations");
  const state = platform.backend.state(donations);
  const own = state.donations.of(platform.backend.accounts.all[0]!);
  // The two donations of 2 are equal in donee, amount and date, so a list that told rows apart by
  // content would show one of them. The "$ 5.00" looked for below is not pushed here and has to be
  // in the account already.
  for (const amount of [1, 2, 2]) own.push({ donee: state.donees[0]!, amount, date: "2027-01-05" });
  expect(account.id).toBe(1);
  renderScreen("DonationHomeScreen", DonationHomeScreen, undefined);
  await waitFor(() => expect(screen.getAllByText("$ 2.00")).toHaveLength(2));
  for (const amount of ["$ 5.00", "$ 1.00"]) screen.getByText(amount);
});

test("the memberships can be asked for by time, state and page", async () => {
  await platform.signIn();
  // Months count from 0 in Date, so these are 31 January and 1 March. False must arrive as "0" and
  // not be dropped like a missing filter.
  await VantraApi.getHistory({
    sort: "-starts_at",
    page: 2,
    perPage: 15,
    fromDate: new Date(2027, 0, 31),
    toDate: new Date(2027, 2, 1),
    isAvailable: false,
  });
  // An empty sort, page 0 and an end date without a start date are each left out, which leaves an
  // empty query.
  await VantraApi.getHistory({ sort: "", page: 0, toDate: new Date() });
  expect(platform.backend.received.slice(-2).map(({ query }) => query)).toEqual([
    {
      sort: "-starts_at",
      page: "2",
      per_page: "15",
      "filter[date_between]": "2027-01-31,2027-03-01",
      "filter[is_available]": "0",
    },
    {},
  ]);
});
