/*
 * Renders the reward history and an item's detail screen against a backend the tests can reach
 * into, and checks what is shown and where a press leads. A test signs in, renders, then waits for
 * text that depends on the backend's answer before it presses or counts anything. To vary what the
 * server says, a test injects an answer for a route before rendering, or changes a stored
 * redemption and sends a push event so that the open screen picks the change up.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";

import { day } from "../../../../../backend/Clock";
import rewardRedemptions from "../../../../../backend/rewards/rewardRedemptions";
import { renderScreen } from "../../../../../jest/renderScreen";
import { withBackend } from "../../../../../jest/withBackend";
import ItemRedemptionDetailScreen from "./ItemRedemptionDetailScreen";
import RewardHistoryScreen from "./RewardHistoryScreen";

// Replaces the web view with a component that draws nothing. Jest's Babel plugin lifts this call
// above the imports, so the screens imported above already get the replacement.
jest.mock("@/platform/WebView", () => ({ WebView: () => null }));

const platform = withBackend();

test("both histories show, and leaving them after a redemption leads to the hub", async () => {
  await platform.signIn();
  renderScreen("RewardHistoryScreen", RewardHistoryScreen, { backHome: true });
  await screen.findByText("Ten dinners at Golden Rice");
  fireEvent.press(screen.getByRole("tab", { name: "Points History" }));
  await screen.findByText("Ride to Toul Kork");
  // Takes the first request for the points history. It must ask for page 1 with ten entries, and
  // the query holds them as strings.
  const [points] = platform.backend.received.filter(
    ({ route }) => route === "GET /customer/point/history",
  );
  expect(points!.query).toMatchObject({ page: "1", per_page: "10" });

  act(() => navigationRef.goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("MyRewardScreen"));
});

test("a card opens wherever it is pressed, but on its copy button", async () => {
  await platform.signIn();
  renderScreen("RewardHistoryScreen", RewardHistoryScreen, {});
  const [copy] = await screen.findAllByRole("button", { name: "Copy" });
  // The button sits inside a pressable card, so the route is checked afterwards: copying must
  // leave the history open.
  fireEvent.press(copy!);
  await screen.findByRole("button", { name: "Copied" });
  expect(navigationRef.getCurrentRoute()?.name).toBe("RewardHistoryScreen");
  fireEvent.press(screen.getByText("Thank you for your donation!"));
  expect(navigationRef.getCurrentRoute()?.name).toBe("DonatedDetailScreen");
});

test("a coupon that hasn't expired says so, however the server writes it", async () => {
  await platform.signIn();
  // `map` passes the index as second argument, so "0" becomes Coupon 0 and "1" becomes Coupon 1.
  // The date is the same for both, so a difference on screen can come from the flag alone.
  const toEntry = (is_expired: string, id: number) => ({
    id,
    redeem: { coupon: { name: `Coupon ${id}`, is_expired, expired_date: "2027-02-01" } },
  });
  const body = { data: ["0", "1"].map(toEntry) };
  platform.backend.inject("GET /customer/point/redeem/history", { status: 200, body });
  renderScreen("RewardHistoryScreen", RewardHistoryScreen, undefined);
  await screen.findByText("Coupon 1");
  // The string "0" is truthy in JavaScript, so a bare truth test would call both coupons expired.
  // One of each proves that the flag's value is read.
  expect(screen.getAllByText(/^Valid until/)).toHaveLength(1);
  expect(screen.getAllByText(/^Expired/)).toHaveLength(1);
});

test("a reward without a code shows no QR picture, and what can't be collected needs no courier", async () => {
  await platform.signIn();
  const own = platform.backend
    .state(rewardRedemptions)
    .redemptions.of(platform.backend.accounts.all[0]!);
  // This is the backend's own object, not a copy, so the assignments below change what later
  // answers say.
  const item = own.at(-1)!;
  item.at = platform.backend.clock.now;
  renderScreen("ItemRedemptionDetailScreen", ItemRedemptionDetailScreen, { rewardId: item.id });
  await screen.findByRole("img", { name: "QR" });
  await screen.findByRole("button", { name: "Book Now" });

  // A push message tells that the store has handed it out.
  const hearOfChange = () => act(() => deviceEvents.emit(DeviceEvent.FCM, { data: {} }));
  // Fifteen days back is enough for the item to count as expired, which must take the booking
  // button away.
  item.at -= 15 * day;
  hearOfChange();
  await screen.findByText("Expired");
  expect(screen.queryByRole("button", { name: "Book Now" })).toBeNull();

  item.code = "";
  item.isClaimed = true;
  hearOfChange();
  await screen.findByText("Collected");
  expect(screen.queryByRole("img", { name: "QR" })).toBeNull();
  expect(screen.queryByRole("button", { name: "Book Now" })).toBeNull();
});
