/*
 * Fills in the stops that were left open at dispatch. The app, its open twin under /explore and a
 * web page each find a stop, and all of them end in give, which writes into the delivery objects
 * that express holds and then tells the sender. The delivery stays "Pending Location" after that:
 * the sender still has to confirm it through update/status.
 */
import type { Context } from "hono";

import { fail, found, languageOf, number, read, text } from "../answers";
import { feature } from "../Backend";
import { addressPage } from "./addressPage";
import { type Delivery, type Drop, hasPlace, type Stop } from "./Delivery";
import parcels from "./express";
import { toLaterDrop } from "./toTrip";

/**
 * All three are required here, unlike at dispatch, so that a stop is never left with half an
 * address.
 */
const place = { latitude: number, longitude: number, address: text };

/** Takes the addresses that senders leave to others, from pages and from the app. */
export default feature({
  start(backend) {
    const { accounts, api, app } = backend;
    const { deliveries } = backend.state(parcels);

    // One entry for each stop, so a delivery with two drops gives three. An entry without a drop
    // is the pickup, which the code below relies on. The stops are the stored objects and not
    // copies, so writing to them changes the delivery.
    const all = () =>
      deliveries.flatMap((delivery) => [
        { delivery, stop: delivery.pickup as Stop, drop: undefined as Drop | undefined },
        ...delivery.drops.map((drop) => ({ delivery, stop: drop as Stop, drop })),
      ]);
    /** Only the key opens a stop: ids could be guessed. */
    const behind = (key?: string) =>
      found(
        all().find(({ stop }) => stop.key && stop.key === key),
        "Address",
      );

    async function give(c: Context, { delivery, stop, drop }: ReturnType<typeof behind>) {
      const given = await read(c, place);
      // A stop takes an address once: it must have been left for later, have no coordinates yet
      // and belong to a delivery that still waits. A second answer through the same link is
      // refused.
      if (!stop.isLater || hasPlace(stop) || delivery.status !== "Pending Location")
        fail(422, { en: "This address is already known.", km: "អាសយដ្ឋាននេះមានរួចហើយ។" });
      Object.assign(stop, given);
      // The way back leads to where the parcels are fetched.
      const back = delivery.drops.find(({ isReturn }) => isReturn);
      // Only a pickup moves the way back. Without this the return would stay without coordinates,
      // and isComplete would hold the delivery back for good.
      if (!drop && back) Object.assign(back, given);
      tell(delivery, drop ? "DropsHasUpdated" : "PickupHasUpdated");
    }

    function tell(delivery: Delivery, event: string) {
      const { request_id, language = "en" } = delivery;
      const account = accounts.ownerOf(delivery);
      // Without an owner there is nobody to tell, but the address has been stored by then.
      if (!account) return;
      const notification = {
        title: { en: "Address received", km: "បានទទួលអាសយដ្ឋាន" }[language],
        body: {
          en: "An address that you were waiting for is there.",
          km: "អាសយដ្ឋានដែលអ្នករង់ចាំមានហើយ។",
        }[language],
      };
      backend.pushTo(account, { notification, data: { event, request_id: String(request_id) } });
    }

    for (const base of ["/customer", "/explore/customer"]) {
      const path = `${base}/express/destination/later`;
      const isOpen = base.startsWith("/explore");
      // Under /explore the account is not even asked for: knowing the key is enough.
      const check = (c: Context) => isOpen || backend.account(c);

      api.get(`${path}/detail/:key`, (c) => {
        check(c);
        const { drop, stop } = behind(c.req.param("key"));
        const { name: customer_name, phone } = stop;
        return c.json({ data: drop ? toLaterDrop(drop) : { customer_name, phone } });
      });
      api.post(`${path}/drop/:key`, async (c) => {
        check(c);
        await give(c, behind(c.req.param("key")));
        return c.json({ data: {} });
      });
      api.post(`${path}/pickup/:key`, async (c) => {
        check(c);
        const key = c.req.param("key");
        // The sender's own app knows the delivery by its id.
        const own = isOpen
          ? undefined
          : all().find(
              ({ delivery, drop }) =>
                !drop &&
                String(delivery.request_id) === key &&
                delivery.accountId === backend.account(c).id,
            );
        // The sender may write 14 for delivery 14, but this works only for pickups and only for
        // the sender's own account. Everybody else needs the key.
        await give(c, own ?? behind(key));
        return c.json({ data: {} });
      });
    }

    const show = (c: Context) => {
      // Looked up anew on each call, so that the page after a post already shows the address just
      // given.
      const { stop, drop } = behind(c.req.param("key"));
      const { name, address } = stop;
      const wanted = c.req.query("q") ?? "";
      return c.html(
        addressPage({ language: languageOf(c), isPickup: !drop, name, address, wanted }),
      );
    };
    app.get("/express/address/:key", show);
    app.post("/express/address/:key", async (c) => {
      // Must be finished before the page is shown, or the search would appear again in place of
      // the thanks.
      await give(c, behind(c.req.param("key")));
      return show(c);
    });
  },
});
