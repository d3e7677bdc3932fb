/*
 * Drives the transfer screen against the test backend, from a payload through the check and the
 * password to the outcome. Depending on the test, the proof is a balance, a count of requests or
 * what the screen shows.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { balanceOf } from "../../../../backend/wallet/wallet";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import TransferScreen from "./TransferScreen";

jest.mock("@/platform/contacts", () => ({}));

const platform = withBackend();
const people = () => platform.backend.accounts.all;
/**
 * The first account is the one that pays, the second the one whose number the tests pay to.
 */
const balances = () =>
  people()
    .slice(0, 2)
    .map((person) => balanceOf(platform.backend, person));
/**
 * Counted at the backend, so a transfer whose answer got lost is still in the number.
 */
const sent = () =>
  platform.backend.received.filter(({ route }) => route === "POST /wallet/transfer").length;

/**
 * Goes through the dialog from the form on. It has to wait for the receiver's number, because the
 * dialog opens only after the check and a pause. The match is inexact since the number shares its
 * line with other words.
 */
async function confirmWith(password: string) {
  fireEvent.press(await screen.findByRole("button", { name: "Send Now" }));
  await screen.findByText("98 765 432", { exact: false });
  fireEvent.changeText(screen.getByPlaceholderText("******"), password);
  fireEvent.press(screen.getByRole("button", { name: "Confirm" }));
}

beforeEach(() => platform.signIn());

test("money goes to the one who was confirmed, once, and both wallets add up", async () => {
  const [mine, theirs] = balances();
  const payload = { phone: "+855 98 765 432", amount: "2.50" };
  renderScreen("TransferScreen", TransferScreen, { payload });
  await confirmWith("wrong-one");
  await screen.findByText("The password is wrong.");
  expect(balances()).toEqual([mine, theirs]);

  // The refused attempt has closed the dialog, so this one starts at "Send Now" again.
  await confirmWith("phnompenh");
  await screen.findByText("You have sent $2.50 to Sok Dara.");
  expect(balances()).toEqual([mine! - 2.5, theirs! + 2.5]);
  fireEvent.press(screen.getByRole("button", { name: "OK" }));
  expect(screen.getByLabelText("Transfer Amount").props.value).toBe("");
});

test("after a lost answer the person is led to the history first", async () => {
  const alert = jest.spyOn(Alert, "alert");
  renderScreen("TransferScreen", TransferScreen, { payload: { phone: "098765432", amount: "3" } });
  // The request arrives but its answer doesn't, so the app can't tell whether the money has moved.
  platform.backend.inject("POST /wallet/transfer", { hangUp: true });
  await confirmWith("phnompenh");
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(alert.mock.lastCall?.[2]?.map(({ text }) => text)).toContain("View History");
  expect(sent()).toBe(1);
});

test("a typed password confirms no transfer to somebody else", async () => {
  renderScreen("TransferScreen", TransferScreen, { payload: { phone: "098765432", amount: "3" } });
  const openDialog = async () => {
    fireEvent.press(await screen.findByRole("button", { name: "Send Now" }));
    return (await screen.findByPlaceholderText("******")).props.value as string;
  };
  await openDialog();
  fireEvent.changeText(screen.getByPlaceholderText("******"), "phnompenh");
  fireEvent.press(screen.getByRole("button", { name: "Close" }));
  expect(await openDialog()).toBe("phnompenh");

  fireEvent.press(screen.getByRole("button", { name: "Close" }));
  const receiver = people()[2]!.user.phone;
  // The 0 in front is what the form's pattern for a phone number asks for. Changing the number is
  // what empties the password; closing the dialog alone, as above, keeps it.
  fireEvent.changeText(screen.getByLabelText("Phone number"), `0${receiver}`);
  expect(await openDialog()).toBe("");
});

test("a code of strange things fills in nothing", async () => {
  // A number, a text, a list, and an object whose fields have the wrong types. Unmounting after
  // each one keeps the queries of the next round from finding two screens.
  for (const payload of [7, "text", [], { phone: 12345678, amount: { a: 1 } }]) {
    const { unmount } = renderScreen("TransferScreen", TransferScreen, { payload });
    expect((await screen.findByLabelText("Transfer Amount")).props.value).toBe("");
    expect(screen.getByRole("button", { name: "Send Now" })).toBeDisabled();
    unmount();
  }
});
