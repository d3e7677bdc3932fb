/*
 * Runs the checkout of a cart with several stores against a simulated backend and follows it to
 * the payment route. The helper show signs in, fills the cart and renders the screen; goOn waits
 * for the bar's button. The tests then look at the params the payment route was opened with, at
 * the body of the last estimate request, or at the screen itself. Where a test needs a particular
 * estimate, it injects one under the route that the helpers also search for.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store";
import type { CartItemEntry } from "@/core/store/cart";
import { addItemToCard, removeItemVariantByID, setCloudServiceId } from "@/core/store/CartActions";
import type { DeliveryAddress } from "@/core/store/records";

import { hour } from "../../../../backend/Clock";
import { fillCart } from "../../../../jest/fillCart";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import CloudGroupDetailScreen from "../group/CloudGroupDetailScreen";
import CloudCheckoutScreen from "./CloudCheckoutScreen";

const platform = withBackend();
const estimate = "POST /customer/order/cloudkitchen/estimate";
const cloud = { id: 1, title: "Street 278 Kitchens", max_stores: 3 };

/**
 * A function, so that each call reads the store as it is then and not as it was when the file was
 * loaded.
 */
const cart = () => AppStore.getState().cart;
/**
 * The body of the latest estimate request. It is undefined as long as none was sent, which fails a
 * match and so makes waitFor try again.
 */
const sent = () =>
  platform.backend.received.findLast(({ route }) => route === estimate)?.body as Record<
    string,
    unknown
  >;
/**
 * While an estimate is loading the bar has no button, so finding it also means that the estimate
 * has arrived.
 */
const goOn = (name = /^proceed to pay/i) => screen.findByRole("button", { name });
const paid = () =>
  waitFor(() => {
    // The expectation throws until the payment route is on top, and waitFor repeats it. Only then
    // are the params handed back.
    const route = navigationRef.getCurrentRoute();
    expect(route?.name).toBe("CloudCheckoutPaymentScreen");
    return route?.params as Record<string, unknown>;
  });

/**
 * The cart is filled before the render, so that the screen opens with its stores and not as an
 * empty cart.
 */
async function show(stores: Parameters<typeof fillCart>[1][]) {
  await platform.signIn();
  AppStore.dispatch(setCloudServiceId({ cloudServiceId: 23 }));
  for (const wishes of stores) fillCart(platform.backend, { cloud, ...wishes });
  renderScreen("CloudCheckoutScreen", CloudCheckoutScreen, undefined);
}

test("the dishes of two kitchens go on as one order", async () => {
  await show([{ storeId: 1 }, { storeId: 2 }]);
  fireEvent.press(await screen.findByRole("radio", { name: /Leave it at the door/ }));
  fireEvent.press(await goOn());
  expect(await paid()).toMatchObject({
    title: "Street 278 Kitchens",
    deliveryOption: { id: 2 },
    freeItems: {},
    tempStoreFreeItems: {},
  });
  // toMatchObject compares arrays by length too: exactly two orders, in this sequence.
  expect(sent()).toMatchObject({
    group_id: 1,
    service_id: 23,
    delivery_address_id: 1,
    orders: [{ company_id: 1 }, { company_id: 2 }],
  });
});

test("free items are chosen by store, once, and asked for again after a no", async () => {
  await show([
    { storeId: 1, count: 2 },
    { storeId: 49, count: 4 },
  ]);
  // Declining takes nothing, and useCloudCheckFreeItem then orders an empty list for each store
  // with an offer: { 49: [] }.
  fireEvent.press(await screen.findByRole("button", { name: "No" }));
  fireEvent.press(await goOn());
  expect(await paid()).toMatchObject({ freeItems: { 49: [] } });
  const estimates = () => platform.backend.received.filter(({ route }) => route === estimate);
  // Counted before the clock moves, so that a request made after the return can be told from the
  // earlier ones.
  const before = estimates().length;
  platform.backend.clock.advance(12 * hour);
  act(() => navigationRef.goBack());
  await waitFor(() => expect(estimates().length).toBeGreaterThan(before));
  // Other times to choose from are no new question.
  await goOn();
  // goOn has waited for the new estimate. A question is made of the offers and the totals, so
  // changed times alone don't bring it back.
  expect(screen.queryByRole("button", { name: "No" })).toBeNull();

  // One more dish changes the total and with it the question, so the earlier no doesn't cover it
  // any longer.
  fireEvent.press(screen.getAllByRole("button", { name: "Increase" })[0]!);
  fireEvent.press(await screen.findByRole("checkbox", { name: /Iced tea/ }));
  fireEvent.press(screen.getByRole("button", { name: "Yes" }));
  fireEvent.press(await goOn());
  expect(await paid()).toMatchObject({ freeItems: { 49: [{ item: { id: 2 } }] } });
});

test("what is added by itself is asked about once", async () => {
  await show([{ storeId: 1 }, { storeId: 2 }]);
  // Waits for the backend's own estimate first, so that the injected one answers only what is
  // asked from here on.
  await goOn();
  const item = { id: 7, name_en: "Soup", qty: 1, price: "0" };
  const offer = { free_promotion_id: 1, free_promotion_title: "Gift", item };
  // The ids are texts here, unlike the storeId the cart was filled with; the offer is still found,
  // because sameId compares them.
  const orders = [{ company_id: "2", service_id: "1", free_item_promotion: [offer] }];
  const data = { total: 5, auto_add_free_item: true, orders };
  platform.backend.inject(estimate, { status: 200, body: { data }, lasts: true });
  const increase = () => fireEvent.press(screen.getAllByRole("button", { name: "Increase" })[0]!);
  increase();
  // With auto_add_free_item, a no is kept as an answer that takes the offers. The second increase
  // brings the same offers, so the answer still counts and nothing is asked.
  fireEvent.press(await screen.findByRole("button", { name: "No" }));
  increase();
  fireEvent.press(await goOn());
  expect(await paid()).toMatchObject({ freeItems: { 2: [offer] } });
});

test("whoever orders a cake chooses its time on the way", async () => {
  await show([{ storeId: 1 }, { storeId: 8 }]);
  fireEvent.press(await goOn(/^schedule/i));
  const times = await screen.findAllByRole("radio", { name: /AM|PM/ });
  expect(times).toHaveLength(19);
  fireEvent.press(times[2]!);
  // The picker is rendered after the bar, so the last button of this name is the picker's own.
  fireEvent.press(screen.getAllByRole("button", { name: /^proceed to pay/i }).at(-1)!);
  await paid();
  expect(new Date(cart().deliveryTime!).getHours()).toBe(10);
});

test("a closed kitchen takes orders for later, or says that it takes none", async () => {
  await show([{ storeId: 1 }, { storeId: 19 }]);
  await goOn(/^schedule/i);
  // The schedules offer no time in either round: first there are none, then the only one is
  // excepted over its whole length, from 1 to 3,600,000.
  const day = { title: "Today", min: 1, max: 3_600_000 };
  for (const schedules of [[], [{ ...day, except_time: [day] }]]) {
    platform.backend.inject(estimate, { status: 200, body: { data: { total: 5, schedules } } });
    fireEvent.press(screen.getAllByRole("button", { name: "Increase" })[0]!);
    // The message of the first round is still on the screen when the second begins. It has to go
    // before its return can count as the answer to the new estimate.
    await waitFor(() => expect(screen.queryByText("The store is closed")).toBeNull());
    expect(await screen.findByText("The store is closed")).toBeVisible();
  }
});

test("a kitchen that has opened since its dishes were chosen takes the order at once", async () => {
  await platform.signIn();
  const { store, serviceId, items } = fillCart(platform.backend, { cloud, storeId: 1 });
  const closed = { ...store, store_open: false };
  const dish = { id: items[0]!.id, price: 1 };
  // Adding a dish with a closed record of the store leaves the cart believing that the kitchen is
  // closed.
  AppStore.dispatch(addItemToCard({ cloud, serviceId, store: closed, item: dish, quantity: 1 }));
  fillCart(platform.backend, { cloud, storeId: 2 });
  // The menu screen is opened and left again before the checkout, as the cart learns there that
  // the kitchen is open.
  const menus = renderScreen("CloudGroupDetailScreen", CloudGroupDetailScreen, { cloud_id: 1 });
  await screen.findByText("Sreymom Noodle House");
  menus.unmount();
  renderScreen("CloudCheckoutScreen", CloudCheckoutScreen, undefined);
  // A kitchen still held to be closed would give a button that starts with "schedule", which goOn
  // doesn't find by default.
  expect(await goOn()).toBeEnabled();
});

test("what a server writes as texts means the same: a no, and a time", async () => {
  const offer = { free_promotion_id: "1", item: { id: "7", name_en: "Soup" } };
  // Epoch milliseconds as texts, for 10 and 12 o'clock local time.
  const [min, max] = [10, 12].map((hour) => String(new Date(2027, 5, 16, hour).getTime()));
  // The text "0" is truthy in JavaScript, so these flags would mean yes if they were used unread.
  const data = {
    total: "5",
    required_pre_order: "0",
    auto_add_free_item: "0",
    orders: [{ company_id: "1", service_id: "1", free_item_promotion: [offer] }],
    schedules: [{ title: "Wednesday", isToday: "0", min, max, except_time: [], stepMn: "60" }],
  };
  platform.backend.inject(estimate, { status: 200, body: { data }, lasts: true });
  await show([{ storeId: 1 }, { storeId: 19 }]);
  fireEvent.press(await screen.findByRole("button", { name: "No" }));
  fireEvent.press(await goOn(/^schedule/i));
  // A step of 60 from 10 to 12 o'clock gives 10, 11 and 12: three times, with the last one
  // included.
  expect(await screen.findAllByRole("radio", { name: /AM|PM/ })).toHaveLength(3);
});

test("an edited address is ordered to at its new place, and another one stays unchosen", async () => {
  await show([{ storeId: 1 }, { storeId: 2 }]);
  await goOn();
  for (const [name, latitude] of [
    ["Edit HOME", 11.57],
    ["Edit WORK", 11.58],
  ] as const) {
    fireEvent.press(screen.getByRole("button", { name }));
    // The test plays the part of the edit screen: it takes the address and the callback from the
    // route's params and answers with a moved latitude.
    const { address, onCallback } = navigationRef.getCurrentRoute()!.params as {
      address: DeliveryAddress;
      onCallback(answer: { address: DeliveryAddress }): void;
    };
    act(() => onCallback({ address: { ...address, latitude } }));
    act(() => navigationRef.goBack());
  }
  // WORK was edited last, yet the request still names address 1 with the latitude given to HOME.
  // Editing an address that isn't selected doesn't select it.
  await waitFor(() => expect(sent()).toMatchObject({ delivery_address_id: 1, latitude: 11.57 }));
});

test("with one store left, the checkout goes, and not what was opened above it", async () => {
  await show([{ storeId: 1 }, { storeId: 2, quantity: 1 }]);
  await goOn();
  const open = ["HomeScreen", "CloudCheckoutScreen", "CloudManageCartScreen"] as const;
  // The cart screen lies on top of the checkout, so simply going back would remove the wrong one
  // of the two.
  act(() => navigationRef.reset({ index: 2, routes: open.map((name) => ({ name })) }));
  const { store, items } = cart().stores[2]!;
  const [{ item, variant }] = Object.values(items) as [CartItemEntry];
  const [variantId] = Object.keys(variant) as [string];
  const line = { cloud, store, itemId: item.id, variantId, quantity: 1 };
  // Store 2 was filled with a quantity of 1, so removing one empties it and leaves a single store
  // in the cart.
  act(() => void AppStore.dispatch(removeItemVariantByID(line)));
  await waitFor(() =>
    expect(navigationRef.getRootState()!.routes.map(({ name }) => name)).toEqual([
      "HomeScreen",
      "CloudManageCartScreen",
    ]),
  );
});
