import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { isPhone } from "./contactRules";
import EmergencyScreen from "./EmergencyScreen";

const platform = withBackend();
const store = "POST /customer/emergency/contact/store";
const stored = () => platform.backend.received.filter(({ route }) => route === store);

// The end decides most cases: "12 34 56" ends in a run of two, and a trailing blank leaves an
// empty last run. "1 234 567" ends well but starts with a run of one. The huge text must be
// refused without taking long.
test.each([
  ["", false],
  ["12345", false],
  ["12 34 56", false],
  ["1 234 567", false],
  ["123456", true],
  ["012 345 678", true],
  ["012-34 567-8901", true],
  ["+855 12 345 678", true],
  ["012 345 678 ", false],
  [`${"12-".repeat(50_000)}x`, false],
])("%.20s is a phone number: %s", (text, is) => expect(isPhone(text)).toBe(is));

test("a change waits until the list of the one before has come", async () => {
  const alert = jest.spyOn(Alert, "alert");
  await platform.signIn();
  renderScreen("EmergencyScreen", EmergencyScreen, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Add Emergency Contact" }));
  fireEvent.changeText(await screen.findByLabelText("Contact Name"), "Kim Sreyleak");
  fireEvent.changeText(screen.getByLabelText("Contact Phone"), "077 410 225");

  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  // Set before the press on Save, so that the reload after the store hangs until answer() is
  // called.
  platform.backend.inject("GET /customer/emergency/contact/list", { until });
  fireEvent.press(screen.getByRole("button", { name: "Save" }));
  await waitFor(() => expect(stored()).toHaveLength(1));
  expect(screen.getByRole("button", { name: "Delete" })).toBeDisabled();
  await act(async () => answer());

  await screen.findByText("077 410 225");
  await waitFor(() => expect(screen.getAllByRole("button", { name: "Delete" })[0]).toBeEnabled());
  fireEvent.press(screen.getAllByRole("button", { name: "Delete" })[0]!);
  // Takes the second button of the last alert, the one that agrees, and presses it by hand.
  await act(async () => alert.mock.calls.at(-1)?.[2]?.[1]?.onPress?.());
  await waitFor(() => expect(stored()).toHaveLength(2));
  // Arrays must match in length too, so this proves that the first contact is gone and the new one
  // was not lost.
  expect(stored()[1]?.body).toMatchObject({
    emergency_contact: [{ contact_name: "Kim Sreyleak", contact_phone: "077 410 225" }],
  });
});
