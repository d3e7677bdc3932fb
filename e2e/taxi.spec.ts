/*
 * Takes taxi rides from booking to bill while the test itself plays the driver and the platform.
 * It presses and reads on the page, and from the other side changes the backend's state, moves its
 * clock, runs its named actions and sends messages. Several tests begin with `book`, which returns
 * once the app has an answer to its request for a driver; advancing the backend's clock by 5000
 * then lets the driver respond. Much of what is checked is the order of screens: which one is on
 * top after an event, and what going back uncovers.
 */
import type { Page } from "@playwright/test";

import type { Backend } from "../backend/Backend";
import settings from "../backend/home/settings";
import taxiRides from "../backend/taxi/taxiRides";
import { hold, send } from "./interruptions";
import { expect, navigate, opened, started, test } from "./test";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });

/** Until the app knows of an offer, it passes over the driver's answer. */
const offered = async (page: Page) =>
  (await page.waitForResponse(/taxi\/dispatch\/driver/)).finished();

/** The app tells the platform only after a while how push messages reach it. */
async function reach(backend: Backend) {
  // Read anew at each poll, since the list stays empty until the app has registered its device.
  const devices = () => backend.pushService.devices.names();
  await expect.poll(devices).toHaveLength(1);
  // Messages that the backend addresses through a session need this token, so tests that expect
  // such news call this before they cause it.
  for (const session of backend.accounts.sessions) session.device_token = devices()[0]!;
  return devices()[0]!;
}

/** Books a ride and has it offered to a driver, who accepts after five seconds. */
async function book(page: Page, backend: Backend) {
  // The lookup gives undefined for a name the backend doesn't know, and the call then throws, so a
  // renamed action shows at once.
  backend.actions.get("Taxi drivers accept at once")!();
  await page.goto("/");
  await page.getByRole("button", { name: "Taxi", exact: true }).click();
  // Set up before the press: an answer that came before anyone waited for it would be missed. The
  // same order is kept wherever `offered` is used.
  const first = offered(page);
  await button(page, "Book Now").click();
  await first;
}

/** The driver accepts, and no message says so. */
function acceptUnheard(backend: Backend) {
  // Changes the newest ride directly in the backend's state. The offer is ended first, so that it
  // doesn't run on beside a ride that already has its driver.
  const ride = backend.state(taxiRides).rides.at(-1)!;
  ride.offer!.end();
  Object.assign(ride, { status: "Active", driver: ride.offer!.drivers[0] });
}

async function cancel(page: Page) {
  // Works from the search as well as from the trip. The last match is taken because screens
  // further down may have such a button too.
  await button(page, /^Cancel/)
    .last()
    .click();
  await page.getByText("I changed my plans").click();
  await button(page, "Confirm").click();
}

/**
 * Looks at alerts alone, so the same words elsewhere on a screen don't pass for a message.
 */
const news = (page: Page, text: string) => page.getByRole("alert").filter({ hasText: text });

test("a ride that opens from its message leaves no search below, and is cancelled back to the form", async ({
  page,
  backend,
}) => {
  await book(page, backend);
  acceptUnheard(backend);
  backend.push(await reach(backend), { data: { eType: "Ride" } }, "opened");
  await opened(page, "TaxiOnTripScreen");
  await cancel(page);
  await opened(page, "TaxiHomeScreen");
  await expect(button(page, "Book Now")).toBeEnabled();
  // A search left in the history would show up at this step.
  await page.goBack();
  await opened(page, "HomeTabScreen");
});

test("whatever lies above a search stays when a driver accepts", async ({ page, backend }) => {
  await book(page, backend);
  const order = { order_id: "1001", order_no: "ZV-1001" };
  backend.push(await reach(backend), { data: order }, "opened");
  await opened(page, "OrderTrackingScreen");
  // The driver's five seconds run on the backend's clock, so they pass at once and the page's own
  // timers aren't touched.
  backend.clock.advance(5000);
  await expect(news(page, "on the way")).toBeVisible();
  await opened(page, "OrderTrackingScreen");
  // The order has stayed on top, and the step back gives the trip: the search below it was
  // exchanged while it was covered.
  await page.goBack();
  await opened(page, "TaxiOnTripScreen");
  await expect(page.getByText("Driver Accepted")).toBeVisible();
});

test("whatever lies above a search stays when that is cancelled", async ({ page, backend }) => {
  await book(page, backend);
  // Holding the answer back leaves time to open the chat while the cancelling is still under way.
  const cancelling = hold(backend, "POST /customer/taxi/cancel/1");
  await cancel(page);
  await navigate(page, "TripChatScreen", { channel: "driver-13", name: "Vuthy" });
  // The wait begins before the release, or the answer could slip past it.
  const cancelled = page.waitForResponse(/taxi\/cancel/);
  cancelling.release();
  await cancelled;
  // Typing succeeds only if the chat is still on top after the answer.
  await page.getByLabel("Type your message").fill("Hello");
  await page.goBack();
  await opened(page, "TaxiHomeScreen");
});

test("a search goes on when the form opens for another ride, until it is cancelled", async ({
  page,
  backend,
}) => {
  await book(page, backend);
  await navigate(page, "TaxiHistoryScreen", {});
  await page.getByText("Completed").first().click();
  await button(page, "Rebook").click();
  await opened(page, "TaxiDispatchingScreen");
  // Matching against a list of one also fixes its length: Rebook led back to the running search
  // and made no second ride.
  expect(backend.state(taxiRides).rides).toMatchObject([{ status: "Requested" }]);
  await cancel(page);
  await opened(page, "TaxiHomeScreen");
  await expect(button(page, /^End/)).toBeVisible();
  await page.reload();
  await button(page, "Taxi").click();
  await expect(button(page, "Book Now")).toBeEnabled();
});

test("a search that is cancelled already leads back to the form", async ({ page, backend }) => {
  // The first request for a driver is refused. `offered` takes an answer of any status, so `book`
  // still returns, and the search offers another try.
  backend.inject("POST /customer/taxi/dispatch/driver/1", {
    status: 422,
    body: { message: "Request has already Cancelled" },
  });
  await book(page, backend);
  await button(page, "Try Again").click();
  await opened(page, "TaxiHomeScreen");
  const next = offered(page);
  await button(page, "Book Now").click();
  await next;
  // The platform ends the second ride without a word to the app, so the passenger's own cancelling
  // comes too late. That has to lead to the form without showing the refusal.
  backend.state(taxiRides).rides.at(-1)!.status = "Canceled";
  await cancel(page);
  await opened(page, "TaxiHomeScreen");
  await expect(page.getByText("already Cancelled")).toBeHidden();
});

test("a silent server gives the way back from a search that is paid by card", async ({
  page,
  backend,
}) => {
  // A promise that nobody resolves stands for a server that takes a request and stays silent.
  // Neither injection is marked as lasting, which leaves the booking at the end free to go
  // through.
  for (const route of ["GET /customer/taxi/current/trip", "POST /customer/taxi/dispatch"])
    backend.inject(route, { until: new Promise(() => {}) });
  backend.state(settings).settings.destination_later_cash_only = false;
  await page.goto("/");
  await page.getByRole("button", { name: "Taxi", exact: true }).click();
  await button(page, "Cash").click();
  await page.getByText("Visa").click();
  await button(page, "Book Now").click();
  await opened(page, "TaxiDispatchingScreen");
  // The dialog appears after the app has given up waiting, which may take longer than an
  // expectation normally allows.
  await expect(page.getByRole("alertdialog", { name: "Oops" })).toBeVisible({ timeout: 20_000 });
  await button(page, "OK").click();
  await opened(page, "TaxiHomeScreen");
  const next = offered(page);
  await button(page, "Book Now").click();
  await next;
});

test("a ride is found after a restart in each of its states, and the home lets it go as it ends", async ({
  page,
  backend,
}) => {
  await book(page, backend);
  // The reloaded app takes the search up again and asks for a driver anew. The clock may move only
  // after that answer, since an acceptance the app can't match to an offer is passed over.
  const next = offered(page);
  await page.reload();
  await next;
  await expect(page.getByText("Connecting to driver")).toBeVisible();
  backend.clock.advance(5000);
  await opened(page, "TaxiOnTripScreen");
  const { rides } = backend.state(taxiRides);
  // The restart went on with the same ride and didn't book another.
  expect(rides).toHaveLength(1);
  await page.getByRole("button", { name: "Back", exact: true }).click();
  await opened(page, "HomeTabScreen");
  const driver = page.getByText(rides[0]!.driver!.driver.person.last_name);
  await expect(driver).toBeVisible();
  const current = "GET /customer/taxi/current/trip";
  const asked = () => backend.received.filter(({ route }) => route === current).length;
  // Counted before the reload, so that the failed tries can be told from earlier questions. With 5
  // so far, the poll below goes on until there are 9, which is four new ones.
  const before = asked();
  // What inject returns takes the lasting failure away again.
  const reconnect = backend.inject(current, { status: 500, lasts: true });
  await page.reload();
  await started(page);
  await expect(button(page, "Taxi")).toBeEnabled();
  await expect.poll(asked).toBeGreaterThan(before + 3); // Every try of the first question.
  reconnect();
  // There is no reload in between: the home has to find the ride by itself once the platform
  // answers again.
  await expect(driver).toBeVisible();
  await reach(backend);

  const goOn = backend.actions.get("The newest taxi ride moves on")!;
  // The same action moves the ride one state further each time, so the texts stand in the order of
  // the states. Waiting for each message keeps the steps from overtaking the app.
  for (const text of ["has arrived", "has begun", "have arrived"]) {
    goOn();
    await expect(news(page, text)).toBeVisible();
  }
  await expect(driver).toBeHidden();
  await news(page, "have arrived").click();
  await opened(page, "TaxiHistoryDetailScreen");
  await button(page, "Close").last().click(); // Of the rating.
  await button(page, "Return").click();
  await opened(page, "TaxiHomeScreen");
});

test("the end of a ride leaves what the passenger is writing, and its bill opens once", async ({
  page,
  backend,
}) => {
  const goOn = backend.actions.get("The newest taxi ride moves on")!;
  const text = page.getByLabel("Type your message");
  // Starts the app anew and ends a trip while the chat above it holds unsent text. Both halves of
  // the test begin here and differ in how they leave the chat.
  async function endWhileWriting() {
    await page.goto("/");
    backend.actions.get("Start or end a taxi trip")!();
    await navigate(page, "TaxiOnTripScreen", {});
    await button(page, "Chat").first().click();
    await text.fill("I forgot my");
    await reach(backend);
    goOn();
    await expect(news(page, "You have arrived")).toBeVisible();
    await expect(text).toHaveValue("I forgot my");
  }
  await endWhileWriting();
  // Without a press on the message, the bill has taken the place of the trip below the chat.
  await page.goBack();
  await opened(page, "TaxiHistoryDetailScreen");
  await expect(button(page, "Rebook")).toBeVisible();

  await endWhileWriting();
  await news(page, "You have arrived").click();
  await opened(page, "TaxiHistoryDetailScreen");
  await button(page, "Close").last().click(); // Of the rating.
  await page.goBack();
  await expect(text).toHaveValue("I forgot my");
  // The bill was opened above the chat this time. It mustn't wait below it as well, so this step
  // reaches the home.
  await page.goBack();
  await opened(page, "HomeTabScreen");
});

test("a ride whose end nobody tells of opens its bill all the same", async ({ page, backend }) => {
  // Has to come before goto, so that the app's timers are set on the clock the test controls.
  await page.clock.install();
  await page.goto("/");
  backend.actions.get("Start or end a taxi trip")!();
  await navigate(page, "TaxiOnTripScreen", {});
  await expect(page.getByText("You are currently on a trip")).toBeVisible();
  backend.actions.get("Start or end a taxi trip")!();
  // Sets off the timers that fall due within these 30 seconds without waiting for them; the app
  // then learns of the end by itself.
  await page.clock.fastForward(30_000);
  await opened(page, "TaxiHistoryDetailScreen");
});

test("a ride that is being put together waits below what a message leads to", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "TaxiHomeScreen", { serviceId: 21 });
  // It may stand outside the map's window.
  await button(page, /^Monivong Bridge/).dispatchEvent("click");
  await expect(button(page, /^End/)).toBeVisible();
  await button(page, "Note").click();
  const note = page.getByRole("textbox").last();
  // Left without Done on purpose: the text exists just in the open field when the message arrives.
  await note.fill("At the blue gate");
  send(backend, { order_id: "1001", order_no: "ZV-1001" }, "Dinner is ready");
  await news(page, "Dinner is ready").click();
  await opened(page, "OrderTrackingScreen");
  await page.goBack();
  await opened(page, "TaxiHomeScreen");
  await expect(note).toHaveValue("At the blue gate");
  await button(page, "Done").last().click();
  // The button bears the note once Done has taken it over. Pressing it is expected to empty the
  // field and leave the rest of the ride alone.
  await button(page, /^Note At the blue gate/).click();
  await expect(note).toHaveValue("");
  await expect(button(page, /^End/)).toBeVisible();
});

test("a coupon says when it isn't for the chosen vehicle", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Taxi", exact: true }).click();
  await button(page, /^Promotion/).click();
  await page.getByText("TUKTUK50").click();
  await expect(page.getByText("Discount $0.50")).toBeVisible();
  // The coupon stays chosen while the vehicle changes, so the same code has to turn from a
  // discount into a refusal.
  await page.getByRole("radio", { name: "Car" }).click();
  await expect(page.getByText("Not for this vehicle")).toBeVisible();
});

test("a ride is booked in three touches, goes round, and is followed from the acceptance to its rating", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Taxi", exact: true }).click();
  const first = offered(page);
  await page.getByRole("button", { name: "Book Now" }).click();
  await opened(page, "TaxiDispatchingScreen");
  await expect(page.getByText("Connecting to driver")).toBeVisible();
  await first;
  // The refusal of the first driver makes the app ask for another, so this wait has to stand
  // before the clock moves.
  const second = offered(page);
  backend.clock.advance(5000); // The first driver declines.
  await second;
  backend.clock.advance(5000);
  expect(await opened(page, "TaxiOnTripScreen")).toMatchObject({
    requestParam: { drops: [], payment: "Cash" },
    serviceId: 21,
  });

  await expect(page.getByText("Driver Accepted")).toBeVisible();
  // Until the app listens on the ride's channel, a step of the ride would reach nobody.
  await expect.poll(() => backend.notifications.members("taxi-1").size).toBe(1);
  const goOn = backend.actions.get("The newest taxi ride moves on")!;
  goOn();
  await expect(page.getByText("Your driver has arrived")).toBeVisible();
  goOn();
  await expect(page.getByText("You are currently on a trip")).toBeVisible();
  goOn();
  await opened(page, "TaxiHistoryDetailScreen");
  await expect(page.getByRole("button", { name: "Submit" })).toBeVisible();
  await page.getByRole("radio", { name: "5" }).last().click();
  await page.getByRole("button", { name: "Submit" }).click();
  await expect(page.getByText("Thank you for your rating!")).toBeVisible();
  await expect(page.getByText("Total Amount in USD")).toBeVisible();
});

test("a driver's call comes before what the passenger is doing, which then goes on", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  backend.actions.get("Start or end a taxi trip")!();
  await navigate(page, "TaxiOnTripScreen", {});
  await page.getByRole("button", { name: "Give Feedback" }).click();
  const form = page.getByRole("button", { name: "Send Feedback" });
  const title = page.getByRole("textbox").first();
  await title.fill("Cold water");
  // As with the ride's channel, a call sent before the app listens would be lost.
  await expect.poll(() => backend.notifications.members("call-1").size).toBe(1);
  const caller = { id: 4, name: "Heng Rithy", type: "driver", phone: "012 345 678" };
  const message = { action: "incomming_call", order_no: 1, caller };
  backend.notifications.send("call-1", { message });
  await opened(page, "CallScreen");
  // The call covers the form without closing it, as the title shows after hanging up.
  await expect(form).toBeHidden();
  await button(page, "Hang up").click();
  await expect(title).toHaveValue("Cold water");

  await reach(backend);
  backend.actions.get("The newest taxi ride moves on")!();
  await expect(news(page, "You have arrived")).toBeVisible();
  // The ride is over, but the bill waits until the form has been closed.
  await expect(form).toBeVisible();
  await button(page, "Close").last().click();
  await opened(page, "TaxiHistoryDetailScreen");
});

test("the drop-off's card stays in sight when the panel below the map grows", async ({
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto("/");
  await navigate(page, "TaxiHomeScreen", { serviceId: 21 });
  await expect(page.getByRole("button", { name: "Book Now" })).toBeEnabled();
  // Set once the first estimate is through. The failure that follows the choice of a destination
  // puts Retry into the panel, which makes it grow over a map that is small at this window size.
  backend.inject("POST /customer/taxi/estimate", { status: 500, lasts: true });
  // It may stand outside the map's window.
  await page.getByRole("button", { name: /^Monivong Bridge/ }).dispatchEvent("click");
  await expect(page.getByRole("button", { name: "Retry" })).toBeVisible();
  // A covered button can't be clicked.
  await page.getByRole("button", { name: /^End/ }).click();
  await opened(page, "TaxiEditDropsScreen");
});
