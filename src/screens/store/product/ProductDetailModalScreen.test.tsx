/*
 * Runs the product screen against a mocked backend and the real cart store. Each test opens an
 * item, presses what a person would press, finding it by role and label, and then reads the cart's
 * lines. The cases cover required choices, failed loading, a cart of another store, a changed line
 * and an item without a price.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { AppStore, dispatch } from "@/core/store";
import { addItemToCard, setDeliveryMethod } from "@/core/store/CartActions";
import type { ItemRecord } from "@/core/store/records";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { StoreApi } from "../shared/StoreApi";
import ProductDetailModalScreen from "./ProductDetailModalScreen";

jest.mock("@/platform/WebView", () => ({ WebView: () => null }));

const platform = withBackend();
const store = { store_id: 1, company_name: "Sreymom Noodle House" };

/**
 * Items come from the mocked backend, so their ids and option links fit the answers that it gives
 * later.
 */
const itemsOf = async (companyId: number) => (await StoreApi.findItems(1, { companyId })).data;
/**
 * The extra parameters come last, so a test can add a variantId or replace a default.
 */
const open = (item: ItemRecord, more: object = {}) =>
  renderScreen("ProductDetailModalScreen", ProductDetailModalScreen, {
    item,
    store,
    serviceId: 1,
    ...more,
  });
/**
 * Flattens a store's items and their variants into pairs of key and quantity, such as ["2_9", 1]
 * for item 9 of store 2. A store without a cart gives [].
 */
const linesOf = (storeId: number) =>
  Object.values(AppStore.getState().cart.stores[storeId]?.items ?? {}).flatMap(({ variant }) =>
    Object.entries(variant).map(([key, { quantity }]) => [key, quantity]),
  );
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole("button", { name }));
const choose = (name: string | RegExp, role: "radio" | "checkbox" = "radio") =>
  fireEvent.press(screen.getByRole(role, { name }));

test("the price follows the choices, and what is missing is asked for before one line is added", async () => {
  const [soup] = await itemsOf(1);
  open(soup!);
  await screen.findByRole("button", { name: "Add to Cart | $ 2.50" });
  choose("Large +$1");
  choose(/Meatballs/, "checkbox");
  press("Increase");
  press("Add to Cart | $ 9.50");
  // Lets pending work settle first. Without it the cart could look empty just because the adding
  // hadn't finished.
  await act(async () => {});
  expect(linesOf(1)).toEqual([]);

  choose("Mild");
  press("Add to Cart | $ 9.50");
  // A second press right after the first: the line must still hold 2, not 4.
  press(/Add to Cart/);
  await waitFor(() => expect(linesOf(1)).toEqual([["1_1_101_120:124", 2]]));
});

test("nothing is sold while its choices can't be loaded", async () => {
  const [soup] = await itemsOf(1);
  // The answer has the wrong shape rather than an error status. It must no longer apply when Retry
  // is pressed, as the button is expected then.
  platform.backend.inject("GET /store/item/option/1", { odd: "page" });
  open(soup!);
  await screen.findByRole("alert");
  expect(screen.queryByRole("button", { name: /Add to Cart/ })).toBeNull();
  press("Retry");
  await screen.findByRole("button", { name: /Add to Cart/ });
});

test("another store's cart is given up only with a yes", async () => {
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  // Presses a button of the latest alert by its place in the list: 0 refuses, 1 agrees. It runs in
  // act because the answer may change the cart and the screen.
  const answer = (yes: boolean) =>
    act(async () => alert.mock.lastCall?.[2]?.[yes ? 1 : 0]?.onPress?.());
  const rice = { id: 9, price: 1 };
  // Puts a line of store 2 in the cart first, so that adding from store 1 has to ask.
  dispatch(addItemToCard({ serviceId: 1, store: { store_id: 2 }, item: rice, quantity: 1 }));
  const plain = (await itemsOf(1)).find(({ name_en }) => name_en === "Steamed rice")!;
  open(plain);
  fireEvent.press(await screen.findByRole("button", { name: /Add to Cart/ }));
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  await answer(false);
  // After a no, both carts are as they were.
  expect([linesOf(1), linesOf(2)]).toEqual([[], [["2_9", 1]]]);

  press(/Add to Cart/);
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  await answer(true);
  expect([linesOf(1), linesOf(2)]).toEqual([[[`1_${plain.id}`, 1]], []]);
});

// The line is put in the cart with its option, add-on and Cloud, and the screen is then opened
// with nothing but its variantId, so what survives must come from the cart.
test("a changed line keeps its order's method, its choices and its Cloud", async () => {
  const [soup] = await itemsOf(1);
  const { options, attributes } = await StoreApi.itemOptionsByLink(soup!.item_option_url!);
  const cloud = { id: 3 };
  const line = { serviceId: 1, item: soup!, option: options[1], quantity: 1, cloud };
  const hot = [attributes[0]!.items[1]!];
  dispatch(addItemToCard({ ...line, store, attributes: hot }));
  // Another store's line under the same Cloud. It must still be there after the update, and no
  // question is answered here.
  dispatch(addItemToCard({ ...line, store: { store_id: 2 } }));
  dispatch(setDeliveryMethod("pickup"));

  open(soup!, { variantId: "c-3-1_1_101_121" });
  fireEvent.press(await screen.findByRole("button", { name: "Increase" }));
  press("Update | $ 7.00");
  // The same key with quantity 2 shows that the line was changed in place, not added beside the
  // old one.
  await waitFor(() => expect(linesOf(1)).toEqual([["c-3-1_1_101_121", 2]]));
  expect(AppStore.getState().cart).toMatchObject({ cloud, deliveryMethod: "pickup" });
  expect(linesOf(2)).toHaveLength(1);
});

// The record has an id and a name but no price, so the screen shows its empty state instead of the
// details.
test("an item without a price is not for sale", async () => {
  open({ id: 5, name_en: "Mystery" } as ItemRecord);
  await screen.findByText("No data");
  expect(screen.queryByRole("button", { name: /Add to Cart/ })).toBeNull();
});
