/*
 * Sends different kinds of delivery place through the header and checks the line each one shows. A
 * tap has to open the location picker, whose `onSelect` is then called directly from the route's
 * params, without using the picker itself. A request made afterwards must carry the coordinates of
 * the choice in its `location` header.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";

import UserApi from "@/core/api/UserApi";
import { navigationRef } from "@/core/navigation";
import type { DeliveryLocation } from "@/core/store/records";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { HeaderAddress } from "./HeaderAddress";
import type { LocationPickerParams } from "./params";

const platform = withBackend();

/**
 * Feeds the header from the hook that holds the choice, so a new place comes back as a prop.
 */
const Strip = () => <HeaderAddress deliveryAddress={useDeliveryAddress().deliveryAddress} />;

const point = { latitude: 11.55, longitude: 104.92 };
const saved = { ...point, user_addr_id: 1, address: "Street 51" };

// A landmark of "." must not show up in the text. The last two rows differ only in
// `isCurrentLocation`: left out, the place counts as the current one.
test.each<[string, DeliveryLocation]>([
  ["HOME - Blue gate", { ...saved, address_type: "HOME", landmark: "Blue gate" }],
  ["HOME", { ...saved, address_type: "HOME" }],
  ["12B, Street 51", { ...saved, building_no: "12B", landmark: "." }],
  ["Street 240", { ...point, address: "Street 240" }],
  ["Current location", point],
  ["Selected location", { ...point, isCurrentLocation: false }],
])("the choice shows as %s, and every request tells it", async (text, location) => {
  renderScreen("HomeTabScreen", Strip, undefined);
  fireEvent.press(await screen.findByText("Your Location"));
  const { name, params } = navigationRef.getCurrentRoute()!;
  expect(name).toBe("SelectLocationScreen");
  act(() => (params as LocationPickerParams).onSelect?.(location));
  // The picker now covers the header, which hides its text from an ordinary query.
  screen.getByText(text, { includeHiddenElements: true });

  // Only the request that was received matters, so a failing answer is ignored.
  await UserApi.getAddresses(1).catch(() => {});
  expect(platform.backend.received.at(-1)?.headers.location).toBe("11.55,104.92");
});
