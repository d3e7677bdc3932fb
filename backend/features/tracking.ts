import { number, read } from "../answers";
import { feature } from "../Backend";
import type { Position } from "../world";

/** The driver-tracking service. */
export default feature({
  seed: () => ({
    /** Where the people are who wait for a driver, by the driver's id. */
    waiting: new Map<string, Position & { time: number }>(),
  }),

  start(backend, { waiting }) {
    backend.app.post("/api/v2/location/:channel/current", async (c) => {
      backend.account(c);
      const position = await read(c, { latitude: number, longitude: number, time: number });
      waiting.set(c.req.param("channel"), position);
      return c.json({});
    });
  },
});
