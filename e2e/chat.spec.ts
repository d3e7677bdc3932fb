/*
 * Four tests follow a chat with a driver from both ends: the page is operated like a person's
 * phone, while messages are put straight into the backend's conversation. After such a change the
 * test triggers an event with an empty body, so the page has to get the messages themselves from
 * the backend. The tests share the channel driver-13, under which the conversation is kept. The
 * first and third also send real requests, and wait until the backend shows them before going on.
 */
import driverChat from "../backend/chat/driverChat";
import playwright from "../playwright.config";
import { hangUp, ring, takeCall } from "./interruptions";
import { expect, navigate, opened, test } from "./test";

// A microphone, which the browser lets the app use.
const args = ["--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"];
// The configured launch options are kept except for their args, which this list replaces. The
// permissions are likewise the complete list for these tests.
test.use({
  launchOptions: { ...playwright.use?.launchOptions, args },
  permissions: ["notifications", "microphone"],
});

test("a rider writes to the driver, has the answer translated, and is called", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "TripChatScreen", { channel: "driver-13", name: "Vuthy", service: "taxi" });
  await page.getByLabel("Type your message").fill("Where are you?");
  await page.getByRole("button", { name: "Send" }).click();
  // The message has to be with the backend before its clock moves on, or the four seconds would
  // pass before there is anything to answer.
  await expect
    .poll(() => backend.received.some(({ route }) => route.includes("message/send")))
    .toBe(true);
  backend.clock.advance(4000);
  await page.getByText("ខ្ញុំនៅផ្លូវ").waitFor();
  await page.getByRole("button", { name: "See translation" }).first().click();
  await expect(page.getByText("I'm on Street 310")).toBeVisible();

  await ring(page, backend);
  await page.getByText("is calling you").click();
  await opened(page, "CallScreen");
  await page.getByRole("button", { name: "Answer" }).click();
  await expect(page.getByRole("timer")).toBeVisible();
  await page.getByRole("button", { name: "Hang up" }).click();
  await opened(page, "TripChatScreen");
});

test("older messages stay in their place when a new one comes, until the person writes", async ({
  page,
  backend,
}) => {
  const { conversations } = backend.state(driverChat);
  const channel = "driver-13";
  /** The driver's next messages, from one number to another. */
  const receive = (from: number, to = from) => {
    const { messages } = conversations.get(channel)!;
    // Taken once, before the loop, so the new ids follow on without a gap: if the last id is 7,
    // receive(1, 15) gives 8 to 22. One event then announces the whole batch.
    const last = messages.at(-1)!;
    for (let number = from; number <= to; number++)
      messages.push({ ...last, id: last.id + 1 + number - from, message: `Message ${number}.` });
    backend.pusher.trigger(`private-channels.${channel}`, "message.sent", {});
  };
  await page.goto("/");
  await navigate(page, "TripChatScreen", { channel, name: "Vuthy", service: "taxi" });
  await page.getByText("Hello! I'm your driver").waitFor();
  receive(1, 15);
  await expect(page.getByText("Message 15.")).toBeInViewport();
  // The wheel acts on what lies under the mouse, so the mouse is first brought over the messages.
  await page.getByText("Message 15.").hover();
  await page.mouse.wheel(0, -400);
  await expect(page.getByText("Message 15.")).not.toBeInViewport();

  const read = page.getByText("Message 8.");
  const before = (await read.boundingBox())!.y;
  receive(16);
  // Attached and not visible, since the new message belongs below the part in view. The one being
  // read may shift by less than 5 pixels.
  await expect(page.getByText("Message 16.")).toBeAttached();
  expect(Math.abs((await read.boundingBox())!.y - before)).toBeLessThan(5);

  await page.getByLabel("Type your message").fill("Where are you?");
  await page.getByRole("button", { name: "Send" }).click();
  await expect(page.getByText("Where are you?")).toBeInViewport();
});

test("neither a picture nor a text buries a chat, whatever they claim to be", async ({
  page,
  backend,
}) => {
  const { conversations } = backend.state(driverChat);
  const channel = "driver-13";
  await page.goto("/");
  await navigate(page, "TripChatScreen", { channel, name: "Vuthy", service: "taxi" });
  const greeting = page.getByText("Hello! I'm your driver");
  await greeting.waitFor();
  const { messages } = conversations.get(channel)!;
  const last = messages.at(-1)!;
  const path = backend.pictures.photo("🛵");
  // The picture claims to be one pixel wide and a million high, and the text holds 20,000 line
  // breaks. Shown as they claim, either would push the greeting far out of reach.
  messages.push(
    { ...last, id: 100, type: "image/png", message: undefined, path, width: 1, height: 1e6 },
    { ...last, id: 101, message: `Look${"\n".repeat(20_000)}there` },
  );
  backend.pusher.trigger(`private-channels.${channel}`, "message.sent", {});
  await expect(page.getByText("Look")).toBeAttached();
  const top = async () => (await greeting.boundingBox())!.y;
  // First the greeting must have left the top, which shows that the new messages take up room.
  // Then it may be at most 3000 pixels up, so both together stay within a length one can scroll.
  await expect.poll(top).toBeLessThan(0);
  expect(await top()).toBeGreaterThan(-3000);
});

test("a voice note waits for the end of each call, and what wasn't sent for its person", async ({
  page,
  backend,
}) => {
  const channel = "driver-13";
  const open = () => navigate(page, "TripChatScreen", { channel, name: "Vuthy", service: "taxi" });
  await page.goto("/");
  await open();
  await page.getByText("Hello! I'm your driver").waitFor();
  await page.getByRole("button", { name: "Voice message" }).click();
  await expect(page.getByRole("timer")).toHaveText("0:01");
  for (let call = 0; call < 2; call++) {
    await takeCall(page, backend);
    await hangUp(page);
    await opened(page, "TripChatScreen");
  }
  // Anything from 0:01 to 0:09 will do: the recording must have outlasted both calls, neither lost
  // nor back at 0:00.
  await expect(page.getByRole("timer")).toHaveText(/^0:0[1-9]$/);
  await page.getByRole("button", { name: "Send" }).click();
  const { messages } = backend.state(driverChat).conversations.get(channel)!;
  await expect.poll(() => messages.at(-1)?.type).toBe("audio/x-m4a");

  // The failure lasts until lift is called, so no repeated attempt can get through while the
  // person is away. It is lifted after the chat has been opened again, and the press on the unsent
  // message then delivers it.
  const lift = backend.inject(`POST /p2p/v1/message/send/${channel}`, { status: 500, lasts: true });
  await page.getByLabel("Type your message").fill("I'm at the gate");
  await page.getByRole("button", { name: "Send" }).click();
  await page.getByText("Not sent").waitFor();
  await page.goBack();
  await opened(page, "HomeTabScreen");
  await open();
  lift();
  await page.getByText("Not sent").click();
  await expect.poll(() => messages.at(-1)?.message).toBe("I'm at the gate");
  await expect(page.getByText("Not sent")).toBeHidden();
});
