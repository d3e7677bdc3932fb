/*
 * Drives the checkout's payment screen by its roles and labels against a test backend, and judges
 * it by the requests received there, the current route and the cart in the store. `show` signs in,
 * fills a cart and renders, so what must exist beforehand, such as a stored default or an
 * unfinished payment, is set up ahead of it. Refusals and lost answers come from a backend
 * module's `mood` or from `inject`, and have to be set before the request that should meet them.
 * Arriving at OrderTrackingScreen marks a finished order.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { StorageKeys } from "@/core/AppConstants";
import { type AllParams, navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store";
import { setDeliveryTime } from "@/core/store/CartActions";

import giftCards from "../../../backend/gifts/giftCards";
import cards from "../../../backend/payments/paymentCards";
import payments from "../../../backend/payments/payments";
import menus from "../../../backend/stores/menus";
import wallet, { payIntoWallet } from "../../../backend/wallet/wallet";
import { fillCart } from "../../../jest/fillCart";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import { openPaymentOf } from "../payment/shared/run/openPayments";
import { StoreOrderApi } from "../store/shared/StoreOrderApi";
import StoreCheckoutPaymentScreen from "./StoreCheckoutPaymentScreen";

const platform = withBackend();
const checkout = "POST /customer/order/checkout";
const estimate = "POST /customer/order/estimate";

/**
 * Keeps the order of `received`, so tests can tell a first attempt from a second by position, and
 * the latest price request by `at(-1)`.
 */
const bodies = (path: string) =>
  platform.backend.received
    .filter(({ route }) => route === path)
    .map(({ body }) => body as Record<string, unknown>);
const route = () => navigationRef.getCurrentRoute();
const tracked = () => waitFor(() => expect(route()?.name).toBe("OrderTrackingScreen"));
/**
 * `findByRole` waits for the control to appear, so a press may directly follow a render or a
 * change of price.
 */
const press = async (role: "button" | "radio" | "checkbox", name: string | RegExp) =>
  fireEvent.press(await screen.findByRole(role, { name }));
const place = () => press("button", "Place Order Now");

/** Leaves for another screen and returns, which asks for the price again. */
async function comeBack() {
  // Counted before leaving, as earlier estimates are in the list as well. The wait below ends when
  // a new request has arrived, which doesn't yet mean that its answer is on the screen.
  const { length } = bodies(estimate);
  act(() => navigationRef.navigate("WalletTopUpScreen", {} as never));
  act(() => navigationRef.goBack());
  await waitFor(() => expect(bodies(estimate).length).toBeGreaterThan(length));
}

// What one test leaves in storage, such as a default payment method, would otherwise be found by
// the next.
beforeEach(() => AsyncStorage.clear());

type Params = Partial<Parameters<typeof renderScreen<"StoreCheckoutPaymentScreen">>[2]>;

async function show(params: Params = {}, wishes: Parameters<typeof fillCart>[1] = {}) {
  await platform.signIn();
  const { store, serviceId } = fillCart(platform.backend, { count: 2, ...wishes });
  // Read after `fillCart`, so the route carries the address that the cart holds by then.
  const deliveryAddress = AppStore.getState().cart.deliveryAddress;
  renderScreen("StoreCheckoutPaymentScreen", StoreCheckoutPaymentScreen, {
    title: "Store",
    store,
    serviceId,
    deliveryAddress,
    ...params,
  });
}

test("an order in cash says which note the driver changes, and empties the cart", async () => {
  await show({ deliveryInstruction: "Blue gate", deliveryOption: { id: 2 } });
  await screen.findByText("Select a payment method");
  await press("radio", "Cash on Delivery");
  // The comma is a decimal sign here, and has to arrive as the number 10.5.
  fireEvent.changeText(await screen.findByLabelText("Amount in USD"), "10,5");
  await place();
  await tracked();
  expect(bodies(checkout)).toEqual([
    expect.objectContaining({
      payment_option: "Cash",
      change_amount: 10.5,
      tip_amount: "",
      delivery_option_id: 2,
      delivery_instruction: "Blue gate",
      delivery_address_id: 1,
      include_utensil: true,
      is_verify_age: true,
    }),
  ]);
  // `objectContaining` passes over additional keys, so the absence of a time needs a check of its
  // own.
  expect(bodies(checkout)[0]).not.toHaveProperty("scheduled_at");
  expect(AppStore.getState().cart.stores).toEqual({});
});

test("a card pays with its tip, and nothing is ordered twice when that fails", async () => {
  await show();
  platform.backend.state(payments).mood = "refused";
  await press("button", /Chan Sophea/);
  await press("radio", "$ 1");
  await place();
  // The mood may change only after the first payment request has arrived. Changed sooner, it could
  // let that attempt through, and there would be no second one to compare.
  await waitFor(() => expect(bodies("POST /payment-gateways/pay")).toHaveLength(1));
  platform.backend.state(payments).mood = "usual";
  await place();
  await tracked();
  // Two payments but one checkout: the second press pays the order that the first has made, which
  // the equal `order_id` confirms below.
  expect(bodies(checkout)).toHaveLength(1);
  expect(bodies(checkout)[0]).toMatchObject({ tip_amount: "1", payment_type: "ABA_PAY" });
  const [first, second] = bodies("POST /payment-gateways/pay");
  expect(second?.order_id).toBe(first?.order_id);
});

test("a saved card whose flags come as texts can be chosen, and asks for no PIN", async () => {
  // The text "0" is truthy in JavaScript, so a plain check of these flags would take the card for
  // disabled and ask for a PIN.
  Object.assign(platform.backend.state(cards).cards[0]!, { disabled: "0", pin_require: "0" });
  await show();
  await press("button", /Visa/);
  await place();
  await tracked();
  expect(bodies("POST /payment-gateways/pay")).toMatchObject([{ card_type: "aba-card" }]);
});

test("an order that waits to be paid isn't paid at another price than the person reads", async () => {
  const { backend } = platform;
  await show();
  backend.state(payments).mood = "refused";
  await press("button", /Chan Sophea/);
  await place();
  expect(await screen.findByText("Your bank has refused the payment.")).toBeVisible();
  backend.state(payments).mood = "usual";
  // Raises the prices after the first order was made at the old one. `comeBack` then lets the
  // screen learn the new price, so the next press has to make a new order instead of paying the
  // old.
  for (const item of backend.state(menus).menuOf(1).items) item.price += 3;
  await comeBack();
  await place();
  await tracked();
  expect(bodies(checkout)).toHaveLength(2);
  const [first, second] = bodies("POST /payment-gateways/pay");
  expect(second?.order_id).not.toBe(first?.order_id);
});

test("an order that was paid days ago is named, and not taken for today's", async () => {
  const alert = jest.spyOn(Alert, "alert").mockClear();
  await platform.signIn();
  // Recorded before the screen is rendered, as if left over from three days ago: already settled,
  // and with an order id of its own.
  await openPaymentOf("store-checkout").begin({
    draft: "then",
    name: "Mekong Grill",
    price: "$ 5.66",
    began: Date.now() - 3 * 24 * 60 * 60_000,
    stage: "settled",
    made: { id: "1001", lines: [] },
  });
  await show();
  await press("radio", "Cash on Delivery");
  await place();
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // The alert's third argument is its list of buttons, and the second of them is the one that goes
  // on with a new order.
  const [title, text, [, yes] = []] = alert.mock.lastCall!;
  expect([title, text]).toEqual(["Mekong Grill", expect.stringMatching(/^\$ 5\.66/)]);
  expect(route()?.name).toBe("StoreCheckoutPaymentScreen");
  act(() => yes!.onPress!());
  await tracked();
  expect(bodies(checkout)).toHaveLength(1);
  // Today's order must be the one that is tracked, not the old one named in the alert.
  expect(route()?.params).not.toMatchObject({ orderId: "1001" });
});

test("an order that may have gone by wallet is the same in cash, and named by its price", async () => {
  const alert = jest.spyOn(Alert, "alert").mockClear();
  await show();
  await press("radio", /^Wallet/);
  // A 503 leaves open whether the order was made, so the app has to ask before it sends another.
  platform.backend.inject(checkout, { status: 503 });
  await place();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  await press("radio", "Cash on Delivery");
  await place();
  // The change from wallet to cash doesn't make it a new order: the same doubt remains, and the
  // question comes again.
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  const [, text, [no] = []] = alert.mock.lastCall!;
  expect(text).toMatch(/^\$ [1-9].*Try again\?$/s);
  act(() => no!.onPress!());
});

test("a second checkout says that the first is still paying", async () => {
  await platform.signIn();
  // Holding the lock plays the part of another checkout that is still paying. Once it is released,
  // the same button works.
  const unlock = openPaymentOf("store-checkout").lock()!;
  await show();
  await press("radio", "Cash on Delivery");
  await place();
  expect(await screen.findByText(/^Your last payment here isn't finished/)).toBeVisible();
  unlock(false);
  await place();
  await tracked();
  // The press made under the lock has sent nothing, so the one after it is the only checkout.
  expect(bodies(checkout)).toHaveLength(1);
});

test("a gift card still pays its part after the bank has refused the rest", async () => {
  const { backend } = platform;
  // Thirty make the bill larger than the gift card's amount, which leaves a rest for the bank to
  // refuse.
  await show({}, { quantity: 30 });
  // The membership is priced, too.
  await waitFor(() => expect(bodies(estimate).at(-1)).toHaveProperty("vantra_id"));
  await screen.findByText("Select a payment method");
  await press("checkbox", /Happy birthday/);
  await waitFor(() => expect(bodies(estimate).at(-1)).toHaveProperty("prize_id"));
  await screen.findByText("Select a payment method");
  await press("radio", /Online payment/i);
  await press("button", /Chan Sophea/);
  backend.state(payments).mood = "refused";
  await place();
  expect(await screen.findByText("Your bank has refused the payment.")).toBeVisible();
  backend.state(payments).mood = "usual";
  await comeBack();
  expect(await screen.findByRole("checkbox", { name: /Happy birthday/ })).toBeChecked();
  await place();
  await tracked();
  // Coming back asked for the price again, but it hadn't changed, so the order from before the
  // refusal is the one that gets paid.
  expect(bodies(checkout)).toHaveLength(1);

  const card = backend.state(giftCards).cards.of(backend.accounts.all[0]!)[0]!;
  // The card has given its full amount. The cancellation below has to return some of it, which
  // shows that its part was tied to this very order.
  expect(card.used).toBe(card.amount);
  const { orderId: order_id } = route()!.params as AllParams["OrderTrackingScreen"];
  await StoreOrderApi.cancelOrder({ order_id, cancel_reason: "Too late" });
  expect(card.used).toBeLessThan(card.amount);
});

test("money put into the wallet in the middle can pay the order", async () => {
  const { backend } = platform;
  const account = backend.accounts.all[0]!;
  // Without any movements the wallet has nothing to pay with, so it isn't offered at first.
  backend.state(wallet).movements.of(account).length = 0;
  await show();
  // Cash on the screen means that the methods have loaded. Without this wait, the missing wallet
  // could just be early.
  await screen.findByRole("radio", { name: /Cash on Delivery/ });
  expect(screen.queryByRole("radio", { name: /^Wallet/ })).toBeNull();
  act(() => navigationRef.navigate("WalletTopUpScreen", {} as never));
  payIntoWallet(backend, account, 20, { en: "Top-up", km: "បញ្ចូលប្រាក់" });
  act(() => navigationRef.goBack());
  await press("radio", /^Wallet/);
});

test("an order whose answer is lost is not placed again without a look", async () => {
  const alert = jest.spyOn(Alert, "alert").mockClear();
  await show();
  await press("radio", "Cash on Delivery");
  // The checkout request reaches the backend, but the app can't read an order from what comes
  // back.
  platform.backend.inject(checkout, { odd: "page" });
  await place();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  act(() => alert.mock.calls[0]?.[2]?.[0]?.onPress?.());
  await place();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  // The second press has only asked: still one checkout until the person agrees in the alert.
  expect(bodies(checkout)).toHaveLength(1);
  act(() => alert.mock.calls[1]?.[2]?.[1]?.onPress?.());
  await tracked();
});

test("a bank that reports late doesn't leave what is paid in the cart", async () => {
  const verify = "POST /payment-gateways/verify";
  await show();
  await press("radio", /Online payment/i);
  await press("button", /Mekong Pay/);
  await press("button", /proceed to pay/i);
  await waitFor(() => expect(route()?.name).toBe("OnlinePaymentScreen"));
  // The payment screen gets its callbacks as route params. The test calls them itself, in the
  // place of the bank's page: opened with a transaction, then closed while the first check still
  // answers 422.
  const { onOpen, onClose } = route()!.params as AllParams["OnlinePaymentScreen"];
  platform.backend.inject(verify, { status: 422, body: { message: "Not paid yet" } });
  onOpen?.(Promise.resolve({ data: { tran_id: "late" } }));
  act(() => navigationRef.goBack());
  onClose?.(true);
  expect(await screen.findByText(/^Your payment isn't confirmed yet/)).toBeVisible();

  // From here on the check succeeds. The press in cash has to notice this first, and lead to the
  // paid order instead of placing another.
  platform.backend.inject(verify, { status: 200, body: { data: {} } });
  await press("radio", "Cash on Delivery");
  await place();
  await tracked();
  // The online order is the only one, although cash was chosen at the end, and its items have left
  // the cart.
  expect(bodies(checkout)).toHaveLength(1);
  expect(AppStore.getState().cart.stores).toEqual({});
});

test("a refused method leaves every other choice, and none can be ordered with it", async () => {
  const data = { type: "card", data: { id: 1 } };
  // Stored before the screen opens, so a method is already chosen and the order button appears
  // without a press.
  await AsyncStorage.setItem(StorageKeys.DEFAULT_Payment, JSON.stringify(data));
  await show();
  await screen.findByRole("button", { name: "Place Order Now" });
  // Injected only after the first price has arrived, so that the refusal meets the estimate for
  // cash and not the one for the stored card.
  platform.backend.inject(estimate, { status: 422, body: { message: "Not this one" } });
  await press("radio", "Cash on Delivery");
  expect(await screen.findAllByText("Not this one")).not.toHaveLength(0);
  expect(screen.queryByRole("button", { name: "Place Order Now" })).toBeNull();
  await press("radio", /^Wallet/);
  await place();
  await tracked();
  // A wallet order still says "Cash" as its `payment_option`, and `apply_wallet` is what sets it
  // apart.
  expect(bodies(checkout)[0]).toMatchObject({ apply_wallet: true, payment_option: "Cash" });
});

test("a coupon that the order refuses goes, and nothing else", async () => {
  await show();
  await press("radio", "Cash on Delivery");
  // Not while the price is on its way.
  await screen.findByRole("button", { name: "Place Order Now" });
  await press("button", /Apply Coupon Code/);
  // The first look-up of the coupon breaks off. Changing the text and typing it again below starts
  // another, which succeeds.
  platform.backend.inject("GET /customer/coupon/welcome/service/1/store/1", { hangUp: true });
  const field = await screen.findByPlaceholderText("Enter Coupon Code");
  fireEvent.changeText(field, " welcome");
  await screen.findByText("No internet access");
  fireEvent.changeText(field, " welcom");
  fireEvent.changeText(field, " welcome");
  await waitFor(() => expect(screen.getAllByText("Use Now")).toHaveLength(1));
  platform.backend.inject(estimate, { status: 422, body: { message: "WELCOME has expired" } });
  fireEvent.press(screen.getByText("Use Now"));
  // Two estimates follow the press: one with the coupon, which is refused, and one without it,
  // which restores the price. Hence `at(-2)` and `at(-1)`.
  await waitFor(() => expect(bodies(estimate).at(-2)?.coupon_code).toBe("WELCOME"));
  expect(bodies(estimate).at(-1)).not.toHaveProperty("coupon_code");
  expect(screen.getByText("WELCOME has expired")).toBeVisible();
  await place();
  await tracked();
});

test("a closed store is told of the time, and refuses to go without one", async () => {
  await show({ isSchedule: true }, { storeId: 19 });
  await press("radio", "Cash on Delivery");
  // This press does send a checkout, which the backend refuses. The order with a time is therefore
  // the second body, read at index 1 below.
  await place();
  expect(await screen.findByText(/The store is closed now/)).toBeVisible();
  const time = Date.now() + 24 * 60 * 60_000;
  act(() => void AppStore.dispatch(setDeliveryTime(time)));
  expect(await screen.findByText("Delivery Time")).toBeVisible();
  await place();
  await tracked();
  expect(bodies(checkout)[1]?.scheduled_at).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
});

test("online shops want the person to agree first", async () => {
  const storeId = 15;
  await show({}, { storeId });
  await press("radio", "Cash on Delivery");
  await place();
  await press("checkbox", "Do not show this message again");
  // Ticking the box isn't consent yet: nothing is ordered before "Confirm".
  expect(bodies(checkout)).toHaveLength(0);
  await press("button", "Confirm");
  await tracked();
  // The wish not to be asked again goes to the service in a request of its own, sent once.
  expect(bodies("POST /customer/stop/notify/confirm/order")).toHaveLength(1);
});
