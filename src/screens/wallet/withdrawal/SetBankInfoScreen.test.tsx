/*
 * Drives the bank account form against a fake backend, with the update answered as saved and the
 * next list request given a fault. Save has to vanish all the same.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import SetBankInfoScreen from "./SetBankInfoScreen";

const platform = withBackend();

test("an account number is saved once the server has it, whenever the list comes again", async () => {
  await platform.signIn();
  renderScreen("SetBankInfoScreen", SetBankInfoScreen, undefined);
  fireEvent.changeText(await screen.findByLabelText("Bank account"), "000 111 222");
  platform.backend.inject("POST /user/banks/update", { status: 200, body: "OK" });
  platform.backend.inject("GET /user/banks", { odd: "silence" });
  fireEvent.press(screen.getByRole("button", { name: "Save" }));
  // The button goes once the save resolves and the form closes; the list's refetch isn't awaited
  // there.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Save" })).toBeNull());
});
