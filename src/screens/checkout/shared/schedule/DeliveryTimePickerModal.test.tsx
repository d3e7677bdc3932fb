import { fireEvent, screen } from "@testing-library/react-native";

import { renderScreen } from "../../../../../jest/renderScreen";
import { DeliveryTimePickerModal } from "./DeliveryTimePickerModal";

jest.mock("@/platform/contacts", () => ({}));

test("a day without any time left says that the driver comes at once", async () => {
  const onChange = jest.fn();
  const Picker = () => <DeliveryTimePickerModal visible nextMins={24 * 60} onChange={onChange} />;
  renderScreen("HomeTabScreen", Picker, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Pick up now" }));
  expect(onChange).toHaveBeenCalledWith(undefined);
});
