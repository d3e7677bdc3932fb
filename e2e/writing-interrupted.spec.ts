/*
 * Interrupts somebody who is writing, paying or recording with messages, links, calls and ratings,
 * and checks that the unfinished work is still there afterwards. A test typically fills in a form,
 * lets the backend send something that opens another screen, and then goes back or hangs up to see
 * the same form with the same text. Where a request has to be under way during the interruption,
 * `hold` stops its answer, `arrived` tells that the app has asked, and `release` lets the answer
 * go.
 */
import type { Page } from "@playwright/test";

import express from "../backend/express/express";
import { statusOf } from "../backend/orders/Order";
import orderBook from "../backend/orders/orders";
import {
  beginParcel,
  deliver,
  hangUp,
  hold,
  openLink,
  press,
  send,
  swipe,
  takeCall,
} from "./interruptions";
import { expect, navigate, opened, test } from "./test";

/**
 * What a message about this order carries. Several tests send it to have the order's tracking
 * screen open above their own.
 */
const order = { order_id: "1001", order_no: "ZV-1001", event: "StoreAcceptedEvent" };

test("what is being written waits below what a message leads to", async ({ page, backend }) => {
  await page.goto("/");
  await navigate(page, "CreateProductScreen");
  const title = page.getByRole("textbox", { name: "Title" });
  await title.fill("Blue city bicycle");
  send(backend, order, "Your order is on its way");
  await page.getByText("Your order is on its way").first().click();
  await opened(page, "OrderTrackingScreen");
  await page.goBack();
  await opened(page, "CreateProductScreen");
  await expect(title).toHaveValue("Blue city bicycle");

  // Another driver's message, as the system shows it.
  await navigate(page, "TripChatScreen", { channel: "driver-13", name: "Vuthy", service: "taxi" });
  const text = page.getByLabel("Type your message");
  await text.fill("I'm at the");
  const [device = ""] = backend.pushService.devices.names();
  const data = { action: "chat_by_channel", channel: "driver-14", name: "Dara" };
  backend.push(device, { data }, "opened");
  await expect(page.getByText("Dara").last()).toBeVisible();
  // Both chats are the same kind of screen, so the name alone wouldn't tell them apart; the
  // channel does.
  expect(await opened(page, "TripChatScreen")).toMatchObject({ channel: "driver-14" });
  await page.goBack();
  // The first field belongs to the chat further down. Its text shows that the second chat was
  // opened above it and didn't take its place.
  await expect(text.first()).toHaveValue("I'm at the");
});

test("an ad that is half written survives whatever a message or a link has led to", async ({
  page,
  backend,
}) => {
  // Triples the time allowed, as this test goes through three whole errands.
  test.slow();
  await page.goto("/");
  await navigate(page, "CreateProductScreen");
  const title = page.getByRole("textbox", { name: "Title" });
  await title.fill("Blue city bicycle");
  openLink(backend, "zorvik://promotion/noodles");
  await opened(page, "StoreItemListingScreen");
  await press(page, /Increase Iced jasmine tea/);
  await press(page, /Order Now/i);
  await page.getByRole("radio", { name: /HOME/ }).click();
  await press(page, "Proceed to Pay");
  await page.getByRole("radio", { name: "Cash on Delivery" }).click();
  await press(page, "Place Order Now");
  await opened(page, "OrderTrackingScreen");
  // One step has to be enough: the store and the checkout that led to the order must be gone from
  // the history, with the ad right below.
  await page.goBack();
  await opened(page, "CreateProductScreen");

  const [device = ""] = backend.pushService.devices.names();
  const parcel = { event: "PickupHasUpdated", request_id: "1" };
  backend.push(device, { data: parcel }, "opened");
  await opened(page, "RidersDetailScreen");
  await press(page, /Re-?order/i);
  await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
  await press(page, "Pick up now");
  await opened(page, "ExpressOrderTrackingScreen");
  // The same rule for a parcel: neither its details nor the form that sent it anew may remain
  // between the tracking and the ad.
  await page.goBack();
  await opened(page, "CreateProductScreen");

  backend.push(device, { data: { event: "ReadyToPickupEvent", order_id: "1003" } }, "opened");
  await opened(page, "OrderTrackingScreen");
  // No step back follows, since collecting the order has to close its screen by itself.
  await swipe(page, "Order collected", 0.75);
  await opened(page, "CreateProductScreen");
  // Checked once for all three errands: a form that any of them had opened anew would have lost
  // its title.
  await expect(title).toHaveValue("Blue city bicycle");
});

test("a rating that is half written survives a banner, and so does what it has covered", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "EmergencyScreen");
  await press(page, "Add Emergency Contact");
  const contact = page.getByRole("textbox", { name: "Contact Name" });
  await contact.fill("Kim Sreyleak");
  // The delivery brings up the rating above the half-filled contact, so two unfinished forms now
  // lie on each other.
  deliver(backend);
  await opened(page, "OrderRatingModalScreen");
  const comment = page.getByPlaceholder("How was the delivery?");
  await comment.fill("He came");
  await page.getByRole("radio", { name: "4" }).last().click();

  for (const news of ["On its way", "Nearly there"]) {
    send(backend, order, news);
    await page.getByText(news).first().click();
    await opened(page, "OrderTrackingScreen");
  }
  // Two messages were pressed, but one step back reaches the rating: the second must not put
  // another tracking screen on top of the first.
  await page.goBack();
  await opened(page, "OrderRatingModalScreen");
  await expect(comment).toHaveValue("He came");
  await expect(page.getByRole("radio", { name: "4" }).last()).toBeChecked();
  await press(page, "Close");
  await expect(contact).toHaveValue("Kim Sreyleak");
});

test("a mini app is as it was after the message of another service", async ({ page, backend }) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Courier" }).click();
  const courier = page.locator("iframe[src*=courier]").contentFrame();
  const start = courier.getByRole("button", { name: /^From/ });
  await start.click();
  await page.getByText("Use current location").click();
  // Waits until the choice has reached the mini app, so that there is something to lose before the
  // other service opens.
  await expect(start).toContainText("Phnom Penh");
  send(backend, { service_slug: "quiz" }, "A new quiz");
  await page.getByText("A new quiz").first().click();
  await expect(page.locator("iframe[src*=quiz]")).toBeVisible();
  await page.goBack();
  // A frame that had been loaded again would have forgotten the address.
  await expect(start).toContainText("Phnom Penh");
});

test("what is typed to support is there when their message brings it up again", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "ChatSupportScreen");
  const text = page.frameLocator("iframe").getByRole("textbox").first();
  await text.fill("My order is");
  send(backend, order, "Your order is on its way");
  await page.getByText("Your order is on its way").first().click();
  await opened(page, "OrderTrackingScreen");
  // The support screen is already in the history below the order. The message has to bring that
  // one up, as a new one would come with an empty field.
  send(backend, { action: "chat_support" }, "Support has written");
  await page.getByText("Support has written").first().click();
  await opened(page, "ChatSupportScreen");
  await expect(text).toHaveValue("My order is");
});

test("an ad that is put up during a call is there once, and its form gone", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "MarketHomeScreen");
  await press(page, "Create an ad");
  await press(page, "Select a Category *");
  await page.getByRole("checkbox", { name: "Vehicles", exact: true }).click();
  await page.getByRole("checkbox", { name: "Bicycles", exact: true }).click();
  await press(page, "OK");
  await page.getByRole("textbox", { name: "Title" }).fill("Blue city bicycle");
  await page.getByRole("textbox", { name: "Price" }).fill("85");
  // The wait has to stand before the press that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent("filechooser");
  await press(page, /^Add Photo/);
  await page.getByRole("radio", { name: "Photo Gallery" }).click();
  await (await chooser).setFiles("src/assets/icon.png");
  await press(page, "Save");
  await press(page, "Select Location *");
  await page.getByRole("radio", { name: "Kampot" }).click();
  const post = hold(backend, "POST /customer/market/post/store");
  await press(page, "Save");
  // The call may begin only when the ad is on its way; sooner, it would interrupt the form and not
  // the sending.
  await post.arrived();
  await takeCall(page, backend);
  post.release();
  // The success is told during the call, and confirming it must leave the call on top.
  await page.getByRole("alertdialog", { name: "Success" }).getByRole("button").click();
  await opened(page, "CallScreen");
  await hangUp(page);
  await opened(page, "MyproductScreen");
  // The form would show at this step if it had stayed below the list of the person's own ads.
  await page.goBack();
  await opened(page, "MarketHomeScreen");
});

test("a voice note isn't thrown away by a rating", async ({ page, backend }) => {
  await page.goto("/");
  await navigate(page, "TripChatScreen", { channel: "driver-13", name: "Vuthy", service: "taxi" });
  await press(page, "Voice message");
  const timer = page.getByRole("timer");
  await expect(timer).toBeVisible();
  deliver(backend);
  // Nothing visible marks a rating that holds back, so the test gives it a second in which it
  // could wrongly cover the recording.
  await page.waitForTimeout(1000);
  await expect(timer).toBeVisible();
  await press(page, "Send");
  // Once the note is sent, the rating that has waited comes up by itself.
  await opened(page, "OrderRatingModalScreen");
  await press(page, "Close");
  await opened(page, "TripChatScreen");
});

test("airtime that arrives leaves the next purchase alone", async ({ page, backend }) => {
  await page.goto("/");
  await navigate(page, "MobileTopUpScreen", { resetForm: "" });
  const phone = page.getByRole("textbox").first();
  await phone.fill("012 345 678");
  await backend.actions.get("Airtime arrives")!();
  await page.waitForTimeout(500);
  // The pattern leaves open how the number begins, so it fits however the field writes the first
  // digits.
  await expect(phone).toHaveValue(/12 345 678/);
  await page.goBack();
  await opened(page, "HomeTabScreen");

  // This time no purchase is being filled in. The arrival leads to the top-up screen, but that may
  // show only after the call has ended.
  await takeCall(page, backend);
  await backend.actions.get("Airtime arrives")!();
  await page.waitForTimeout(500);
  await hangUp(page);
  await opened(page, "MobileTopUpScreen");
});

test("a question goes with the person whom the server has signed out", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await navigate(page, "MyAddressScreen");
  await press(page, "Edit");
  await press(page, /^Delete/);
  const question = page.getByRole("alertdialog").filter({ hasText: "Do you want to delete" });
  await expect(question).toBeVisible();
  await backend.actions.get("Another device ends the session")!();
  // The notice of the ended session lies above the question, hence the last dialog.
  await page.getByRole("alertdialog").last().getByRole("button", { name: "OK" }).click();
  await expect(page.getByRole("heading", { name: "Explore as Guest" })).toBeVisible();
  await expect(question).toBeHidden();
});

/** Puts a parcel together and leaves it. Gives where its recipient shows. */
async function leaveParcel(page: Page) {
  await beginParcel(page);
  const recipient = page.getByText("Sreyleak").filter({ visible: true });
  await expect(recipient).toBeVisible();
  await page.goBack();
  // The locator searches again at each use, so callers can ask it both whether the recipient shows
  // and whether it is hidden.
  return recipient;
}

test("a reward's courier knows nothing of the parcel that is being put together", async ({
  page,
}) => {
  await page.goto("/");
  const recipient = await leaveParcel(page);
  const item = { id: 1, name: "Mug", code: "MUG-1", company_name: "Café", address: "Riverside" };
  await navigate(page, "ItemsDetailScreen", { item });
  await press(page, "Book Now");
  await opened(page, "DeliveryHomeScreen");
  // An empty form offers to add a drop-off; the recipient of the parcel left before must not have
  // slipped in.
  await expect(page.getByRole("button", { name: "Add Drop Off" })).toBeVisible();
  await expect(recipient).toBeHidden();
  await page.goBack();
  await page.goBack();
  // Opened without a reward, the same screen has to give back the parcel that was set aside.
  await navigate(page, "DeliveryHomeScreen");
  await expect(recipient).toBeVisible();
});

test("a parcel that waited for its addresses goes off, and the next is still there", async ({
  page,
  backend,
}) => {
  const { deliveries } = backend.state(express);
  const waiting = deliveries.find(({ status }) => status === "Pending Location")!;
  // Done before the app loads: the drops get the addresses the parcel was waiting for, so that it
  // can be dispatched.
  for (const drop of waiting.drops)
    Object.assign(drop, { latitude: 11.57, longitude: 104.92, name: "Monika" });
  await page.goto("/");
  const recipient = await leaveParcel(page);
  await navigate(page, "RidersDetailScreen", { data: { request_id: waiting.request_id } });
  await press(page, "Dispatch now");
  await opened(page, "DeliveryHomeScreen");
  await expect(page.getByText("Monika").last()).toBeVisible();
  await expect(recipient).toBeHidden();
  await page.getByRole("radio", { name: /Cash on Delivery/ }).click();
  await press(page, "Pick up now");
  await opened(page, "ExpressOrderTrackingScreen");
  // Sending the one parcel must not clear the other, which was put together before it.
  await navigate(page, "DeliveryHomeScreen");
  await expect(recipient).toBeVisible();
});

test("an order is made anew after the call that came in between", async ({ page, backend }) => {
  // Takes an order whose first part names a store, because the route held below is built from that
  // store's id.
  const past = backend
    .state(orderBook)
    .orders.find((one) => statusOf(one) === 6 && one.parts[0]?.store.store_id)!;
  await page.goto("/");
  const historyItem = { id: past.id, order_no: "", allow_reorder: true };
  await navigate(page, "OrderDetailScreen", { orderId: past.id, historyItem });
  const store = hold(backend, `GET /customer/store/detail/${past.parts[0]!.store.store_id}`);
  await press(page, /Re-?order/i);
  // The call has to fall between the question about the store and its answer; taken sooner, it
  // would cover the press itself.
  await store.arrived();
  await takeCall(page, backend);
  store.release();
  // Gives the app time to act on the answer during the call. The checkout is looked for after
  // hanging up.
  await page.waitForTimeout(500);
  await hangUp(page);
  await opened(page, "StoreCheckoutScreen");
});

test("a list stays where it was, and loads no more, while another screen covers it", async ({
  page,
  backend,
}) => {
  // Counts the requests of any list that ask for a page, so one that goes on loading while covered
  // is noticed.
  const pages = () => backend.received.filter(({ query }) => query.page).length;
  await page.goto("/");
  await navigate(page, "OrderHistoryScreen");
  const rows = page.getByRole("button", { name: /ZV-/ });
  // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
  await rows.first().hover();
  await page.mouse.wheel(0, 900);
  // The scrolling and the loading it sets off have to end before the position is measured.
  await page.waitForTimeout(1000);
  const row = rows.nth(6);
  const name = await row.textContent();
  const before = (await row.boundingBox())!.y;
  const asked = pages();
  await row.click();
  await opened(page, "OrderDetailScreen");
  await page.waitForTimeout(1500);
  expect(pages()).toBe(asked);
  await page.goBack();
  // Found by its text and not by its number, which would point to another row if the list had
  // changed.
  const same = rows.filter({ hasText: name! });
  // The row may still be moving into place, hence the poll. Parts of a pixel don't count: 412
  // before and 412.3 now give 0.
  await expect.poll(async () => Math.round((await same.boundingBox())!.y - before)).toBe(0);
});
