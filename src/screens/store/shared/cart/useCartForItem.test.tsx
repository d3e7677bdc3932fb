/*
 * Checks what `useCartForItem` says of an item against the real `AppStore`, filled through its
 * actions. The steps of a test build on each other: each `put` or dispatch changes the cart that
 * later looks read, so their order can't be changed freely. `look` renders the hook afresh each
 * time, and `clashes` reduces its `conflict` to the names that are set.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";

import { AppStore } from "@/core/store";
import * as CartActions from "@/core/store/CartActions";

import { withBackend } from "../../../../../jest/withBackend";
import { useCartForItem } from "./useCartForItem";

withBackend();

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={AppStore}>{children}</Provider>
);
const dispatch = (action: CartActions.CartAction) => act(() => void AppStore.dispatch(action));

const milk = { id: 5, price: 2 };
const [store, other] = [{ store_id: 1 }, { store_id: 2 }];
const [cloud3, cloud4] = [{ id: 3 }, { id: 4 }];
const put = (more: Partial<CartActions.ItemToAdd> = {}) =>
  dispatch(CartActions.addItemToCard({ serviceId: 1, store, item: milk, quantity: 2, ...more }));
const look = (more: Partial<Parameters<typeof useCartForItem>[0]> = {}) =>
  renderHook(() => useCartForItem({ serviceId: 1, store, item: milk, ...more }), {
    wrapper,
  }).result.current;
const clashes = (more: Parameters<typeof look>[0]) =>
  Object.entries(look(more).conflict).flatMap(([name, isSet]) => (isSet ? name : []));

test("an item can be added as long as there is some, and no more of it than an order may hold", () => {
  put();
  const stock = (amount: number) => ({ ...milk, enabled_stock: true, stock: amount });
  // The cart holds 2, so a stock of 2 or a `max_order` of 2 is used up, a stock of 3 leaves one,
  // and a `max_order` of 0 sets no limit.
  const limits = [stock(2), stock(3), { ...milk, max_order: 2 }, { ...milk, max_order: 0 }, milk];
  expect(limits.map((item) => look({ item }).canIncrement)).toEqual([
    false,
    true,
    false,
    true,
    true,
  ]);
  // An unknown variant falls back to the quantity of the whole item, and a store that isn't in the
  // cart gives 0.
  expect([look({ variantId: "gone" }).quantity, look({ store: other }).quantity]).toEqual([2, 0]);
});

test("whatever an add would take from the cart is told beforehand", () => {
  expect(clashes({ cloud: cloud3 })).toEqual([]);
  put();
  expect(clashes({})).toEqual([]);
  expect(clashes({ store: other })).toEqual(["store"]);
  expect(clashes({ serviceId: 2 })).toEqual(["service"]);
  dispatch(CartActions.setDeliveryMethod("pickup"));
  // A question that names no delivery method counts as "delivery", which differs from the cart's
  // "pickup".
  expect(clashes({})).toEqual(["deliveryMethod"]);
  expect(clashes({ deliveryMethod: "pickup" })).toEqual([]);
  dispatch(CartActions.clearCart());

  put({ cloud: cloud3 });
  // A second store doesn't clash as long as it is added under the cart's own Cloud.
  expect(clashes({ store: other, cloud: cloud3 })).toEqual([]);
  expect(clashes({ cloud: cloud4 })).toEqual(["cloud"]);
  // With a single store in the cart, ordering outside the Cloud drops no other store. The second
  // `put` changes that.
  expect(clashes({})).toEqual([]);
  put({ cloud: cloud3, store: other });
  expect(clashes({})).toEqual(["leavesCloud"]);
});
