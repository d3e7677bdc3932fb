/*
 * Runs the top-up screens against a test backend, from typing a number to the payment calls. The
 * first tests cover the form and its loading; the later ones open the confirmation directly and
 * count purchases, as a double press or an older payment must not buy twice. Requests can be held
 * back or made to fail through the backend's inject.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { openPaymentOf } from "@/screens/payment/shared/run/openPayments";

import { cardsOf } from "../../../../backend/payments/paymentCards";
import phoneTopUps from "../../../../backend/wallet/phoneTopUps";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import MobileTopUpScreen from "./MobileTopUpScreen";
import TopUpConfirmScreen from "./TopUpConfirmScreen";

jest.mock("@/platform/contacts", () => ({}));

const platform = withBackend();
const person = () => platform.backend.accounts.all[0]!;
/**
 * Read anew at each call, so that counts before and after a press can be compared.
 */
const bought = () => platform.backend.state(phoneTopUps).purchases.of(person());
const bodies = (wanted: string) =>
  platform.backend.received.filter(({ route }) => route === wanted).map(({ body }) => body);

/** The sheet that confirms a purchase, for a number or a code. */
async function showConfirmation(phoneNumber?: string) {
  // A card that needs no PIN lets the payment run through without a further step.
  const cardPayment = cardsOf(platform.backend, person()).find((card) => !card.pin_require)!;
  renderScreen("TopUpConfirmScreen", TopUpConfirmScreen, {
    cardPayment,
    phoneOperator: { title: "Lotus Mobile" },
    param: {
      payment_gateway: cardPayment.card_type,
      amount: "2.5",
      isPin: !phoneNumber,
      phoneNumber,
    },
  });
  return screen.findByRole("button", { name: "Confirm" });
}

beforeEach(() => platform.signIn());

test("the operator follows the number, also when the number came first", async () => {
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  // The operators' answer is held back until the test releases it, so the number is typed while
  // they are still unknown.
  platform.backend.inject("GET /customer/phone/operators", { until });
  renderScreen("MobileTopUpScreen", MobileTopUpScreen, { resetForm: "" });
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText("Phone number"), text);
  await screen.findByLabelText("Phone number");
  type("012 34");
  answer();
  fireEvent.press(await screen.findByText("Savings"));
  const topUp = screen.getByRole("button", { name: "TOP UP" });
  expect(topUp).toBeEnabled();

  // A number with a digit too many is told, and never cut to a plausible one.
  type("01234567899");
  fireEvent.press(topUp);
  await screen.findByText("Invalid Phone Number", { exact: false });
  // The start of the number changes from 012 to 019, and the button that was enabled before no
  // longer is.
  type("019 345 678");
  expect(topUp).toBeDisabled();
});

test("what can't be loaded is told at once, and asked for again", async () => {
  const route = "GET /customer/phone/operators";
  const mend = platform.backend.inject(route, { status: 500, lasts: true });
  renderScreen("MobileTopUpScreen", MobileTopUpScreen, { resetForm: "" });
  const again = await screen.findByRole("button", { name: "Retry" });
  // The failure lasts until it is lifted, which has to happen before the retry for that one to
  // succeed.
  mend();
  fireEvent.press(again);
  expect(await screen.findByText("Savings")).toBeVisible();
});

test.each([
  ["a number", "0123456789", "$2.5 has been topped up for (0)12 345 6789"],
  ["a code", undefined, "Please check history top up for pin code."],
])("one payment brings airtime for %s once", async (_, phoneNumber, message) => {
  // Counted first, so the check holds whatever purchases the account starts with.
  const before = bought().length;
  const button = await showConfirmation(phoneNumber);
  fireEvent.press(button);
  // The second press comes without waiting for the first to finish, and must not start another
  // purchase.
  fireEvent.press(button);
  await screen.findByText(message);
  expect(bought()).toHaveLength(before + 1);
  expect(bought()[0]).toMatchObject({ amount: 2.5, operator: "Lotus Mobile" });
  const [payment] = bodies("POST /payment-gateways/pay");
  // The payment has to name the purchase it is for, under the same id.
  expect(payment).toMatchObject({ order_id: bought()[0]!.id, trans_type: "phone_topup" });
  // The message may show before this request is recorded, so it is waited for.
  await waitFor(() => expect(bodies("POST /payment-gateways/verify")).toHaveLength(1));
});

test("an earlier purchase that turns out to be paid leaves this one to be confirmed", async () => {
  const alert = jest.spyOn(Alert, "alert").mockClear();
  // Leaves a payment for another number open at the stage "opened", for the confirmation to come
  // across.
  await openPaymentOf("phone-topup").begin({
    draft: "another",
    name: "(0)98 765 432",
    price: "$ 5",
    began: Date.UTC(2027, 5, 16),
    stage: "opened",
    made: { payment_id: "1" },
    transaction: "1",
  });
  platform.backend.inject("POST /payment-gateways/verify", { status: 200, body: {} });

  const before = bought().length;
  fireEvent.press(await showConfirmation("0123456789"));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  const [title, text, [no] = []] = alert.mock.lastCall!;
  expect(title).toBe("(0)98 765 432");
  // Months count from 0 in Date.UTC, so 5 is June; midnight UTC reads as 07:00 in a zone seven
  // hours ahead.
  expect(text).toMatch(/^\$ 5 · 16 June, 07:00\n\nThis went through\./);
  // The handler is called directly and not through fireEvent, so act is needed to apply its state
  // updates.
  act(() => no!.onPress!());
  expect(await screen.findByRole("button", { name: "Confirm" })).toBeEnabled();
  // Settling the old payment must not buy the new airtime; that still takes a press on Confirm.
  expect(bought()).toHaveLength(before);
});
