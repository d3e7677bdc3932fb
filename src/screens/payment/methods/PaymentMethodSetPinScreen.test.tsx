/*
 * Takes the PIN form through two uncertain moments against a faked backend: the check for a PIN
 * fails, and the answer to a change gets lost.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import PaymentMethodSetPinScreen from "./PaymentMethodSetPinScreen";

const platform = withBackend();

test("nobody chooses a first PIN while it isn't known that there is none", async () => {
  await platform.signIn();
  platform.backend.inject("GET /pin/check", { status: 500 });
  renderScreen("PaymentMethodSetPinScreen", PaymentMethodSetPinScreen, undefined);
  // "Retry" stands where the form would be. The second check is answered, and the field for the
  // current PIN shows that one exists.
  fireEvent.press(await screen.findByRole("button", { name: "Retry" }));
  expect(await screen.findByLabelText("Current PIN")).toBeTruthy();
});

test("a PIN that was saved without an answer is found, and can't be sent once more", async () => {
  const alert = jest.spyOn(Alert, "alert").mockClear();
  await platform.signIn();
  renderScreen("PaymentMethodSetPinScreen", PaymentMethodSetPinScreen, undefined);
  fireEvent.changeText(await screen.findByLabelText("Current PIN"), "1234");
  for (const field of ["New PIN", "Confirm new PIN"])
    fireEvent.changeText(screen.getByLabelText(field), "4321");
  // The connection is cut, so only a look at whether "4321" is now the PIN can tell that it was
  // saved.
  platform.backend.inject("POST /pin/update", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Submit" }));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // Disabled because a success empties the new PIN and its confirmation.
  expect(screen.getByRole("button", { name: "Submit" })).toBeDisabled();
});
