import type { Context } from "hono";

import { say } from "../answers";
import { type Backend, feature } from "../Backend";
import { ByAccount } from "../ByAccount";

/** Online shops send parcels, which must be looked at when they come. */
const shops = 4;

const notices = feature({
  /** Whether the person wants to be asked. */
  seed: () => ({ wishes: new ByAccount(() => ({ isSilent: false })) }),

  start(backend, { wishes }) {
    backend.api.post("/customer/stop/notify/confirm/order", (c) => {
      backend.own(c, wishes).isSilent = true;
      return c.json({ message: "OK" });
    });
  },
});

export default notices;

/** What the person must agree to before they order from such stores. */
export const goodsReceivedStatus = (
  c: Context,
  backend: Backend,
  stores: { service_id: number }[],
) => ({
  status:
    stores.some(({ service_id }) => service_id === shops) &&
    !backend.own(c, backend.state(notices).wishes).isSilent,
  confirm_message: say(c, {
    en: "Please **open the parcel** while the driver is with you.",
    km: "សូម**បើកកញ្ចប់**ពេលអ្នកដឹកនៅជាមួយអ្នក។",
  }),
  tc_accept_message: say(c, {
    en: "What is broken or missing can only be sent back then.",
    km: "ទំនិញខូច ឬខ្វះ អាចប្រគល់វិញបានតែពេលនោះប៉ុណ្ណោះ។",
  }),
  tc_link: `${backend.url}/page/detail/4`,
});
