/*
 * Drives the inbox screen against a fake backend, and checks both what is shown and which requests
 * arrived. Before each test somebody signs in, the backend's messages are cut down, and the screen
 * is rendered until its first messages show. The tests then press rows, chips and the edit button,
 * and compare the store's unread counts with the number of read requests.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store";

import inbox from "../../../../backend/chat/inbox";
import settings from "../../../../backend/home/settings";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import InboxScreen from "./InboxScreen";

const platform = withBackend();

/**
 * A count that is missing from the store becomes NaN, which fails the comparison.
 */
const counts = () => {
  const { unread, personal_unread, promotion_unread } = AppStore.getState().inbox;
  return [unread, personal_unread, promotion_unread].map(Number);
};
/**
 * Counts requests rather than messages, so marking the same message twice would show.
 */
const reads = () =>
  platform.backend.received.filter(({ route }) => route === "POST /user/inbox/read").length;

beforeEach(async () => {
  await platform.signIn();
  const { of } = platform.backend.state(inbox).messages;
  const messages = of.call(
    platform.backend.state(inbox).messages,
    platform.backend.accounts.all[0]!,
  );
  // Has to happen before the screen is rendered, as that fetches the first page.
  messages.splice(9); // One of each kind.
  // An unread one then has the flag "0".
  platform.backend.inject("GET /user/inbox", { odd: "texts" });
  renderScreen("InboxScreen", InboxScreen, undefined);
  // Once this has resolved, the tests can start with getBy queries, which don't wait.
  await screen.findByText("Welcome to Zorvik");
});

test("messages are counted, and read once they are opened", async () => {
  expect(counts()).toEqual([7, 5, 2]);
  // The first press takes one off the total and one off the personal count: 7, 5, 2 becomes 6, 4,
  // 2. By the second press the list's item has `read: true`, so markAsRead returns before it sends
  // anything and the counts stay.
  for (let time = 0; time < 2; time++) {
    fireEvent.press(screen.getByRole("button", { name: /Welcome to Zorvik/ }));
    // oxlint-disable-next-line no-await-in-loop -- The second press finds it read.
    await waitFor(() => expect(counts()).toEqual([6, 4, 2]));
    // oxlint-disable-next-line no-await-in-loop -- As above.
    fireEvent.press(await screen.findByRole("button", { name: "OK" }));
  }
  expect(reads()).toBe(1);
});

test("a request for consent leads to its own screen, and stays new until it is answered", async () => {
  const { agreement } = platform.backend.state(settings);
  // The screen asks for the settings on each press of such a message, so changing them here
  // decides where the next press leads.
  agreement.consent = false;
  fireEvent.press(screen.getByRole("button", { name: /Move your data/ }));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("ConsentTermsScreen"));
  // The message was never shown, and only showing it marks it as read.
  expect(reads()).toBe(0);

  agreement.consent = true;
  act(() => navigationRef.goBack());
  fireEvent.press(await screen.findByRole("button", { name: /Move your data/ }));
  await screen.findByRole("button", { name: "OK" });
  // The message opens without waiting for the read request, so that may arrive later than the
  // button.
  await waitFor(() => expect(reads()).toBe(1));
});

test("messages are deleted while the list is edited", async () => {
  fireEvent.press(screen.getByRole("button", { name: "Edit" }));
  platform.backend.inject("*", { status: 500, body: { message: "Not now" } });
  fireEvent.press(screen.getAllByRole("button", { name: "Delete" })[0]!);
  await screen.findByText("Not now");
  // The failure was used up by the first attempt. The message is still listed, because it is only
  // taken out after the server has accepted the deletion.
  fireEvent.press(screen.getAllByRole("button", { name: "Delete" })[0]!);
  await waitFor(() => expect(screen.queryByText("Your order has arrived")).not.toBeOnTheScreen());

  // A press on a message only ends it.
  fireEvent.press(screen.getByRole("button", { name: /Welcome to Zorvik/ }));
  expect(screen.queryByRole("button", { name: "Delete" })).not.toBeOnTheScreen();
  expect(reads()).toBe(0);
});

test("the newest choice of messages wins, and isn't edited", async () => {
  fireEvent.press(screen.getByRole("button", { name: "Edit" }));
  // Holds back an answer for the list, so that the choices below are made while it is still on its
  // way.
  platform.backend.inject("GET /user/inbox", { wait: 300 });
  fireEvent.press(screen.getByRole("radio", { name: "Promotion" }));
  fireEvent.press(screen.getByRole("radio", { name: "Personal" }));
  fireEvent.press(screen.getByRole("radio", { name: "Promotion" }));
  await screen.findByText("Soups for rainy days");
  expect(screen.queryByText("Welcome to Zorvik")).not.toBeOnTheScreen();
  // Choosing a type also ends editing, though it was on before the first chip was pressed.
  expect(screen.queryByRole("button", { name: "Delete" })).not.toBeOnTheScreen();
});
