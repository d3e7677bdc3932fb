/*
 * Runs the dispatching screen against a simulated backend, whose drivers accept, decline or keep
 * silent as a test arranges. The tests follow one ride: they count the offers sent, bring in
 * messages over the socket or as a push message, and check which screen is open and what it says.
 * Each starts with empty storage and a new sign-in, and goes on from book, which returns only when
 * the screen can hear messages.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { AppState } from "react-native";

import { StorageKeys } from "@/core/AppConstants";
import { navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";

import rides from "../../../../backend/taxi/taxiRides";
import { place } from "../../../../backend/world";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import type { BookedRide } from "../routes";
import TaxiDispatchingScreen from "./TaxiDispatchingScreen";

const platform = withBackend();
/**
 * Spied on but not replaced, so the app still subscribes while a test can find its listeners and
 * call them.
 */
const listen = jest.spyOn(AppState, "addEventListener");

/**
 * It brings no request, so the screen has to book it first, for which vehicleGroup and
 * requestParam must both be there.
 */
const ride: BookedRide = {
  vehicleGroup: { id: 1 },
  vehicle: { id: 1 },
  serviceId: 21,
  requestParam: {
    coupon: "",
    payment: "Cash",
    note: "",
    pickup: place("Independence Monument"),
    apply_wallet: false,
    drops: [],
    tip: 0,
  },
};
/**
 * The tests count on the id 1 for the booked ride: here, in the channel taxi-1 and in the
 * messages.
 */
const offer = "POST /customer/taxi/dispatch/driver/1";
const sent = (path: string) => platform.backend.received.filter(({ route }) => route === path);
const offered = (count: number) => waitFor(() => expect(sent(offer)).toHaveLength(count));
const openScreen = () => navigationRef.getCurrentRoute()?.name;
/**
 * Moves the backend's clock on, and act lets the screen take in what follows from it.
 */
const pass = (ms: number) => act(async () => platform.backend.clock.advance(ms));

// mockClear forgets the listeners of earlier tests, which the pretended return to the app would
// otherwise call too.
beforeEach(async () => {
  await AsyncStorage.clear();
  listen.mockClear();
  await platform.signIn();
});

/**
 * The drivers' habit is set before the screen opens, since that books at once. The last wait
 * matters: a message sent before the socket has joined the channel would reach nobody.
 */
async function book(answers: ("accept" | "decline" | "silence")[]) {
  platform.backend.state(rides).habit = answers;
  renderScreen("TaxiDispatchingScreen", TaxiDispatchingScreen, ride);
  await offered(1);
  const { notifications } = platform.backend;
  await waitFor(() => expect(notifications.members("taxi-1").size).toBe(1));
}

test("the next driver is asked after a decline and after the offer's own time, and the first yes opens the trip", async () => {
  // A timeout of 0.3 runs out after 300 ms, so the second offer follows without an answer from
  // driver 9.
  platform.backend.inject(offer, {
    status: 200,
    body: { request_id: 1, timeout: 0.3, driver_info: { id: 9, latitude: 11.5, longitude: 104.9 } },
  });
  await book(["decline", "accept"]);
  await offered(2); // Nobody has answered in time.
  const { notifications } = platform.backend;
  const declined = { event: "TaxiDeclinedEvent", driver_id: 9 };
  act(() => notifications.send("taxi-1", { message: declined })); // Isn't asked any more.
  await screen.findByText("15");
  await pass(5000);
  await offered(3);
  await screen.findByText("15");
  await pass(5000);
  act(() => notifications.send("taxi-1", { message: { event: "DriverActiveEvent" } }));
  await waitFor(() => expect(openScreen()).toBe("TaxiOnTripScreen"));
  expect(navigationRef.getCurrentRoute()?.params).toEqual(ride);
  // The trip screen has replaced this one, so there is no way back into the finished search.
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
  // One at the start, one after the timeout and one after the decline; the late decline of driver
  // 9 has added none.
  expect(sent(offer)).toHaveLength(3);
  expect(sent("GET /customer/taxi/current/trip")).toHaveLength(1);
  expect(await AsyncStorage.getItem(StorageKeys.OUTSTANDING)).toBe("1");
});

test("an acceptance of which nobody has told is found on the return to the app", async () => {
  await book(["accept"]);
  // Cuts the screen off before the clock moves on, so that the acceptance can't reach it as a
  // message.
  for (const socket of platform.backend.notifications.members("taxi-1")) socket.terminate();
  await pass(5000);
  expect(openScreen()).toBe("TaxiDispatchingScreen");
  await act(async () => {
    // Plays the way to the background and back to each listener recorded since the test began.
    for (const [, listener] of listen.mock.calls)
      for (const state of ["background", "active"]) (listener as (state: string) => void)(state);
  });
  await waitFor(() => expect(openScreen()).toBe("TaxiOnTripScreen"));
});

test("a parcel's driver who accepts in the same words leaves the search as it is", async () => {
  await book(["silence"]);
  // The id is the ride's own, so the check of ids lets it pass and only the lookup of the running
  // trip shows the mistake.
  const message = JSON.stringify({ event: "DriverActiveEvent", request_id: 1 });
  await act(async () => deviceEvents.emit(DeviceEvent.FCM, { data: { message } }));
  await screen.findByText("Driver Accepted");
  await screen.findByText("Connecting to driver");
  expect(openScreen()).toBe("TaxiDispatchingScreen");
  // The search has taken up the open offer again instead of sending another.
  expect(sent(offer)).toHaveLength(1);
});

test("the ride can be cancelled in the person's own words when no reasons come", async () => {
  platform.backend.inject("GET /customer/cancel-reason/trip", { status: 500, lasts: true });
  await book(["silence"]);
  fireEvent.press(await screen.findByRole("button", { name: "Cancel" }));
  fireEvent.changeText(await screen.findByPlaceholderText("..."), "My friend drives me");
  const cancel = "POST /customer/taxi/cancel/1";
  platform.backend.inject(cancel, { status: 500, body: { message: "Not now" } });
  const confirm = () => fireEvent.press(screen.getByRole("button", { name: "Confirm" }));
  confirm();
  await screen.findByText("Not now");
  await waitFor(() => expect(screen.getByRole("button", { name: "Confirm" })).toBeEnabled());

  // Two presses in a row make one request, which together with the refused one gives two.
  confirm();
  confirm();
  await waitFor(() => expect(sent(cancel)).toHaveLength(2));
  expect(sent(cancel)[1]?.body).toEqual({ reason: "My friend drives me" });
});

test("the search goes on after a failure only when the person wants it", async () => {
  platform.backend.inject(offer, {
    status: 422,
    body: { message: "No Drivers available in that area!" },
  });
  await book(["silence"]);
  fireEvent.press(await screen.findByText("Try Again"));
  await offered(2);
  // The first offer goes out by itself and the second at the person's wish, which auto tells
  // apart.
  expect(sent(offer).map(({ body }) => body)).toEqual([{ auto: true }, { auto: false }]);
  await screen.findByText("15");
});

test("a trip that keeps others from being dispatched, but isn't found, ends the search", async () => {
  const body = { message: "You already have a ride.", errors: { active_trip: "7" } };
  // The refusal names a running trip, but the lookup finds none for this ride, so it is shown as a
  // failure that can be retried.
  platform.backend.inject(offer, { status: 422, body });
  await book(["silence"]);
  fireEvent.press(await screen.findByText("Try Again"));
  expect(await screen.findByText("15")).toBeOnTheScreen();
});
