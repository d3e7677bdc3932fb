import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigate, navigationRef } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { clearCart, setCloudServiceId } from "@/core/store/CartActions";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import CloudGroupDetailScreen from "./CloudGroupDetailScreen";

const platform = withBackend();

test("nothing can be added before it is known to which Cloud it belongs", async () => {
  await platform.signIn();
  const route = "GET /customer/store/cloud/group/1";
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
  act(() => navigate("OrderHistoryScreen"));
  act(() => void dispatch(clearCart()));
  act(() => navigationRef.goBack());
  await waitFor(() => expect(AppStore.getState().cart.cloudServiceId).toBe(23));
});
