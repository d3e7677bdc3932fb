/*
 * Drives the redemption screens against a test backend by pressing buttons by their accessible
 * names, then checks what the person sees, which requests arrived and how many points are left.
 * Answers are staged with `inject`: a refusal, an unusual body, or a `hangUp` that leaves the
 * outcome open. Each test signs in before it renders, and stages an answer before the press that
 * asks for it.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";

import donations from "../../../../../backend/gifts/donations";
import { pointsOf } from "../../../../../backend/rewards/rewardPoints";
import rewardRedemptions from "../../../../../backend/rewards/rewardRedemptions";
import { renderScreen } from "../../../../../jest/renderScreen";
import { withBackend } from "../../../../../jest/withBackend";
import RedeemToWalletScreen from "../legacy/RedeemToWalletScreen";
import { rewardKeys } from "../parts/queries";
import RedeemToCouponDetailScreen from "./RedeemToCouponDetailScreen";
import RedeemToDonationDetailScreen from "./RedeemToDonationDetailScreen";
import RedeemToItemDetailScreen from "./RedeemToItemDetailScreen";
import RedeemToLuckyDrawDetailScreen from "./RedeemToLuckyDrawDetailScreen";

// Jest lifts this above the imports, so the screens get a web view that renders nothing and needs
// no native side.
jest.mock("@/platform/WebView", () => ({ WebView: () => null }));

const platform = withBackend();
/**
 * Matches by prefix, so requests to longer paths that begin with `route` count as well.
 */
const sent = (route: string) =>
  platform.backend.received.filter((request) => request.route.startsWith(route));
/**
 * Read from the backend and not from the screen, so it tells what was really spent.
 */
const points = () => pointsOf(platform.backend, platform.backend.accounts.all[0]!);
/**
 * `findByRole` waits for the button, but fails when several share the name; the test with two
 * companies therefore picks from a list.
 */
const press = async (name: string) => fireEvent.press(await screen.findByRole("button", { name }));

test("a coupon is paid for once, however often people press, and a refusal can be tried again", async () => {
  await platform.signIn();
  const before = points();
  renderScreen("RedeemToCouponDetailScreen", RedeemToCouponDetailScreen, {
    data: { id: 501, name: "Free delivery", point: 150, period: "0 Day" },
  });
  const route = "POST /customer/point/redeem/badge/41/coupon/501";
  // Meant for the first attempt only: the second one below reaches the backend's own answer and
  // gets the coupon's code.
  platform.backend.inject(route, { status: 422, body: { message: "Come back tomorrow" } });
  await press("Redeem now");
  await press("Confirm");
  await screen.findByText("Come back tomorrow");
  expect(screen.queryByText("Valid for", { exact: false })).toBeNull();

  await press("Redeem now");
  // Kept in a variable so that it can be pressed twice with no search in between, as by a quick
  // double tap.
  const confirm = await screen.findByRole("button", { name: "Confirm" });
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  fireEvent.press(screen.getByRole("button", { name: "Redeem now" }));
  await screen.findByText("FREERIDE");
  // One request was refused and one was paid. Of the three presses just before, only the first may
  // send anything, so a third request here would mean a double purchase.
  expect(sent(route)).toHaveLength(2);
  expect(points()).toBe(before - 150);

  await press("Close");
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("MyRewardScreen"));
});

test("a page that was opened without its coupon sells nothing", async () => {
  await platform.signIn();
  renderScreen("RedeemToCouponDetailScreen", RedeemToCouponDetailScreen, undefined);
  expect(await screen.findByRole("button", { name: "Redeem now" })).toBeDisabled();
});

// Each inner array holds the arguments of one run, so the bodies are an empty object, a bare
// string and an empty array.
test.each([[{}], ["OK"], [[]]])(
  "a success that says no more than %j is shown as one",
  async (body) => {
    await platform.signIn();
    renderScreen("RedeemToLuckyDrawDetailScreen", RedeemToLuckyDrawDetailScreen, undefined);
    platform.backend.inject("POST /customer/point/redeem/luckydraw", { status: 200, body });
    await press("Redeem now");
    await screen.findByText(/1 Lucky Draw Entry = 100 points!/);
    await press("Confirm");
    await screen.findByText("Success!");
    // Nobody moved the slider, so the first amount counts: one entry for 100 points.
    expect(sent("POST /customer/point/redeem/luckydraw")[0]!.body).toEqual({ point: 100 });
  },
);

test("a draw that is closed shows, and takes no points", async () => {
  await platform.signIn();
  // The flag is the string "0", which JavaScript takes as true; a plain truth check on it would
  // open the draw.
  const body = { data: { title: "Win a motorbike", enabled: "0" } };
  platform.backend.inject("GET /customer/point/redeem/luckydraw/info", { status: 200, body });
  renderScreen("RedeemToLuckyDrawDetailScreen", RedeemToLuckyDrawDetailScreen, undefined);
  await screen.findByText("Win a motorbike");
  // Waits until no query is running. Otherwise the button could be missing merely because its data
  // hasn't come yet.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.queryByRole("button", { name: "Redeem now" })).toBeNull();
});

test("a lost answer leads to the history, and not to a second redemption", async () => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert");
  renderScreen("RedeemToLuckyDrawDetailScreen", RedeemToLuckyDrawDetailScreen, undefined);
  platform.backend.inject("POST /customer/point/redeem/luckydraw", { hangUp: true });
  await press("Redeem now");
  await press("Confirm");
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // The third argument of `Alert.alert` is the list of buttons, and the last of them leads to the
  // history. Nothing is drawn for a native alert here, so its handler is called by hand.
  await act(async () => alert.mock.lastCall![2]!.at(-1)!.onPress!());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("RewardHistoryScreen"));
});

test("points that may have gone to the wallet are looked for among the points", async () => {
  await platform.signIn();
  // The spy can still hold the calls of an earlier test, with which the wait for an alert would
  // pass at once.
  const alert = jest.spyOn(Alert, "alert").mockClear();
  renderScreen("RedeemToWalletScreen", RedeemToWalletScreen, undefined);
  platform.backend.inject("POST /customer/point/redeem/wallet", { hangUp: true });
  const redeem = await screen.findByRole("button", { name: "Redeem" });
  // A press on a disabled button does nothing, and the test would then wait in vain for the
  // question.
  await waitFor(() => expect(redeem).toBeEnabled());
  fireEvent.press(redeem);
  await press("Redeem now");
  await waitFor(() => expect(alert).toHaveBeenCalled());
  await act(async () => alert.mock.lastCall![2]!.at(-1)!.onPress!());
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: "RewardHistoryScreen",
      params: { activeTabIndex: 1 },
    }),
  );
});

test("the same thing at another company isn't taken for the one whose answer got lost", async () => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert").mockClear();
  // Waits for an alert, presses the button at the index (0 is the first, -1 the last) and forgets
  // the calls, so that the next wait needs a new alert.
  const choose = async (button: number) => {
    await waitFor(() => expect(alert).toHaveBeenCalled());
    await act(async () => alert.mock.lastCall![2]!.at(button)!.onPress!());
    alert.mockClear();
  };
  const redeemAt = async (company_id: number) => {
    const view = renderScreen("RedeemToItemDetailScreen", RedeemToItemDetailScreen, {
      item: { id: 503, name: "An iced coffee", redeem_point: 120 },
      company: { company_id },
    });
    await press("Redeem now");
    // The button that confirms bears the same name as the one on the screen, and comes last.
    fireEvent.press((await screen.findAllByRole("button", { name: "Redeem now" })).at(-1)!);
    return view;
  };
  platform.backend.inject("POST /customer/point/redeem/reward/503", { hangUp: true });
  const { unmount } = await redeemAt(6);
  await choose(0);
  unmount();

  await redeemAt(8);
  await choose(-1);
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe("ItemRedemptionDetailScreen"),
  );
  const { redemptions } = platform.backend.state(rewardRedemptions);
  const [latest] = redemptions.of(platform.backend.accounts.all[0]!);
  // The item is 503 both times, so only the store tells that the second purchase really went
  // through.
  expect(latest).toMatchObject({ kind: "reward", storeId: 8 });
});

// The number is what has been spent by the time the person leaves: nothing yet, or the full 150.
test.each([
  ["right after confirming", 0],
  ["as the answer comes", 150],
])("whoever leaves %s still learns that the points are spent", async (_, spent) => {
  await platform.signIn();
  const before = points();
  renderScreen("RedeemToCouponDetailScreen", RedeemToCouponDetailScreen, {
    data: { id: 501, name: "Free delivery", point: 150 },
  });
  await press("Redeem now");
  await press("Confirm");
  // With 0 this holds at once; with 150 it waits until the backend has taken the points.
  await waitFor(() => expect(points()).toBe(before - spent));
  await act(async () => new Promise((resolve) => setTimeout(resolve, 100)));
  // Replaces the whole stack, so the coupon's page is gone and the message has to reach the person
  // on another screen.
  act(() => navigationRef.reset({ index: 0, routes: [{ name: "HomeScreen" }] }));
  await screen.findByText("“Free delivery” went through.");
  expect(points()).toBe(before - 150);
});

test("points go to the donee in the chosen amount, and a list that got shorter sells nothing", async () => {
  await platform.signIn();
  const donee = platform.backend.state(donations).donees[0]!;
  renderScreen("RedeemToDonationDetailScreen", RedeemToDonationDetailScreen, { donee });
  // Nobody knows yet what the points are enough for.
  expect(screen.queryByText(/below the minimum/)).toBeNull();
  const slider = await screen.findByRole("slider");
  const raise = () =>
    fireEvent(slider, "accessibilityAction", { nativeEvent: { actionName: "increment" } });
  // Each step gets its own `act`, since the slider adds to the value of its last render: two
  // events in one batch would both lead from 0 to 1. Two steps reach position 2, the $5 that cost
  // 750 points.
  act(raise);
  act(raise);
  await screen.findByText(/\$5 =/);
  await press("Donate now");
  await press("Confirm");
  await screen.findByText("Thank you for $5!");
  await press("Close");
  const [latest] = platform.backend
    .state(rewardRedemptions)
    .redemptions.of(platform.backend.accounts.all[0]!);
  expect(latest).toMatchObject({ kind: "donation", amount: 5, point: 750 });

  // Shortens the cached list to one amount while the position is still 2. `list.at(2)` is then
  // undefined, so nothing is selected and nothing can be bought.
  act(
    () =>
      void queryClient.setQueryData(rewardKeys.templates("donation"), [{ amount: 1, point: 150 }]),
  );
  expect(await screen.findByRole("button", { name: "Donate now" })).toBeDisabled();
});
