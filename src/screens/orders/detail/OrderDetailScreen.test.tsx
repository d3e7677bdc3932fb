/*
 * Tests the order screen through what a person sees and presses, with a backend whose replies can
 * be held back or replaced. The first test follows a re-order through a failure, a second try and
 * the checkout, and then looks into the cart. The second renders the same bill as an order from
 * one store and as a Cloud order, and compares which rows appear. Both sign in before they render.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { setCloudServiceId } from "@/core/store/CartActions";

import orderBook from "../../../../backend/orders/orders";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import type { OrderDetail } from "../shared/OrderDetail";
import OrderDetailScreen from "./OrderDetailScreen";

const platform = withBackend();
/**
 * The id of an order that the test backend's order book must contain.
 */
const past = 1006;

/**
 * A function, so that each call reads the cart as it is at that moment.
 */
const storesInCart = () => Object.values(AppStore.getState().cart.stores);

test("an order is ordered again without its free items, once its store has answered", async () => {
  await platform.signIn();
  const order = platform.backend.state(orderBook).orders.find(({ id }) => id === past)!;
  const [store] = order.parts;
  // Changed before the screen loads the order. This second line must then be absent from the
  // cart's two items at the end.
  store!.lines[1]!.isFree = true;
  const historyItem = { id: past, allow_reorder: true };
  // Set up front to show that a re-order leaves it alone: the last check expects 7 again.
  dispatch(setCloudServiceId({ cloudServiceId: 7 }));
  // The empty function is only a start value. The promise's callback runs at once and puts the
  // real resolve in its place.
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  // Holds back the address list until answer is called, so the second press comes before the
  // addresses are known.
  platform.backend.inject("GET /customer/delivery/address", { until });
  renderScreen("OrderDetailScreen", OrderDetailScreen, { orderId: past, historyItem });

  const path = `GET /customer/store/detail/${store!.store.store_id}`;
  // Meant for the first press only: the second one has to reach the store.
  platform.backend.inject(path, { status: 422, body: { message: "The store has moved" } });
  fireEvent.press(await screen.findByRole("button", { name: "Re-order" }));
  await screen.findByText("The store has moved");
  // A store that fails to answer must leave nothing behind in the cart.
  expect(storesInCart()).toHaveLength(0);

  fireEvent.press(screen.getByRole("button", { name: "Re-order" }));
  // It goes where it went before, also for those who are faster than their addresses.
  answer();
  // The route changes only after several replies, so the check repeats until it holds.
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: "StoreCheckoutScreen",
      params: { originOrderId: past, delivery_instruction: "Blue gate, 2nd floor" },
    }),
  );
  const [entry] = storesInCart();
  expect(Object.values(entry!.items).map(({ item }) => item.name_en)).toEqual([
    "Jasmine rice, 5 kg",
    "Washing-up liquid",
  ]);
  // Address 1 shows that the held-back list was waited for and not skipped.
  expect(AppStore.getState().cart).toMatchObject({
    deliveryAddress: { user_addr_id: 1 },
    cloudServiceId: 7,
  });
});

/**
 * The rows don't follow from the amounts alone. VAT is expected at "0.00", while the surge price
 * of "1.00" must not show up as a row.
 */
const bill = {
  food_price: "10.00",
  tax: "0.00",
  service_charge: "0.00",
  tip_amount: "0.00",
  surge_price: "1.00",
  plan_subtotal: "3.00",
  plan_discount_order: "2.00",
  parking_fee: "0.50",
  collect_from_customer: "8.00",
};
const line = { iMenuItemId: 1, food_name: "Tea", iQty: 1, fPrice: 1, fSubTotal: "1.00" };

// Each case adds its own fields to the common bill. The missing "$ 1.00" covers the free tea's
// subtotal and the surge price together, and the empty cloud_details is enough to select the Cloud
// view.
test.each<[string, Partial<OrderDetail>, shown: string[], hidden: string[]]>([
  [
    "one store",
    { orderDetail: [{ ...line, is_free_item: true }] },
    ["VAT", "Membership Discount (Order)", "$ 2.00", "Parking Fee"],
    ["Service Charge", "Tip the driver", "Surge Price", "Delivery Fee", "$ 1.00"],
  ],
  [
    "a Cloud",
    { cloud_details: [], cloud_pickup_fee: "0.25" },
    ["VAT", "Delivery Fee", "Pickup Fee"],
    ["Parking Fee", "Tip the driver"],
  ],
])("the bill of %s has the rows that apply", async (_, order, shown, hidden) => {
  await platform.signIn();
  // The case comes last in the spread, so its fields win over the common ones.
  const data = { order_id: 7, order_no: "7", ...bill, ...order };
  const answer = { status: 200, body: { data }, lasts: true } as const;
  platform.backend.inject("GET /customer/order/history/detail/7", answer);
  renderScreen("OrderDetailScreen", OrderDetailScreen, { orderId: 7 });
  // Waits for the loaded bill first. On a screen that is still loading, the checks for hidden rows
  // would pass without proving anything.
  await screen.findByText("Total");
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});
