/*
 * Four tests drive the call screen in a real browser while the backend plays the driver, either by
 * its named actions or through a second page. Where a test needs to see inside the browser, an
 * init script swaps a browser API for one that leaves its traces in a global, and later evaluate
 * calls read that global back. Such a script has to be added before the first goto, because it
 * runs when a page loads. What the backend keeps of rooms and rings is checked beside what the
 * page shows.
 */
import type { Page } from "@playwright/test";

import calls from "../backend/chat/calls";
import { expect, navigate, opened, test } from "./test";

/**
 * These live in the browser page, not in the test's process, and each is set by the init script of
 * the test that reads it. They need var, since let and const would not become properties of
 * globalThis.
 */
declare global {
  var connections: RTCPeerConnection[];
  var microphones: MediaStreamTrack[];
  var sounds: string[];
  var isAwake: boolean;
}

/** How much sound has come there until now. */
const heard = (page: Page) =>
  page.evaluate(async () => {
    let energy = 0;
    // The browser's energy counters add up over time, and connections that have been replaced stay
    // in the list. Reports without such a counter add 0 instead of turning the sum into NaN.
    for (const report of await Promise.all(connections.map((one) => one.getStats())))
      for (const { totalAudioEnergy } of report.values()) energy += totalAudioEnergy ?? 0;
    return energy;
  });

async function expectSound(page: Page) {
  // The level is read first, so sound from before a break can't pass for new sound: from 2.0 it
  // has to climb above 2.1.
  const before = await heard(page);
  await expect.poll(() => heard(page)).toBeGreaterThan(before + 0.1);
}

test("a customer and a driver hear each other, also after the connection broke", async ({
  page,
  context,
  backend,
}) => {
  // Added to the context and not to the page, so that the driver's page, which opens later, keeps
  // its own list of connections too. Without it heard would fail there.
  await context.addInitScript(() => {
    globalThis.connections = [];
    // The browser's own class is looked up before the assignment replaces it, so the subclass
    // extends the real one and calls still work.
    globalThis.RTCPeerConnection = class extends RTCPeerConnection {
      constructor(settings?: RTCConfiguration) {
        super(settings);
        connections.push(this);
      }
    };
  });
  await page.goto("/");
  await navigate(page, "CallScreen", {
    order_no: 1001,
    driver_info: { id: 13, name: "Vuthy", phone: "011683927", type: "driver" },
  });
  await expect(page.getByText("Call Vuthy")).toBeVisible();

  const driver = await context.newPage();
  await driver.goto("/driver-phone/");
  await driver.getByRole("button", { name: "Answer" }).click();
  await expect(page.getByRole("timer")).toBeVisible();
  await expectSound(page);
  await expectSound(driver);

  const { participants } = backend.state(calls).rooms.get("1001")!;
  const [customer] = participants;
  // First the customer's own, then both at once.
  for (const broken of [[customer!], participants]) {
    // Counted before the sockets are cut. Counted afterwards, a quick new connection could already
    // be included, and the wait for one more would run out.
    const { length } = await page.evaluate(() => connections);
    for (const { socket } of broken) socket!.terminate();
    await page.waitForFunction((count) => connections.length > count, length);
    await expectSound(page);
    await expectSound(driver);
  }
  // The pattern covers 00:00:00 to 00:00:03, so the timer has to show something else, such as
  // 00:00:04.
  await expect(page.getByRole("timer")).not.toHaveText(/^00:00:0[0-3]$/);
});

test("a call goes on above and below what else happens, and a rating waits for its end", async ({
  page,
  backend,
}) => {
  const { rooms, rung } = backend.state(calls);
  const { devices } = backend.pushService;
  // The device's name is looked up at each call, so the app must have registered for messages
  // before the first one is told.
  const tell = (event: string, title: string) =>
    backend.push(devices.names()[0]!, {
      notification: { title, body: "Look here" },
      data: { type: "order_status_update", event, order_id: "1001", order_no: "ZV-1001" },
    });
  await page.addInitScript(() => {
    navigator.wakeLock.request = async () => {
      globalThis.isAwake = true;
      return { release: () => (isAwake = false) } as never;
    };
  });
  await page.goto("/");
  await navigate(page, "CallScreen", {
    order_no: 1001,
    driver_info: { id: 13, name: "Vuthy", phone: "011683927", type: "driver" },
  });
  // The call has to reach the backend before the driver can answer it.
  await expect.poll(() => rung.length).toBe(1);
  backend.actions.get("The driver answers the call")!();
  await expect(page.getByRole("timer")).toBeVisible();

  tell("DriverPickupEvent", "On its way");
  await page.getByRole("alert").filter({ hasText: "On its way" }).click();
  await opened(page, "OrderTrackingScreen");
  tell("OrderDeliveredEvent", "Delivered");
  await expect(page.getByRole("alert").filter({ hasText: "Delivered" })).toBeVisible();
  // Whoever calls again comes back to the call.
  await page.getByRole("button", { name: "Free" }).click();
  await opened(page, "CallScreen");
  await expect(page.getByRole("timer")).toHaveText(/^00:00:0[1-9]$|^00:00:[1-5]/);
  // Still two participants and one ring: the button led back to the running call and started no
  // second one.
  expect(rooms.get("1001")!.participants.size).toBe(2);
  expect(rung).toHaveLength(1);
  expect(await page.evaluate(() => isAwake)).toBe(true);

  await page.getByRole("button", { name: "Hang up" }).click();
  await opened(page, "OrderRatingModalScreen");
  expect(await page.evaluate(() => isAwake)).toBe(false);
});

test("a driver's call rings above the open order, and ends once they have hung up", async ({
  page,
  backend,
}) => {
  await page.addInitScript(() => {
    globalThis.sounds = [];
    // Sounds are noted by their address and not played, so ringing can be counted without any
    // audio.
    HTMLMediaElement.prototype.play = async function play() {
      sounds.push(this.src);
    };
  });
  await page.goto("/");
  await navigate(page, "OrderTrackingScreen", { orderId: 1001 });
  const { notifications, actions } = backend;
  const listener = () =>
    notifications.names().flatMap((name) => [...notifications.members(name)])[0];
  await expect.poll(() => !!listener()).toBe(true);
  const first = listener();
  first!.terminate();
  // A missing listener also differs from the first, hence both conditions: the driver may call
  // only once a new connection has taken the place of the broken one.
  await expect.poll(() => !!listener() && listener() !== first).toBe(true);

  actions.get("A driver calls through the open trip")!();
  await opened(page, "CallScreen");
  await expect.poll(() => page.evaluate(() => sounds)).toHaveLength(1);
  // The driver is gone before the answer is pressed, so the press has to end in the notice and not
  // in a call.
  actions.get("The driver hangs up")!();
  await page.getByRole("button", { name: "Answer" }).click();
  const alert = page.getByRole("alertdialog", { name: "Disconnected" });
  await expect(alert).toContainText("Chea Vuthy is disconnected");
  await alert.getByRole("button").click();
  await opened(page, "OrderTrackingScreen");
});

test("a microphone that opens only after the call is closed again", async ({ page }) => {
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    // Bound to its object, because the browser refuses this method when it is called on its own.
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    globalThis.microphones = [];
    mediaDevices.getUserMedia = async (wishes) => {
      const stream = await open(wishes);
      // The tracks are noted before the delay of a second. The test can therefore hang up while
      // the app still waits for its microphone.
      microphones.push(...stream.getTracks());
      await new Promise((done) => setTimeout(done, 1000));
      return stream;
    };
  });
  await page.goto("/");
  await navigate(page, "CallScreen", { order_no: 1001 });
  await page.waitForFunction(() => microphones.length > 0);
  await page.getByRole("button", { name: "Hang up" }).click();
  await page.waitForFunction(
    () => microphones.every(({ readyState }) => readyState === "ended"),
    null,
    { timeout: 5000 },
  );
});
