/*
 * Runs the checkout's first step against a fake backend and checks it from outside: by what is on
 * the screen, what the last estimate request carried, what the cart holds and which route follows.
 * Each test starts with show, which signs in, fills a cart and renders the screen. Waiting for the
 * proceed button doubles as waiting for a price, so many tests call goOn without pressing
 * anything. Injected answers replace the backend's own for one route, and have to be in place
 * before the request they are meant for.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";
import { AppStore } from "@/core/store";
import type { DeliveryAddress } from "@/core/store/records";

import { fillCart } from "../../../jest/fillCart";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import StoreCheckoutScreen from "./StoreCheckoutScreen";

const platform = withBackend();

/**
 * Reads the store anew on each call, so an assertion sees the cart as it is then and not a copy
 * from the start of the test.
 */
const cart = () => AppStore.getState().cart;
/**
 * The newest estimate request, since each change may price the order again. It is undefined until
 * one was sent, which fails toMatchObject and so lets waitFor try again.
 */
const sent = () =>
  platform.backend.received.findLast(({ route }) => route === "POST /customer/order/estimate")
    ?.body as Record<string, unknown>;
/**
 * Finds the button without pressing it. The name can be replaced because the label changes when a
 * time has to be chosen first.
 */
const goOn = (name = /proceed to pay/i) => screen.findByRole("button", { name });
/**
 * Waits for the payment step to be the current route and hands out its params, which are what the
 * first step passes on.
 */
const paid = () =>
  waitFor(() => {
    const route = navigationRef.getCurrentRoute();
    expect(route?.name).toBe("StoreCheckoutPaymentScreen");
    return route?.params as Record<string, unknown>;
  });

/**
 * The cart is filled before rendering because the screen prices what it finds there. The items are
 * returned so that a test can compare their ids with those sent.
 */
async function show(wishes: Parameters<typeof fillCart>[1] = {}) {
  await platform.signIn();
  const { store, serviceId, items } = fillCart(platform.backend, wishes);
  renderScreen("StoreCheckoutScreen", StoreCheckoutScreen, { store, serviceId });
  return items;
}

test("an order goes on with its address, options and note", async () => {
  const [item] = await show();
  fireEvent.press(await screen.findByRole("radio", { name: /Leave it at the door/ }));
  fireEvent.changeText(screen.getByLabelText("Delivery instructions"), "Blue gate");
  fireEvent.press(screen.getByRole("checkbox", { name: /utensils/ }));
  fireEvent.press(await goOn());
  expect(await paid()).toMatchObject({
    deliveryOption: { id: 2 },
    deliveryInstruction: "Blue gate",
    utensil: false,
    isSchedule: false,
    deliveryAddress: { user_addr_id: 1 },
  });
  expect(sent()).toMatchObject({
    delivery_address_id: 1,
    payment_option: "Cash",
    items: [{ id: item?.id, qty: 2 }],
  });
});

// Choosing a row is enough: no button is pressed between the choice and the new estimate. Address
// 2 must end up both in the request and in the cart.
test("another address is priced at once, and is the cart's too", async () => {
  await show({ hasAddress: false });
  expect(await screen.findByText("Please select an address")).toBeVisible();
  fireEvent.press(await screen.findByRole("radio", { name: /^WORK/ }));
  await goOn();
  expect(cart().deliveryAddress?.user_addr_id).toBe(2);
  expect(sent()).toMatchObject({ delivery_address_id: 2 });
});

// The strings "0.00" and "0" are truthy in JavaScript, so a plain truth check on the amount would
// print rows for VAT and Discount. The empty string covers a fee that is sent without a value.
test("the bill names what costs something, also where the server writes its zeros out", async () => {
  const data = { total: "5.00", sub_total: "5.00", tax: "0.00", discount: "0", parking_fee: "" };
  const answer = { status: 200, body: { data }, lasts: true } as const;
  platform.backend.inject("POST /customer/order/estimate", answer);
  await show();
  expect(await screen.findByText("Subtotal")).toBeVisible();
  for (const name of ["VAT", "Discount", "Parking Fee"])
    expect(screen.queryByText(name)).toBeNull();
});

test("an edited address is priced and delivered at its new place", async () => {
  await show();
  await goOn();
  fireEvent.press(screen.getByRole("button", { name: "Edit HOME" }));
  const { address, onCallback } = navigationRef.getCurrentRoute()!.params as {
    address: DeliveryAddress;
    onCallback(answer: { address: DeliveryAddress }): void;
  };
  // Stands in for the address form by calling the callback it was given. The id stays 1 and just
  // the latitude changes, so the new price must follow from the place and not from another id. The
  // call comes from outside an event, hence act.
  act(() => onCallback({ address: { ...address, latitude: 11.57 } }));
  await waitFor(() => expect(sent()).toMatchObject({ delivery_address_id: 1, latitude: 11.57 }));
  expect(cart().deliveryAddress?.latitude).toBe(11.57);
});

test("the place that an order goes to always shows", async () => {
  const address = (user_addr_id: number, address_type: string) => ({
    user_addr_id,
    address_type,
    address: address_type,
    valid: true,
    latitude: 11.55,
    longitude: 104.92,
  });
  const book = (special: object[]) => ({
    status: 200 as const,
    // Whoever has no home may get an empty one.
    body: { data: { home: {}, others: [] }, special_delivery_address: special },
  });
  // Here validity comes as the string "0", which is truthy, while the other address has a boolean.
  // The row must still be disabled.
  const far = { ...address(2, "Ward 9"), valid: "0" };
  platform.backend.inject("GET /customer/delivery/address", book([address(1, "Ward 3"), far]));
  await show();
  expect(await screen.findByRole("radio", { name: /Ward 3/ })).toBeChecked();
  expect(screen.getByRole("radio", { name: /Ward 9/ })).toBeDisabled();
  // Another store may not offer it.
  platform.backend.inject("GET /customer/delivery/address", book([]));
  // The book now holds an empty home and no special addresses, yet a checked row is expected,
  // because the cart still has its address. The count of edit buttons makes sure that the empty
  // home adds no second row.
  await queryClient.refetchQueries({ queryKey: ["queryCheckoutAddress"] });
  expect(await screen.findByRole("radio", { name: /Home/ })).toBeChecked();
  expect(screen.getAllByRole("button", { name: /^Edit/ })).toHaveLength(1);
});

test("a closed store takes the order for a time", async () => {
  await show({ storeId: 19 });
  fireEvent.press(await goOn(/schedule/i));
  fireEvent.press(await screen.findByRole("radio", { name: /^07:30 AM/ }));
  fireEvent.press(screen.getByRole("button", { name: "Set Schedule" }));
  // The pattern is anchored at the start, so it matches the plain label that replaces the
  // scheduling one after a time is set.
  fireEvent.press(await goOn(/^proceed to pay/i));
  expect(await paid()).toMatchObject({ isSchedule: true });
  expect(sent().scheduled_at).toMatch(/ 07:30:00$/);
});

test("a store that takes no orders for later says that it is closed", async () => {
  await show({ storeId: 7 });
  expect(await screen.findByText("The store is closed")).toBeVisible();
  expect(screen.queryByRole("button", { name: /proceed/i })).toBeNull();
});

// Differs from the closed store above in that setting the time leads straight to payment, with no
// second press.
test("what is made to order goes on by itself once its time is chosen", async () => {
  await show({ storeId: 8 });
  expect(await screen.findByText("Cakes are baked to order.")).toBeVisible();
  fireEvent.press(await goOn(/schedule/i));
  fireEvent.press(await screen.findByRole("button", { name: "Set Schedule" }));
  expect(await paid()).toMatchObject({ isSchedule: true });
  expect(cart().deliveryTime).toBeGreaterThan(Date.now());
});

test("whoever collects the order needs no address", async () => {
  await show({ method: "pickup", hasAddress: false });
  expect(await screen.findByRole("button", { name: "Pick up later" })).toBeEnabled();
  expect(screen.queryByText("Delivery Address")).toBeNull();
  fireEvent.press(await goOn());
  await paid();
});

test("the age is asked for once, and again when the person tries again", async () => {
  const alert = jest.spyOn(Alert, "alert");
  // Waits for an exact number of alerts, so one question too many fails as well. Buttons are
  // picked by index: 0 is the first and -1 the last, which is the one that confirms the age.
  const answer = async (call: number, button: number) => {
    await waitFor(() => expect(alert).toHaveBeenCalledTimes(call));
    const [title, , buttons] = alert.mock.calls[call - 1]!;
    expect(title).toMatch(/18/);
    act(() => buttons?.at(button)?.onPress?.());
  };
  await show({ isRestricted: true });
  await answer(1, 0);
  // The price is asked for once more by itself.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Retry" })).toBeNull());
  fireEvent.press(await screen.findByRole("button", { name: "Retry" }));
  await answer(2, -1);
  await goOn();
  expect(sent().is_verify_age).toBe(true);
});

test("free items are chosen, and travel on", async () => {
  await show({ storeId: 9, count: 4 });
  fireEvent.press(await screen.findByRole("checkbox", { name: /Iced tea/ }));
  fireEvent.press(screen.getByRole("button", { name: "Yes" }));
  fireEvent.press(await goOn());
  expect(await paid()).toMatchObject({ taken_free_items: [2] });
});

// The server's ids come as strings here, while the cart's lines may use another type, so matching
// a shortage to its line must not depend on the type.
test("a shortage shows at its line, and the order can be mended there", async () => {
  const [item] = await show({ count: 2 });
  await goOn();
  const data = [{ id: String(item?.id), stock: 1 }];
  const soldOut = {
    status: 422,
    body: { message: "Stock not available", errors: { data } },
  } as const;
  // Injected after the first price has arrived, so that the shortage answers the request caused by
  // pressing Increase.
  platform.backend.inject("POST /customer/order/estimate", soldOut);
  const press = (name: string) => fireEvent.press(screen.getAllByRole("button", { name })[0]!);
  press("Increase");
  expect(await screen.findByText("Only 1 available")).toBeVisible();
  expect(await screen.findByText("Out of stock")).toBeVisible();
  press("Decrease");

  // Meanwhile somebody else buys, which only the payment step is told.
  fireEvent.press(await goOn());
  await paid();
  // Set up while the payment step is open. Going back must then show the shortage at the line,
  // though nothing was changed on this screen.
  platform.backend.inject("POST /customer/order/estimate", soldOut);
  act(() => navigationRef.goBack());
  expect(await screen.findByText("Only 1 available")).toBeVisible();
});

test("a checkout that is still open takes another store's order, and one that is repeated", async () => {
  await show();
  await goOn();
  const { store, serviceId } = fillCart(platform.backend, { storeId: 3 });
  // Navigates to a route that is already open, which changes its params. The second time the store
  // stays the same and just the past order's id is new, and the note must still be taken over.
  act(() => navigationRef.navigate("StoreCheckoutScreen", { store, serviceId }));
  await waitFor(() => expect(sent()).toMatchObject({ company_id: 3 }));
  await goOn();
  const again = { originOrderId: 1006, delivery_instruction: "Blue gate" };
  act(() => navigationRef.navigate("StoreCheckoutScreen", { store, serviceId, ...again }));
  expect(await screen.findByDisplayValue("Blue gate")).toBeVisible();
});

test("the last line leaves an empty cart", async () => {
  await show({ quantity: 1 });
  fireEvent.press(await screen.findByRole("button", { name: "Remove" }));
  expect(await screen.findByRole("button", { name: "Start Ordering" })).toBeVisible();
});
