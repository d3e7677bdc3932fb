/*
 * Carries a ride from its booking to a driver's acceptance, a cancellation or its end. Dispatch
 * stores a ride as Requested; a call to dispatch/driver then withdraws the standing offer and
 * makes a new one, whose timer plays the driver's answer by the current habit. accept makes the
 * ride Active, calls the whenRunning followers and informs the passenger through tell. Rides live
 * in the feature's state, which other features read, and whatever ends a search must also end its
 * offer, or the timer would still fire.
 */
import { randomUUID } from "node:crypto";

import type { Context } from "hono";
import { z } from "zod";

import { byId, type Bilingual, fail, found, languageOf, number, read, text } from "../answers";
import { type Backend, feature } from "../Backend";
import { second } from "../Clock";
import { lengthOfRoad } from "../routeWalk";
import { place } from "../world";
import { discountOf } from "./coupons";
import { driversNear, type MovingDriver } from "./fleet";
import { channelOf, isRunning, type Ride } from "./Ride";
import booking, { point } from "./taxiBooking";
import { toTrip } from "./toTrip";
import { fareOf, kindOf } from "./vehicles";

/** For which a driver may think about an offer. */
const offerTime = 15;
/** After which the search for a driver ends. */
const patience = 180 * second;

/** What drivers do with the first offer, the second and so on. The last goes for all after it. */
const habits = {
  "The first taxi driver declines, the second accepts": ["decline", "accept"],
  "Taxi drivers accept at once": ["accept"],
  "Taxi drivers decline": ["decline"],
  "Taxi drivers don't answer": ["silence"],
} as const;

/**
 * Ids follow the order, from 1, so a reason added in the middle renumbers those after it.
 */
const reasons = [
  ["I waited too long", "ខ្ញុំរង់ចាំយូរពេក", "等待时间太长"],
  ["I changed my plans", "ខ្ញុំប្ដូរគម្រោង", "计划有变"],
  ["The pickup point is wrong", "ទីតាំងទទួលមិនត្រឹមត្រូវ", "上车地点有误"],
  ["The price is too high", "តម្លៃថ្លៃពេក", "价格太高"],
  ["I found another way to go", "ខ្ញុំរកបានមធ្យោបាយផ្សេង", "已有其他出行方式"],
].map(([title_en, title_kh, title_zh], index) => ({ id: index + 1, title_en, title_kh, title_zh }));

/** Tells the passenger's app by the ride's channel and by push message, as one and the same event. */
export function tell(backend: Backend, ride: Ride, event: string, text: Bilingual, more = {}) {
  // Rides begun by the action at the end carry no language and fall back to English.
  const { request_id, language = "en" } = ride;
  // Built once, so that the channel and the push carry the same notification_id. more is spread
  // last and would override a field of the same name.
  const message = {
    event,
    notification_id: randomUUID(),
    request_id,
    trip_id: request_id,
    vTitle: text[language],
    Message: text[language],
    ...more,
  };
  backend.notifications.send(channelOf(ride), { message });
  const title = { en: "Taxi ride", km: "ជិះតាក់ស៊ី" }[language];
  backend.pushTo(backend.accounts.ownerOf(ride)!, {
    // The search goes on by itself.
    notification: event === "TaxiDeclinedEvent" ? undefined : { title, body: text[language] },
    data: { eType: "Ride", message: JSON.stringify(message) },
  });
}

/** Offers booked rides to drivers, one after the other, and knows the rides that run. */
export default feature({
  seed: () => ({
    rides: [] as Ride[],
    habit: ["decline", "accept"] as readonly ("accept" | "decline" | "silence")[],
    /** Called with each ride that a driver has begun. */
    whenRunning: [] as ((ride: Ride) => void)[],
  }),

  start(backend, state) {
    const { accounts, actions, api, clock, pictures } = backend;

    // Only offers made afterwards follow the new habit, as offer reads it when it is called, not
    // when its timer fires.
    for (const [title, habit] of Object.entries(habits))
      actions.set(title, () => (state.habit = habit));

    const runningOf = (accountId: number) =>
      state.rides.find((ride) => ride.accountId === accountId && isRunning(ride));

    function callOff(ride: Ride, cancelReason: string) {
      // accept doesn't look at the status, so a timer left running could turn a cancelled ride
      // Active.
      ride.offer?.end();
      Object.assign(ride, { status: "Canceled", cancelReason, offer: undefined });
    }

    /** Whoever begins another ride no longer waits for a driver of the former one. */
    function add(ride: Ride) {
      for (const other of state.rides)
        if (other.accountId === ride.accountId && other.status === "Requested")
          callOff(other, "Booked anew");
      // New ids are the length of this list plus one, so finished and cancelled rides must stay in
      // it to keep ids unique.
      state.rides.push(ride);
    }

    const rideOf = (c: Context) => byId(c, backend.mine(c, state.rides), "request_id", "Ride");

    function accept(ride: Ride, driver: MovingDriver) {
      ride.offer?.end();
      ride.offer = undefined;
      ride.status = "Active";
      ride.driver = driver;
      // The ride already has its status and driver here, so followers see it as running. They are
      // called before the passenger is told.
      for (const follow of state.whenRunning) follow(ride);
      tell(
        backend,
        ride,
        "Accepted",
        { en: "Your driver is on the way", km: "អ្នកបើកបរកំពុងធ្វើដំណើរមកទទួលអ្នក" },
        {
          driver_id: driver.driver.person.id,
        },
      );
    }

    function offer(ride: Ride, drivers: MovingDriver[]) {
      const [driver] = drivers;
      // Counts the drivers asked so far, so it must run before the push below. With "decline",
      // "accept" the first offer finds 0 and is declined; after that the index is held at 1,
      // "accept", even if four drivers were asked at once.
      const answer = state.habit[Math.min(ride.asked.length, state.habit.length - 1)];
      ride.asked.push(...drivers.map((one) => one.driver.person.id));
      // Only the first of the drivers answers, after 5 seconds. On a decline nothing more is
      // offered here; the next driver is asked when dispatch/driver is called again.
      const end = clock.after(5 * second, () => {
        if (!driver || answer === "silence") return;
        if (answer === "accept") return accept(ride, driver);
        tell(
          backend,
          ride,
          "TaxiDeclinedEvent",
          { en: "Looking for another driver", km: "កំពុងស្វែងរកអ្នកបើកបរផ្សេង" },
          {
            driver_id: driver.driver.person.id,
          },
        );
      });
      ride.offer = { drivers, end };
    }

    api.get("/customer/cancel-reason/trip", (c) => c.json({ data: reasons }));

    api.post("/customer/taxi/dispatch", async (c) => {
      const { id } = backend.account(c);
      const body = await read(c, {
        group_id: number.optional(),
        vehicle_id: number.optional(),
        pickup: point.extend({ address: z.string().nullish() }),
        drops: z.array(point.extend({ address: z.string().nullish() })),
        payment: z.enum(["Cash", "Card"]),
        payment_type: z.string().optional(),
        payment_card_id: z.coerce.string().optional(),
        apply_wallet: z.boolean().default(false),
        coupon: z.string().nullish(),
        note: z.string().optional(),
        tip: number.default(0),
      });
      if (runningOf(id)) fail(422, { en: "You already have a ride.", km: "អ្នកមានដំណើររួចហើយ។" });
      if (!body.group_id && !body.vehicle_id) fail(422, "Select a vehicle");
      const { pickup, drops, payment, payment_type, payment_card_id, note, tip, vehicle_id } = body;
      // Only the way to the first drop is priced, and without a drop the length is 0. A booking by
      // group alone is priced as vehicle 1, while its vehicleId stays undefined.
      const metres = drops[0] ? lengthOfRoad(pickup, drops[0]) : 0;
      const total = fareOf(vehicle_id ?? 1, metres);
      const ride: Ride = {
        request_id: state.rides.length + 1,
        accountId: id,
        status: "Requested",
        time: clock.now,
        pickup,
        drops,
        payment: body.apply_wallet ? "wallet" : payment,
        payment_type,
        payment_card_id,
        language: languageOf(c),
        note,
        tip,
        total,
        discount: body.coupon ? discountOf(body.coupon, vehicle_id ?? 1, total) : 0,
        vehicleId: vehicle_id,
        asked: [],
      };
      add(ride);
      return c.json({ request_id: ride.request_id, notification_channel: channelOf(ride) });
    });

    api.post("/customer/taxi/dispatch/driver/:id", (c) => {
      const ride = rideOf(c);
      const { request_id } = ride;
      // Comes before the checks, so even a refused call withdraws the offer, and its driver can't
      // accept any more.
      ride.offer?.end();
      ride.offer = undefined;
      if (isRunning(ride))
        fail(422, "You already have a ride.", { active_trip: String(request_id) });
      if (ride.status !== "Requested") fail(422, "Request has already Cancelled");
      // The status isn't changed here, so the ride stays Requested until it is cancelled or a new
      // booking calls it off.
      if (clock.now - ride.time > patience)
        fail(422, "Request timeout! please retry with a new one");
      const near = driversNear(clock, ride.pickup, kindOf(ride.vehicleId ?? 0));
      if (!near.length) fail(422, "No Drivers available in that area!");
      // Once everybody was asked, they are asked again.
      const fresh = near.filter((one) => !ride.asked.includes(one.driver.person.id));
      const { challenging } = backend.state(booking);
      // near is sorted by distance, so this takes the closest driver, or up to the four closest
      // when challenging.
      const chosen = (fresh.length ? fresh : near).slice(0, challenging ? 4 : 1);
      offer(ride, chosen);
      const infos = chosen.map(({ driver, kind, latitude, longitude }) => ({
        id: driver.person.id,
        latitude,
        longitude,
        icon: pictures.own(`taxi-${kind}.svg`),
      }));
      return c.json({
        request_id,
        driver_info: infos[0],
        driver_infos: challenging ? infos : undefined,
        timeout: offerTime,
        challenging,
      });
    });

    api.post("/customer/taxi/cancel/:id", async (c) => {
      const ride = rideOf(c);
      const { reason } = await read(c, { reason: text });
      // Checked after the await, because a driver may have accepted while the body was read.
      // Requested and Active rides can still be cancelled.
      if (ride.status === "Canceled") fail(422, "Request has already Cancelled");
      if (ride.status === "Finished" || ride.status === "On Going Trip")
        fail(422, { en: "This ride can't be cancelled any more.", km: "មិនអាចបោះបង់ដំណើរនេះទៀតទេ។" });
      callOff(ride, reason);
      return c.json({ message: "Cancelled" });
    });

    api.get("/customer/taxi/current/trip", (c) =>
      c.json({ data: toTrip(found(runningOf(backend.account(c).id), "Trip"), backend) }),
    );

    actions.set("Start or end a taxi trip", () => {
      const { id } = accounts.all[0]!;
      const running = runningOf(id);
      // Ends an Active ride too, not just one that is on its trip.
      if (running) return void (running.status = "Finished");
      const [pickup, drop] = [place("Central Market"), place("Royal Palace")];
      const ride: Ride = {
        request_id: state.rides.length + 1,
        accountId: id,
        status: "On Going Trip",
        time: clock.now,
        pickup,
        drops: [drop],
        payment: "Cash",
        tip: 0,
        total: 1.5,
        asked: [],
        driver: driversNear(clock, pickup).find(
          ({ driver }) => driver.person.first_name === "Rithy",
        ),
      };
      add(ride);
      // This ride skips offer and accept, so the followers have to be called here. The passenger
      // is sent no message through tell.
      for (const follow of state.whenRunning) follow(ride);
    });
  },
});
