/*
 * Runs the store home screen against the test backend and checks what it asks for and where its
 * presses lead. Each test signs in and opens the screen through one helper, with or without a
 * delivery address in the cart. The tests then read the latest request for a service's stores, the
 * cart's state or the current route.
 */
import { act, fireEvent, screen, waitFor, within } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { addItemToCard, setDeliveryAddress, setDeliveryMethod } from "@/core/store/CartActions";
import { getCurrentLocation } from "@/core/utils/LocationUtils";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import StoreHomeScreen from "./StoreHomeScreen";

// Only the device's position is replaced; the module's other functions stay real.
jest.mock("@/core/utils/LocationUtils", () => ({
  ...jest.requireActual<object>("@/core/utils/LocationUtils"),
  getCurrentLocation: jest.fn(),
}));
const locate = jest.mocked(getCurrentLocation);

const platform = withBackend();
// The page is long, and draws slowly on a busy machine.
jest.setTimeout(60_000);

/**
 * Signing in and setting the address come before the render, so the screen's first requests
 * already have both.
 */
async function open(place?: { latitude: number; longitude: number }) {
  await platform.signIn();
  if (place) dispatch(setDeliveryAddress(place));
  renderScreen("StoreHomeScreen", StoreHomeScreen, { serviceId: 1, isFood: true });
}
const centre = { latitude: 11.5564, longitude: 104.9282 };
/**
 * The query of the latest such request, or undefined if there was none, which is how a test can
 * tell that nothing has been asked yet.
 */
const asked = (service = 1) =>
  platform.backend.received.filter(({ route }) => route === `GET /customer/store/${service}`).at(-1)
    ?.query;

test("without a place it looks where the device is, and lets people choose one", async () => {
  // Fails once only, so the next attempt can succeed with the position given further down.
  locate.mockRejectedValueOnce(new Error("denied"));
  await open();
  expect(await screen.findByText("Select Location")).toBeVisible();
  expect(asked()).toBeUndefined();

  locate.mockResolvedValueOnce(centre as Awaited<ReturnType<typeof getCurrentLocation>>);
  // It tries again after some seconds.
  await waitFor(() => expect(asked()).toMatchObject({ latitude: "11.5564" }));
  // The position found is also kept as the cart's address, marked as coming from the device.
  expect(AppStore.getState().cart.deliveryAddress).toEqual({ isCurrentLocation: true, ...centre });
});

test("whoever picks up sees other stores, and none with free delivery", async () => {
  await open(centre);
  expect(await screen.findByText("Free Delivery", { exact: true })).toBeTruthy();
  fireEvent.press(await screen.findByRole("tab", { name: "Pickup" }));
  await waitFor(() => expect(asked()).toMatchObject({ "filter[delivery_method]": "pickup" }));
  // The filter screen must receive the method chosen on the tab, not only the service.
  fireEvent.press(screen.getByRole("button", { name: "Sort & Filter" }));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    serviceId: 1,
    deliveryMethod: "pickup",
  });
});

test("a banner's way to another service begins with its deliveries", async () => {
  await open(centre);
  fireEvent.press(await screen.findByRole("tab", { name: "Pickup" }));
  await waitFor(() => expect(asked()).toMatchObject({ "filter[delivery_method]": "pickup" }));
  // Navigates to the same screen name with another service, while pickup is still chosen for the
  // first.
  act(() => navigationRef.navigate("StoreHomeScreen", { serviceId: 2 }));
  await waitFor(() => expect(asked(2)).toMatchObject({ latitude: "11.5564" }));
  // The path is an array so that the brackets count as part of one key. As a plain string it would
  // be read as a nested path, and the check would pass even with the filter present.
  expect(asked(2)).not.toHaveProperty(["filter[delivery_method]"]);
});

test("a cart that is to be collected leads back without the heart of deliveries", async () => {
  // Marked as a favourite on purpose, so that the last check has something to find missing.
  const store = { store_id: 1, company_name: "Sreymom Noodle House", is_favorite: true };
  dispatch(addItemToCard({ serviceId: 1, store, item: { id: 1, price: 1 }, quantity: 1 }));
  dispatch(setDeliveryMethod("pickup"));
  await open(centre);
  fireEvent.press(await screen.findByRole("tab", { name: "Pickup" }));
  fireEvent.press(await screen.findByRole("button", { name: "View Cart" }));
  const { params } = navigationRef.getCurrentRoute()!;
  expect(params).toMatchObject({ deliveryMethod: "pickup", store: { store_id: 1 } });
  // Passes if the mark is absent or false; only true fails.
  expect(params).not.toHaveProperty("store.is_favorite", true);
});

test("a brand of several stores leads to them, a single one to its menu", async () => {
  await open(centre);
  // Other blocks show the same names.
  const pressBrand = async (name: string) =>
    fireEvent.press(within(await screen.findByLabelText("Featured Stores")).getByLabelText(name));
  // This brand has several stores, so the press leads to their list without waiting.
  await pressBrand("Riverside Pizza");
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: "StoreListByBranchIDScreen",
    params: { branch_id: 4, title: "Riverside Pizza" },
  });
  // Back to the home screen, where the next brand is pressed.
  act(() => navigationRef.goBack());
  // A brand with one store opens its menu, which takes a moment, so the route is awaited here.
  await pressBrand("Mekong Grill");
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: "StoreItemListingScreen",
      params: { serviceId: 1, store: { store_id: 2 } },
    }),
  );
});
