/*
 * Walks through linking a card as a person would: number, code, account, confirmation. It then
 * presses the form's button again and expects the card list to hold the new card all the same.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { PaymentApi } from "../shared/PaymentApi";
import AddAMKCardScreen from "./AddAMKCardScreen";

const platform = withBackend();

test("the account behind a card is linked, though the form is pressed once more", async () => {
  await platform.signIn();
  renderScreen("AddAMKCardScreen", AddAMKCardScreen, undefined);
  const goOn = () => screen.getByRole("button", { name: "Continue" });
  fireEvent.changeText(await screen.findByPlaceholderText(/^xxxx/), "4000123412341234");
  fireEvent.press(goOn());
  fireEvent.changeText(await screen.findByPlaceholderText(/code/i), platform.backend.accounts.code);
  fireEvent.press(goOn());
  fireEvent.press(await screen.findByRole("radio", { name: /Payroll/ }));
  fireEvent.press(screen.getByRole("button", { name: "OK" }));
  // This promise never settles. It is set up for the request that the extra press would make, not
  // for the confirmation.
  platform.backend.inject("POST /cashier/cards/amk/add", { until: new Promise(() => {}) });
  fireEvent.press(goOn());
  // Has to poll, because the screen waits 700 ms before it sends the confirmation.
  await waitFor(async () => {
    const { data } = await PaymentApi.getAllCards();
    expect(data.map(({ type }) => type)).toContain("amk");
  });
});
