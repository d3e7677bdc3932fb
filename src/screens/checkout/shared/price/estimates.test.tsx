import { NavigationContext } from "@react-navigation/native";
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";

import { queryClient } from "@/core/queryClient";
import { AppStore } from "@/core/store";
import * as CartActions from "@/core/store/CartActions";
import {
  takenFreeItems,
  useCartEstimationByCloud,
} from "@/screens/cloud/checkout/useCartEstimationByCloud";
import { StoreApi } from "@/screens/store/shared/StoreApi";

import { withBackend } from "../../../../../jest/withBackend";
import { useCartEstimationByStoreApi } from "./useCartEstimationByStoreApi";

const platform = withBackend();

/**
 * A screen that has the focus: it takes a listener, hands back an unsubscribe function and never
 * sends an event.
 */
const screen = { isFocused: () => true, addListener: () => () => {} } as never;
/**
 * The provider holds the same `AppStore` that `dispatch` below writes to, so a cart change reaches
 * the mounted hooks.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={AppStore}>
    <QueryClientProvider client={queryClient}>
      <NavigationContext value={screen}>{children}</NavigationContext>
    </QueryClientProvider>
  </Provider>
);
/**
 * Inside `act`, mounted hooks have rendered again before the next line runs. `void` drops the
 * action's result, so that `act` gets nothing to await and stays synchronous.
 */
const dispatch = (action: CartActions.CartAction) => act(() => void AppStore.dispatch(action));

const milk = { id: 5, price: 2 };
const store = { store_id: 1 };
const cloud = { id: 3 };
/**
 * Adds two of the milk unless `more` says otherwise; its fields replace the defaults whole.
 */
const put = (more: Partial<CartActions.ItemToAdd> = {}) =>
  dispatch(CartActions.addItemToCard({ serviceId: 1, store, item: milk, quantity: 2, ...more }));
test("a declined free item is told apart from one that nobody was asked about", () => {
  // Store 1 took item 7. Store 2 has an empty list, which alone can't tell "declined" from "not
  // asked yet".
  const [taken, none] = [[{ item: { id: 7 } }], []];
  // Each result is a pair, for store 1 and then store 2.
  const ask = (fetchKey: "checkout" | "checkout-payment", offered: object) =>
    [1, 2].map((id) =>
      takenFreeItems(id, {
        fetchKey,
        freeItems: { 1: taken, 2: none },
        tempFreeItems: offered as never,
      }),
    );
  const both = { 1: taken, 2: taken };
  // With the offer known on the payment step, the empty list of store 2 counts as a refusal and
  // stays `[]`.
  expect(ask("checkout-payment", both)).toEqual([[7], []]);
  // Nothing was offered by store 2, so its empty list becomes `undefined`.
  expect(ask("checkout-payment", { 1: taken })).toEqual([[7], undefined]);
  // On the first step an empty list is no answer yet, even where something is offered.
  expect(ask("checkout", both)).toEqual([[7], undefined]);
  expect(ask("checkout", {})).toEqual([undefined, undefined]);
});

const choices = { apply_wallet: false, payment_option: "Cash", is_verify_age: true } as const;

describe("the estimate of a store's cart", () => {
  const route = "POST /customer/order/estimate";
  // The saved id makes the place known by itself, without the estimate having to allow a current
  // location.
  const home = { user_addr_id: 1, latitude: 11.55, longitude: 104.92 };
  const order = { ...choices, store, service_id: 1, delivery_method: "delivery" } as const;
  type Choices = Partial<Parameters<typeof useCartEstimationByStoreApi>[0]>;
  // Props are laid over `order`, not over those of the former render, so a `rerender` has to
  // repeat the address. The delay of 1 ms matters because React Query's own starts at a second,
  // about as long as `waitFor` waits.
  const estimate = (initialProps: Choices) =>
    renderHook(
      (more: Choices) => useCartEstimationByStoreApi({ ...order, ...more }, { retryDelay: 1 }),
      { wrapper, initialProps },
    );
  const asked = () => platform.backend.received.filter((request) => request.route === route);
  const answer = (total: unknown) => ({ status: 200 as const, body: { data: { total } } });

  test("follows the cart, and lets nobody pay by the price of a former one", async () => {
    platform.backend.inject(route, answer("4.00"));
    put();
    const { result } = estimate({ address: home });
    await waitFor(() => expect(result.current.canProceedToPay).toBe(true));
    expect(result.current.estimation?.total).toBe(4);

    let answerNow = () => {};
    // The promise runs its callback at once, so `answerNow` is set before the request is held back
    // by it.
    const until = new Promise<void>((resolve) => (answerNow = resolve));
    platform.backend.inject(route, { ...answer(6), until });
    put({ quantity: 1 });
    // The second request must be out before the check below, which is about the time between
    // question and answer.
    await waitFor(() => expect(asked()).toHaveLength(2));
    // The former price of 4 still shows as placeholder data, which is what bars paying.
    expect(result.current).toMatchObject({ estimation: { total: 4 }, canProceedToPay: false });
    answerNow();
    await waitFor(() => expect(result.current.canProceedToPay).toBe(true));
    expect(result.current.estimation?.total).toBe(6);
    // Two and then one of the same item make a single line of 3.
    expect(asked()[1]?.body).toMatchObject({ company_id: 1, items: [{ id: 5, qty: 3 }] });
  });

  test("is asked again after a fault, but not after a refusal or for an answer without a price", async () => {
    put();
    const fail = platform.backend.inject(route, { status: 500, lasts: true });
    const { result, rerender } = estimate({ address: home });
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    // The first request and its two retries: 1 + 2 = 3.
    expect(asked()).toHaveLength(3);
    fail();
    platform.backend.inject(route, { status: 422, body: { message: "No such coupon" } });
    rerender({ address: home, coupon_code: "X" });
    await waitFor(() => expect(result.current.errors.http).toBeTruthy());
    // The coupon changes the body and so asks anew, but a 422 isn't retried: 3 + 1 = 4.
    expect(asked()).toHaveLength(4);
    expect(result.current.canProceedToPay).toBe(false);
  });

  test("asks for no tip where nobody brings the order", async () => {
    const tip_predefined = { items: [1] };
    const body = { data: { total: 4, tip_predefined } };
    platform.backend.inject(route, { status: 200, body, lasts: true });
    put();
    const { result, rerender } = estimate({ address: home });
    await waitFor(() => expect(result.current.estimation).toMatchObject({ tip_predefined }));
    rerender({ address: home, delivery_method: "pickup" });
    // The backend still sends the tips; the hook takes them out. Until the pickup answer arrives
    // the former estimate shows, hence the wait.
    await waitFor(() => expect(result.current.estimation?.tip_predefined).toBeNull());
  });

  test("needs a place only for what is delivered", async () => {
    platform.backend.inject(route, { ...answer(4), lasts: true });
    put();
    const { result } = estimate({});
    expect([result.current.isLoading, asked().length]).toEqual([false, 0]);
    // The cart's method decides whether to ask, and the prop whether an address is needed to pay,
    // so both have to say pickup. The first hook is still mounted and now asks too; the lasting
    // answer serves both.
    dispatch(CartActions.setDeliveryMethod("pickup"));
    const pickup = estimate({ delivery_method: "pickup" });
    await waitFor(() => expect(pickup.result.current.canProceedToPay).toBe(true));
  });
});

test("the stores of a Cloud are priced together, with one delivery", async () => {
  await platform.signIn();
  for (const store_id of [1, 2]) {
    const { data } = await StoreApi.findItems(1, { companyId: store_id });
    const rice = data.find(({ name_en }) => name_en === "Steamed rice")!;
    // The shared `cloud` is what ties the two stores' lines together.
    put({ store: { store_id }, item: rice, cloud });
  }
  const address = { user_addr_id: 1, latitude: 11.55, longitude: 104.92 };
  const { result } = renderHook(
    () => useCartEstimationByCloud({ ...choices, address, fetchKey: "checkout" }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.canProceedToPay).toBe(true));
  // Two stores with two portions each give 4 items.
  expect(result.current).toMatchObject({ itemCount: 4, estimation: { sub_total: "2.00" } });
});
