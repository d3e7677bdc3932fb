/*
 * Opens the picker as a mounted screen, presses its buttons and looks at what reaches `onChange`.
 * One test covers confirming a day that has no times, the other a time that ran out between
 * opening the sheet and confirming.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { Alert } from "react-native";

import { renderScreen } from "../../../../../jest/renderScreen";
import { shiftDate } from "../../../../../jest/shiftDate";
import { DeliveryTimePickerModal } from "./DeliveryTimePickerModal";

jest.mock("@/platform/contacts", () => ({}));

test("a day without any time left says that the driver comes at once", async () => {
  const onChange = jest.fn();
  // 24 hours ahead puts the earliest time on the next day, so "later today" has an empty list and
  // confirming hands on `undefined`.
  const Picker = () => <DeliveryTimePickerModal visible nextMins={24 * 60} onChange={onChange} />;
  renderScreen("HomeTabScreen", Picker, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Pick up now" }));
  expect(onChange).toHaveBeenCalledWith(undefined);
});

test("a time that passes while the sheet is open isn't taken", async () => {
  const alert = jest.spyOn(Alert, "alert");
  const onChange = jest.fn();
  renderScreen(
    "HomeTabScreen",
    () => <DeliveryTimePickerModal visible onChange={onChange} />,
    undefined,
  );
  fireEvent.press(await screen.findByText("Tomorrow"));
  // Two days outrun every slot of "Tomorrow": even at midnight its last one, 22:00, is just 46
  // hours ahead.
  shiftDate(globalThis, 2 * 86_400_000);
  const confirm = screen.getByRole("button", { name: "Schedule Pickup" });
  fireEvent.press(confirm);
  expect(onChange).not.toHaveBeenCalled();
  expect(alert.mock.lastCall?.[1]).toMatch("The time you chose has passed");
  // The refused confirm rebuilt the days and went back to "later today", so the day must be taken
  // again.
  fireEvent.press(screen.getByText("Tomorrow"));
  fireEvent.press(confirm);
  expect(onChange.mock.lastCall?.[0]).toBeGreaterThan(Date.now());
});
