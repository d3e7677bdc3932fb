/*
 * Runs the tracking screen against a simulated backend and checks what it shows, what it sends and
 * where it navigates. A test picks an order by id, may alter it or inject a fault, and then opens
 * the screen with `show`. Later changes are written into the backend's state, and `hear` sends the
 * push event that makes the screen look again. A fault has to be injected before the request it is
 * meant for.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { toastStore } from "@/components/overlays/feedback";
import { navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";

import { type Status, status, statusOf } from "../../../../backend/orders/Order";
import orderBook from "../../../../backend/orders/orders";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { OrderApi } from "../shared/OrderApi";
import OrderTrackingScreen from "./OrderTrackingScreen";

const platform = withBackend();
const detail = "/customer/order/history/detail";

/**
 * Tests write to the order they get here to change what the backend tells next. The `!` only
 * quiets the compiler: an unknown id gives undefined and fails at its first use.
 */
const orderOf = (id: number) =>
  platform.backend.state(orderBook).orders.find((order) => order.id === id)!;

/**
 * Returns once the screen is rendered, not once it has loaded, so tests go on with an awaited
 * `findBy` query.
 */
async function show(orderId: number) {
  await platform.signIn();
  renderScreen("OrderTrackingScreen", OrderTrackingScreen, { orderId });
}

/**
 * `act` lets React apply what the event sets off at once. The requests that follow take longer, so
 * their results still have to be awaited.
 */
const hear = (event: string) => act(() => deviceEvents.emit(DeviceEvent.FCM, { data: { event } }));

/**
 * Adds to the log and leaves earlier entries in place, stamped with the backend's clock and not
 * the real time. The screen isn't told; that takes `hear` or a new request.
 */
const reach = (id: number, next: Status) =>
  orderOf(id).log.push({ status: next, at: platform.backend.clock.now });

// A text is truthy in JavaScript even when it reads "0" or "false", so a flag used just as it came
// would put this order into the pickup view.
test("an order that is delivered isn't taken for one to be collected, whose flags are texts", async () => {
  platform.backend.inject("*", { odd: "texts", lasts: true });
  await show(1006);
  await screen.findByText("Accepted by the store");
  expect(screen.getByRole("button", { name: "Call Support" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Cancel" })).toBeNull();
});

test("a driver can be reached as soon as there is one", async () => {
  await show(1004);
  await screen.findByText("Accepted by the store");
  expect(screen.queryByRole("button", { name: "Free" })).toBeNull();

  // Moving the clock on gives the order its driver, and the event makes the screen ask again. The
  // driver is read from the backend only after that, as there was none to reach before.
  platform.backend.clock.advance(60_000);
  hear("DriverAccptedEvent");
  const { driver } = orderOf(1004);
  await screen.findByText(`${driver!.person.last_name} ${driver!.person.first_name}`);
  for (const name of ["Call", "Free", "Chat"]) await screen.findByText(name);

  fireEvent.press(screen.getByText("Chat"));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: "TripChatScreen",
    params: { channel: "order.1004", subtitle: "Driver | #ZV-1004", service: "delivery" },
  });
});

test.each([
  [status.pickedUp, true],
  [status.delivered, false],
])("the driver of an order with status %d is followed: %s", async (status_code, isFollowed) => {
  // Signing in comes first here because the detail is requested directly, before there is a
  // screen. The real answer is fetched before the fault is injected, so that only the status and
  // the channel differ from it.
  await platform.signIn();
  const data = { ...(await OrderApi.getOrderDetail({ orderId: 1001 })), status_code };
  const answer = { status: 200, body: { data: { ...data, tracking_channel: "c" } } } as const;
  platform.backend.inject(`GET ${detail}/1001`, { ...answer, lasts: true });
  await show(1001);
  await screen.findByText("Order placed");
  // A driver who isn't followed leaves nothing on screen to wait for, so a fixed pause gives a
  // request the time to turn up. Without it the delivered case could pass merely by looking too
  // early.
  await new Promise((resolve) => setTimeout(resolve, 200));
  const asked = platform.backend.received.some(({ route }) => route.includes("/driver/c/"));
  expect(asked).toBe(isFollowed);
});

// The three orders lead into the three views. `next` is a text from the part that must give way:
// it is awaited first, so that its absence at the end means something.
test.each([
  ["an order from one store", 1001, "Delivered"],
  ["an order from a Cloud", 1005, "Delivered"],
  ["an order to be collected", 1003, "How to pick up your order"],
])("%s that the store cancels says why", async (_, id, next) => {
  await show(id);
  await screen.findByText(next);
  orderOf(id).reason = { en: "Out of rice", km: "" };
  reach(id, status.cancelled);
  // Any message about an order makes it look.
  hear("StoreAcceptedEvent");
  await screen.findByText(/Out of rice/);
  expect(screen.getByText("Cancelled")).toBeTruthy();
  expect(screen.queryByText(next)).toBeNull();
});

// The time is set before the screen opens, so the first load already has it. The test also pins
// the format: "2027-06-18 07:45:00" must read as 18/Jun/2027 07:45 AM.
test("an order for later tells when it can be collected", async () => {
  orderOf(1003).scheduled_at = "2027-06-18 07:45:00";
  await show(1003);
  expect(await screen.findByText("18/Jun/2027 07:45 AM")).toBeVisible();
});

// Neither case brings a proper answer, yet both must end on the list of orders: a bare "OK" is no
// JSON object, and a dropped connection brings nothing at all.
test.each([
  ["says no more than OK", { status: 200, body: "OK" }],
  ["has heard of it, though its answer gets lost", { hangUp: true }],
] as const)("an order is collected once its store %s", async (_, fault) => {
  reach(1003, status.ready);
  await show(1003);
  platform.backend.inject("POST /customer/order/complete/pickup/1003", fault);
  const bar = await screen.findByRole("button", { name: "Order collected" });
  // The bar is set off through its accessibility action, which spares the test a simulated swipe.
  fireEvent(bar, "accessibilityAction", { nativeEvent: { actionName: "activate" } });
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: "HomeScreen",
      params: { screen: "OrdersMainScreen" },
    }),
  );
});

// Goes through three attempts in one sheet: a blank reason, a refusal by the backend, and a
// success.
test("an order is cancelled with a reason, and only where it may be", async () => {
  await show(1004);
  fireEvent.press(await screen.findByRole("button", { name: "Cancel" }));
  const sheet = await screen.findByLabelText("Reason");
  // Three spaces count as no reason. The status is checked in the backend too, to prove that the
  // order was left alone.
  fireEvent.changeText(sheet, "   ");
  fireEvent.press(screen.getByRole("button", { name: "Cancel now" }));
  await screen.findByText("Please provide your reason to cancel this order");
  expect(statusOf(orderOf(1004))).toBe(status.accepted);

  // Injected without `lasts`, so it spoils one request and the next attempt gets through.
  platform.backend.inject("POST /customer/order/cancel", {
    status: 422,
    body: { message: "The pan is hot already" },
  });
  fireEvent.changeText(sheet, " Not hungry ");
  fireEvent.press(screen.getByRole("button", { name: "Cancel now" }));
  await screen.findByText("The pan is hot already");
  // The reason is still there for another try.
  fireEvent.press(await screen.findByRole("button", { name: "Cancel now" }));
  await screen.findByText("Your order is cancelled.");
  // `findLast` picks the successful attempt, not the refused one. The spaces around the reason are
  // expected in the body: the check for blanks doesn't trim what is sent.
  expect(
    platform.backend.received.findLast(({ route }) => route.endsWith("/cancel"))?.body,
  ).toEqual({ cancel_reason: " Not hungry ", order_id: 1004 });
  expect(statusOf(orderOf(1004))).toBe(status.cancelled);
  await screen.findByText("Cancelled");
});

test("an order that was cancelled without an answer counts as cancelled", async () => {
  await show(1004);
  fireEvent.press(await screen.findByRole("button", { name: "Cancel" }));
  fireEvent.changeText(await screen.findByLabelText("Reason"), "Not hungry");
  // Together with the fault below this plays a cancellation that went through while its answer got
  // lost. It has to be in the log before the button is pressed, so that the app can find the order
  // cancelled.
  reach(1004, status.cancelled);
  platform.backend.inject("POST /customer/order/cancel", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Cancel now" }));
  fireEvent.press(await screen.findByRole("button", { name: "OK" }));
  expect(toastStore.get()).toBeUndefined();
});

test("what has happened so far stays open until it is known", async () => {
  // The empty function is there for the compiler, which can't tell that a promise runs its
  // callback at once and so assigns `answer` before it is called.
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("GET /customer/order/tracking/1004", { until });
  await show(1004);
  await screen.findByText("Order placed");
  expect(screen.queryByText("Delivered")).toBeNull();
  answer();
  await screen.findByText("Delivered");
});

test("an order that can't be loaded offers to try again", async () => {
  // `lasts` keeps the fault up for repeated requests until `lift` removes it, so the retry is the
  // first one that can succeed.
  const lift = platform.backend.inject(`GET ${detail}/1003`, { odd: "page", lasts: true });
  await show(1003);
  const retry = await screen.findByRole("button", { name: "Retry" });
  lift();
  fireEvent.press(retry);
  await screen.findByText("How to pick up your order");
  expect(screen.getByText("Ready for pickup")).toBeTruthy();
  // The button may go a little later than the content appears, hence the wait.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Retry" })).toBeNull());
});
