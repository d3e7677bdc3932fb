/*
 * Runs the detail screen of a ride against a simulated backend. The tests cover rating, booking
 * again, the way back, changes to a running ride and paying. Several of them drop the connection
 * or spoil an answer on purpose, then check that the screen still ends up showing what the server
 * holds. A ride is opened by its id through open, which signs in first.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { toastStore } from "@/components/overlays/feedback";
import { navigationRef } from "@/core/navigation";

import rideHistory from "../../../../backend/taxi/rideHistory";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import TaxiHistoryDetailScreen from "./TaxiHistoryDetailScreen";

const platform = withBackend();
/**
 * The requests that reached the backend on one route, in a form that can be counted and compared.
 */
const sent = (path: string) => platform.backend.received.filter(({ route }) => route === path);

/**
 * showRatingModal stands for a ride that has just ended; left out, the ride is opened without the
 * question.
 */
async function open(trip_id: number, showRatingModal?: boolean) {
  await platform.signIn();
  renderScreen("TaxiHistoryDetailScreen", TaxiHistoryDetailScreen, {
    data: { trip_id },
    showRatingModal,
  });
}

test("a ride that has just ended asks how it was, and the worst answer keeps the driver away", async () => {
  await open(9001, true);
  const submit = await screen.findByRole("button", { name: "Submit" });
  expect(submit).toBeDisabled();
  // The same radio exists twice: the last match belongs to the rating form, the first to the page
  // behind it.
  fireEvent.press(screen.getAllByRole("radio", { name: "1" }).at(-1)!);
  const rating = "POST /customer/taxi/rating/9001";
  // Both presses fall within one act, before the button can be drawn anew as disabled, and still
  // only one rating may go out.
  act(() => {
    fireEvent.press(submit);
    fireEvent.press(submit);
  });
  await screen.findByText("Thank you for your rating!");
  // The lowest rating sets is_black_list by itself; nothing else was pressed for it.
  expect(sent(rating).map(({ body }) => body)).toEqual([
    { rating: 1, is_black_list: true, comment: "" },
  ]);
  expect(screen.getAllByRole("radio", { name: "1" })[0]).toBeChecked();
});

test("a rating whose answer got lost counts, and shows", async () => {
  await open(9001, true);
  const submit = await screen.findByRole("button", { name: "Submit" });
  fireEvent.press(screen.getAllByRole("radio", { name: "4" }).at(-1)!);
  // The connection is dropped instead of answered, so the app can't tell from this request whether
  // the rating was stored.
  platform.backend.inject("POST /customer/taxi/rating/9001", { hangUp: true });
  fireEvent.press(submit);
  await screen.findByText("Thanks for your feedback!");
  await waitFor(() => expect(screen.getAllByRole("radio", { name: "4" })[0]).toBeChecked());
});

test("what a ride doesn't allow may be written as a text", async () => {
  // The text "0" is truthy in JavaScript, so a plain check of these flags would show the buttons
  // that they forbid.
  const flags = { is_finished: "1", allow_pay: "0", can_rating: "0", can_change_payment: "0" };
  const data = {
    trip_id: 9001,
    request_id: 9001,
    trip_status: "Finished",
    pay_by: "Cash",
    ...flags,
  };
  platform.backend.inject("GET /customer/ride/detail/9001", {
    status: 200,
    body: { data },
    lasts: true,
  });
  await open(9001, true);
  await screen.findByRole("button", { name: "Rebook" });
  // queryByRole gives null where getByRole would throw, which makes absence testable.
  for (const name of ["Pay Now", "Submit"])
    expect(screen.queryByRole("button", { name })).toBeNull();
});

test("the way back begins where the ride has ended", async () => {
  await open(9002);
  fireEvent.press(await screen.findByRole("button", { name: "Return" }));
  const [ride] = platform.backend
    .state(rideHistory)
    .past.filter(({ request_id }) => request_id === 9002);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("TaxiHomeScreen"));
  // The last drop becomes the new pickup and the old pickup the only drop.
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    rebookParams: {
      pickup: { latitude: ride!.drops.at(-1)!.latitude },
      drops: [{ latitude: ride!.pickup.latitude }],
    },
  });
});

test("a cancelled ride is neither rated nor booked again, and a failure can be tried again", async () => {
  // The fault lasts, so that automatic repeats fail as well and the retry button appears; it is
  // cleared before the press.
  platform.backend.inject("GET /customer/ride/detail/9003", { odd: "no data", lasts: true });
  await open(9003);
  const retry = await screen.findByRole("button", { name: "Retry" });
  platform.backend.faults.clear();
  await act(async () => fireEvent.press(retry));
  await screen.findByText("Canceled");
  expect(screen.queryByRole("radio")).toBeNull();
  expect(screen.queryByRole("button", { name: "Rebook" })).toBeNull();
});

test("a running ride's bill hears of changes also after its connection was lost", async () => {
  const { actions, notifications } = platform.backend;
  // The same action starts a trip here and ends it when it is called again below.
  actions.get("Start or end a taxi trip")!();
  await open(1);
  await screen.findByText("On going trip");
  const listeners = () => notifications.members("taxi-1");
  // The screen must have joined the channel before its connection can be cut.
  await waitFor(() => expect(listeners().size).toBe(1));
  const [first] = listeners();
  first!.terminate();
  // Waits for a listener other than the first, which shows that the screen has connected again by
  // itself.
  await waitFor(() => expect(listeners().size === 1 && !listeners().has(first!)).toBe(true));
  actions.get("Start or end a taxi trip")!();
  // Sent after the trip has ended at the backend, so that a fetch caused by this message finds the
  // finished ride.
  act(() => notifications.send("taxi-1", { message: { event: "TripFinishEvent", request_id: 1 } }));
  expect(await screen.findByText("Completed")).toBeOnTheScreen();
});

test("another way to pay a ride counts also where its answer gets lost", async () => {
  platform.backend.actions.get("Start or end a taxi trip")!();
  await open(1);
  // The answer to the switch gets lost, so the new way to pay must be learnt in another way.
  platform.backend.inject("POST /customer/taxi/switch/payment/1", { hangUp: true });
  fireEvent.press(await screen.findByRole("button", { name: /CASH/ }));
  fireEvent.press(await screen.findByRole("button", { name: /Visa/ }));
  // The button comes with the new way to pay, which shows that the switch has counted.
  expect(await screen.findByRole("button", { name: "Pay Now" })).toBeVisible();
  // The lost answer isn't reported as a failure, since the change has taken effect.
  expect(toastStore.get()).toBeUndefined();
});
