import { number, read } from "../answers";
import { feature } from "../Backend";
import type { Clock } from "../Clock";
import { lengthOf, walk } from "../routeWalk";
import { distance, type Position, route } from "../world";

/** A drive along the streets. */
interface Drive {
  way: Position[];
  startedAt: number;
  /** Metres a second. */
  speed: number;
}

/** Who is on the road, by the channel on which the app asks for them. */
class Roads {
  #drives = new Map<string, Drive>();

  constructor(private clock: Clock) {}

  /** The latest fix, if anyone drives there. */
  whereIs(channel: string) {
    const drive = this.#drives.get(channel);
    if (!drive) return undefined;
    const { way, startedAt, speed } = drive;
    const driven = ((this.clock.now - startedAt) / 1000) * speed;
    const is_moving = driven < lengthOf(way);
    return {
      ...walk(way, driven),
      time: this.clock.now,
      is_moving,
      speed: is_moving ? speed : 0,
    };
  }

  /** Puts someone on the map. */
  place(channel: string, { latitude, longitude }: Position) {
    this.#drives.set(channel, {
      way: [{ latitude, longitude }],
      startedAt: this.clock.now,
      speed: 1,
    });
  }

  /**
   * Sends them along the streets to a place, as fast as traffic allows but in no more than so many
   * seconds. Gives the milliseconds that it takes.
   */
  drive(channel: string, to: Position, longest = 120) {
    const from = this.whereIs(channel) ?? to;
    const isStep = (point: Position, index: number, way: Position[]) =>
      !index || distance(way[index - 1]!, point) > 0;
    const way = route(from, to).filter(isStep);
    const length = lengthOf(way);
    const speed = Math.max(8, length / longest);
    this.#drives.set(channel, { way, startedAt: this.clock.now, speed });
    return (length / speed) * 1000;
  }

  leave(channel: string) {
    this.#drives.delete(channel);
  }
}

/** The driver-tracking service. */
export default feature({
  seed: ({ clock }) => ({
    /** Where the people are who wait for a driver, by the driver's id. */
    waiting: new Map<string, Position & { time: number }>(),
    roads: new Roads(clock),
  }),

  start(backend, { waiting, roads }) {
    backend.app.get("/api/v2/driver/:channel/locations", (c) => {
      backend.account(c);
      const fix = roads.whereIs(c.req.param("channel"));
      return c.json({ locations: fix ? [fix] : [] });
    });

    backend.app.post("/api/v2/location/:channel/current", async (c) => {
      backend.account(c);
      const position = await read(c, { latitude: number, longitude: number, time: number });
      waiting.set(c.req.param("channel"), position);
      return c.json({});
    });
  },
});
