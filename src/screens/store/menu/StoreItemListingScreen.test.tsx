/*
 * Runs the menu screen against a test backend, through what a customer sees and presses: filling
 * the cart, finding the heart, going to the checkout and recovering from failures. Each test opens
 * the screen with route params and then reads the rendered text, the cart in AppStore or the
 * navigation state. Some fill the cart beforehand or inject a fault into one request. Store 3 has
 * layout one, store 1 layout two and store 2 layout three, so the store's number also picks the
 * layout.
 */
import { act, fireEvent, screen, waitFor, within } from "@testing-library/react-native";
import { Alert } from "react-native";

import { toastStore } from "@/components/overlays/feedback";
import { navigationRef, push } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { addItemToCard } from "@/core/store/CartActions";
import { engage } from "@/core/user/engaged";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { StoreApi } from "../shared/StoreApi";
import StoreItemListingScreen from "./StoreItemListingScreen";

// The web view renders nothing here, so the tests need no native one.
jest.mock("@/platform/WebView", () => ({ WebView: () => null }));

const platform = withBackend();

type Params = Parameters<typeof StoreItemListingScreen>[0]["route"]["params"];
const open = (params: Params) =>
  renderScreen("StoreItemListingScreen", StoreItemListingScreen, params);
/**
 * The cart keeps its stores under their ids, and as object keys these come back as strings.
 */
const storeIds = () => Object.keys(AppStore.getState().cart.stores);
/**
 * Several buttons may share a name, so the first is pressed. The search waits for one to appear
 * and rejects when none does.
 */
const press = async (name: string | RegExp) =>
  fireEvent.press((await screen.findAllByRole("button", { name }))[0]!);
/**
 * Puts an item of store 9 under service 2 into the cart, so both differ from those of the menus
 * opened below.
 */
const fillOther = () =>
  dispatch(
    addItemToCard({
      serviceId: 2,
      store: { store_id: 9, company_name: "Morning Market Fresh" },
      item: { id: 1, price: 1 },
      quantity: 1,
    }),
  );

// One rice costs 0.50, so two make 1.00 and one less makes 0.50. At the last one the button is
// named Remove instead of Decrease, and with it the subtotal goes too.
test.each([
  [3, "one"],
  [1, "two"],
  [2, "three"],
])("the cart fills from the menu of store %d in layout %s", async (storeId) => {
  await platform.signIn();
  open({ storeId, serviceId: 1 });
  await press("Increase Steamed rice");
  await press("Increase Steamed rice");
  await screen.findByText("Subtotal: $ 1.00");
  await press("Decrease Steamed rice");
  await screen.findByText("Subtotal: $ 0.50");
  await press("Remove Steamed rice");
  await waitFor(() => expect(screen.queryByText(/Subtotal/)).toBeNull());
});

// The first demo account likes store 1 for deliveries, and store 6 for both.
test.each([
  [{ storeId: 1 }, true],
  [{ storeId: 6, deliveryMethod: "pickup" }, true],
  [{ store: { store_id: 1, is_favorite: true }, deliveryMethod: "pickup" }, false],
] as const)("a menu that no list led to, %j, finds its heart", async (params, isLiked) => {
  await platform.signIn();
  open({ ...params, serviceId: 1 });
  await screen.findAllByRole("button", { name: /^Increase/ });
  // In the third case the passed record says favourite, but the menu is for pickup, so the heart
  // has to end up unchecked.
  const heart = { name: "Favorites", checked: isLiked };
  // The store's answer may bring another layout.
  await waitFor(() => expect(screen.getByRole("checkbox", heart)).toBeVisible());
});

test("the footer tells whose cart it is, and orders it under its own service", async () => {
  await platform.signIn();
  fillOther();
  open({ storeId: 3, serviceId: 1 });
  const footer = await screen.findByRole("button", { name: /^Order Now/ });
  within(footer).getByText("Morning Market Fresh");
  fireEvent.press(footer);
  // The menu belongs to service 1 and store 3, but the checkout must get service 2 and store 9
  // from the cart.
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: "StoreCheckoutScreen",
    params: { serviceId: 2, store: { store_id: 9 } },
  });
});

test("a store that has opened since the cart was filled takes its order at once", async () => {
  await platform.signIn();
  // The cart's copy says closed, while the backend's answer says open; the checkout must be given
  // the latter.
  const store = { store_id: 3, store_open: false };
  dispatch(addItemToCard({ serviceId: 1, store, item: { id: 1, price: 1 }, quantity: 1 }));
  open({ storeId: 3, serviceId: 1 });
  await press(/^Order Now/);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    params: { store: { store_open: true } },
  });
});

test("back leads from the checkout to the menu that it was opened from, also where it was open below", async () => {
  await platform.signIn();
  fillOther();
  open({ storeId: 3, serviceId: 1 });
  await press(/^Order Now/);
  // The key identifies this very checkout, so the end of the test can tell it from a new one with
  // the same params.
  const { key } = navigationRef.getCurrentRoute()!;
  act(() => navigationRef.navigate("StoreCheckoutPaymentScreen", {} as never));
  act(() => push("StoreItemListingScreen", { storeId: 1, serviceId: 1 }));
  await press(/^Order Now/);
  // Before the second order the stack was menu 3, checkout, payment, menu 1. The checkout has
  // moved to the top with its key, and the payment screen is gone.
  expect(navigationRef.getRootState()?.routes).toMatchObject([
    { params: { storeId: 3 } },
    { params: { storeId: 1 } },
    { key, params: { store: { store_id: 9 } } },
  ]);
});

test("an order that is being paid stays below, to say how that ended", async () => {
  await platform.signIn();
  fillOther();
  open({ storeId: 3, serviceId: 1 });
  await press(/^Order Now/);
  act(() => push("StoreItemListingScreen", { storeId: 1, serviceId: 1 }));
  // From here a purchase counts as under way, so the second order adds a checkout instead of
  // moving the first.
  const endPurchase = engage("purchase");
  await press(/^Order Now/);
  // Ends the purchase before the expectation, so that a failing one doesn't leave it running.
  endPurchase();
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual([
    "StoreItemListingScreen",
    "StoreCheckoutScreen",
    "StoreItemListingScreen",
    "StoreCheckoutScreen",
  ]);
});

test("an item with one way to have it is asked about before another store's cart goes", async () => {
  // The mock presses nothing, so the question stays open until the test answers it.
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  fillOther();
  open({ storeId: 1, serviceId: 1 });
  // The fault lasts until it is lifted. The first press therefore ends in an error toast, and the
  // second gets as far as the question.
  const fault = platform.backend.inject("GET /store/item/option/3", { status: 500, lasts: true });
  await press("Increase Steamed dumplings");
  await waitFor(() => expect(toastStore.get()?.type).toBe("error"));
  fault();
  await press("Increase Steamed dumplings");
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(storeIds()).toEqual(["9"]);
  // The alert's third argument holds its buttons, and the second of them agrees to replace the
  // cart.
  await act(async () => alert.mock.lastCall?.[2]?.[1]?.onPress?.());
  expect(storeIds()).toEqual(["1"]);
});

test("the item that the menu was opened for opens once", async () => {
  const [item] = (await StoreApi.findItems(1, { companyId: 1 })).data;
  open({ storeId: 1, serviceId: 1, item });
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe("ProductDetailModalScreen"),
  );
  act(() => navigationRef.goBack());
  // Leaves 400 ms in which a second opening would show itself.
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(navigationRef.getCurrentRoute()?.name).toBe("StoreItemListingScreen");
});

test("a store that can't be loaded says so, and another one's menu never stands in for it", async () => {
  open({ storeId: 1, serviceId: 1 });
  await screen.findByRole("heading", { name: "Sreymom Noodle House" });
  platform.backend.inject("GET /customer/store/detail/2", { odd: "page" });
  // The screen stays mounted and gets another store's id, so the first menu could linger if the
  // screen held on to it.
  act(() => navigationRef.setParams({ storeId: 2 } as never));
  await screen.findByRole("alert");
  expect(screen.queryByText("Sreymom Noodle House")).toBeNull();
  screen.getByRole("button", { name: "Back" });
  await press("Retry");
  await screen.findByRole("heading", { name: "Mekong Grill" });
});

test("categories that can't be loaded are asked for again, in a sheet and beside the menu", async () => {
  // Both stores' categories fail until mended. Store 1 is left failing, so just the second handle
  // is kept.
  const [, mend] = [1, 2].map((store) =>
    platform.backend.inject(`GET /store/category/${store}`, { status: 500, lasts: true }),
  );
  open({ storeId: 1, serviceId: 1 });
  await press(/^Category/);
  await screen.findByRole("button", { name: "Retry" });

  act(() => navigationRef.setParams({ storeId: 2 } as never));
  // The column waits until it is known where the menu begins.
  const name = await screen.findByRole("heading", { name: "Mekong Grill" });
  // No layout is measured in a test, so the event is fired by hand. It climbs from the heading to
  // the view around the store block, whose handler tells the docking its height.
  fireEvent(name, "layout", { nativeEvent: { layout: { height: 100 } } });
  const retry = await screen.findByRole("button", { name: "Retry" });
  mend!();
  fireEvent.press(retry);
  expect(await screen.findByRole("radio", { name: /^Drinks/ })).toBeVisible();
});
