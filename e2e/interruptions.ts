import type { Page } from "@playwright/test";

import type { Backend } from "../backend/Backend";
import { opened } from "./test";

/** A driver calls, and the person takes the call, whatever they are doing. */
export async function takeCall(page: Page, backend: Backend) {
  await backend.actions.get("A driver calls")!();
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

/** "Delivered", which asks for a rating. */
export const deliver = (backend: Backend, order_id = "1001") =>
  send(backend, { type: "order_status_update", event: "OrderDeliveredEvent", order_id });
