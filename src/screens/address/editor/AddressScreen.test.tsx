import {
  fireEvent,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from "@testing-library/react-native";
import { useImperativeHandle as mockHandle } from "react";

import type { MapSheet } from "@/components/map/MapSheet";
import { AppStore } from "@/core/store/index";
import { getCurrentLocationFallback } from "@/platform/location";

import addressBook from "../../../../backend/city/address";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import type { AddressEditorParams } from "../shared/params";
import AddressScreen from "./AddressScreen";

jest.mock("@/platform/contacts", () => ({}));
jest.mock("@/platform/location", () => ({ getCurrentLocationFallback: jest.fn() }));
// Its gestures need a real screen.
jest.mock("@/components/map/MapSheet", () => ({
  MapSheet({ ref, animatedIndex, children }: React.ComponentProps<typeof MapSheet>) {
    // Snapping sets the shared index at once, without animation; the editor learns from that index
    // that its sheet has been lifted.
    mockHandle(ref, () => ({ snapToIndex: (index: number) => animatedIndex?.set(index) }) as never);
    return children;
  },
}));

const locate = jest.mocked(getCurrentLocationFallback);

const platform = withBackend();
const point = { latitude: 11.5564, longitude: 104.9282 };

/**
 * The map's ready event doesn't come by itself here, so it is fired as soon as the map can be
 * found.
 */
async function open(params: AddressEditorParams) {
  renderScreen("AddressScreen", AddressScreen, params);
  fireEvent(await screen.findByLabelText("Geolocation"), "mapReady");
}

/**
 * Ends a move of the map as a finger would: `isGesture` is true, and the new centre is the place
 * under the pin.
 */
const moveMap = (latitude: number, longitude: number) =>
  fireEvent(
    screen.getByLabelText("Geolocation"),
    "regionChangeComplete",
    { latitude, longitude, latitudeDelta: 0.003, longitudeDelta: 0.001 },
    { isGesture: true },
  );

/**
 * Matches by the beginning of the route, so the argument is the method with as much of the path as
 * is needed.
 */
const sent = (method: string) =>
  platform.backend.received.filter(({ route }) => route.startsWith(method));

// It comes first: a position that was found once is remembered.
test("without permission to locate the phone, the place can be searched for", async () => {
  const refusal = { code: 1, message: "", permission_denied: true } as const;
  // Only the error callback is called, so no position is ever found in this test.
  locate.mockImplementation(async (_, onError) => onError(refusal));
  const onCallback = jest.fn();
  await open({ type: "select", onCallback });
  // The list of places shows from the fourth character on; a shorter text would find nothing.
  fireEvent.changeText(await screen.findByPlaceholderText("Search"), "national museum");
  fireEvent.press(await screen.findByText("National Museum"));
  // Choosing a place closes the search by itself.
  await waitForElementToBeRemoved(() => screen.queryByPlaceholderText("Search"));
  fireEvent.press(screen.getByText("Select Location"));
  expect(onCallback).toHaveBeenCalledWith({
    coordinates: { latitude: 11.5658, longitude: 104.9292 },
    reversedAddress: { formatted_address: expect.stringMatching(/^National Museum/) },
  });
});

test("a new address is saved once, where the pin stands, and orders go there", async () => {
  locate.mockImplementation(async (onPosition) => onPosition({ coords: point, timestamp: 0 }));
  await platform.signIn();
  const onCallback = jest.fn();
  await open({ type: "add_new", onCallback });
  await screen.findByText(/^Independence Monument/);

  // The sheet is folded: its button only opens it.
  fireEvent.press(screen.getByText("Select Location"));
  expect(sent("POST /customer/delivery/address")).toEqual([]);

  // The many decimals show that the position is sent unrounded.
  moveMap(11.55000001234, 104.92);
  await screen.findByText(/Street 113/);
  // The text field and the chips share this label; the first match is the text field.
  fireEvent.changeText(screen.getAllByLabelText("Save As")[0]!, "Office");
  const fault = platform.backend.inject("POST /customer/delivery/address", {
    status: 422,
    body: { message: "Too far away" },
  });
  // The backend refuses this attempt. The message has to show, and the form has to stay usable for
  // the next try.
  fireEvent.press(screen.getByText("Create Now"));
  await screen.findByText("Too far away");
  fault();

  // It is saved, and the answer gets lost.
  platform.backend.inject("POST /customer/delivery/address", { hangUp: true });
  fireEvent.press(screen.getByText("Create Now"));
  // The second press comes while the first is still under way and must not send anything.
  fireEvent.press(screen.getByText("Create Now"));
  await waitFor(() => expect(onCallback).toHaveBeenCalled());
  // One request was refused and one lost its answer. A third would mean that the double press, or
  // the lost answer, had saved the address again.
  expect(sent("POST /customer/delivery/address")).toHaveLength(2);
  // The second request is the one that counts. Its `type` is the label in small letters, and the
  // phone left empty goes out as "" with the default code 855.
  expect(sent("POST /customer/delivery/address")[1]?.body).toMatchObject({
    latitude: 11.55000001234,
    longitude: 104.92,
    address_type: "Office",
    type: "office",
    user_type: "Rider",
    phone: "",
    country_code: "855",
  });
  expect(AppStore.getState().cart.deliveryAddress).toMatchObject({ address_type: "Office" });
});

test("an edited address keeps what the form doesn't show, and its photo goes when removed", async () => {
  await platform.signIn();
  const { backend } = platform;
  const [home] = backend.state(addressBook).addresses.of(backend.accounts.all[0]!);
  // The picture is added so that there is one to remove later on.
  const stored = { ...home!, image: "http://127.0.0.1/photo.png" };
  const onCallback = jest.fn();
  await open({
    type: "edit",
    address: { ...stored, building_no: "12B", landmark: "" },
    onCallback,
  });
  fireEvent.press(screen.getByText("Select Location"));
  // The building number was stored apart and the landmark was empty, so "12B" shows as the note.
  expect(screen.getByLabelText("Note to driver").props.value).toBe("12B");

  // The address of the new place is asked for once more as it is saved.
  const lift = platform.backend.inject("GET /place/reverse", { status: 500, lasts: true });
  moveMap(11.5564, 104.9282);
  // The button becomes usable although the lookup of the address fails.
  await waitFor(() => expect(screen.getByRole("button", { name: "Update" })).toBeEnabled());
  // From here on the lookup works again, so the address expected below can only come from the
  // request made while saving.
  lift();

  fireEvent.press(screen.getByLabelText("Delete"));
  fireEvent.press(screen.getByText("Update"));
  await waitFor(() => expect(onCallback).toHaveBeenCalled());
  const body = sent("PUT /customer/delivery/address/1")[0]?.body;
  expect(body).toMatchObject({
    address: expect.stringMatching(/^Independence Monument/),
    type: "home",
    landmark: "12B",
    building_no: "",
    latitude: 11.5564,
  });
  // The removed photo is left out of the body altogether, not sent as an empty text.
  expect(body).not.toHaveProperty("image");
});

test("nobody waits for a slow address", async () => {
  const lift = platform.backend.inject("GET /place/reverse", { wait: 10_000, lasts: true });
  const onCallback = jest.fn();
  await open({ type: "select", coordinates: point, onCallback });
  moveMap(11.55, 104.92);
  // The press is repeated on each try, until one of them reaches `onCallback`, long before the ten
  // seconds are over.
  await waitFor(() => {
    fireEvent.press(screen.getByText("Select Location"));
    expect(onCallback).toHaveBeenCalled();
  });
  lift();
  // The position is the new one, and the address is empty instead of that of the place before.
  expect(onCallback).toHaveBeenCalledWith({
    coordinates: { latitude: 11.55, longitude: 104.92 },
    reversedAddress: { formatted_address: "" },
  });
});
