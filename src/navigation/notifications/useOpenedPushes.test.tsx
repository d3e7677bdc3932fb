/*
 * Mounts `useOpenedPushes` and `useParkedChats` on a small home screen, and checks where tapped
 * messages lead and what untapped ones do by themselves. Tapped ones go through `open` to the
 * listeners that the hook has registered with the spied `push.onOpened`; the others are emitted as
 * `DeviceEvent.FCM`. Each test begins signed in, on the home screen and with empty storage. Timers
 * are real here, so waiting takes actual time.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert, Text } from "react-native";

import { StorageKeys } from "@/core/AppConstants";
import { navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";
import { AppStore } from "@/core/store";
import {
  type PushMessageData,
  resetChatFromNotification,
  setChatFromNotification,
} from "@/core/store/application";
import { engage } from "@/core/user/engaged";
import { push, type PushMessage } from "@/platform/push";

import inbox from "../../../backend/chat/inbox";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import { useOpenedPushes } from "./useOpenedPushes";
import { useParkedChats } from "./useParkedChats";

const platform = withBackend();

/**
 * Both hooks are needed: for a support message `useOpenedPushes` only sets a flag in the store,
 * and `useParkedChats` opens the screen when it sees the flag.
 */
function Home() {
  const { message, closeMessage } = useOpenedPushes();
  useParkedChats();
  return (
    <>
      <Text>Home</Text>
      {message && <Text onPress={closeMessage}>{`${message.title}: ${message.body}`}</Text>}
    </>
  );
}

/**
 * Filled when the hook subscribes and emptied by the function it gets back, so a home screen that
 * has been unmounted no longer hears `open`.
 */
const listeners = new Set<(message: PushMessage) => void>();
const open = (message: Partial<PushMessage>) =>
  listeners.forEach((listener) => listener({ data: {}, ...message }));
// The app counts as not launched by a message, so nothing opens before a test calls `open`.
jest.spyOn(push, "getLaunchMessage").mockResolvedValue(null);
jest.spyOn(push, "onOpened").mockImplementation((listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
});

const route = () => navigationRef.getCurrentRoute();
/**
 * For checks that something does not happen: `waitFor` would pass at once there, so the hook gets
 * 100 ms to do it wrongly.
 */
const settle = () => act(() => new Promise((done) => setTimeout(done, 100)));

/**
 * These three fields together make a rating wanted. The id is a number here, while the rating
 * screen gets it as the string "7".
 */
const delivered = { type: "order_status_update", event: "OrderDeliveredEvent", order_id: 7 };

beforeEach(async () => {
  // A stored refusal to rate would otherwise carry over, and the delivered order would no longer
  // lead to the rating.
  await AsyncStorage.clear();
  await platform.signIn();
  renderScreen("HomeTabScreen", Home, undefined);
  await screen.findByText("Home");
});

// The first row also has an `order_id`, but the rating is checked before any other destination.
// The call has no caller in its data, so its name comes from the notification's body.
test.each<[string, PushMessageData, name: string, params?: object]>([
  ["a delivered order", delivered, "OrderRatingModalScreen", { order_id: "7" }],
  [
    "a call",
    { action: "incomming_call", order_no: "ZV-12" },
    "CallScreen",
    { order_no: "ZV-12", is_incoming_call: true, callerName: "Body" },
  ],
  [
    "a driver's chat",
    { action: "chat_by_channel", channel: "c", extra: '{"sender_name":"Dara"}' },
    "TripChatScreen",
    { channel: "c", name: "Dara" },
  ],
  ["support", { action: "chat_support" }, "ChatSupportScreen"],
  [
    "a parcel",
    { event: "DropsHasUpdated", request_id: "1" },
    "RidersDetailScreen",
    { title: "#EX-10001", data: { request_id: 1 } },
  ],
  [
    "an order at the store",
    { event: "ReadyToPickupEvent", order_id: "7", order_no: "A7" },
    "OrderTrackingScreen",
    { orderId: "7" },
  ],
  [
    "a spotlight of a service",
    { spotlight_id: "3", service_id: "1" },
    "SpotlightListByIDScreen",
    { serviceId: "1", spotlight: { id: "3" } },
  ],
  [
    "an order",
    { order_id: "7", order_no: "A7" },
    "OrderTrackingScreen",
    { orderId: "7", orderNo: "A7", backToHome: true },
  ],
  [
    "a service",
    { service_slug: "superapp-courier", params: "x" },
    "AppPortalBrowser",
    { params: "x" },
  ],
])("a tap on a message about %s leads there", async (_, data, name, params = {}) => {
  act(() => open({ data, notification: { title: "Title", body: "Body" } }));
  await waitFor(() => expect(route()?.name).toBe(name));
  // A screen opened without params has undefined here, which `toMatchObject` doesn't accept, hence
  // the empty object.
  expect(route()?.params ?? {}).toMatchObject(params);
});

test("a tap on a message about a ride opens the trip that runs now, or else the bill of that ride", async () => {
  // The same action starts a trip on the first call and ends it on the second, further down.
  const startOrEnd = platform.backend.actions.get("Start or end a taxi trip")!;
  const data = { eType: "Ride", message: JSON.stringify({ event: "TaxiEndTrip", trip_id: 1 }) };
  startOrEnd();
  // With the request for the current trip disturbed, the tap still has to reach the trip screen.
  // Its params are checked only after the second tap.
  platform.backend.inject("GET /customer/taxi/current/trip", { hangUp: true });
  act(() => open({ data }));
  await waitFor(() => expect(route()?.name).toBe("TaxiOnTripScreen"));
  act(() => navigationRef.goBack());
  act(() => open({ data }));
  await waitFor(() => expect(route()?.name).toBe("TaxiOnTripScreen"));
  expect(route()?.params).toMatchObject({ serviceId: 21, tripDetail: { ride_no: "TX-10001" } });
  startOrEnd();
  act(() => open({ data }));
  await waitFor(() => expect(route()?.name).toBe("TaxiHistoryDetailScreen"));
  // No trip runs any more, so the same message now leads to the bill of trip 1, the id inside its
  // JSON `message`.
  expect(route()?.params).toEqual({ data: { trip_id: 1 }, showRatingModal: true });
});

test("a message that leads nowhere shows itself, once", async () => {
  // The text is the first that isn't empty of `description`, `body` and `Message`, so "Take a
  // coat" wins over both "Other".
  const data = { vTitle: "Rain", description: "Take a coat", body: "Other", Message: "Other" };
  act(() => open({ messageId: "1", data }));
  fireEvent.press(await screen.findByText("Rain: Take a coat"));
  // The press has closed the message, and its id "1" was remembered at the first opening, so the
  // same message isn't shown again.
  act(() => open({ messageId: "1", data }));
  await settle();
  expect(screen.queryByText("Rain: Take a coat")).toBeNull();
});

test("a cancelled order opens as often as it is tapped, and its message counts as read", async () => {
  const data = { event: "CancelOrderEvent", order_id: 1002, order_no: "ZV-1002", inbox_id: 9 };
  for (let time = 0; time < 2; time++) {
    // Same id both times: a cancelled order isn't remembered as done with, unlike other orders, so
    // the second tap opens it too.
    act(() => open({ messageId: "1", data }));
    await waitFor(() => expect(route()?.name).toBe("ETicketDetailScreen"));
    act(() => navigationRef.goBack());
  }
  // Both taps mark the message as read, but the set keeps "9" once. The numeric id is sent as a
  // string.
  expect([...platform.backend.state(inbox).read]).toEqual(["9"]);
});

test("a chat that came meanwhile doesn't open over a payment", async () => {
  const endPin = engage("pin");
  act(() => void AppStore.dispatch(setChatFromNotification({ channel: "c", name: "Dara" })));
  // Time enough for the chat to open if it didn't wait for the PIN entry to end.
  await settle();
  expect(route()?.name).toBe("HomeTabScreen");
  endPin();
  await waitFor(() => expect(route()).toMatchObject({ params: { channel: "c", name: "Dara" } }));
  act(() => void AppStore.dispatch(resetChatFromNotification())); // As the chat does.
});

test("people are asked once how an order was, and never again if they say so", async () => {
  // These messages arrive without a tap, so the rating opens by itself once the person is free.
  const receive = (messageId: string, order_id: number) =>
    act(() => deviceEvents.emit(DeviceEvent.FCM, { messageId, data: { ...delivered, order_id } }));
  receive("1", 7);
  await waitFor(() => expect(route()?.name).toBe("OrderRatingModalScreen"));
  act(() => navigationRef.goBack());
  // The message is a new one, but order 7 has been asked about already, and orders are remembered
  // apart from message ids.
  receive("2", 7);
  await settle();
  expect(route()?.name).toBe("HomeTabScreen");

  // A second order doesn't take the place of a rating that is half written.
  receive("3", 8);
  await waitFor(() => expect(route()?.params).toEqual({ order_id: "8" }));
  receive("4", 9);
  await waitFor(() => expect(route()?.params).toEqual({ order_id: "9" }));
  act(() => navigationRef.goBack());
  // Going back from order 9 uncovers order 8, which shows that the later rating was laid above it.
  expect(route()?.params).toEqual({ order_id: "8" });
  act(() => navigationRef.goBack());

  const refusal = JSON.stringify({ not_show_me_again: true });
  await AsyncStorage.setItem(StorageKeys.RATING_MODAL_NOT_ME_AGAIN, refusal);
  // Order 10 is new, so only the stored refusal can hold its rating back. It is read afresh for
  // each message.
  receive("5", 10);
  await settle();
  expect(route()?.name).toBe("HomeTabScreen");
});

test("a message ends the session while the app is open", async () => {
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  // The second message comes before the first dialog is answered. The first one has set `isEnding`
  // by the time the second checks it, so only one dialog appears.
  for (let time = 0; time < 2; time++)
    deviceEvents.emit(DeviceEvent.FCM, { data: { event: "forcingLogout" } });
  await waitFor(() => expect(alert).toHaveBeenCalled());
  await settle();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(alert.mock.calls[0]?.slice(0, 2)).toEqual(["Sessions", "You session has been terminated"]);
  // The alert is mocked and has no real button, so the handler of its first one is called by hand.
  // The logout waits for that answer.
  act(() => alert.mock.calls[0]?.[2]?.[0]?.onPress?.());
  await waitFor(() => expect(AppStore.getState().user.info).toBeUndefined());
});
