/*
 * Drives the order history screen against a test backend: rating an order from its card, rating it
 * when the connection breaks, and hearing of a cancelled order during a purchase. Each test signs
 * in before it renders. The two about ratings first narrow the list to a single card by searching,
 * so that the Rate button they press is the only one. Outcomes are read from the screen, the
 * requests received, the toast store or a spy on Alert.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { toastStore } from "@/components/overlays/feedback";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";
import { engage } from "@/core/user/engaged";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import OrderHistoryScreen from "./OrderHistoryScreen";

const platform = withBackend();
const rating = "POST /customer/rating/1006";

/**
 * The store and the driver each have a radio of the same name, so a search by name finds both: the
 * store's at index 0, the driver's at 1.
 */
const star = (whose: "store" | "driver", stars: number) =>
  fireEvent.press(
    screen.getAllByRole("radio", { name: String(stars) })[whose === "store" ? 0 : 1]!,
  );

test("an order is rated once, and its card then says so", async () => {
  await platform.signIn();
  renderScreen("OrderHistoryScreen", OrderHistoryScreen, undefined);
  // The screen trims the space at the end before it filters.
  fireEvent.changeText(await screen.findByRole("searchbox"), "green basket ");
  await waitFor(() => expect(screen.getAllByText("Green Basket")).toHaveLength(1));

  fireEvent.press(screen.getByRole("button", { name: /Rate/ }));
  const submit = await screen.findByRole("button", { name: "Submit" });
  star("store", 4);
  expect(submit).toBeDisabled();
  // One star is poor enough for the checkbox that bans the driver to appear.
  star("driver", 1);
  fireEvent.press(screen.getByRole("checkbox"));
  // A better rating takes the ban back.
  star("driver", 3);
  expect(screen.queryByRole("checkbox")).toBeNull();
  // Nobody has to wait for what isn't answered after that.
  const until = new Promise<void>(() => {});
  platform.backend.inject("GET /customer/order/history/detail/1006", { until, lasts: true });
  // Pressed twice in a row, yet the bodies compared at the end hold just one rating.
  fireEvent.press(submit);
  fireEvent.press(submit);
  // Closing the form doesn't stop the request: opened again, it has to show that the rating is
  // still on its way.
  fireEvent.press(screen.getAllByRole("button", { name: "Close" }).at(-1)!);
  fireEvent.press(screen.getByRole("button", { name: /Rate/ }));
  expect(await screen.findByRole("button", { name: "Submit" })).toBeBusy();

  await screen.findByText(/Rated/);
  const sent = platform.backend.received.filter(({ route }) => route === rating);
  expect(sent.map(({ body }) => body)).toEqual([
    {
      rate_to_store: 4,
      rate_to_driver: 3,
      comment_on_store: "",
      comment_on_driver: "",
      is_black_list: false,
    },
  ]);
});

test("an order that was rated without an answer counts as rated", async () => {
  await platform.signIn();
  renderScreen("OrderHistoryScreen", OrderHistoryScreen, undefined);
  fireEvent.changeText(await screen.findByRole("searchbox"), "green basket");
  await waitFor(() => expect(screen.getAllByText("Green Basket")).toHaveLength(1));
  fireEvent.press(screen.getByRole("button", { name: /Rate/ }));
  const submit = await screen.findByRole("button", { name: "Submit" });
  star("store", 4);
  star("driver", 4);
  // The connection ends without an answer, so the app can't tell from the request whether the
  // rating arrived.
  platform.backend.inject(rating, { hangUp: true });
  fireEvent.press(submit);
  await screen.findByText(/Rated/);
  expect(toastStore.get()).toBeUndefined();
});

test("news of an order wait for the end of a purchase, and say what became of it", async () => {
  const tell = jest.spyOn(Alert, "alert").mockImplementation();
  // The purchase lasts until end() is called, and no alert may show before that.
  const end = engage("purchase");
  await platform.signIn();
  renderScreen("OrderHistoryScreen", OrderHistoryScreen, undefined);
  await screen.findByRole("searchbox");
  const data = { eSystem: "VedaduzIze", iOrderId: "1001", event: "CancelOrderEvent" };
  const texts = { vTitle: "Sorry, no rice is left", Message: "Your order is cancelled" };
  await act(async () => deviceEvents.emit(DeviceEvent.FCM, { data: { ...data, ...texts } }));
  expect(tell).not.toHaveBeenCalled();
  end();
  await waitFor(() => expect(tell).toHaveBeenCalled());
  // The title comes first in Alert.alert. For a cancelled order that is Message, with vTitle as
  // the text below it.
  expect(tell.mock.calls[0]!.slice(0, 2)).toEqual([texts.Message, texts.vTitle]);
});
