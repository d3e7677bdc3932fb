/*
 * Adds an action that marks one ticket as used, the first in the list of orders that is neither
 * used nor expired.
 */
import { feature } from "../Backend";
import orderBook from "./orders";

/** What a store does with the tickets that people show it. */
export default feature({
  start(backend) {
    const { orders } = backend.state(orderBook);

    backend.actions.set("The store takes a ticket", () => {
      const ticket = orders
        .flatMap(({ parts }) => parts)
        .flatMap(({ lines }) => lines)
        .flatMap(({ tickets = [] }) => tickets)
        .find(({ used, expired }) => !used && !expired);
      // Without such a ticket the action changes nothing.
      if (!ticket) return;
      ticket.used = true;
      ticket.used_date = backend.clock.text().slice(0, 16);
    });
  },
});
