/*
 * Lists an account's rides, shows one in detail and takes its rating. The seed turns a fixed table
 * into past rides, and each request merges these with the live rides of taxiRides through own.
 * History, detail and rating all look rides up there, so the same choice of rides holds for them,
 * and toRecord gives history and detail the same fields.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, fail, number, paged, read, say } from "../answers";
import { feature } from "../Backend";
import { minute } from "../Clock";
import { distance, drivers, place, route } from "../world";
import type { Ride } from "./Ride";
import taxiRides from "./taxiRides";
import { toTrip } from "./toTrip";
import { fareOf } from "./vehicles";

/** Minutes ago, how it ended, and the way. */
const rides: [number, Ride["status"], ...string[]][] = [
  [95, "Finished", "12 Street 278", "Central Market"],
  [190, "Finished", "National Museum", "26 Street 240", "12 Street 278"],
  [1500, "Canceled", "Central Market", "12 Street 278"],
  [3000, "Finished", "12 Street 278", "Royal Palace"],
  [4600, "Finished", "Royal Palace", "5 Street 315"],
  [9000, "Finished", "26 Street 240", "Independence Monument"],
];

interface PastRide extends Ride {
  rating?: number;
  rating_comment?: string | null;
}

const thanks = { en: "Thank you for your rating!", km: "អរគុណសម្រាប់ការវាយតម្លៃរបស់អ្នក!" };

/** The rides that people have had, and how they liked them. */
export default feature({
  seed: ({ clock }) => ({
    past: rides.map(([ago, status, from = "", ...to], index): PastRide => {
      // The cast promises that at least the pickup exists. The fare below is measured straight
      // from the pickup to the last drop, times 1.3, so a stop in between, as in the second ride,
      // doesn't count.
      const [pickup, ...drops] = [from, ...to].map(place) as [ReturnType<typeof place>];
      // Takes the drivers at 3, 4 and 5 in turn, so the list needs at least six.
      const driver = drivers[3 + (index % 3)]!;
      return {
        request_id: 9001 + index,
        accountId: 1,
        status,
        time: clock.now - ago * minute,
        pickup,
        drops,
        payment: "Cash",
        tip: 0,
        total: fareOf(1, distance(pickup, drops.at(-1) ?? pickup) * 1.3),
        vehicleId: 1,
        asked: [],
        driver: { ...pickup, driver, kind: "tuktuk", bearing: 0 },
        rating: index > 2 ? 5 : undefined,
      };
    }),
  }),

  start(backend, { past }) {
    const { api } = backend;
    // Live ids count up from 1 and those of the seed from 9001, which keeps them apart in the
    // merged list. Rides still waiting for a driver are left out.
    const own = (c: Context): PastRide[] =>
      backend
        .mine(c, [...backend.state(taxiRides).rides, ...past])
        .filter(({ status }) => status !== "Requested")
        .sort((one, other) => other.time - one.time);
    // The Swedish locale writes dates as YYYY-MM-DD, which the date filter must match exactly. The
    // day is that of the server's time zone.
    const dayOf = (time: number) => new Date(time).toLocaleDateString("sv-SE");
    const chosen = (c: Context) => byId(c, own(c), "request_id", "Ride");

    const toRecord = (ride: PastRide) => ({
      ...toTrip(ride, backend),
      start_date: new Date(ride.time).toLocaleString("en-GB", {
        day: "2-digit",
        month: "short",
        hour: "2-digit",
        minute: "2-digit",
      }),
      is_finished: ride.status === "Finished",
      contact_support: true,
      allow_rating: ride.status === "Finished" && !ride.rating,
      can_rating: ride.status === "Finished" && !ride.rating,
      rating: ride.rating ?? null,
      rating_comment: ride.rating_comment ?? null,
    });

    api.get("/customer/ride/history", (c) => {
      const statuses = c.req.query("filter[status]")?.split(",");
      const day = c.req.query("filter[date]");
      const list = own(c)
        .filter(({ status }) => !statuses || statuses.includes(status))
        .filter(({ time }) => !day || dayOf(time) === day);
      return paged(c, list, 10, {}, toRecord);
    });

    api.get("/customer/ride/detail/:id", (c) => {
      const ride = chosen(c);
      const ends = [ride.pickup, ...ride.drops];
      // Slicing off the pickup shifts the index by one, so ends[index] is the point before to. Two
      // drops give two legs, and no drop gives an empty way.
      const waypoints_route = ends.slice(1).flatMap((to, index) => route(ends[index]!, to));
      return c.json({ data: { ...toRecord(ride), waypoints_route } });
    });

    api.post("/customer/taxi/rating/:id", async (c) => {
      const ride = chosen(c);
      const { rating, comment } = await read(c, {
        rating: number.pipe(z.number().int().min(1).max(5)),
        comment: z.string().max(255).nullish(),
      });
      // A given rating is at least 1 and thus truthy, so a second one is refused.
      if (ride.status !== "Finished" || ride.rating)
        fail(422, {
          en: "This ride can't be rated now.",
          km: "ដំណើរនេះមិនអាចវាយតម្លៃបានទេឥឡូវនេះ។",
        });
      Object.assign(ride, { rating, rating_comment: comment });
      return c.json({ data: { message: say(c, thanks) } });
    });
  },
});
