/*
 * Answers what senders ask about their own deliveries, which it shares with express and
 * expressLife. Every route starts from own, and those for a single delivery also note the language
 * through chosen. Only cancelling and rating change more than that.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, fail, found, number, paged, read, text } from "../answers";
import { feature } from "../Backend";
import { cancelDelivery } from "./cancelDelivery";
import { isCancelable, speak } from "./Delivery";
import express from "./express";
import { toTrip } from "./toTrip";

/** What people have sent: they look at it, cancel it and rate it. */
export default feature({
  start(backend) {
    const { api } = backend;
    const { deliveries } = backend.state(express);

    const own = (c: Context) => backend.mine(c, deliveries);
    const chosen = (c: Context) => speak(c, byId(c, own(c), "request_id", "Delivery"));

    api.get("/customer/express/history", (c) => {
      const statuses = c.req.query("filter_status");
      // Without a filter everything passes. "Finished,Canceled" keeps these two, and the names
      // must match exactly. New deliveries are added at the end, so the reversed copy begins with
      // the newest.
      const list = own(c)
        .filter(({ status }) => !statuses || statuses.split(",").includes(status))
        .toReversed();
      return paged(c, list, 10, {}, (delivery) => toTrip(backend, speak(c, delivery)));
    });

    api.get("/customer/express/detail/:id", (c) => c.json({ data: toTrip(backend, chosen(c)) }));

    api.post("/customer/express/cancel/:id", async (c) => {
      const delivery = chosen(c);
      // A reason has to be sent, but it is not kept.
      await read(c, { reason: text });
      if (!isCancelable(delivery))
        fail(422, {
          en: "This delivery can't be cancelled any more.",
          km: "ការដឹកនេះមិនអាចបោះបង់បានទៀតទេ។",
        });
      cancelDelivery(backend, delivery);
      return c.json({ message: "Cancelled" });
    });

    // Whoever has the link may follow the parcel, if they have the app.
    api.get("/customer/express/tracking/:id", (c) => {
      // The link carries the id with a prefix, so "parcel-13" leads to delivery 13.
      const { request_id } = found(
        own(c).find((delivery) => `parcel-${delivery.request_id}` === c.req.param("id")),
        "Delivery",
      );
      return c.json({ data: { request_id } });
    });

    api.post("/customer/express/rating/:id", async (c) => {
      const delivery = chosen(c);
      const { rating, comment } = await read(c, {
        rating: number.pipe(z.number().int().min(1).max(5)),
        comment: z.string().max(255).nullish(),
      });
      // One rating for each delivery. Since 1 is the lowest, a rating that was given is always
      // truthy.
      if (delivery.status !== "Finished" || delivery.rating)
        fail(422, { en: "You can't rate this delivery.", km: "អ្នកមិនអាចវាយតម្លៃការដឹកនេះទេ។" });
      Object.assign(delivery, { rating, comment });
      return c.json({ message: "Thank you" });
    });

    // Offered as a suggestion in the link form of the control page.
    backend.links.push("zorvik://promotion/express/tracking/parcel-13");
  },
});
