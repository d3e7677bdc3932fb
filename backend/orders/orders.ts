/*
 * Holds the list of orders and answers requests for history, details and ratings. The list starts
 * with invented past orders and grows through `place`. An order begins its life when the functions
 * in `whenPlaced` are called: at once for cash, or from `whenPaid` when an online payment arrives.
 * Ratings are taken once for each order, and only after delivery.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, fail, number, paged, read } from "../answers";
import { feature } from "../Backend";
import { addPoints } from "../rewards/rewardPoints";
import { isOver, type Order, type Rating, status, statusOf } from "./Order";
import { createPastOrders } from "./pastOrders";
import { toDetail, toRow } from "./toOrderRecords";

/**
 * Callers leave out the id, the number and the log, because `place` sets them.
 */
type NewOrder = Omit<Order, "id" | "no" | "log"> & {
  /** An online payment is still to come: `whenPaid` goes on with the order. */
  isUnpaid?: boolean;
};

/**
 * Whole stars from 0 to 5. A missing value becomes 0, which for the driver means that no rating is
 * stored.
 */
const stars = number.pipe(z.number().int().min(0).max(5)).default(0);
const comment = z.string().max(255).nullish();
const toRating = (rating: number, message?: string | null): Rating => ({
  rating,
  message: message ?? "",
});

/** What people have ordered from stores. `orderLife` moves the orders on. */
export default feature({
  seed(backend) {
    const orders = createPastOrders(backend);
    /** Who is told of each new order that is paid for, or will be in cash. */
    const whenPlaced: ((order: Order) => void)[] = [];
    // The functions run one after the other, in the order in which they were added, and before
    // `place` returns.
    const begin = (order: Order) => whenPlaced.forEach((tell) => tell(order));
    return {
      orders,
      whenPlaced,

      /** Takes a new order. The checkout's answer needs its `id`. */
      place({ isUnpaid, ...order }: NewOrder): Order {
        // One above the highest id: after the 35 orders of the start, 1001 to 1035, comes 1036.
        // This needs a list that isn't empty, as `Math.max` of nothing is -Infinity.
        const id = Math.max(...orders.map((one) => one.id)) + 1;
        const first = { status: isUnpaid ? status.unpaid : status.placed, at: backend.clock.now };
        const placed: Order = { ...order, id, no: `ZV-${id}`, log: [first] };
        // Added before `begin`, so that whoever is told can already find it in the list.
        orders.push(placed);
        if (!isUnpaid) begin(placed);
        return placed;
      },

      whenPaid(orderId: number | string) {
        const order = orders.find(({ id }) => String(id) === String(orderId));
        // A payment that is reported twice, or for an unknown order, changes nothing. Without this
        // the coupon and gift card would be spent again.
        if (!order || statusOf(order) !== status.unpaid) return;
        order.log.push({ status: status.placed, at: backend.clock.now });
        begin(order);
      },
    };
  },

  start(backend, { orders }) {
    const { api } = backend;
    const chosen = (c: Context) => byId(c, backend.mine(c, orders), "id", "Order");

    api.get("/customer/order/service/history", (c) => {
      const { service_id, date } = c.req.query();
      // Two names for the same filter. An empty first one falls through to the second.
      const statuses = c.req.query("filter[status]") || c.req.query("status");
      const name = (c.req.query("filter[store_name]") ?? "").trim().toLowerCase();
      const wanted = statuses?.split(",").map(Number);
      // The day on which the order was placed, written like 05-03-2026, which is the form that
      // `date` must have.
      const dayOf = ({ log }: Order) =>
        new Date(log[0]!.at).toLocaleDateString("en-GB").replaceAll("/", "-");
      // Tickets and other orders never share a list. An empty name matches each store, as every
      // text includes the empty one. Sorting works on the filtered copy, so the shared list keeps
      // its order.
      const list = backend
        .mine(c, orders)
        .filter(({ isTicket }) => !!isTicket === (c.req.query("filter[eticket]") === "1"))
        .filter((order) => !service_id || order.service_id === Number(service_id))
        .filter((order) => !wanted || wanted.includes(statusOf(order)))
        .filter((order) => !date || dayOf(order) === date)
        .filter(({ parts }) =>
          parts.some(({ store }) =>
            `${store.company_name} ${store.name_km}`.toLowerCase().includes(name),
          ),
        )
        .sort((one, other) => other.log[0]!.at - one.log[0]!.at);
      return paged(c, list, 10, {}, (order) => toRow(c, backend, order));
    });

    api.get("/customer/order/history/detail/:id", (c) =>
      c.json({ data: toDetail(c, backend, chosen(c)) }),
    );

    const rateable = (c: Context) => {
      // Both rating routes pass through this before they read the body, so a second rating can't
      // replace the first.
      const order = chosen(c);
      if (order.isRated)
        fail(422, { en: "You have rated this order already.", km: "អ្នកបានវាយតម្លៃរួចហើយ។" });
      if (statusOf(order) !== status.delivered || !isOver(order))
        fail(422, { en: "This order isn't there yet.", km: "ការកុម្ម៉ង់នេះមិនទាន់មកដល់ទេ។" });
      return order;
    };

    function thankFor(c: Context, order: Order) {
      // Set together with the point, so that an order earns it once.
      order.isRated = true;
      const { company_name: en, name_km: km } = order.parts[0]!.store;
      addPoints(backend, backend.account(c), 1, "review", { en, km });
    }

    api.post("/customer/rating/:id", async (c) => {
      const order = rateable(c);
      const { rate_to_driver, rate_to_store, comment_on_driver, comment_on_store } = await read(c, {
        rate_to_driver: stars,
        rate_to_store: stars,
        comment_on_driver: comment,
        comment_on_store: comment,
      });
      if (rate_to_driver) order.driverRating = toRating(rate_to_driver, comment_on_driver);
      // One judgement is written to all parts of the order.
      for (const part of order.parts) part.rating = toRating(rate_to_store, comment_on_store);
      thankFor(c, order);
      return c.json({ data: {} });
    });

    api.post("/customer/cloud/rating/:id", async (c) => {
      const order = rateable(c);
      const { rate_to_driver, rate_to_store, comment_on_driver } = await read(c, {
        rate_to_driver: stars,
        comment_on_driver: comment,
        rate_to_store: z.array(z.object({ company_id: number, rating: stars, comment })),
      });
      if (rate_to_driver) order.driverRating = toRating(rate_to_driver, comment_on_driver);
      for (const { company_id, rating, comment: message } of rate_to_store) {
        // Stores are matched by id. An id that isn't in the order is skipped, and a store left out
        // of the body keeps the rating it had.
        const part = order.parts.find(({ store }) => store.store_id === company_id);
        if (part) part.rating = toRating(rating, message);
      }
      thankFor(c, order);
      return c.json({ data: {} });
    });
  },
});
