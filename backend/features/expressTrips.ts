/*
 * Shows one trip by its `request_id`, from a seeded list that is the same for every account.
 */
import { byId } from "../answers";
import { feature } from "../Backend";

/** Parcels on their way. */
export default feature({
  seed: () => ({ trips: [{ request_id: 1, ride_no: "EX-10001" }] }),

  start(backend, { trips }) {
    backend.api.get("/customer/express/detail/:id", (c) => {
      backend.account(c);
      return c.json({ data: byId(c, trips, "request_id", "Trip") });
    });
  },
});
