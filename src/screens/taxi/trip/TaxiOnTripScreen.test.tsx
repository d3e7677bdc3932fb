/*
 * Runs the taxi trip screen against a test backend and judges it by the open route, the requests
 * received and the backend's own state. Most cases start with `ride`, which signs in, starts a
 * trip, renders the screen and waits until it listens for news. A test then changes the ride,
 * sends an event or injects an answer, and waits for the screen to react. Since the ride is the
 * backend's live object, changes to it reach the screen only with the next load or event.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { toastStore } from "@/components/overlays/feedback";
import { type AllParams, navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";
import { buildGatewayRequest } from "@/screens/payment/gateway/buildGatewayRequest";
import { PaymentApi } from "@/screens/payment/shared/PaymentApi";

import payments from "../../../../backend/payments/payments";
import type { Ride } from "../../../../backend/taxi/Ride";
import taxiRides, { tell } from "../../../../backend/taxi/taxiRides";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import TaxiOnTripScreen from "./TaxiOnTripScreen";

// Answers at once with a fixed position, so no test waits for a device's location.
jest.mock("@/platform/location", () => ({
  getCurrentLocationFallback: async (onPosition: (position: object) => void) =>
    onPosition({ coords: { latitude: 11.56, longitude: 104.92 } }),
}));

const platform = withBackend();
const current = "GET /customer/taxi/current/trip";
/**
 * Counts from the start of the test, so the screen's first load is included in what the tests
 * expect.
 */
const sent = (path: string) => platform.backend.received.filter(({ route }) => route === path);
const openScreen = () => navigationRef.getCurrentRoute();
const news = { en: "News", km: "ព័ត៌មាន" };

/** Stands for the gateway's screen, which also takes saved cards. */
async function visitGateway() {
  await waitFor(() => expect(openScreen()?.name).toBe("OnlinePaymentScreen"));
  const params = openScreen()!.params as AllParams["OnlinePaymentScreen"];
  // Not awaited yet, because `onOpen` is given the request while it is still pending.
  const answer = PaymentApi.requestPayment(buildGatewayRequest(params));
  params.onOpen?.(answer);
  await answer;
  // The gateway's route is left before success is reported, so whatever `onClose(true)` sets off
  // happens with the trip screen on top again.
  await act(async () => {
    navigationRef.goBack();
    params.onClose?.(true);
  });
}

const names = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

/** Opens a ride that runs, above the form that has booked it. */
async function ride(changes: Partial<Ride> = {}) {
  await platform.signIn();
  const { backend } = platform;
  // The same action starts or ends a trip, so it may run only once here; a second call could end
  // the ride just begun.
  backend.actions.get("Start or end a taxi trip")!();
  const running = backend.state(taxiRides).rides.at(-1)!;
  // Written before the screen is rendered, so the first load already carries the changes.
  Object.assign(running, changes);
  renderScreen("TaxiOnTripScreen", TaxiOnTripScreen, {});
  await screen.findByText("Heng Rithy");
  const stack = navigationRef.getRootState()!;
  const below = ["HomeScreen", "TaxiHomeScreen"].map((name) => ({ key: name, name }));
  // Two routes are put below the existing one, which moves from index 0 to 2 and stays the open
  // one. The tests need them to see where leaving the ride leads.
  act(() => navigationRef.reset({ ...stack, index: 2, routes: [...below, ...stack.routes] }));
  // An event sent before the screen has joined the channel would reach nobody, and the test would
  // fail for the wrong reason.
  await waitFor(() => expect(backend.notifications.members("taxi-1").size).toBe(1));
  return running;
}

test("a failed question and news of an earlier ride leave the running one, whose end opens its bill", async () => {
  const running = await ride();
  const { backend } = platform;
  // A copy that differs only in its id, so nothing but the id can tell the two rides apart.
  const earlier = { ...running, request_id: 99 };
  const send = (about: Ride, event: string) =>
    act(async () => {
      const message = { event, request_id: about.request_id, trip_id: about.request_id };
      backend.notifications.send("taxi-1", { message });
    });
  // Both events would end or cancel the running ride if their id were ignored.
  await send(earlier, "TaxiEndTrip");
  await send(earlier, "TripCancelByAdmin");

  backend.inject(current, { status: 422, body: { message: "Not now" } });
  await act(async () => tell(backend, running, "TaxiChangePrice", news));
  // One request is the first load and the second is the reload caused by the news. It is the
  // second that gets the 422, and the driver's name must outlast it.
  await waitFor(() => expect(sent(current)).toHaveLength(2));
  expect(screen.getByText("Heng Rithy")).toBeTruthy();
  expect(openScreen()?.name).toBe("TaxiOnTripScreen");

  await send(running, "TaxiEndTrip");
  await waitFor(() => expect(openScreen()?.name).toBe("TaxiHistoryDetailScreen"));
  expect(openScreen()?.params).toEqual({ data: { trip_id: 1 }, showRatingModal: true });
  // The booking form has gone from below the bill, so going back leads home.
  expect(names()).toEqual(["HomeScreen", "TaxiHistoryDetailScreen"]);
});

test("a ride that has ended unheard opens its bill", async () => {
  const running = await ride();
  running.status = "Finished";
  // The event sent is not the one for an ended trip, so the screen can learn of the end only from
  // the ride's new status.
  await act(async () => tell(platform.backend, running, "DriverActiveEvent", news));
  await waitFor(() => expect(openScreen()?.name).toBe("TaxiHistoryDetailScreen"));
});

test.each([
  ["opens its bill", false, "TaxiHistoryDetailScreen"],
  ["leaves another one that runs", true, "TaxiOnTripScreen"],
])("the end of a ride that isn't known yet %s", async (_, runs, leadsTo) => {
  await platform.signIn();
  renderScreen("TaxiOnTripScreen", TaxiOnTripScreen, {});
  await screen.findByText("You have no rides today");
  // The ride starts after the screen has said that there is none, so the screen still knows
  // nothing of it when the push arrives.
  if (runs) platform.backend.actions.get("Start or end a taxi trip")!();
  // A push carries its message as JSON text, unlike the objects sent on the channel above. Its id,
  // 7, belongs to no ride the screen has seen.
  const message = JSON.stringify({ event: "TaxiEndTrip", trip_id: 7 });
  await act(async () => deviceEvents.emit(DeviceEvent.FCM, { data: { message } } as never));
  if (runs) await screen.findByText("Heng Rithy");
  await waitFor(() => expect(openScreen()?.name).toBe(leadsTo));
});

test("the office's cancellation is told at once, and leads home from whatever is above", async () => {
  const alert = jest.spyOn(Alert, "alert");
  await ride();
  // Another screen covers the ride, so the alert has to appear without the trip screen being on
  // top.
  act(() => navigationRef.navigate("CallScreen"));
  await act(async () => platform.backend.actions.get("The office cancels the newest taxi ride")!());
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  expect(alert.mock.calls[0]?.[0]).toBe("Ride cancelled");
  // Presses the alert's first button, since the buttons are the third argument of `Alert.alert`.
  await act(async () => alert.mock.calls[0]?.[2]?.[0]?.onPress?.());
  // The covering screen stays until it is left; only then does the stack shrink to the home
  // screen.
  expect(openScreen()?.name).toBe("CallScreen");
  act(() => navigationRef.goBack());
  await waitFor(() => expect(names()).toEqual(["HomeScreen"]));
});

test("a ride that was cancelled without an answer is left for the form", async () => {
  await ride({ status: "Active" });
  // The request breaks off without a response, so the screen can't tell from it whether the ride
  // was cancelled.
  platform.backend.inject("POST /customer/taxi/cancel/1", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Cancel Trip" }));
  fireEvent.press(await screen.findByText("I changed my plans"));
  fireEvent.press(screen.getByRole("button", { name: "Confirm" }));
  await waitFor(() => expect(openScreen()?.name).toBe("TaxiHomeScreen"));
  // The passenger gets what they asked for, so no error may be shown.
  expect(toastStore.get()).toBeUndefined();
});

test("two presses cancel a ride once", async () => {
  await ride({ status: "Active" });
  fireEvent.press(screen.getByRole("button", { name: "Cancel Trip" }));
  fireEvent.press(await screen.findByText("I changed my plans"));
  const confirm = screen.getByRole("button", { name: "Confirm" });
  // The two presses follow each other without a wait, before the first request can have been
  // answered.
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  const cancel = "POST /customer/taxi/cancel/1";
  await waitFor(() => expect(sent(cancel)).toHaveLength(1));
  await waitFor(() => expect(platform.backend.state(taxiRides).rides[0]?.status).toBe("Canceled"));
  // Counted again after the backend has cancelled the ride, to catch a second request that came
  // late.
  expect(sent(cancel)).toHaveLength(1);
  await waitFor(() => expect(names()).toEqual(["HomeScreen", "TaxiHomeScreen"]));
});

test("a ride is paid once with a saved card, also after a refusal", async () => {
  const running = await ride({ payment: "Card", payment_type: "mpgs", payment_card_id: "2" });
  const pay = await screen.findByRole("button", { name: /Pay With/ });
  platform.backend.inject("POST /customer/taxi/pay/1", {
    status: 422,
    body: { message: "Not now" },
  });
  fireEvent.press(pay);
  await screen.findByText("Not now");
  // The refusal must release the button first, as a press on a disabled one does nothing.
  await waitFor(() => expect(pay).toBeEnabled());
  fireEvent.press(pay);
  // This second press has to be swallowed; the single payment counted at the end proves it.
  fireEvent.press(pay);
  await visitGateway();
  expect(running.isPaid).toBe(true);
  expect(sent("POST /payment-gateways/pay")[0]?.body).toMatchObject({
    card_type: "aba_pay",
    has_card: true,
    trans_type: "taxi",
  });
  await waitFor(() => expect(pay).not.toBeOnTheScreen());
  expect(platform.backend.state(payments).payments).toHaveLength(1);
});

test("another drop-off is confirmed at its own price only", async () => {
  const running = await ride();
  const { backend } = platform;
  const choose = async (latitude: number) => {
    fireEvent.press(screen.getByRole("button", { name: "Change" }));
    await waitFor(() => expect(openScreen()?.name).toBe("SelectLocationScreen"));
    // Calls the callback from the route's params as the location screen would, then goes back, so
    // no map has to be operated.
    const { onSelect } = openScreen()!.params as { onSelect(place: object): void };
    await act(async () => {
      onSelect({ latitude, longitude: 104.92, address: "Somewhere" });
      navigationRef.goBack();
    });
  };
  const estimate = "POST /customer/taxi/re-estimate/1";
  backend.inject(estimate, { status: 422, body: { message: "Too far" } });
  await choose(11.6);
  await screen.findByText("Too far");
  // A refused estimate leaves no price, and without a price there is nothing to confirm.
  expect(screen.queryByRole("button", { name: "Confirm Change" })).toBeNull();

  await choose(11.55);
  fireEvent.press(await screen.findByRole("button", { name: "Confirm Change" }));
  await waitFor(() => expect(running.drops[0]?.latitude).toBe(11.55));
  // Two places were chosen but one change was sent: 11.6 was refused at the estimate and never got
  // this far.
  expect(sent("POST /customer/taxi/re-calculate/1")).toHaveLength(1);
});

test("the alarm stays within reach while the contacts can't be loaded", async () => {
  platform.backend.inject("GET /customer/emergency/contact/list", { status: 422, lasts: true });
  await ride();
  fireEvent.press(screen.getByRole("button", { name: "Panic" }));
  await screen.findByText(/Help is on its way/);
  const [call] = sent("POST /customer/taxi/panic/1");
  // The contacts failed to load, yet the alarm went out, with the position and nothing else in its
  // body.
  expect(call?.body).toEqual({ latitude: expect.any(Number), longitude: expect.any(Number) });
});
