/*
 * Changes the delivery address while a screen is in sight and while it is covered, and compares
 * what the screen shows.
 */
import { act, screen } from "@testing-library/react-native";
import { Text } from "react-native";

import { useDeliveryAddressOnFocus } from "@/core/user/useDeliveryAddressOnFocus";

import { renderScreen } from "../../../jest/renderScreen";
import { navigate, navigationRef } from "../navigation";
import { setDeliveryAddress } from "../store/CartActions";
import { AppStore } from "../store/index";

const Home = () => <Text>{useDeliveryAddressOnFocus()?.address ?? "Nowhere"}</Text>;
const choose = (address: string) =>
  act(() => void AppStore.dispatch(setDeliveryAddress({ latitude: 1, longitude: 1, address })));

test("a hidden screen keeps its place until it is in sight again", async () => {
  renderScreen("HomeTabScreen", Home, undefined);
  await screen.findByText("Nowhere");
  choose("Street 51");
  // In sight, the screen follows the store at once.
  screen.getByText("Street 51");
  act(() => navigate("WalletsScreen"));
  choose("Street 63");
  // Home is still mounted below the wallets, so it can be found, but with the address it had when
  // it was covered.
  screen.getByText("Street 51", { includeHiddenElements: true });
  // Coming back is enough to take over the new address; nothing is dispatched again.
  act(() => navigationRef.goBack());
  expect(screen.getByText("Street 63")).toBeVisible();
});
