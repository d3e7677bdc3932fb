import { z } from "zod";

import { number, read } from "../answers";
import { feature } from "../Backend";
import { cloudOrder, cloudPart, readCloudOrder } from "./estimates";
import { takeOrder, wishes } from "./takeOrder";

const body = {
  ...cloudOrder,
  ...wishes,
  orders: z.array(cloudPart.extend({ taken_free_items: z.array(number).nullish() })).min(1),
};

/** Takes one order from several stores of a Cloud. */
export default feature({
  start(backend) {
    backend.api.post("/customer/order/cloudkitchen/checkout", async (c) => {
      const order = await read(c, body);
      // The estimate has asked for the age. The order doesn't repeat the answer.
      const priced = readCloudOrder(backend, { ...order, is_verify_age: true });
      const { id } = takeOrder(backend, c, priced, order, {
        method: "delivery",
        cloud: priced.cloud,
        freeItems: new Map(
          order.orders.map(({ company_id, taken_free_items }) => [
            company_id,
            taken_free_items ?? [],
          ]),
        ),
      });
      return c.json({ data: { id } });
    });
  },
});
