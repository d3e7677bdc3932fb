import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef, push } from "@/core/navigation";

import addressBook from "../../../../backend/city/address";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import EditDeliveryAddressScreen from "./EditDeliveryAddressScreen";

jest.mock("@/platform/contacts", () => ({}));

const platform = withBackend();

test("whoever deletes the address leaves its form", async () => {
  await platform.signIn();
  const { backend } = platform;
  const [address] = backend.state(addressBook).addresses.of(backend.accounts.all[0]!);
  renderScreen("EditDeliveryAddressScreen", EditDeliveryAddressScreen, {} as never);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  act(() => push("EditDeliveryAddressScreen", { address: { ...address!, image: "" } }));

  jest.spyOn(Alert, "alert").mockImplementation((_title, _text, [, agree] = []) => {
    agree?.onPress?.();
  });
  fireEvent.press(await screen.findByRole("button", { name: "Delete" }));
  await waitFor(() => expect(navigationRef.getRootState()?.routes).toHaveLength(1));
});
