/*
 * Emits push messages into a rendered home screen and checks which banner appears, where a tap on
 * it leads, and when the ringtone starts and stops. `receive` puts a message on the device event,
 * and the outcome is read from the screen, the current route and the mocked `playSound`. Each test
 * calls `start` before it receives anything, because that mounts the listener. Time is faked for
 * the whole file, so banners and rings only run out when a test moves the clock.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { AppState } from "react-native";

import { navigate, navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";
import { queryClient } from "@/core/queryClient";
import { engage } from "@/core/user/engaged";
import { playSound } from "@/platform/audio";

import services from "../../../backend/home/services";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";

jest.useFakeTimers();
jest.mock("@/platform/audio", () => ({ playSound: jest.fn() }));
const platform = withBackend();

async function start() {
  // Messages are routed only while this reads "active", and one of the tests sets it to
  // "background", so it is put back here.
  AppState.currentState = "active";
  renderScreen("HomeTabScreen", () => null, undefined);
  await act(async () => {}); // The stored theme is read first.
}

const receive = (data: object, title = "Hello") =>
  act(() =>
    deviceEvents.emit(DeviceEvent.FCM, {
      data: { ...data },
      notification: { title, body: "Look here" },
    }),
  );

const route = () => navigationRef.getCurrentRoute();
/**
 * `extra` arrives as a JSON string: the chat's name, profile and service are expected to come out
 * of these three fields.
 */
const driver = JSON.stringify({ sender_name: "Vuthy", sender_image: "v.png", service: "food" });
const order = { order_id: "1001", order_no: "ZV-1001" };
/**
 * The id and number come under other field names than in `order`, and still have to reach the
 * route as `orderId` "1002".
 */
const tickets = { iOrderId: "1002", vOrderNo: "ZV-1002" };
const service = { service_id: "1", service_slug: "food" };

// Each row holds a label, the message's data, the screen and the params it should open with. They
// are compared with `toMatchObject`, so a screen may get further params.
test.each<[string, object, string, object | undefined]>([
  ["support", { action: "chat_support" }, "ChatSupportScreen", undefined],
  [
    "a driver",
    { action: "chat_by_channel", channel: "d.1", extra: driver },
    "TripChatScreen",
    { channel: "d.1", name: "Vuthy", profile: "v.png", service: "food" },
  ],
  [
    "an order",
    { ...order, event: "StoreAcceptedEvent" },
    "OrderTrackingScreen",
    { orderId: "1001", orderNo: "ZV-1001", backToHome: true },
  ],
  [
    "a cancelled order",
    { ...order, event: "CancelOrderEvent" },
    "OrderDetailScreen",
    { orderId: "1001" },
  ],
  [
    "cancelled tickets",
    { ...tickets, event: "CancelOrderEvent" },
    "ETicketDetailScreen",
    { orderId: "1002", backToHome: true },
  ],
  [
    "a parcel",
    { event: "DropsHasUpdated", request_id: "1" },
    "RidersDetailScreen",
    { title: "#EX-10001" },
  ],
  ["a mini-app", service, "AppPortalBrowser", { uri: "https://food.example/", params: service }],
  [
    "a spotlight",
    { ...service, spotlight_id: "9", title: "Soups" },
    "SpotlightListByIDScreen",
    { title: "Soups", serviceId: "1", spotlight: { id: "9" } },
  ],
])("a banner about %s leads there, however often it is tapped", async (_, data, name, params) => {
  await platform.signIn();
  const { services: menu } = platform.backend.state(services);
  // The mini-app's row expects this address as its `uri`, so the service must have it before the
  // banner is tapped.
  menu.find(({ id }) => id === 1)!.base_url = "https://food.example/";
  await start();
  receive(data);
  const banner = screen.getByText("Look here");
  fireEvent.press(banner);
  // The element is kept from before the first press, so this one reaches the same `onPress` again,
  // as a quick double tap would.
  fireEvent.press(banner);
  await waitFor(() => expect(route()).toMatchObject({ name, params }));
  // Home and one screen above it. Had the second press opened the screen again, there would be
  // three.
  expect(navigationRef.getRootState()?.routes).toHaveLength(2);
  expect(screen.queryByText("Look here")).toBeNull();
});

test("a cancelled order's detail is known before its screen opens", async () => {
  await platform.signIn();
  await start();
  receive({ ...order, event: "CancelOrderEvent" });
  fireEvent.press(screen.getByText("Look here"));
  await waitFor(() => expect(route()?.name).toBe("OrderDetailScreen"));
  // Read as soon as the route has changed, without another wait: data fetched only by the open
  // screen could come too late for this. The key holds the id as a string, the data as a number.
  expect(queryClient.getQueryData(["order-detail", "1001"])).toMatchObject({ order_id: 1001 });
});

test("banners stay for ten seconds, and only for what the person doesn't see anyway", async () => {
  await start();
  // This and the next two messages must show nothing: one has no title, one comes in the
  // background, and one is a chat message while a chat is open.
  receive({}, "");
  AppState.currentState = "background";
  receive({});
  AppState.currentState = "active";
  act(() => navigate("TripChatScreen", { channel: "d.2" }));
  // The open chat is d.2 and the message belongs to d.1. It is held back all the same, because
  // only the page counts and not the channel.
  receive({ action: "chat_by_channel", channel: "d.1" });
  expect(screen.queryByText("Hello")).toBeNull();

  receive({});
  // One millisecond short of ten seconds the banner must still be there; the next millisecond
  // takes it away.
  act(() => jest.advanceTimersByTime(9_999));
  expect(screen.getByText("Hello")).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByText("Hello")).toBeNull();

  // While the person is engaged, the top-up screen has to wait. The route stays on the chat until
  // `endCall` is called, and changes right after.
  const endCall = engage("call");
  receive({ action: "topup" });
  await act(async () => {});
  expect(route()?.name).toBe("TripChatScreen");
  await act(async () => endCall());
  expect(route()?.name).toBe("MobileTopUpScreen");

  // Whoever is buying the next already stays there.
  act(() => navigate("TopUpConfirmScreen"));
  // The top-up screen still lies below the confirmation, so it counts as open although it isn't
  // the current page.
  receive({ action: "topup" });
  await act(async () => {});
  expect(route()?.name).toBe("TopUpConfirmScreen");
});

/**
 * `age` is in milliseconds before now. The faked clock doesn't move by itself, so the age is still
 * exact when the message is handled: 31,000 is just too old, and 30,999 just young enough.
 */
const call = (age: number, name = "Vuthy") => ({
  action: "incomming_call",
  order_no: "ZV-1001",
  caller: JSON.stringify({ name, timestamp: Date.now() - age }),
});

test("a call rings once, until it is taken", async () => {
  const stop = jest.fn();
  const ring = jest.mocked(playSound).mockReset().mockReturnValue(stop);
  await start();
  // This caller isn't a JSON object, so there is nobody to announce and nothing rings.
  receive({ action: "incomming_call", caller: "nobody" });
  receive(call(31_000, "Late"));
  expect(ring).not.toHaveBeenCalled();

  // The title is empty, which would drop another message. Calls are handled before that check and
  // bring their own title.
  receive(call(30_999), "");
  await act(async () => {}); // The icon's font is read.
  // An ordinary message during the ringing must neither stop the sound nor start it a second time.
  receive({});
  act(() => jest.advanceTimersByTime(5_000));
  expect(ring).toHaveBeenCalledTimes(1);
  expect(stop).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText("Vuthy is calling you", { includeHiddenElements: true }));
  expect(stop).toHaveBeenCalledTimes(1);
  expect(route()).toMatchObject({
    name: "CallScreen",
    params: { order_no: "ZV-1001", callerName: "Vuthy", is_incoming_call: true },
  });
  // At age 0 the call is fresh, so it is the open call screen that keeps it from ringing.
  receive(call(0));
  expect(ring).toHaveBeenCalledTimes(1);
});

test("a call that is taken elsewhere stops ringing", async () => {
  const stop = jest.fn();
  jest.mocked(playSound).mockReturnValue(stop);
  await start();
  receive(call(0));
  await act(async () => {});
  // The call screen opens without a tap on the banner, and that alone must end the sound and
  // remove the banner.
  act(() =>
    navigate("CallScreen", {
      order_no: "ZV-1001",
      action: "incomming_call",
      callerName: "Vuthy",
      is_incoming_call: true,
    }),
  );
  expect(stop).toHaveBeenCalled();
  expect(screen.queryByText("Vuthy is calling you")).toBeNull();
});
