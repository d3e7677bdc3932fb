/*
 * Runs the whole home screen against a fake backend and a fake device position, and checks what
 * people see and what the store holds. Each test starts signed in, with empty storage and the
 * device at the monument. From there it moves the position, injects answers, sends push events or
 * brings the app back from the background, then waits for the screen or the store to follow. The
 * position, the backend and the spy on AppState are shared by all tests, which is why the setup
 * resets the position and the spy.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { AppState, RefreshControl } from "react-native";

import { TaxiTripStatus } from "@/core/AppConstants";
import { dispatchLocaleChange } from "@/core/i18n/dispatchLocaleChange";
import { navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";
import { AppStore } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import { sentReports } from "@/platform/browser/sentReports";
import type { Coordinate } from "@/platform/location";

import { oddAnswers } from "../../../backend/oddAnswers";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import HomeScreen from "./HomeScreen";
import { prefetchHome } from "./prefetchHome";

const platform = withBackend();

/**
 * The mocks below read this at each call, so a test can move the device halfway through. Undefined
 * means that location is not permitted. The name must begin with "mock", because Jest lifts
 * jest.mock above the imports and lets its factory use only outer variables named like that.
 */
let mockPosition: Coordinate | undefined;
jest.mock("@/platform/location", () => ({
  isLocationPermitted: async () => !!mockPosition,
  getCurrentLocationFallback: async (
    onPosition: (position: object) => void,
    onError: (error: object) => void,
  ) => (mockPosition ? onPosition({ coords: mockPosition, timestamp: 0 }) : onError({ code: 1 })),
  // Watching never reports anything, so a new position is noticed only when the code asks for the
  // current one.
  watchPositionFallback: () => 0,
  clearWatcherIdFallback() {},
}));
// A plain string stands in as a host component, so no native web view is needed.
jest.mock("@/platform/WebView", () => ({ WebView: "WebView" }));

const monument = { latitude: 11.5564, longitude: 104.9282 };
const place = () => AppStore.getState().cart.deliveryAddress;
const route = () => navigationRef.getCurrentRoute();
/**
 * Counts the requests for one route, written with its method, as in "GET /place/reverse".
 */
const requestsTo = (path: string) =>
  platform.backend.received.filter(({ route: received }) => received === path).length;

// Signing in comes after the storage is cleared, so that whatever it stores is still there when
// the test begins. Clearing the spy drops the listeners of earlier tests, which comeBack would
// otherwise call as well.
beforeEach(async () => {
  mockPosition = monument;
  listen.mockClear();
  await AsyncStorage.clear();
  await platform.signIn();
});

/**
 * The first tab button is labelled "Payment", so finding it means that the home has got past its
 * first render. What the backend sends may still be on its way, so tests wait for that on their
 * own.
 */
async function show() {
  renderScreen("HomeTabScreen", HomeScreen, undefined);
  await screen.findByText("Payment");
}

/**
 * Calls the control's handler directly, as there is no pull gesture in a test. The query throws
 * unless exactly one RefreshControl is mounted.
 */
const refresh = () => fireEvent(screen.UNSAFE_getByType(RefreshControl), "refresh");

const listen = jest.spyOn(AppState, "addEventListener");
/**
 * Plays leaving and returning to the app for each listener registered since the test began.
 * "background" has to come before "active", since code that looks for a return compares the two.
 */
const comeBack = () =>
  act(async () => {
    for (const [, listener] of listen.mock.calls) {
      (listener as (state: string) => void)("background");
      (listener as (state: string) => void)("active");
    }
  });

test("the place is where the device is, and the services of that place show", async () => {
  await show();
  await screen.findByRole("button", { name: "Food" });
  // The coordinates reach the store on their own schedule, after the services may already show,
  // hence the wait.
  await waitFor(() => expect(place()).toMatchObject({ isCurrentLocation: true, ...monument }));
  expect(place()?.address).toBeTruthy();
});

test("people whom nobody can find choose a place, or refresh to be found", async () => {
  mockPosition = undefined;
  await show();
  expect(await screen.findByRole("button", { name: "Contact Us" })).toBeDefined();
  fireEvent.press(await screen.findByRole("button", { name: "Select Location" }));
  await waitFor(() => expect(route()?.name).toBe("SelectLocationScreen"));
  act(() => navigationRef.goBack());

  // Until now the device gave an error. With a position set, a refresh alone has to be enough to
  // find the person, without a place being chosen by hand.
  mockPosition = monument;
  refresh();
  expect(await screen.findByRole("button", { name: "Food" })).toBeDefined();
});

/**
 * The GET paths that get an odd answer below. Add a path here when the home starts to ask for
 * something new, or the test no longer covers all of it.
 */
const questions = [
  "/announcement",
  "/article/list",
  "/customer/banner",
  "/customer/banner/list",
  "/customer/outstanding",
  "/customer/service/list",
  "/customer/taxi/current/trip",
  "/customer/video/list",
  "/explore/customer/register/disable",
  "/place/reverse",
  "/settings/app",
];

// Runs once for each odd answer. Every question gets that answer until its lift is called, then a
// refresh must bring the services back, and no crash may have been reported on the way.
test.each(oddAnswers)(
  "the home outlives %s as the answer to all it asks",
  async (odd) => {
    // Emptied in place, because the array is shared with the module that fills it.
    sentReports.length = 0;
    const lifts = questions.map((path) =>
      platform.backend.inject(`GET ${path}`, { odd, lasts: true }),
    );
    renderScreen("HomeTabScreen", HomeScreen, undefined);
    // More than one request for the banners shows that the home got as far as asking for them
    // repeatedly. The half second after it leaves time for late answers to be drawn, so that a
    // crash they cause would still be counted.
    await waitFor(() => expect(requestsTo("GET /customer/banner/list")).toBeGreaterThan(1));
    await act(() => new Promise((done) => setTimeout(done, 500)));
    lifts.forEach((lift) => lift());
    refresh();
    await screen.findByRole("button", { name: "Food" });
    // Unmounting comes before the check, so that errors thrown while the screen is taken down
    // count too.
    screen.unmount();
    expect(sentReports.filter(({ to }) => to === "crashes")).toEqual([]);
  },
  15_000,
);

test("an odd address leaves the home, and the place, as they are", async () => {
  // The address is an object where text is expected. The coordinates must reach the store all the
  // same.
  const body = { data: [{ formatted_address: { en: "Norodom Boulevard" } }] };
  platform.backend.inject("GET /place/reverse", { status: 200, body });
  await show();
  await waitFor(() => expect(place()).toMatchObject({ isCurrentLocation: true, ...monument }));
  await screen.findByRole("button", { name: "Food" });

  // Puts the malformed address straight into the store, and the cast gets it past the type check.
  // Only the part that draws the address may fail and offer "Retry", while the services stay
  // visible.
  const odd = { ...monument, address: { en: "Norodom Boulevard" } };
  act(() => void AppStore.dispatch(setDeliveryAddress(odd as never)));
  await screen.findByRole("button", { name: "Retry" });
  expect(screen.getByRole("button", { name: "Food" })).toBeVisible();
});

// Calls the prefetch without rendering the home. All three requests must carry the same location
// header, so the set of their values has exactly one member. A request sent before the position
// was known would add a second.
test("what is asked for before the home shows is asked for at the person's place", async () => {
  const first = ["GET /announcement", "GET /customer/service/list", "GET /customer/banner/list"];
  const asked = () => platform.backend.received.filter(({ route: one }) => first.includes(one));
  await prefetchHome();
  await waitFor(() => expect(asked()).toHaveLength(3));
  const places = asked().map(({ headers }) => headers.location);
  expect(new Set(places)).toEqual(new Set([`${monument.latitude},${monument.longitude}`]));
});

test("a late address never replaces a place that was chosen meanwhile", async () => {
  // Keeps the promise's resolve function, so the test decides when the backend answers. The
  // coordinates are stored before that, which shows that the place does not wait for its address.
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  // A former test's home may still be asking, too.
  platform.backend.inject("GET /place/reverse", { until, lasts: true });
  await show();
  await waitFor(() => expect(place()).toMatchObject(monument));
  await waitFor(() => expect(requestsTo("GET /place/reverse")).toBeGreaterThan(0));
  // Chosen while the address request hangs. After the answer is let through and 200 ms have
  // passed, the store must still hold this very object, which toBe checks by identity.
  const chosen = { user_addr_id: 5, latitude: 11.6, longitude: 104.8 };
  act(() => void AppStore.dispatch(setDeliveryAddress(chosen)));
  answer();
  await act(() => new Promise((done) => setTimeout(done, 200)));
  expect(place()).toBe(chosen);
});

// One degree of latitude is about 111.2 km, so adding 0.0007 moves the device by less than the
// limit and 0.0014 by more. Both are measured from the monument, since the first move leaves the
// stored place as it was.
test("the place follows people who come back from further than 100 metres away", async () => {
  await show();
  await waitFor(() => expect(place()).toMatchObject({ isCurrentLocation: true }));
  const first = place();

  mockPosition = { ...monument, latitude: monument.latitude + 0.0007 }; // 78 metres
  await comeBack();
  // Identity, not equality: a short move must not even write an equal place to the store.
  expect(place()).toBe(first);

  mockPosition = { ...monument, latitude: monument.latitude + 0.0014 }; // 156 metres
  await comeBack();
  await waitFor(() => expect(place()).toMatchObject({ isCurrentLocation: true, ...mockPosition }));
});

test("a trip that was running before the app started shows, and opens", async () => {
  // The trip starts before the home is rendered, so the home has to ask for it. No event announces
  // it.
  await platform.backend.actions.get("Start or end a taxi trip")!();
  await show();
  fireEvent.press(await screen.findByText("Heng Rithy"));
  await waitFor(() => expect(route()).toMatchObject({ name: "TaxiOnTripScreen" }));
  expect(route()?.params).toMatchObject({ serviceId: 21, tripDetail: { ride_no: "TX-10001" } });
});

test("a trip comes and goes at the home with what happens to it, also where nobody tells", async () => {
  // One action does both: it starts a trip when none is running and ends it otherwise. The calls
  // below therefore alternate, and leaving one out would turn around all that follow.
  const startOrEnd = platform.backend.actions.get("Start or end a taxi trip")!;
  // Wraps the data the way a push message carries it. The test sends the event once as JSON text
  // under "message" and once as a plain field, and both forms must be understood.
  const tell = (data: object) =>
    act(async () => deviceEvents.emit(DeviceEvent.FCM, { data: { ...data } }));
  // Checks the store first and the screen second. Number(isRunning) is 1 or 0, so a running trip
  // must show exactly once and an ended one not at all.
  const isOn = async (isRunning: boolean) => {
    const { ON_CURRENT_TRIP, NO_TRIP } = TaxiTripStatus;
    const status = isRunning ? ON_CURRENT_TRIP : NO_TRIP;
    await waitFor(() => expect(AppStore.getState().taxi.checkStatus).toBe(status));
    expect(screen.queryAllByText("Heng Rithy")).toHaveLength(Number(isRunning));
  };
  await show();
  await isOn(false);

  await startOrEnd();
  await tell({ message: JSON.stringify({ event: "Accepted" }) });
  await isOn(true);
  await startOrEnd();
  await tell({ event: "TaxiDriverCollect" });
  await isOn(false);

  // From here no event is sent. The start is noticed when the app comes back to the front, and the
  // end when the home gets its focus back from another screen.
  await startOrEnd();
  await comeBack();
  await isOn(true);
  await startOrEnd();
  act(() => navigationRef.navigate("InboxScreen"));
  act(() => navigationRef.goBack());
  await isOn(false);
});

test("in another language the offers come anew", async () => {
  await show();
  await screen.findByRole("button", { name: "Gift cards" });
  // Nothing is refreshed by hand. The change of language alone must lead to a new answer, whose
  // Khmer text the test waits for.
  act(() => AppStore.dispatch(dispatchLocaleChange("km")));
  expect(await screen.findByRole("button", { name: "កាតកាដូ" })).toBeDefined();
});
