/*
 * Runs the detail screen of a booking that waits for an address against a simulated backend. One
 * test lets the address arrive and sends the booking off; the others cancel it, once with the
 * answer lost and once after a refusal. The tests change the backend's state directly, so the app
 * learns of it only through a push or its next request.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { toastStore } from "@/components/overlays/feedback";
import { navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";

import parcels from "../../../../backend/express/express";
import { place } from "../../../../backend/world";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import RidersDetailScreen from "./RidersDetailScreen";

const platform = withBackend();
// An empty object replaces the contacts module, so its real code isn't loaded here.
jest.mock("@/platform/contacts", () => ({}));

const request_id = 12;
const button = (name: string) => screen.findByRole("button", { name });
/**
 * Plays a push message to the app, inside act so that the updates it sets off are done before the
 * test goes on.
 */
const pushed = (data: object) =>
  act(() => deviceEvents.emit(DeviceEvent.FCM, { data: { ...data } }));

// Each test begins with the screen loaded and the address still missing.
beforeEach(async () => {
  await platform.signIn();
  renderScreen("RidersDetailScreen", RidersDetailScreen, { data: { request_id } });
  await screen.findByText("Waiting for location");
});

test("a booking can be sent off once its last address has come", async () => {
  expect(await button("Dispatch now")).toBeDisabled();
  const { deliveries } = platform.backend.state(parcels);
  const cake = deliveries.find((one) => one.request_id === request_id)!;
  // Gives the first drop-off a place on the server only; the screen still shows the old state
  // until a push comes.
  Object.assign(cake.drops[0]!, place("Wat Phnom"));
  // The first push names another booking, the second this one. Ids arrive as text here, while the
  // screen was opened with the number 12.
  pushed({ event: "DropsHasUpdated", request_id: "3" });
  pushed({ event: "DropsHasUpdated", request_id: String(request_id) });
  await screen.findByText(/^Wat Phnom/);
  fireEvent.press(await button("Dispatch now"));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("DeliveryHomeScreen"));
});

const route = `POST /customer/express/cancel/${request_id}`;

/**
 * Picks a reason from the list and also types one; the typed one, without its outer spaces, is
 * what the last test expects to be sent.
 */
async function cancel() {
  fireEvent.press(await button("Cancel Order"));
  fireEvent.press(await screen.findByRole("radio", { name: "Driver is too far" }));
  fireEvent.changeText(screen.getByPlaceholderText("Other reason (please specify)"), "  Rain ");
  fireEvent.press(await button("Cancel Entire Order"));
}

test("one that was cancelled without an answer counts as cancelled", async () => {
  const { deliveries } = platform.backend.state(parcels);
  // Together with the hang-up this is a cancellation that reached the server but whose answer got
  // lost.
  deliveries.find((one) => one.request_id === request_id)!.status = "Canceled";
  platform.backend.inject(route, { hangUp: true });
  await cancel();
  await screen.findByText("Canceled");
  // No message either: the lost answer isn't told as a failure.
  expect(toastStore.get()).toBeUndefined();
});

test("it is cancelled for a reason, and a refusal is told", async () => {
  // Only the first attempt is refused, and the same steps can then be taken again.
  platform.backend.inject(route, { status: 422, body: { message: "The driver is at the door" } });
  await cancel();
  await screen.findByText("The driver is at the door");
  await cancel();
  await waitFor(() =>
    expect(platform.backend.received.filter((one) => one.route === route)).toHaveLength(2),
  );
  // Looks at the last attempt. The typed reason has replaced the chosen "Driver is too far".
  expect(platform.backend.received.findLast((one) => one.route === route)?.body).toEqual({
    reason: "Rain",
  });
});
