/*
 * Runs the item detail screen against the test backend, signed in anew in each test. The cases
 * cover buying an item with points, showing the pick-up place of a redeemed one, and withholding
 * the courier once a redemption is too old. Backend state is read or altered directly, and the
 * screen is then judged by what it displays, where it navigates and what the balance has become.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";

import { day } from "../../../../../backend/Clock";
import { pointsOf } from "../../../../../backend/rewards/rewardPoints";
import rewardRedemptions from "../../../../../backend/rewards/rewardRedemptions";
import { renderScreen } from "../../../../../jest/renderScreen";
import { withBackend } from "../../../../../jest/withBackend";
import ItemsDetailScreen from "./ItemsDetailScreen";

const platform = withBackend();

test("an item is paid for once, and what was redeemed takes its place", async () => {
  await platform.signIn();
  const [account] = platform.backend.accounts.all;
  // Read before the screen is rendered, so that the last assertion measures only what this
  // purchase cost.
  const before = pointsOf(platform.backend, account!);
  const alert = jest.spyOn(Alert, "alert").mockClear();
  renderScreen("ItemsDetailScreen", ItemsDetailScreen, { rewardId: 601, type: "PressDetail" });
  const redeem = await screen.findByRole("button", { name: "Redeem now" });
  // Two presses with nothing awaited between them stand for a double tap, which must still raise a
  // single alert.
  fireEvent.press(redeem);
  fireEvent.press(redeem);
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // The third argument of Alert.alert is its list of buttons, and the last of them is the one that
  // confirms. It is called inside act because it sets off state updates.
  await act(async () => alert.mock.lastCall![2]!.at(-1)!.onPress!());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toHaveProperty("redeemId"));
  expect(alert).toHaveBeenCalledTimes(1);
  expect(pointsOf(platform.backend, account!)).toBe(before - 800);
});

test("what was redeemed is collected where the redemption says", async () => {
  await platform.signIn();
  const reward = { name: "Cap", code: "CAP-1", address: "Head office" };
  // The record and its reward carry different addresses on purpose: only the record's "Street 51"
  // may win over "Head office".
  const data = { id: 7, address: "Street 51", redeem: { reward } };
  platform.backend.inject("GET /customer/point/redeem/7", { status: 200, body: { data } });
  renderScreen("ItemsDetailScreen", ItemsDetailScreen, { redeemId: 7 });
  await screen.findByText("Cap");
  expect(screen.getByText("Street 51")).toBeVisible();
});

test("no courier is offered for what has expired", async () => {
  await platform.signIn();
  const { redemptions } = platform.backend.state(rewardRedemptions);
  const item = redemptions.of(platform.backend.accounts.all[0]!).at(-1)!;
  // Moves the redemption 15 days behind the backend's own clock, so the test does not have to wait
  // or fake timers.
  item.at = platform.backend.clock.now - 15 * day;
  renderScreen("ItemsDetailScreen", ItemsDetailScreen, { redeemId: item.id });
  // Waiting for the code proves that the details have arrived. Without it the missing button would
  // also be missing from a screen that is still loading, and the test would pass for nothing.
  await screen.findByText(item.code, { exact: false });
  expect(screen.queryByRole("button", { name: "Book Now" })).toBeNull();
});
