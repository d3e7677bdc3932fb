/*
 * Runs the whole booking screen against a simulated backend and checks both what the person sees
 * and which requests arrive. A test fills the draft in the shared store, usually through show,
 * then renders the screen, presses its buttons and reads the requests back with sent. Changes that
 * would come from other screens are dispatched to the store while this one is open. Since the
 * store outlives a single test, beforeEach empties the draft first.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { default as React, ReactNode } from "react";

import { navigationRef } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import type { ExpressStop } from "@/core/store/express";
import {
  addDropOff,
  clearInfo,
  reOrder,
  setPickup,
  updateDropOff,
} from "@/core/store/ExpressActions";
import { forgetKnownPayments } from "@/screens/payment/shared/run/openPayments";

import parcels from "../../../../backend/express/express";
import payments from "../../../../backend/payments/payments";
import wallet, { payIntoWallet } from "../../../../backend/wallet/wallet";
import { place } from "../../../../backend/world";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import DeliveryHomeScreen from "./DeliveryHomeScreen";

interface SwipeableProps {
  children: ReactNode;
  renderRightActions?(): ReactNode;
}

const platform = withBackend();
jest.mock("@/platform/contacts", () => ({}));
// Its gestures need the phone's own threads.
jest.mock("react-native-gesture-handler/ReanimatedSwipeable", () => ({
  __esModule: true,
  // Renders the actions behind the stop at once, next to its children, so that tests find the
  // "Remove" buttons without a swipe.
  default: ({ children, renderRightActions }: SwipeableProps) =>
    jest
      .requireActual<typeof React>("react")
      .createElement("view", null, renderRightActions?.(), children),
}));

/**
 * Both routes end in 11, the vehicle id that show puts into the draft. Another vehicle there would
 * leave sent with nothing to find.
 */
const estimates = "POST /customer/express/estimate/11";
const dispatches = "POST /customer/express/dispatch/11";

const care = { id: 1, name_en: "Handle with care", price: 0.25 };
const pickup: ExpressStop = {
  type: "pickup",
  address: place("Russian Market"),
  contactName: "Sophea",
  contactPhone: "012345678",
};
/**
 * The overrides are spread last, so a test can also take a default away, such as with address:
 * undefined.
 */
const drop = (where: string, more: Partial<ExpressStop> = {}): ExpressStop => ({
  type: "dropoff",
  address: place(where),
  contactName: where,
  contactPhone: "098765432",
  itemType: { id: 1 },
  payer: "sender",
  extraServices: [],
  ...more,
});

/**
 * Filters the list anew at each call, so inside waitFor it also finds requests that arrive later.
 */
const sent = (route: string) => platform.backend.received.filter((one) => one.route === route);
const route = () => navigationRef.getCurrentRoute();
const button = (name: string) => screen.findByRole("button", { name });
/**
 * Gives answers and the renders they cause 100 ms to come through. It is needed before checking
 * that something did not happen, where waitFor would succeed too early.
 */
const settle = () => act(() => new Promise((done) => setTimeout(done, 100)));

/**
 * The draft is filled before the screen mounts, so the first render already has its stops.
 */
function show(...dropOffList: ExpressStop[]) {
  dispatch(reOrder({ vehicle: { id: 11 }, pickup, dropOffList }));
  return renderScreen("DeliveryHomeScreen", DeliveryHomeScreen, undefined);
}

const pay = async (name: RegExp) => fireEvent.press(await screen.findByRole("radio", { name }));
const book = async () => fireEvent.press(await button("Pick up now"));

beforeEach(async () => {
  await AsyncStorage.clear();
  await platform.signIn();
  forgetKnownPayments();
  // The store is shared by all tests here, so stops left by one would otherwise show up in the
  // next.
  dispatch(clearInfo());
});

test("parcels go to several people and back, with cash collected, and are booked once", async () => {
  show(
    drop("Central Market", { extraServices: [care], collectionAmount: 40 }),
    drop("Royal Palace", { payer: "receiver" }),
    drop("Russian Market", { return_trip: true, return_trip_remark: "The signed copy" }),
  );
  await pay(/Cash on Delivery/);
  // The button is found once and pressed twice with no wait between, as in a hasty double tap.
  // Only one dispatch may come of it.
  const now = await button("Pick up now");
  fireEvent.press(now);
  fireEvent.press(now);
  await waitFor(() => expect(route()?.name).toBe("ExpressOrderTrackingScreen"));

  const [price] = sent(estimates);
  const { latitude, longitude } = place("Central Market");
  // Three stops were given but two drops are expected: the stop marked return_trip travels as the
  // flag and remark of the whole request. toMatchObject also compares the length of arrays, so a
  // third drop would fail here.
  expect(price?.body).toMatchObject({
    drops: [
      {
        latitude,
        longitude,
        additional: [1],
        paid_by_sender: true,
        is_cash_collection: true,
        collect_amount: 40,
      },
      { additional: [], paid_by_sender: false },
    ],
    return_trip: true,
    return_trip_remark: "The signed copy",
  });
  expect(sent(dispatches)).toHaveLength(1);
  const body = sent(dispatches)[0]?.body as { pickup: object; drops: object[] };
  expect(body).toMatchObject({ payment: "Cash", apply_wallet: false, tip_amount: 0 });
  expect(body.pickup).toMatchObject({ contact_name: "Sophea", country_code: "kh" });
  expect(body.pickup).not.toHaveProperty("schedule_date");
  expect(body.drops).toHaveLength(2);
  expect(body.drops[1]).toMatchObject({ payment_by: "Receiver", package_type_id: 1 });
  // The second stop collects no cash, and then the key is left out altogether instead of being
  // sent as false.
  expect(body.drops[1]).not.toHaveProperty("is_cash_collection");
  expect(AppStore.getState().express.dropOffList).toEqual([]);
});

test("a delivery that is booked but not paid is paid by the next press, or cancelled for a changed one", async () => {
  // With payments refused, the dispatch succeeds but the payment after it doesn't, which leaves a
  // booking that is still to be paid.
  platform.backend.state(payments).mood = "refused";
  show(drop("Central Market"));
  fireEvent.press(await screen.findByText(/307$/));
  await book();
  await waitFor(() => expect(sent("POST /payment-gateways/pay")).toHaveLength(1));
  // The payment request has arrived, but its refusal may not have reached the screen. Without this
  // wait the next press could fall into the attempt that is still running.
  await settle();
  await book();
  await waitFor(() => expect(sent("POST /payment-gateways/pay")).toHaveLength(2));
  await settle();
  // Two payments but one dispatch: the second press paid for the booking that was already there.
  expect(sent(dispatches)).toHaveLength(1);
  expect(route()?.name).toBe("DeliveryHomeScreen");

  await pay(/Cash on Delivery/);
  await book();
  await waitFor(() => expect(route()?.name).toBe("ExpressOrderTrackingScreen"));
  // Paying by cash changes the booking, so the unpaid one, number 15, is cancelled and a second
  // one is dispatched in its place.
  expect(sent("POST /customer/express/cancel/15")).toHaveLength(1);
  expect(sent(dispatches)).toHaveLength(2);
});

test("nothing is booked by an old price or none", async () => {
  show(drop("Central Market"));
  await pay(/Cash on Delivery/);
  await button("Pick up now");
  // Without lasts the answer serves a single request, so the retry below gets a price again. It
  // must be in place before the pickup changes, as that change is what asks for a new estimate.
  platform.backend.inject(estimates, { status: 422, body: { message: "Too far" } });
  act(() => void dispatch(setPickup({ ...pickup, address: place("Wat Phnom") })));
  await screen.findByText("Too far");
  expect(screen.queryByRole("button", { name: "Pick up now" })).toBeNull();
  fireEvent.press(await button("Retry"));
  await button("Pick up now");
});

// The first column only completes the title. The others are the cof flag in the server's answer
// and how many saved cards should show for it: a missing flag counts as yes, and only false hides
// them.
test.each([
  ["taken unless the server says otherwise", undefined, 1],
  ["not offered where it takes none", false, 0],
])("saved cards are %s", async (_, cof, count) => {
  const body = {
    total: 2,
    total_sender: { total: 2 },
    cards: [{ id: 1, title: "Visa" }],
    payment_option: { payment_methods: { cash: true, cof } },
  };
  platform.backend.inject(estimates, { status: 200, body });
  show(drop("Central Market"));
  await screen.findByRole("radio", { name: /Cash on Delivery/ });
  expect(screen.queryAllByText("Visa")).toHaveLength(count);
});

test("the sender learns their part where recipients pay the rest", async () => {
  // Of 6.60 in all, the sender pays 4.10, which leaves 2.50 to the recipient at Royal Palace.
  const body = { total: 6.6, total_sender: { total: 4.1 } };
  platform.backend.inject(estimates, { status: 200, body, lasts: true });
  show(drop("Central Market"), drop("Royal Palace", { payer: "receiver" }));
  expect(await screen.findByText("$ 4.10")).toBeVisible();
  expect(screen.getByText("Sender will pay")).toBeVisible();
  expect(screen.getByText("$ 6.60")).toBeVisible();

  // Puts a stop paid by the sender in place of the second one. The injected answer lasts and still
  // has total_sender, so it is the payer in the draft that makes the sender's line go, at once and
  // without a new price.
  act(() => void dispatch(updateDropOff(drop("Royal Palace"), 1)));
  expect(screen.queryByText("Sender will pay")).toBeNull();
});

test("a card's missing PIN only matters to a sender who pays", async () => {
  platform.backend.inject("GET /pin/check", { status: 200, body: { status: false }, lasts: true });
  show(drop("Central Market"));
  fireEvent.press(await screen.findByText(/307$/));
  await screen.findByText(/PIN/);
  expect(screen.queryByRole("button", { name: "Pick up now" })).toBeNull();
  // The missing PIN is still reported by the server. Only the payer has changed, and that alone
  // brings the button back.
  act(() => void dispatch(updateDropOff(drop("Central Market", { payer: "receiver" }), 0)));
  await button("Pick up now");
});

test("a tip from the wallet goes once the wallet no longer covers it", async () => {
  const { backend } = platform;
  const account = backend.accounts.all[0]!;
  // Empties the account's movements in place, so that the 6 paid in next is the whole balance.
  // That covers one stop and a tip of 3, but no longer once a second stop has raised the price.
  backend.state(wallet).movements.of(account).length = 0;
  payIntoWallet(backend, account, 6, { en: "Top-up", km: "បញ្ចូលប្រាក់" });
  show(drop("Central Market"));
  await pay(/^Wallet/);
  await pay(/^\$ 3$/);
  expect(await screen.findByText("+ $ 3.00")).toBeVisible();

  act(() => void dispatch(addDropOff(drop("Wat Phnom"))));
  await waitFor(() => expect(screen.queryByText("+ $ 3.00")).toBeNull());
  await button("Pick up now");
  await book();
  await waitFor(() => expect(route()?.name).toBe("ExpressOrderTrackingScreen"));
  // Only the tip is dropped. The wallet stays chosen and still pays for the delivery.
  expect(sent(dispatches)[0]?.body).toMatchObject({ apply_wallet: true, tip_amount: 0 });
});

test("without a price, a booking whose addresses come later waits as a trip", async () => {
  show(drop("Central Market", { address: undefined, drop_location_later: true }));
  await book();
  await waitFor(() => expect(route()?.name).toBe("RidersDetailScreen"));
  // A stop without an address can't be priced, so no estimate is asked for. The booking goes out
  // all the same, with "Cash" although no payment was chosen.
  expect(sent(estimates)).toEqual([]);
  expect(sent(dispatches)[0]?.body).toMatchObject({
    payment: "Cash",
    drops: [{ latitude: "", address: "", drop_location_later: true }],
  });
});

test("the way back has its own price, whichever way the server marks it", async () => {
  // The string "0" is truthy in JavaScript. Taken as it is, both legs would count as the way back
  // and show $3.75, so the flag has to be read as a number or boolean before the price is summed.
  const detail = [
    { total: 2.5, return_trip: "0" },
    { total: 1.25, return_trip: "1" },
  ];
  platform.backend.inject(estimates, { status: 200, body: { total: 3.75, detail }, lasts: true });
  show(drop("Central Market"), drop("Russian Market", { return_trip: true }));
  expect(await screen.findByText("$1.25")).toBeVisible();
});

test("stops after the way back are taken away by their own place", async () => {
  show(drop("Royal Palace", { return_trip: true }), drop("Central Market"), drop("Wat Phnom"));
  await screen.findByText(/^Wat Phnom,/);
  // The way back holds position 0 but is not among the shown drop-offs, so Central Market
  // (position 1) has the first button and Wat Phnom (position 2) the second. Removing by the index
  // of the button, 1, would take Central Market instead.
  fireEvent.press(screen.getAllByRole("button", { name: "Remove" })[1]!);
  await waitFor(() => expect(screen.queryByText(/^Wat Phnom,/)).toBeNull());
  expect(AppStore.getState().express.dropOffList.map(({ dropoff }) => dropoff.contactName)).toEqual(
    ["Royal Palace", "Central Market"],
  );
});

test("a booking that is sent off later isn't paid by the wallet, and leaves an empty draft", async () => {
  const cake = platform.backend
    .state(parcels)
    .deliveries.find(({ status }) => status === "Pending Location")!;
  Object.assign(cake.drops[0]!, place("Central Market"));
  dispatch(
    reOrder({
      from: "PENDING_LOCATION",
      requestId: cake.request_id,
      vehicle: { id: 11 },
      pickup,
      dropOffList: [drop("Central Market")],
    }),
  );
  const { unmount } = renderScreen("DeliveryHomeScreen", DeliveryHomeScreen, undefined);
  await screen.findByRole("radio", { name: /Cash on Delivery/ });
  // The wallet's absence means something only after its balance has been asked for and the answer
  // has settled. Before that, the option could be missing just because it is loading.
  await waitFor(() => expect(sent("GET /customer/wallet/current")).toHaveLength(1));
  await settle();
  expect(screen.queryByRole("radio", { name: /^Wallet/ })).toBeNull();
  // Leaving is what clears the completed booking: the cleanup effect of the screen dispatches
  // clearInfo while a draft is set aside.
  unmount();
  const { from, dropOffList } = AppStore.getState().express;
  expect([from, dropOffList]).toEqual([undefined, []]);
});

test("the pickup is where the person's address is, also when that is known only later", async () => {
  dispatch(clearInfo());
  dispatch(setDeliveryAddress(undefined));
  renderScreen("DeliveryHomeScreen", DeliveryHomeScreen, undefined);
  await waitFor(() => expect(AppStore.getState().express.pickup?.contactName).toBeTruthy());
  // This address has coordinates but an empty text, so the stop names the kind of place instead.
  act(() => void dispatch(setDeliveryAddress({ ...place("Wat Langka"), address: "" })));
  await screen.findByText("Current location");
  act(() => void dispatch(setDeliveryAddress(place("Wat Langka"))));
  expect(await screen.findByText(/^Wat Langka/)).toBeOnTheScreen();
});
