/*
 * Checks the Cloud's group screen against a test backend whose answers can be replaced for a
 * single route. The three tests cover a Cloud that can't be read at first, a cart that is cleared
 * while another screen is in front, and a list of stores that changes its order. Each signs in
 * before it renders, and the last two also look at the shared store or query client.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigate, navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";
import { AppStore, dispatch } from "@/core/store";
import { clearCart, setCloudServiceId, setDeliveryAddress } from "@/core/store/CartActions";
import { StoreApi } from "@/screens/store/shared/StoreApi";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import CloudGroupDetailScreen from "./CloudGroupDetailScreen";

const platform = withBackend();

test("nothing can be added before it is known to which Cloud it belongs", async () => {
  await platform.signIn();
  const route = "GET /customer/store/cloud/group/1";
  // The answer succeeds but carries no usable Cloud. It lasts until mend is called, so repeated
  // requests can't get past it by themselves.
  const mend = platform.backend.inject(route, { status: 200, body: { data: {} }, lasts: true });
  renderScreen("CloudGroupDetailScreen", CloudGroupDetailScreen, { cloud_id: 1 });
  const again = await screen.findByRole("button", { name: "Retry" });
  expect(screen.queryByText("Sreymom Noodle House")).toBeNull();
  mend();
  fireEvent.press(again);
  expect(await screen.findByText("Sreymom Noodle House")).toBeVisible();
});

test("a cart that was cleared elsewhere still knows under which service the Cloud sells", async () => {
  await platform.signIn();
  dispatch(setCloudServiceId({ cloudServiceId: 23 }));
  renderScreen("CloudGroupDetailScreen", CloudGroupDetailScreen, { cloud_id: 1 });
  await screen.findByText("Sreymom Noodle House");
  // The cart is cleared while this screen is out of focus, because the service is put back only
  // when focus returns with goBack.
  act(() => navigate("OrderHistoryScreen"));
  act(() => void dispatch(clearCart()));
  act(() => navigationRef.goBack());
  await waitFor(() => expect(AppStore.getState().cart.cloudServiceId).toBe(23));
});

test("the chosen kitchen stays when the list comes in another order, as for another place", async () => {
  await platform.signIn();
  renderScreen("CloudGroupDetailScreen", CloudGroupDetailScreen, { cloud_id: 1 });
  fireEvent.press(await screen.findByRole("button", { name: "Stores (6)" }));
  // Both the card above the menus and the row in the opened list bear this name. The row is
  // rendered later, hence the last match.
  fireEvent.press((await screen.findAllByRole("button", { name: "Mekong Grill" })).at(-1)!);
  const card = () => screen.getByRole("button", { name: "Mekong Grill" });
  // A card is disabled exactly when it is the active one, so this shows which kitchen is chosen.
  await waitFor(() => expect(card()).toBeDisabled());

  const answer = await StoreApi.globalSearch({ perPage: 15, filter: { cloudGroupId: 1 } });
  const body = { ...answer, data: answer.data.toReversed() };
  platform.backend.inject("GET /customer/store", { status: 200, body });
  // A new place makes the screen ask for the list anew, and that request meets the reversed answer
  // injected above.
  act(() => void dispatch(setDeliveryAddress({ latitude: 11.6, longitude: 104.8 })));
  // Without waiting for all requests to end, the check below could pass on the old order.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(card()).toBeDisabled();
});
