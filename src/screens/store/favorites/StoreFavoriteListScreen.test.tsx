/*
 * Runs the favourites screen against a simulated backend whose answers can be made to fail or
 * wait. Each test signs in first and then checks what the person sees, and in places the requests
 * sent or the route reached. The cases cover hearts, switching between services, coming back to
 * the screen and retrying after errors.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { StoreApi } from "../shared/StoreApi";
import StoreFavoriteListScreen from "./StoreFavoriteListScreen";

const platform = withBackend();

/**
 * Waiting for a known store makes sure that the first list is loaded before a test goes on.
 */
const open = async () => {
  await platform.signIn();
  renderScreen("StoreFavoriteListScreen", StoreFavoriteListScreen, undefined);
  await screen.findByRole("button", { name: "Two Sisters Coffee" });
};

test("a heart changes with the server's yes only, and for the method that is chosen", async () => {
  await open();
  fireEvent.press(await screen.findByRole("tab", { name: "Pickup" }));
  // This store leaves the list once pickup is chosen, which shows that the new list has replaced
  // the old one.
  await waitFor(() => expect(screen.queryByText("Sreymom Noodle House")).toBeNull());
  await screen.findByRole("button", { name: "Two Sisters Coffee" });
  const heart = () => screen.getByRole("checkbox", { name: "Favorites" });

  platform.backend.inject("POST /customer/favorite/store/remove", { status: 500 });
  await act(async () => fireEvent.press(heart()));
  await waitFor(() => expect(heart()).not.toBeBusy());
  // The server refused the removal, so the heart must still be checked.
  expect(heart()).toBeChecked();

  // Two presses in a row, the second while the first request may still be running.
  fireEvent.press(heart());
  fireEvent.press(heart());
  await waitFor(() => expect(heart()).not.toBeChecked());
  const removals = platform.backend.received.filter(({ route }) => route.endsWith("/remove"));
  // Three presses were made in all, but only two removals may arrive: the refused one and one for
  // the double press. Both must name pickup, the method chosen on the tab.
  expect(removals.map(({ body }) => body)).toEqual(
    Array(2).fill({ store_id: 6, deliveryMethod: "pickup" }),
  );
});

test("the rows of the former service can't be opened under the new one", async () => {
  await open();
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  // Holds back the second service's list until answer is called, so the test can look at the
  // screen in between.
  platform.backend.inject("GET /customer/store/favorite/2", { until });
  fireEvent.press(await screen.findByRole("radio", { name: /Grocer/ }));
  // The old rows must be gone while the new answer is still outstanding; otherwise a press would
  // open a store under the wrong service.
  await waitFor(() =>
    expect(screen.queryByRole("button", { name: "Two Sisters Coffee" })).toBeNull(),
  );
  await act(async () => answer());
  fireEvent.press(await screen.findByText("Add New Favorite"));
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ serviceId: 2 });
});

test("whoever comes back finds what was chosen meanwhile, and a service's home leads to its own", async () => {
  await open();
  fireEvent.press(await screen.findByRole("radio", { name: /Grocer/ }));
  fireEvent.press(await screen.findByText("Add New Favorite"));
  const store = { storeId: 9, isFavorite: true };
  // Goes straight to the API, past the screen, as a change made elsewhere would.
  await StoreApi.toggleFavorite({ ...store, deliveryMethod: "delivery" });
  act(() => navigationRef.goBack());
  expect(await screen.findByRole("button", { name: "Morning Market Fresh" })).toBeVisible();

  // New params for the route that is already open must win over the service and method chosen on
  // it by hand.
  act(() => navigationRef.setParams({ serviceId: 1, deliveryMethod: "pickup" } as never));
  await screen.findByRole("button", { name: "Two Sisters Coffee" });
  expect(screen.getByRole("tab", { name: "Pickup" })).toBeSelected();
});

test("one press asks again for all that has failed", async () => {
  await platform.signIn();
  const routes = ["GET /explore/service/list", "GET /customer/store/favorite/1"];
  // Makes the failure last, so that automatic retries fail as well.
  for (const route of routes) platform.backend.inject(route, { status: 500, lasts: true });
  renderScreen("StoreFavoriteListScreen", StoreFavoriteListScreen, undefined);
  await screen.findByRole("alert");
  for (const route of routes) platform.backend.inject(route, {});
  // getByRole throws if it finds more than one match, so this also proves that a single button is
  // offered for both failures.
  fireEvent.press(screen.getByRole("button", { name: "Retry" }));
  await screen.findByRole("button", { name: "Two Sisters Coffee" });
  expect(await screen.findByRole("radio", { name: /Grocer/ })).toBeVisible();
});
