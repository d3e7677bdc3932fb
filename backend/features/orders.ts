/*
 * Keeps the list of store orders and answers for one of them by its id. The list is this feature's
 * state, so checkout can append to it and the route finds the new order.
 */
import { byId } from "../answers";
import { feature } from "../Backend";

interface Order {
  order_id: number;
  order_no: string;
  /** 1 for tickets. */
  eticket: number;
}

/** What people have ordered from stores. */
export default feature({
  seed: () => ({
    orders: [
      { order_id: 1001, order_no: "ZV-1001", eticket: 0 },
      { order_id: 1002, order_no: "ZV-1002", eticket: 1 },
    ] as Order[],
  }),

  start(backend, { orders }) {
    backend.api.get("/customer/order/history/detail/:id", (c) => {
      backend.account(c);
      return c.json({ data: byId(c, orders, "order_id", "Order") });
    });
  },
});
