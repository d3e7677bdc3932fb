/*
 * Renders the orders screen against a simulated backend, signed in first. The tests cover a
 * parcels tab that arrives late, a new request when the orders tab shows again, and orders from
 * before midnight that still show at one in the morning.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { setDeliveryAddress } from "@/core/store/CartActions";
import { dispatch } from "@/core/store/index";

import orderBook from "../../../backend/orders/orders";
import { renderScreen } from "../../../jest/renderScreen";
import { shiftDate } from "../../../jest/shiftDate";
import { withBackend } from "../../../jest/withBackend";
import OrdersMainScreen from "./OrdersMainScreen";

const platform = withBackend();
const services = "GET /customer/service/list";

const selected = () => screen.getByRole("tab", { selected: true });

test("parcels join the tabs when the menu has them, and are chosen then if they were asked for", async () => {
  await platform.signIn();
  // Becomes the promise's resolve function, so the test decides when the list of services is
  // answered.
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject(services, { until });
  dispatch(setDeliveryAddress({ latitude: 11.55, longitude: 104.92 }));
  renderScreen("OrdersMainScreen", OrdersMainScreen as never, { initialTabKey: "express" });

  // Nobody waits for the menu to see their orders.
  await screen.findByText("Mekong Grill");
  // Orders, taxi and e-ticket. The express tab that was asked for isn't there yet, so the first
  // one is selected.
  expect(screen.getAllByRole("tab")).toHaveLength(3);
  expect(selected()).toHaveTextContent("Orders");

  // From here the menu can arrive. The wanted key was kept, so the express tab is selected without
  // a press.
  answer();
  await waitFor(() => expect(selected()).toHaveTextContent("Express"));
  fireEvent.press(await screen.findByRole("button", { name: "View All History" }));
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: "AppPortalBrowser",
      params: { params: { screen: "history-list" } },
    }),
  );
});

test("orders are asked for each time they show, also while a driver sees where the person is", async () => {
  await platform.signIn();
  renderScreen("OrdersMainScreen", OrdersMainScreen as never, undefined);
  await screen.findByText("Mekong Grill");
  const asked = () =>
    platform.backend.received.filter(({ route }) => route.endsWith("/order/service/history"));
  // The first showing makes one request; going to the taxi tab and back makes the second.
  expect(asked()).toHaveLength(1);

  fireEvent.press(screen.getByRole("tab", { name: "Taxi" }));
  fireEvent.press(screen.getByRole("tab", { name: "Orders" }));
  await waitFor(() => expect(asked()).toHaveLength(2));
});

test("a late dinner stays among the running orders after midnight", async () => {
  const hour = 3_600_000;
  await platform.signIn();
  const { orders } = platform.backend.state(orderBook);
  // The log goes back 11 hours and the clock 9. With a clock at ten in the morning, an entry of
  // that moment lands at eleven in the evening, two hours before the shifted time.
  for (const { log } of orders) for (const entry of log) entry.at -= 11 * hour;
  const { Date } = globalThis;
  shiftDate(globalThis, -9 * hour); // One o'clock in the morning.
  try {
    renderScreen("OrdersMainScreen", OrdersMainScreen as never, undefined);
    expect(await screen.findByText("Mekong Grill")).toBeTruthy();
  } finally {
    // Puts the saved Date back even when the expectation fails.
    globalThis.Date = Date;
  }
});
