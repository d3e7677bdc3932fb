/*
 * Runs the withdrawal screen against a fake backend and checks the money there, not just the text
 * shown. One test follows a request from choosing a bank to the history; the other empties the
 * wallet first.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";

import { balanceOf, payFromWallet } from "../../../../backend/wallet/wallet";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import WalletWithdrawalRequestScreen from "./WalletWithdrawalRequestScreen";

const platform = withBackend();
/**
 * A function, because the balance has to be read anew before and after the request.
 */
const balance = () => balanceOf(platform.backend, platform.backend.accounts.all[0]!);
const open = () =>
  renderScreen("WalletWithdrawalRequestScreen", WalletWithdrawalRequestScreen, undefined);

beforeEach(() => platform.signIn());

test("a request leaves the wallet at once, and is told even without the server's words", async () => {
  const alert = jest.spyOn(Alert, "alert");
  const before = balance();
  open();
  fireEvent.press(await screen.findByText("Please select a bank"));
  fireEvent.press(await screen.findByText("Riverside Bank"));
  // The comma is a decimal separator here: the balance must fall by 12.5, not 125.
  fireEvent.changeText(screen.getByLabelText("Amount"), "12,5");
  fireEvent.press(screen.getByRole("button", { name: "Submit" }));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(balance()).toBe(before - 12.5);
  // Presses the alert's first button by hand, as the form waits for it before it shows the
  // history.
  alert.mock.lastCall![2]![0]!.onPress!();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe("WalletWithdrawalHistoryScreen"),
  );
});

test("nothing can be withdrawn from an empty wallet", async () => {
  // Paying the whole balance leaves 0, which the screen treats as nothing to withdraw.
  payFromWallet(platform.backend, platform.backend.accounts.all[0]!, balance(), "");
  open();
  await screen.findByText("Not available");
  expect(screen.queryByRole("button", { name: "Submit" })).toBeNull();
});
