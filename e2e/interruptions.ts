import type { Page } from "@playwright/test";

import type { Backend } from "../backend/Backend";
import { navigate, opened } from "./test";

export const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name }).filter({ visible: true }).first().click();

/** Drags a bar's knob over a share of the bar. */
export async function swipe(page: Page, name: string, share: number) {
  const bar = (await page.getByRole("button", { name }).boundingBox())!;
  const middle = bar.y + bar.height / 2;
  await page.mouse.move(bar.x + 35, middle);
  await page.mouse.down();
  await page.mouse.move(bar.x + 35 + bar.width * share, middle, { steps: 10 });
  await page.mouse.up();
}

/** A driver calls now. The platform's time stands still otherwise, and the app ignores old calls. */
export async function ring(page: Page, { clock, actions }: Backend) {
  clock.now = await page.evaluate(() => Date.now());
  await actions.get("A driver calls")!();
}

/** A driver calls, and the person takes the call, whatever they are doing. */
export async function takeCall(page: Page, backend: Backend) {
  await ring(page, backend);
  await page.getByText("is calling you").click();
  await opened(page, "CallScreen");
  await button(page).waitFor();
}

const button = (page: Page) => page.getByRole("button", { name: "Hang up" });
export const hangUp = (page: Page) => button(page).click();

/** Holds the next request to a route back until it is released. */
export function hold(backend: Backend, route: string) {
  let release = () => {};
  backend.inject(route, { until: new Promise<void>((done) => (release = done)) });
  return {
    release,
    /** Once the request is there. */
    arrived: async () => {
      while (!backend.received.some((one) => one.route === route))
        await new Promise((done) => setTimeout(done, 50));
    },
  };
}

/** A message to the person's device, which the open app gets. */
export function send(backend: Backend, data: object, title = "Zorvik") {
  for (const device of backend.pushService.devices.names())
    backend.push(device, { notification: { title, body: title }, data: { ...data } });
}

/** Follows a link on the person's device, as if another app had shown it. */
export function openLink(backend: Backend, link: string) {
  const [device = ""] = backend.pushService.devices.names();
  backend.pushService.openLink(device, link);
}

/** Begins a parcel to Sreyleak, whose address is still to come. */
export async function beginParcel(page: Page) {
  await navigate(page, "DeliveryHomeScreen");
  await press(page, "Add Drop Off");
  await page.getByRole("checkbox", { name: "Add address later" }).click();
  await page.getByRole("textbox", { name: "Recipient" }).fill("Sreyleak");
  await page.getByRole("textbox", { name: "Phone number" }).fill("077410225");
  await press(page, /Type of item/);
  await page.getByRole("radio", { name: "Cake" }).click();
  await press(page, "OK");
  await opened(page, "DeliveryHomeScreen");
}

/** "Delivered", which asks for a rating. */
export const deliver = (backend: Backend, order_id = "1001") =>
  send(backend, { type: "order_status_update", event: "OrderDeliveredEvent", order_id });
