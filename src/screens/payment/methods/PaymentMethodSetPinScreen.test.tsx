import { fireEvent, screen } from "@testing-library/react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import PaymentMethodSetPinScreen from "./PaymentMethodSetPinScreen";

const platform = withBackend();

test("nobody chooses a first PIN while it isn't known that there is none", async () => {
  await platform.signIn();
  platform.backend.inject("GET /pin/check", { status: 500 });
  renderScreen("PaymentMethodSetPinScreen", PaymentMethodSetPinScreen, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Retry" }));
  expect(await screen.findByLabelText("Current PIN")).toBeTruthy();
});
