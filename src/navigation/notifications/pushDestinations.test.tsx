/*
 * Feeds push messages to the functions that open their screens and checks where the navigator ends
 * up. Each test starts signed in on the home tab, so an unwanted opening shows as another route.
 * The cancelled orders get special care, because their screen depends on a request during which
 * the person may change.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { Text } from "react-native";

import { navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";
import type { PushMessageData } from "@/core/store/application";
import { OrderApi } from "@/screens/orders/shared/OrderApi";

import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import {
  openPushedChat,
  openPushedOrder,
  openPushedService,
  openPushedSpotlight,
} from "./pushDestinations";

const platform = withBackend();

beforeEach(async () => {
  await platform.signIn();
  renderScreen("HomeTabScreen", () => <Text>Home</Text>, undefined);
  await screen.findByText("Home");
});

type Open = (data: PushMessageData) => boolean;

// Each row gives a message and the route it must lead to. The chat's `extra` arrives as JSON text,
// from which the driver's name and service are read.
test.each<[string, Open, PushMessageData, name: string, params: object]>([
  [
    "an order",
    openPushedOrder,
    { iOrderId: "7", vOrderNo: "A7", event: "StoreAcceptedEvent" },
    "OrderTrackingScreen",
    { orderId: "7", orderNo: "A7", backToHome: true },
  ],
  [
    "a service's page",
    (data) => openPushedService(data, { a: 1 }),
    { service_slug: "superapp-courier" },
    "AppPortalBrowser",
    { params: { a: 1 } },
  ],
  [
    "a spotlight",
    openPushedSpotlight,
    { spotlight_id: "3", service_id: "1" },
    "SpotlightListByIDScreen",
    { title: "", serviceId: "1", spotlight: { id: "3" } },
  ],
  [
    "a driver's chat",
    openPushedChat,
    { channel: "c", extra: '{"sender_name":"Dara","service":"taxi"}' },
    "TripChatScreen",
    { channel: "c", name: "Dara", service: "taxi" },
  ],
])("a message about %s opens it, and no other does", async (_, open, data, name, params) => {
  // A message with nothing but a title belongs to none of them, so each has to refuse it.
  expect(open({ title: "Hello" })).toBe(false);
  act(() => void open(data));
  // Matches loosely: the mini-app's route, for one, also has a `uri` that the table leaves out.
  await waitFor(() => expect(navigationRef.getCurrentRoute()).toMatchObject({ name, params }));
});

// The server's 1 and "0" have to become true and false on the way, since the order's screen opens
// only on a strict `false`, which the text "0" is not.
test.each([
  [1, "ETicketDetailScreen"],
  ["0", "OrderDetailScreen"],
])("a cancelled order with eticket %s opens what is left of it", async (eticket, name) => {
  const route = "GET /customer/order/history/detail/7";
  platform.backend.inject(route, { status: 200, body: { data: { order_id: 7, eticket } } });
  act(() => void openPushedOrder({ order_id: 7, order_no: 8, event: "CancelOrderEvent" }));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(name));
  // The message had the number 7, but the cache is keyed by the text "7", as ids are turned into
  // text first.
  expect(queryClient.getQueryData(["order-detail", "7"])).toMatchObject({ order_id: 7 });
});

test("what one person's message is about never opens for the next one", async () => {
  const route = "GET /customer/order/history/detail/7";
  platform.backend.inject(route, { status: 200, body: { data: { order_id: 7, eticket: 0 } } });
  // The spy still calls the real method; it is there to get hold of the promise.
  const ask = jest.spyOn(OrderApi, "getOrderDetail");
  act(() => void openPushedOrder({ order_id: 7, order_no: 8, event: "CancelOrderEvent" }));
  await act(async () => {
    // The second person signs in while the first one's order is still being fetched. Awaiting that
    // very promise makes sure the answer has arrived before the checks, which would otherwise pass
    // too early.
    await platform.signIn(platform.backend.accounts.all[1]);
    await ask.mock.results[0]!.value;
  });
  expect(navigationRef.getCurrentRoute()?.name).toBe("HomeTabScreen");
  // The order must not end up in the next person's cache either.
  expect(queryClient.getQueryData(["order-detail", "7"])).toBeUndefined();
});
