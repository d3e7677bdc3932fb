/*
 * Turns a checkout request into an order. The body is read with the fields of an estimate plus the
 * wishes below, billed by `billOrder` and checked for its time; only then are the gift card
 * charged and the order added to the history, where its detail route finds it.
 */
import type { Context } from "hono";
import { z } from "zod";

import { fail, number, read } from "../answers";
import { feature } from "../Backend";
import { billOrder } from "../menus/billOrder";
import { readStoreOrder, storeOrder } from "./estimates";
import orderHistory from "./orders";

/** What an order says beside what its estimate says. */
const wishes = {
  include_utensil: z.boolean().nullish(),
  change_amount: number.nullish(),
  delivery_address_id: number.nullish(),
  delivery_instruction: z.string().nullish(),
  delivery_option_id: number.nullish(),
  payment_option: z.enum(["Cash", "Card"]),
  payment_type: z.string().nullish(),
  scheduled_at: z.string().nullish(),
  service_id: number.nullish(),
  taken_free_items: z.array(number).nullish(),
  tip_amount: z.string().nullish(),
};

/** Takes orders from stores. */
export default feature({
  start(backend) {
    const { api, clock } = backend;
    const { orders } = backend.state(orderHistory);

    /** A closed store can only be ordered from for later. */
    function checkTime(
      c: Context,
      stores: { store_open: boolean }[],
      scheduled_at?: string | null,
    ) {
      // Leaves an hour of grace: at 12:00, a time of 11:00 still passes and 10:59 is refused.
      if (scheduled_at && new Date(scheduled_at).getTime() < clock.now - 60 * 60_000)
        fail(422, {
          en: "This time is over. Please choose another.",
          km: "ម៉ោងនេះហួសហើយ។ សូមជ្រើសរើសម៉ោងផ្សេង។",
        });
      // One closed store among several is enough to require a time.
      if (!scheduled_at && stores.some(({ store_open }) => !store_open))
        fail(422, {
          en: "The store is closed now. Please choose a time.",
          km: "ហាងបិទហើយឥឡូវនេះ។ សូមជ្រើសរើសម៉ោង។",
        });
    }

    api.post("/customer/order/checkout", async (c) => {
      const body = await read(c, { ...storeOrder, ...wishes });
      const { parts, giftCard, prize } = billOrder(backend, c, readStoreOrder(body));
      checkTime(
        c,
        parts.map(({ store }) => store),
        body.scheduled_at,
      );
      // Comes after `checkTime`, so an order refused for its time takes nothing from the card.
      if (giftCard) giftCard.remain -= prize;
      // The 1000 makes the first id 1001 even when the list is empty. After the seeded 1001 and
      // 1002 comes 1003, with the number "ZV-1003".
      const order_id = Math.max(1000, ...orders.map((order) => order.order_id)) + 1;
      orders.push({ order_id, order_no: `ZV-${order_id}`, eticket: 0 });
      return c.json({ data: { id: order_id } });
    });
  },
});
