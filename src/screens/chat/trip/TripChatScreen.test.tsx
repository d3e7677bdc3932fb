/*
 * Runs the whole chat screen against a simulated backend. `open` signs in, renders the chat and
 * waits until it is ready; the tests then press and write as a person would, and compare the
 * screen with the backend's stored messages and received requests. Answers that fail, lag or are
 * odd are injected by route before the step that meets them. The chat starts with two stored
 * messages, on which the expected counts build.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef, push } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";
import { forgetLoaded } from "@/core/user/forgetPerson";
import { choosePicture } from "@/platform/photos";

import driverChat from "../../../../backend/chat/driverChat";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import TripChatScreen from "./TripChatScreen";

// No picker opens in a test, so each test that needs a picture sets the one to be chosen.
jest.mock("@/platform/photos", () => ({ choosePicture: jest.fn() }));
jest.mock("@/platform/urlToBlob", () => ({
  urlToBlob: async (address: string) => (await fetch(address.replace("file://", "data:,"))).blob(),
}));

const platform = withBackend();
const channel = "driver-13";
const history = `GET /p2p/v1/message/history/${channel}`;

// Unsent messages outlive the screen, so without this those of one test could show up in the next.
afterEach(forgetLoaded);

const state = () => platform.backend.state(driverChat);
const requests = (route: string) =>
  platform.backend.received.filter((request) => request.route === route);

/**
 * An event triggered before the channel has its member would reach nobody, so both waits are
 * needed. The result is handed back for tests that close the chat.
 */
async function open() {
  await platform.signIn();
  const params = { channel, name: "Vuthy", service: "taxi" };
  const rendered = renderScreen("TripChatScreen", TripChatScreen, params);
  await screen.findByText("Hello! I'm your driver, and on my way.");
  // The realtime channel, which tells of new messages.
  await waitFor(() =>
    expect(platform.backend.pusher.channels.members(`private-channels.${channel}`).size).toBe(1),
  );
  return rendered;
}

/**
 * Works for text that isn't blank: otherwise the footer has no "Send" button, and the search for
 * it throws.
 */
function write(text: string) {
  fireEvent.changeText(screen.getByLabelText("Type your message"), text);
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
}

/** The customer's own, from the newest to the oldest, as the list has them. */
const written = () =>
  screen
    .getAllByText(/^(I'm at the gate|Where are you\?)$/)
    .map(({ props }) => (props as { children: unknown }).children);

test("texts show at once and in order, and once when they are stored", async () => {
  platform.backend.inject(history, { odd: "texts", lasts: true });
  await open();
  // The spaces are there to be trimmed: the request below is expected without them.
  write("  I'm at the gate ");
  write("Where are you?");
  // The second press of a hasty one meets the microphone.
  fireEvent.press(screen.getByRole("button", { name: "Voice message" }));
  // Nothing was awaited since writing, so both texts show before an answer can have come.
  expect(written()).toEqual(["Where are you?", "I'm at the gate"]);

  // The two from the start and the two written.
  await waitFor(() => expect(state().conversations.get(channel)?.messages).toHaveLength(4));
  // Moves the backend's clock on, after which the driver's next text arrives and the order is
  // checked once more.
  platform.backend.clock.advance(4000);
  await screen.findByText("I'm on Street 310, about five minutes away.");
  expect(written()).toEqual(["Where are you?", "I'm at the gate"]);
  // The press on the microphone right after sending must not have left a recording behind.
  expect(screen.queryByRole("timer")).not.toBeOnTheScreen();
  const sent = requests(`POST /p2p/v1/message/send/${channel}`);
  expect(sent.map(({ body }) => body)).toEqual([
    expect.objectContaining({ message: "I'm at the gate", service: "taxi" }),
    expect.objectContaining({ message: "Where are you?" }),
  ]);
});

test("a message that failed says so, and is sent again as the same one", async () => {
  state().isSilent = true;
  await open();
  const route = `POST /p2p/v1/message/send/${channel}`;
  // Without `lasts` the failure meets one request, so the retry gets through.
  platform.backend.inject(route, { status: 500 });
  write("Hello");
  fireEvent.press(await screen.findByText("Not sent · Retry"));

  await waitFor(() => expect(state().conversations.get(channel)?.messages).toHaveLength(3));
  await waitFor(() => expect(screen.queryByText("Not sent · Retry")).not.toBeOnTheScreen());
  const [first, second] = requests(route).map(({ body }) => body);
  // The whole body has to be equal: a retry sends the same message again and must not build a new
  // one.
  expect(second).toEqual(first);
  expect(screen.getAllByText("Hello")).toHaveLength(1);
});

test("what wasn't sent waits for its person, also after the chat was closed", async () => {
  state().isSilent = true;
  const { unmount } = await open();
  const route = `POST /p2p/v1/message/send/${channel}`;
  // With `lasts` no attempt succeeds, so the message is still unsent when the chat opens again.
  platform.backend.inject(route, { status: 500, lasts: true });
  write("Hello");
  await screen.findByText("Not sent · Retry");
  unmount();
  const again = await open();
  expect(screen.getByText("Hello")).toBeVisible();
  expect(screen.getByText("Not sent · Retry")).toBeVisible();

  again.unmount();
  // Drops the unsent message as well, which closing the chat alone doesn't do.
  forgetLoaded();
  await open();
  expect(screen.queryByText("Hello")).toBeNull();
});

test("a text that was stored twice, as its answer got lost, shows once", async () => {
  state().isSilent = true;
  await open();
  write("Hello");
  const messages = () => state().conversations.get(channel)!.messages;
  await waitFor(() => expect(messages()).toHaveLength(3));
  // The message at index 2 is the "Hello" just stored, and its copy under another id stands for
  // the second storing. "Yes?" comes in the same answer, so once it shows, the copy has arrived
  // too and the count below isn't taken too early.
  messages().push({ ...messages()[2]!, id: 100 }, { ...messages()[0]!, id: 101, message: "Yes?" });
  // The event carries no message, so the texts have to come from asking for the history.
  platform.backend.pusher.trigger(`private-channels.${channel}`, "message.sent", {});
  await screen.findByText("Yes?");
  expect(screen.getAllByText("Hello")).toHaveLength(1);
});

test("a voice note that something came in between of can still be sent", async () => {
  state().isSilent = true;
  await open();
  fireEvent.press(screen.getByRole("button", { name: "Voice message" }));
  await screen.findByRole("timer");
  // Another screen on top takes the focus from the chat while the recording runs.
  act(() => push("CallScreen"));
  // Lets promises and effects that the change of screens set off finish before going back.
  await act(async () => {});
  act(() => navigationRef.goBack());
  // The recording is still there with its five seconds, and can be sent.
  expect(screen.getByRole("timer")).toHaveTextContent("0:05");
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  await waitFor(() => expect(state().conversations.get(channel)?.messages).toHaveLength(3));
});

test("older messages stay when everything is asked for again, as in another language", async () => {
  state().isSilent = true;
  await open();
  /** Stored ones have a time. */
  const stored = (count: number) =>
    waitFor(() => expect(screen.getAllByText(/^\d\d:\d\d$/)).toHaveLength(count));
  // An unsent message has no time, so three times mean that this one is stored.
  write("Hello");
  await stored(3);
  // Asks again for whatever is in use, which must not cost the messages already shown.
  await act(() => queryClient.invalidateQueries());
  write("Where are you?");
  await stored(4);
  expect(screen.getByText("Hello! I'm your driver, and on my way.")).toBeVisible();
});

test("many events during a slow answer lead to one more question", async () => {
  await open();
  await waitFor(() => expect(requests(history).length).toBeGreaterThan(1));
  // Gives requests from opening the chat time to end, so that they don't count as answers to the
  // events.
  await act(() => new Promise((done) => setTimeout(done, 300)));
  const before = requests(history).length;
  // The five events take about 100 ms together, so all of them fall into the wait for the first
  // answer.
  platform.backend.inject(history, { wait: 300 });
  for (let count = 0; count < 5; count++) {
    platform.backend.pusher.trigger(`private-channels.${channel}`, "message.sent", {});
    // oxlint-disable-next-line no-await-in-loop -- Each event comes by itself.
    await act(() => new Promise((done) => setTimeout(done, 20)));
  }
  // One request for the first event, and a single one for the four that came while it ran.
  await waitFor(() => expect(requests(history)).toHaveLength(before + 2));
  // A third request would show up within this pause.
  await act(() => new Promise((done) => setTimeout(done, 200)));
  expect(requests(history)).toHaveLength(before + 2);
});

test("a driver's Khmer is translated when the customer asks", async () => {
  await open();
  const khmer = "មានការស្ទះចរាចរណ៍បន្តិច នៅជិតផ្សារធំថ្មី។";
  // An answer that holds no usable translation: the Khmer text stays, and the button offers the
  // translation again.
  platform.backend.inject("GET /api/google/v1/translate", { odd: "page" });
  fireEvent.press(screen.getByText("See translation"));
  // During the request the label is "..." and the button is disabled, so this waits for its end.
  await waitFor(() => expect(screen.getByText("See translation")).toBeEnabled());
  expect(screen.getByText(khmer)).toBeVisible();

  // The odd answer is used up by now, and this press asks anew.
  fireEvent.press(screen.getByText("See translation"));
  await screen.findByText("There is some traffic near Central Market.");
  fireEvent.press(screen.getByText("See original"));
  expect(screen.getByText(khmer)).toBeVisible();
});

test("pictures and voice notes are announced, and sent without the person's token", async () => {
  state().isSilent = true;
  await open();
  const announcement = `POST /p2p/v1/message/presigned/${channel}`;
  const isStored = (count: number) =>
    waitFor(() => expect(state().conversations.get(channel)?.messages).toHaveLength(count));
  const uri = "file:///cache/door.jpg";
  jest.mocked(choosePicture).mockResolvedValue({ uri, width: 300, height: 200 });
  // Fails the announcement, which comes before the upload, so the retry has to go through both.
  platform.backend.inject(announcement, { status: 500 });
  fireEvent.press(screen.getByRole("button", { name: "Select a photo" }));
  fireEvent.press(await screen.findByText("Not sent · Retry"));
  await isStored(3);

  platform.backend.inject(announcement, { status: 500 });
  fireEvent.press(screen.getByRole("button", { name: "Voice message" }));
  fireEvent.press(await screen.findByRole("button", { name: "Send" }));
  const retry = await screen.findByText("Not sent · Retry");
  expect(screen.getByText("<<voice>>")).toBeVisible();
  fireEvent.press(retry);
  await isStored(4);

  // The failed announcements are among the requests as well, hence `arrayContaining` and not an
  // exact list.
  expect(requests(announcement).map(({ body }) => body)).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ filename: "door.jpg", width: 10, height: 10, service: "taxi" }),
      expect.objectContaining({ content_type: "audio/x-m4a", duration: 5000 }),
    ]),
  );
  // Exactly two uploads: the failed announcements led to none, and neither upload carries the
  // token.
  const files = platform.backend.received.filter(({ route }) => route.startsWith("PUT "));
  expect(files.map(({ token }) => token)).toEqual([undefined, undefined]);
});

test("saved texts fill the field, and can be removed", async () => {
  platform.backend.inject("GET /p2p/v1/canned_message/taxi", { odd: "texts", lasts: true });
  await open();
  fireEvent.press(screen.getByRole("button", { name: "Your saved messages" }));
  const own = "I'm the one with the yellow umbrella.";
  fireEvent.press(await screen.findByText(own));
  // Choosing a text fills the field and sends nothing.
  expect(screen.getByLabelText("Type your message")).toHaveDisplayValue(own);

  // Choosing has closed the saved texts, so they are opened again for the removal.
  fireEvent.press(screen.getByRole("button", { name: "Your saved messages" }));
  fireEvent.press(await screen.findByRole("button", { name: `Delete ${own}` }));
  await waitFor(() => expect(screen.queryByText(own)).not.toBeOnTheScreen());
  // Deleting is offered for the person's own text, but not for this one.
  expect(screen.queryByRole("button", { name: "Delete I'm waiting outside." })).toBeNull();
});
