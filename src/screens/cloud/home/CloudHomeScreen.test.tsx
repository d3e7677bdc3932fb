/*
 * Runs the Cloud home screen against a simulated backend and looks at what the person sees and
 * which requests went out. Each test signs in and stores a delivery address before rendering,
 * since the screen decides by that address whether it asks for Clouds at all. Injected answers
 * then hold back or fail single routes, so that banners and Clouds can be checked apart from each
 * other.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import CloudHomeScreen from "./CloudHomeScreen";

const platform = withBackend();
const service = { id: 23, slug: "cloud", name: "Cloud" };

test("the Clouds show while the banners keep them waiting, and open", async () => {
  await platform.signIn();
  AppStore.dispatch(setDeliveryAddress({ latitude: 11.55, longitude: 104.92, address: "Here" }));
  let answer = () => {};
  // The banner answer waits on this promise until `answer` is called at the end of the test, so
  // the Clouds must appear and open while it is still pending.
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("GET /customer/banner/list", { until });
  renderScreen("CloudHomeScreen", CloudHomeScreen, { data: service });
  fireEvent.press(await screen.findByRole("button", { name: "Street 278 Kitchens" }));
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: "CloudGroupDetailScreen",
      params: { cloud_id: 1 },
    }),
  );
  answer();
});

test("without a place to deliver to, only that is asked for", async () => {
  await platform.signIn();
  // A longitude of 0 leaves the address without a usable point, although the latitude is set.
  AppStore.dispatch(setDeliveryAddress({ latitude: 11.55, longitude: 0, address: "Half" }));
  renderScreen("CloudHomeScreen", CloudHomeScreen, { data: service });
  expect(await screen.findByRole("button", { name: "Select Location" })).toBeVisible();
  // The service's name is the list's heading, so its absence shows that the list was not rendered.
  expect(screen.queryByText("Cloud")).toBeNull();
});

test("one press asks again for all that has failed", async () => {
  await platform.signIn();
  AppStore.dispatch(setDeliveryAddress({ latitude: 11.55, longitude: 104.92, address: "Here" }));
  const routes = ["GET /customer/banner/list", "GET /customer/store/cloud/group"];
  for (const route of routes) platform.backend.inject(route, { status: 500, lasts: true });
  renderScreen("CloudHomeScreen", CloudHomeScreen, { data: service });
  const asked = (route: string) =>
    platform.backend.received.filter((one) => one.route === route).length;
  // Both routes must have been asked exactly once before the press, or the later count of two each
  // would prove nothing.
  await waitFor(() => expect(routes.map(asked)).toEqual([1, 1]));
  const retry = await screen.findByRole("button", { name: "Retry" });
  // The failures were injected to last, so they have to be replaced before the press for the
  // second round to succeed.
  for (const route of routes) platform.backend.inject(route, {});
  fireEvent.press(retry);
  expect(await screen.findByRole("button", { name: "Street 278 Kitchens" })).toBeVisible();
  expect(routes.map(asked)).toEqual([2, 2]);
});
