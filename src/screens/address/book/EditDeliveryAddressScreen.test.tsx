/*
 * Runs the edit screen against the test backend. Both tests begin with open(), which signs in,
 * takes a saved address and pushes the route with it. One then checks that a saved change reaches
 * the cart, the other that a deletion closes the form although the connection is cut.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef, push } from "@/core/navigation";
import { AppStore } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";

import addressBook from "../../../../backend/city/address";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import EditDeliveryAddressScreen from "./EditDeliveryAddressScreen";

jest.mock("@/platform/contacts", () => ({}));

const platform = withBackend();

async function open() {
  await platform.signIn();
  const { backend } = platform;
  const [saved] = backend.state(addressBook).addresses.of(backend.accounts.all[0]!);
  // A known building number lets the test find the field by its value.
  const address = { ...saved!, building_no: "12B", image: "" };
  renderScreen("EditDeliveryAddressScreen", EditDeliveryAddressScreen, {} as never);
  // The route can be pushed only once the navigator is mounted.
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  act(() => push("EditDeliveryAddressScreen", { address }));
  return address;
}

test("an order that goes to the address follows its change", async () => {
  const address = await open();
  // The change can show in the cart only if the order already goes to this address.
  act(() => void AppStore.dispatch(setDeliveryAddress(address)));
  fireEvent.changeText(await screen.findByDisplayValue("12B"), "14");
  fireEvent.press(screen.getByRole("button", { name: "Update" }));
  await waitFor(() =>
    expect(AppStore.getState().cart.deliveryAddress).toEqual(
      expect.objectContaining({ user_addr_id: address.user_addr_id, building_no: "14" }),
    ),
  );
});

test("whoever deletes the address leaves its form, also where the answer gets lost", async () => {
  const { user_addr_id } = await open();
  platform.backend.inject(`DELETE /customer/delivery/address/${user_addr_id}`, { hangUp: true });
  // Presses the second button of the alert at once; the pattern skips the first.
  jest.spyOn(Alert, "alert").mockImplementation((_title, _text, [, agree] = []) => {
    agree?.onPress?.();
  });
  fireEvent.press(await screen.findByRole("button", { name: "Delete" }));
  // One route left means that the pushed form is gone.
  await waitFor(() => expect(navigationRef.getRootState()?.routes).toHaveLength(1));
});
