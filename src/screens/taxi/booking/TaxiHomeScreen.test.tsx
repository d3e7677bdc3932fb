/*
 * Runs the taxi booking screen against a mock backend and checks the taxi store, the current route
 * and the requests that were received. A test usually sets the position, injects answers, shows
 * the screen, acts as the person would and waits for the next route. To look at a moment in
 * between, it holds an answer back with a promise and releases it later. The position is a
 * variable of the module, so it carries over from one test to the next.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { en } from "@/core/i18n/locales/en";
import { navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";
import { AppStore } from "@/core/store";
import { setDrops } from "@/core/store/taxi";
import { sentReports } from "@/platform/browser/sentReports";
import type { Coordinate } from "@/platform/location";

import settings from "../../../../backend/home/settings";
import { oddAnswers } from "../../../../backend/oddAnswers";
import taxiBooking from "../../../../backend/taxi/taxiBooking";
import { place } from "../../../../backend/world";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { rebook } from "../shared/rideRules";
import TaxiHomeScreen from "./TaxiHomeScreen";

const platform = withBackend();

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`, so the prefix has to stay.
 */
let mockPosition: Coordinate | undefined;
// The variable is read at each call, so a test sets it before `show()`. Undefined leads to the
// error callback, as if no position could be had.
jest.mock("@/platform/location", () => ({
  getCurrentLocationFallback: async (
    onPosition: (position: object) => void,
    onError: (error: object) => void,
  ) => (mockPosition ? onPosition({ coords: mockPosition, timestamp: 0 }) : onError({ code: 1 })),
}));
jest.mock("@/platform/contacts", () => ({}));

const monument = place("Independence Monument");
const market = place("Central Market");
const estimate = "POST /customer/taxi/estimate";
const suggestion = "GET /customer/taxi/suggest/location";
/**
 * These are functions so that each call reads the present state, which `waitFor` relies on when it
 * tries again.
 */
const taxi = () => AppStore.getState().taxi;
const route = () => navigationRef.getCurrentRoute();
const sent = (path: string) => platform.backend.received.filter((one) => one.route === path);

/**
 * The region is exactly the given place, and `isGesture` marks the move as the person's own.
 */
const moveMap = ({ latitude, longitude }: Coordinate) =>
  fireEvent(
    screen.getAllByLabelText("Geolocation")[0]!,
    "regionChangeComplete",
    { latitude, longitude, latitudeDelta: 0.003, longitudeDelta: 0.001 },
    { isGesture: true },
  );

/**
 * Returns as soon as the map is there and told to be ready. The pickup may still be looked up
 * then, so tests that need it wait for its address.
 */
async function show(rebookParams?: object) {
  renderScreen("TaxiHomeScreen", TaxiHomeScreen, { serviceId: 21, rebookParams });
  fireEvent((await screen.findAllByLabelText("Geolocation"))[0]!, "mapReady");
}
/**
 * The name matters as much as the state: while a vehicle or a needed drop-off is lacking, the
 * button carries another label and isn't found.
 */
const book = () =>
  waitFor(() => {
    const button = screen.getByRole("button", { name: "Book Now" });
    expect(button).toBeEnabled();
    return button;
  });

// Storage is cleared before signing in, so that whatever the sign-in keeps there survives.
beforeEach(async () => {
  await AsyncStorage.clear();
  await platform.signIn();
});

// It comes first: a position that was found once is remembered.
test("people whom nobody can find choose the pickup by the map, whatever fails", async () => {
  mockPosition = undefined;
  // Both the suggested stop and the address lookup fail, which leaves the pickup with nothing but
  // the map's coordinates.
  platform.backend.inject(suggestion, { status: 500, lasts: true });
  platform.backend.inject("GET /place/reverse", { status: 500, lasts: true });
  await show();
  await screen.findByText("Where to? (optional)");
  moveMap(monument);
  await waitFor(() => expect(taxi().pickup).toMatchObject({ latitude: monument.latitude }));
  fireEvent.press(await book());
  await waitFor(() => expect(route()?.name).toBe("TaxiDispatchingScreen"));
  // The address stays an empty text, and the ride is requested all the same.
  expect(route()?.params).toMatchObject({ requestParam: { drops: [], pickup: { address: "" } } });
});

test("a destination that is chosen first leaves the map to the pickup", async () => {
  // The position isn't set here, so it is still undefined from the test above, or from its
  // declaration when this test runs alone.
  await show();
  await screen.findByText("Where to? (optional)");
  act(() => void AppStore.dispatch(setDrops([market])));
  moveMap(monument);
  await waitFor(() => expect(taxi().pickup).toMatchObject({ latitude: monument.latitude }));
});

test("the pickup is where the person stands, and moves on to the stops of a service area", async () => {
  mockPosition = monument;
  await show();
  await screen.findByText(/^Independence Monument/);
  // The promise's resolve function is kept in `answer`, so the test decides when the suggestion
  // for the first move arrives.
  let answer = () => {};
  platform.backend.inject(suggestion, {
    until: new Promise<void>((resolve) => (answer = resolve)),
  });
  moveMap(place("Wat Langka"));
  // One request belongs to the starting position and one to the move to Wat Langka. The second is
  // held back while the map moves on to the market.
  await waitFor(() => expect(sent(suggestion)).toHaveLength(2));
  moveMap(market);
  // 0.001 degrees of latitude is about 110 metres, so the pickup may be a stop near the market.
  // The next check makes sure that it isn't the market's own point.
  await waitFor(() => expect(taxi().pickup?.latitude).toBeGreaterThan(market.latitude - 0.001));
  const { latitude, longitude } = taxi().pickup!;
  expect([latitude, longitude]).not.toEqual([market.latitude, market.longitude]);
  await act(async () => {
    answer();
    // That something doesn't happen can't be waited for, so the late answer gets 100 ms to do its
    // harm before the pickup is compared.
    await new Promise((done) => setTimeout(done, 100));
  });
  expect(taxi().pickup).toMatchObject({ latitude, longitude });
});

test("vehicles can be chosen also where the server writes a group's flags as texts", async () => {
  mockPosition = monument;
  platform.backend.inject("GET /customer/taxi/vehicle-type", { odd: "texts", lasts: true });
  await show();
  expect(await screen.findByRole("radio", { name: "Motorbike" })).toBeVisible();
});

test("fares stay when the vehicles are loaded anew, and a press books once", async () => {
  mockPosition = monument;
  await show();
  await screen.findByText(/^Independence Monument/);
  act(() => void AppStore.dispatch(setDrops([market])));
  const fare = await screen.findByText(/^\$1\.[3-9]/);
  await act(() => queryClient.refetchQueries({ queryKey: ["queryTaxiVehiclePrice"] }));
  // This is the element found before the reload, so it passes only if the fare was never taken off
  // the screen.
  expect(fare).toBeOnTheScreen();
  // Loading the vehicles anew must not ask for a second estimate.
  expect(sent(estimate)).toHaveLength(1);

  const button = await book();
  // The two presses follow each other with no wait, before the first can have led to another
  // screen.
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(route()?.name).toBe("TaxiDispatchingScreen"));
  expect(route()?.params).toMatchObject({
    serviceId: 21,
    vehicle: { id: 1 },
    requestParam: { drops: [{ latitude: market.latitude, address: market.address }] },
  });
  // Two routes are the booking screen and a single dispatching screen.
  expect(navigationRef.getRootState()?.routes).toHaveLength(2);
});

test("nothing is booked while a chosen destination is still looked up", async () => {
  mockPosition = monument;
  await show();
  await screen.findByText(/^Independence Monument/);
  // The ride can be booked without a destination at first, so the disabled button further down is
  // due to the lookup.
  await book();
  let answer = () => {};
  platform.backend.inject(suggestion, {
    until: new Promise<void>((resolve) => (answer = resolve)),
  });
  fireEvent.press(screen.getByText("Where to? (optional)"));
  await waitFor(() => expect(route()?.name).toBe("SelectLocationScreen"));
  // The test calls the callback from the route's params itself, in place of choosing a place on
  // that screen.
  const { onSelect } = route()!.params as { onSelect(place: object): void };
  act(() => {
    navigationRef.goBack();
    onSelect(place("Wat Langka"));
  });
  await waitFor(() => expect(screen.queryByRole("button", { name: "Book Now" })).toBeDisabled());
  act(() => answer());
  await waitFor(() => expect(taxi().drops).toHaveLength(1));
  await waitFor(() => expect(screen.getByRole("button", { name: "Book Now" })).toBeEnabled());
});

test("a vehicle isn't booked for the drivers of another one", async () => {
  mockPosition = monument;
  await show();
  await screen.findByText(/^Independence Monument/);
  await book();
  let answer = () => {};
  // Injected after the first vehicle became bookable, so it is the question about the car's
  // drivers that is held back.
  platform.backend.inject("GET /customer/taxi/nearby", {
    until: new Promise<void>((resolve) => (answer = resolve)),
  });
  fireEvent.press(await screen.findByRole("radio", { name: "Car" }));
  await waitFor(() => expect(screen.queryByRole("button", { name: "Book Now" })).toBeDisabled());
  act(() => answer());
  await waitFor(() => expect(screen.getByRole("button", { name: "Book Now" })).toBeEnabled());
});

test("saved cards that don't load can be asked for again where they would be chosen", async () => {
  mockPosition = monument;
  // No destination is set in this test, so the setting is turned off for "Cash" to open the ways
  // to pay and not the cash-only sheet.
  platform.backend.state(settings).settings.destination_later_cash_only = false;
  const lift = platform.backend.inject("GET /customer/taxi/payment", { status: 500, lasts: true });
  await show();
  await book();
  fireEvent.press(screen.getByRole("button", { name: "Cash" }));
  const retry = await screen.findByRole("button", { name: "Retry" });
  // The failure is lifted before the press, so the retry is the request that brings the card.
  lift();
  fireEvent.press(retry);
  expect(await screen.findByText("Visa")).toBeOnTheScreen();
});

test("a vehicle is booked with its group, also where no group is chosen for the person", async () => {
  mockPosition = monument;
  // The group comes with no flags at all, just an id and one vehicle, and the person's press is
  // what chooses.
  const data = [{ id: 1, vehicles: [{ id: 1, name_en: "Tuk-tuk" }] }];
  const body = { data, enable_destination_later: true };
  platform.backend.inject("GET /customer/taxi/vehicle-type", { status: 200, body, lasts: true });
  await show();
  await screen.findByText(/^Independence Monument/);
  fireEvent.press(await screen.findByRole("radio", { name: "Tuk-tuk" }));
  fireEvent.press(await book());
  await waitFor(() => expect(route()?.name).toBe("TaxiDispatchingScreen"));
  expect(route()?.params).toMatchObject({ vehicleGroup: { id: 1 }, vehicle: { id: 1 } });
});

test("a pickup far from the person is confirmed first", async () => {
  mockPosition = monument;
  await show();
  await screen.findByText(/^Independence Monument/);
  moveMap(place("Wat Langka"));
  await screen.findByText(/^Wat Langka/);
  fireEvent.press(await book());
  await screen.findByText("Confirm Pickup Location");
  expect(route()?.name).toBe("TaxiHomeScreen");
  // The panel's button has the same name and stays rendered behind the sheet. The sheet comes
  // after it in the tree, so the last match is the one that confirms.
  fireEvent.press(screen.getAllByRole("button", { name: "Book Now" }).at(-1)!);
  await waitFor(() => expect(route()?.name).toBe("TaxiDispatchingScreen"));
});

test("a call that comes while a ride is being booked leaves nobody to believe in a driver", async () => {
  mockPosition = monument;
  // The pickup is left without an address, so booking looks it up once more. The later injection
  // holds that request open, which makes room for the call to arrive in the middle.
  platform.backend.inject("GET /place/reverse", { status: 500, lasts: true });
  await show();
  const button = await book();
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("GET /place/reverse", { until });
  fireEvent.press(button);
  act(() => navigationRef.navigate("CallScreen"));
  await act(async () => answer());
  // After the lookup is answered, 200 ms pass to show that the booking doesn't push its screen
  // over the call.
  await act(() => new Promise((done) => setTimeout(done, 200)));
  expect(route()?.name).toBe("CallScreen");
  act(() => navigationRef.goBack());
  // The message is looked for only after going back, when the booking screen is in front again.
  await screen.findByText(en.msg_ride_not_booked);
  expect(route()?.name).toBe("TaxiHomeScreen");
});

test("an earlier ride is filled in with its vehicle, once the vehicles are known", async () => {
  mockPosition = monument;
  // The latitude and the vehicle's id go in as texts, and the checks below expect numbers, so "3"
  // has to match vehicle 3.
  await show({
    pickup: { ...monument, latitude: String(monument.latitude) },
    drops: [place("Wat Langka")],
    vehicle: { id: "3" },
  });
  await waitFor(() => expect(taxi().selectedVehicle?.id).toBe(3));
  expect(taxi()).toMatchObject({
    pickup: { latitude: monument.latitude },
    drops: [{ latitude: place("Wat Langka").latitude }],
    vehicleGroup: { id: 1 },
  });
  // The params are cleared once they are used, so the earlier ride isn't filled in a second time
  // over later changes.
  expect(route()?.params).toMatchObject({ serviceId: 21, rebookParams: undefined });
  await waitFor(() => expect(sent(estimate)).toHaveLength(1));
});

test("an earlier ride of which only the driver knew the destination asks for one where it must", async () => {
  mockPosition = monument;
  platform.backend.state(taxiBooking).enable_destination_later = false;
  const ride = { latitude: monument.latitude, longitude: monument.longitude, trip_id: 1 };
  await show(rebook(ride));
  const button = await screen.findByRole("button", { name: en.please_select_drop_off });
  // The button is enabled although the drop-off is lacking, because the press is what opens the
  // choice of one.
  await waitFor(() => expect(button).toBeEnabled());
  fireEvent.press(button);
  await waitFor(() => expect(route()?.name).toBe("SelectLocationScreen"));
});

test("fares that don't come are told, whatever the status", async () => {
  mockPosition = monument;
  // The estimate is answered with an odd body and not with an error status. Nothing shows until a
  // destination is set, since booking without one still works.
  platform.backend.inject(estimate, { odd: "{}", lasts: true });
  await show();
  await book();
  act(() => void AppStore.dispatch(setDrops([market])));
  expect(await screen.findByRole("button", { name: en.retry })).toBeEnabled();
});

const questions = [
  "GET /customer/taxi/vehicle-type",
  "GET /customer/taxi/nearby",
  "GET /customer/taxi/coupons",
  "GET /customer/taxi/payment",
  "GET /customer/taxi/announcements",
  "GET /place/reverse",
  suggestion,
  estimate,
];

const quickAnswers = oddAnswers.filter((odd) => odd !== "silence");

test.each(quickAnswers)("the booking outlives %s as the answer to all it asks", async (odd) => {
  mockPosition = monument;
  // The array is emptied in place because it is shared with the module that exports it.
  sentReports.length = 0;
  const lifts = questions.map((path) => platform.backend.inject(path, { odd, lasts: true }));
  await show();
  await waitFor(() => expect(taxi().pickup).toMatchObject({ latitude: monument.latitude }));
  act(() => void AppStore.dispatch(setDrops([market])));
  // The odd answers stay in force for 300 ms, long enough for the estimate that the new
  // destination asks for to get one too.
  await act(() => new Promise((done) => setTimeout(done, 300)));
  lifts.forEach((lift) => lift());
  // With ordinary answers back, loading everything again must make the ride bookable without a new
  // screen.
  await act(() => queryClient.refetchQueries());
  await book();
  // Unmounting comes before the check, so a crash during cleanup that is reported at once counts
  // as well.
  screen.unmount();
  expect(sentReports.filter(({ to }) => to === "crashes")).toEqual([]);
});
