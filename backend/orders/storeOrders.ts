/*
 * Registers the checkout route, which reads and validates the body and hands it to takeOrder,
 * answering with the new order's id.
 */
import { z } from "zod";

import { number, read } from "../answers";
import { feature } from "../Backend";
import { readStoreOrder, storeOrder } from "./estimates";
import { takeOrder, wishes } from "./takeOrder";

const body = { ...storeOrder, ...wishes, taken_free_items: z.array(number).nullish() };

/** Takes orders from single stores. */
export default feature({
  start(backend) {
    backend.api.post("/customer/order/checkout", async (c) => {
      const order = await read(c, body);
      // A missing or unknown delivery method falls back to delivery instead of being refused, and
      // so do free items to an empty list.
      const { id } = takeOrder(backend, c, readStoreOrder(order), order, {
        method: z.enum(["pickup", "dine-in"]).safeParse(order.delivery_method).data ?? "delivery",
        freeItems: new Map([[order.company_id, order.taken_free_items ?? []]]),
      });
      return c.json({ data: { id } });
    });
  },
});
