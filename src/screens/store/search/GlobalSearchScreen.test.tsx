/*
 * Drives the global search screen through a fake backend, from typing to the screen that opens.
 * The helpers sign in and set an address first, because the screen shows a place chooser instead
 * of the search field without one. Tests then steer single answers by injecting them, and check
 * either the current route or the requests the backend received. An injection has to precede the
 * press that triggers its request.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { StorageKeys } from "@/core/AppConstants";
import { navigationRef } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import GlobalSearchScreen from "./GlobalSearchScreen";

const platform = withBackend();

/**
 * Returns the search field once it is shown. Parameters stand for a link that opens the screen
 * with a search.
 */
async function open(params?: { searchText: string; searchType: string }) {
  await platform.signIn();
  dispatch(setDeliveryAddress({ latitude: 11.5564, longitude: 104.9282 }));
  renderScreen("GlobalSearchScreen", GlobalSearchScreen, params);
  return screen.findByRole("searchbox");
}

/**
 * Typing alone must not bring results, which the check before the blur confirms; leaving the field
 * is what commits the term.
 */
async function search(text: string) {
  const field = await open();
  fireEvent(field, "focus");
  fireEvent.changeText(field, text);
  expect(screen.queryByText(/Sweet Palm/)).toBeNull();
  await act(async () => fireEvent(field, "blur"));
}

const store = (name: string) => screen.findByRole("button", { name });
const asked = (route: string) =>
  platform.backend.received.filter((request) => request.route === route);

test.each([
  ["of one service", undefined],
  ["whose services aren't listed", { store_id: 2, company_name: "Mekong Grill", service_id: 1 }],
])("a store %s opens under it, with its own record", async (_, found) => {
  // Without a record the backend's usual answer is used. The injected one carries a service_id but
  // no list of services, and must still open under service 1.
  if (found)
    platform.backend.inject("GET /customer/store", { status: 200, body: { data: [found] } });
  await search("Mekong Grill");
  fireEvent.press(await store("Mekong Grill"));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("StoreItemListingScreen"));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    store: { store_id: 2 },
    serviceId: 1,
    deliveryMethod: "delivery",
  });
});

test("a way to sort can be taken back, though the sorted answer names none", async () => {
  await search("Coffee");
  const chip = await screen.findByRole("checkbox", { name: "Top rated" });
  // This answer has no stores and no ways to sort. The chip has to survive it, still checked, or
  // there would be no way back to the unsorted list.
  platform.backend.inject("GET /customer/store", { status: 200, body: { data: [] } });
  await act(async () => fireEvent.press(chip));
  await screen.findByText("Store not found");
  fireEvent.press(screen.getByRole("checkbox", { name: "Top rated", checked: true }));
  expect(await screen.findAllByRole("button", { name: /Coffee/ })).not.toHaveLength(0);
});

test("a store of several services asks under which to open, and the latest press counts", async () => {
  await search("Sweet Palm Bakery");
  // Elements behind an open dialog are hidden from accessibility queries, so hidden ones are
  // included to keep counting the hearts there.
  const heart = { name: "Favorites", checked: true, hidden: true };
  fireEvent.press(await screen.findByRole("checkbox", { name: "Favorites" }));
  await screen.findByRole("checkbox", heart);
  fireEvent.press(await store("Sweet Palm Bakery"));
  const grocery = await screen.findByText("Grocery", { hidden: true });
  expect(screen.getAllByRole("checkbox", heart)).toHaveLength(2);
  // Holds back the store's detail until the test calls this, which leaves time to go elsewhere
  // while the request is pending.
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("GET /customer/store/detail/8", { until });
  fireEvent.press(grocery);
  await waitFor(() => expect(asked("GET /customer/store/detail/8")).toHaveLength(1));
  // The person moves on before the answer arrives. When it does, it must not pull them away from
  // the screen they chose last.
  act(() => navigationRef.navigate("InboxScreen"));
  await act(async () => answer());
  expect(navigationRef.getCurrentRoute()?.name).toBe("InboxScreen");
});

test("a link searches, and its term is remembered before the older ones", async () => {
  // Five older terms. Adding coffee pushes out the last of them, cake, while pizza is still there
  // to be pressed.
  const stored = JSON.stringify(["tea", "pizza", "rice", "soup", "cake"]);
  await AsyncStorage.setItem(StorageKeys.GLOBAL_SEARCH_HISTORY, stored);
  const field = await open({ searchText: "coffee", searchType: "search_item" });
  expect(await screen.findAllByText("Iced milk coffee")).not.toHaveLength(0);
  fireEvent(field, "focus");
  expect(await screen.findByRole("button", { name: "coffee" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "cake" })).toBeNull();

  fireEvent.changeText(field, "half ty");
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "pizza" })));
  expect(await screen.findAllByText("Pizza with bacon")).not.toHaveLength(0);
  expect(field.props.value).toBe("pizza");
  // Just the two whole terms reached the backend, so pressing an earlier search did not first
  // commit the half typed one.
  const names = asked("GET /store/item").map(({ query }) => query["filter[name]"]);
  expect(names).toEqual(["coffee", "pizza"]);
});
