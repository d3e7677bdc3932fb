/*
 * Checks which place the location picker answers with, and when, for saved addresses, searched
 * places and the device's position. Requests go to a test backend, where a test can inject a
 * failure or a delay for a route; one that `lasts` holds until the returned function lifts it. The
 * device's position comes from a mock that each test sets up for itself. Several tests hold an
 * answer back on purpose, to see what happens in the meantime.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { AppStore, dispatch } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import type { DeliveryLocation } from "@/core/store/records";
import { getCurrentLocationFallback } from "@/platform/location";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { LocationPicker } from "./LocationPicker";
import type { LocationPickerParams } from "./params";

// The whole module is replaced, so no position is ever reported unless a test gives `locate` an
// implementation.
jest.mock("@/platform/location", () => ({ getCurrentLocationFallback: jest.fn() }));
const locate = jest.mocked(getCurrentLocationFallback);

const platform = withBackend();

/**
 * The params reach the picker directly, so those of the route stay empty.
 */
function open(params: LocationPickerParams) {
  renderScreen("SelectLocationScreen", () => <LocationPicker params={params} />, {});
}

/**
 * Waits for the field and replaces its whole text; an empty string ends the search and brings the
 * first view back.
 */
const search = async (text: string) =>
  fireEvent.changeText(await screen.findByLabelText(/^Enter building name/), text);

/** A finger moves the map by some steps of a thousandth of a degree. */
const moveMap = (latitude: number, longitude: number) =>
  fireEvent(
    screen.getByLabelText("Geolocation"),
    "regionChangeComplete",
    { latitude, longitude, latitudeDelta: 0.003, longitudeDelta: 0.001 },
    { isGesture: true },
  );

test("a saved address is answered once, home and work first", async () => {
  await platform.signIn();
  const onSelect = jest.fn();
  const onBack = jest.fn();
  open({ onSelect, onBack });
  const work = await screen.findByText("WORK");
  // The matches come in the order of the screen, so this checks the sorting as well as the labels.
  expect(screen.getAllByText(/^(HOME|WORK|Mother)$/).map((label) => label.props.children)).toEqual([
    "HOME",
    "WORK",
    "Mother",
  ]);
  fireEvent.press(work);
  // The second press stands for a hasty double tap, which must not answer twice.
  fireEvent.press(work);
  expect(onSelect).toHaveBeenCalledTimes(1);
  expect(onSelect).toHaveBeenCalledWith(expect.objectContaining({ address_type: "WORK" }));
  screen.unmount();
  // `onBack` is called when the picker goes away, with the same place that `onSelect` got.
  expect(onBack.mock.calls).toEqual(onSelect.mock.calls);

  open({ onBack });
  await screen.findByText("WORK");
  screen.unmount();
  // Leaving without a choice is reported too, as undefined.
  expect(onBack).toHaveBeenLastCalledWith(undefined);
});

test("a searched place is answered as it is, or where the pin stands afterwards", async () => {
  const onSelect = jest.fn();
  open({ onSelect });
  await search("national museum");
  fireEvent.press(await screen.findByText("National Museum"));
  await screen.findByText("Confirm");
  // Completed moves aren't passed on before the map is ready, so without this event the moves
  // below would have no effect.
  fireEvent(screen.getByLabelText("Geolocation"), "mapReady");
  await screen.findByText(/^National Museum, /);

  // The name must vanish although no new address can be found, because it doesn't belong to the
  // point under the pin any more.
  const lift = platform.backend.inject("GET /place/reverse", { status: 500, lasts: true });
  moveMap(11.55, 104.92);
  await waitFor(() => expect(screen.queryByText(/^National Museum, /)).toBeNull());
  lift();
  // The answer is held back so that there is a moment in which the button can be seen disabled.
  platform.backend.inject("GET /place/reverse", { wait: 300 });
  moveMap(11.5564, 104.9282);
  // It goes with its address, if there is one.
  await waitFor(() => expect(screen.getByLabelText("Confirm")).toBeDisabled());
  await screen.findByText(/^Independence Monument, /);

  platform.backend.inject("GET /place/reverse", { status: 500, lasts: true });
  moveMap(11.56, 104.93);
  // The press is repeated with each try, since the button does nothing until the failing search
  // has ended. The place then goes without an address.
  await waitFor(() => {
    fireEvent.press(screen.getByText("Confirm"));
    expect(onSelect).toHaveBeenCalledWith(
      expect.objectContaining({ latitude: 11.56, longitude: 104.93, address: undefined }),
    );
  });
});

test("a single find with a position is taken at once, but not again with its text kept", async () => {
  open({});
  await search("12 street 278");
  await screen.findByText("Confirm");

  // Focusing the field leads back from the map to the results, with the text unchanged.
  fireEvent(screen.getByLabelText(/^Enter building name/), "focus");
  expect(screen.queryByText("Confirm")).toBeNull();
  // Gives a second automatic pick time to happen; after this wait only a press on the result may
  // open the map.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(screen.queryByText("Confirm")).toBeNull();
  fireEvent.press(screen.getByText("#12, Street 278"));
  await screen.findByText("Confirm");
});

test("the device's place is answered, unless a search has begun before it was found", async () => {
  const fix = { coords: { latitude: 11.5564, longitude: 104.9282 }, timestamp: 0 };
  // Filled in by the first call of the mock, so that the test decides when that position arrives.
  let find = () => {};
  locate.mockImplementation(async (onPosition) => onPosition(fix));
  // This one goes before the standing implementation: the first call only stores `find`, and later
  // calls answer at once.
  locate.mockImplementationOnce(async (onPosition) => void (find = () => onPosition(fix)));
  const onSelect = jest.fn();
  open({ onSelect });
  const button = () => screen.findByRole("button", { name: /^Use current location/ });

  fireEvent.press(await button());
  await search("national museum");
  // The position arrives when the search has already begun. The half second after it gives a wrong
  // answer time to come through.
  find();
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(onSelect).not.toHaveBeenCalled();

  // Clearing the text brings the button back, and this time nothing stands in the way of the
  // answer.
  await search("");
  fireEvent.press(await button());
  await waitFor(() => expect(onSelect).toHaveBeenCalled());
  expect(onSelect.mock.lastCall[0]).toMatchObject({ ...fix.coords, isCurrentLocation: true });
});

test("a place whose address doesn't come is taken at once, and gets its text later", async () => {
  const fix = { coords: { latitude: 11.5564, longitude: 104.9282 }, timestamp: 0 };
  locate.mockImplementation(async (onPosition) => onPosition(fix));
  platform.backend.inject("GET /explore/place/reverse", { status: 500 });
  // The choice is put into the store as the app would do, because the missing text turns up there
  // later and not in a second answer.
  const onSelect = jest.fn((place: DeliveryLocation) => dispatch(setDeliveryAddress(place)));
  open({ onSelect });
  fireEvent.press(await screen.findByRole("button", { name: /^Use current location/ }));
  await waitFor(() => expect(onSelect).toHaveBeenCalled());
  // The property has to be absent: a key with the value undefined would fail here.
  expect(onSelect.mock.lastCall?.[0]).not.toHaveProperty("address");
  await waitFor(() =>
    expect(AppStore.getState().cart.deliveryAddress?.address).toMatch(/^Independence Monument/),
  );
});

test("addresses that can't be loaded are asked for again", async () => {
  await platform.signIn();
  // The failure lasts, so that a request repeated on its own can't succeed before the retry button
  // has been seen.
  const lift = platform.backend.inject("GET /customer/delivery/address", {
    status: 422,
    lasts: true,
  });
  open({});
  const retry = await screen.findByText("Retry");
  // Lifted before the press, so that the new request can succeed.
  lift();
  fireEvent.press(retry);
  expect(await screen.findByText("WORK")).toBeTruthy();
});
