/*
 * Lets passengers reroute a ride, see the new price beforehand, switch the way of paying and start
 * an online payment. Both route changes go through readChange, which prices a copy; only
 * re-calculate writes the result into the ride. Paying has two halves: the pay route hands out an
 * id, and the taxi callback in whenPaid finds the ride by that id and marks it paid.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, fail, read } from "../answers";
import { feature } from "../Backend";
import payments from "../payments/payments";
import { lengthOfRoad } from "../routeWalk";
import { isRunning, type Ride, totalOf } from "./Ride";
import rideHistory from "./rideHistory";
import { point } from "./taxiBooking";
import taxiRides, { tell } from "./taxiRides";
import taxiTrips from "./taxiTrips";
import { fareOf } from "./vehicles";

/**
 * Exactly one drop is accepted, which is why readChange can take the first without a check.
 */
const changedRoute = {
  pickup: point,
  drops: z.array(point.extend({ address: z.string().nullish() })).length(1),
};

/** By which the payment service knows a ride. */
const paymentIdOf = ({ request_id }: Ride) => 700_000 + request_id;

/** What passengers change on their way: where it goes, and how it is paid. */
export default feature({
  start(backend) {
    const { api } = backend;
    // Joins live and past rides, so that a ride in either list can still be paid. The array is new
    // on each call, but it holds the same ride objects, so changes to them last.
    const all = () => [...backend.state(taxiRides).rides, ...backend.state(rideHistory).past];
    const rideOf = (c: Context) => byId(c, backend.mine(c, all()), "request_id", "Ride");

    async function readChange(c: Context) {
      const ride = rideOf(c);
      const { drops } = await read(c, changedRoute);
      if (!isRunning(ride)) fail(422, { en: "This ride is over.", km: "ដំណើរនេះបានបញ្ចប់ហើយ។" });
      // The fare is counted from the pickup, not from where the vehicle is now, so a change on the
      // way prices the whole ride anew. A ride without a vehicleId counts as vehicle 1, the
      // tuk-tuk.
      const total = fareOf(ride.vehicleId ?? 1, lengthOfRoad(ride.pickup, drops[0]!));
      return { ride, changed: { ...ride, drops, total } };
    }

    api.post("/customer/taxi/re-estimate/:id", async (c) => {
      const { ride, changed } = await readChange(c);
      return c.json({
        previous_total: totalOf(ride).toFixed(2),
        total: totalOf(changed).toFixed(2),
      });
    });

    api.post("/customer/taxi/re-calculate/:id", async (c) => {
      const { ride, changed } = await readChange(c);
      Object.assign(ride, { drops: changed.drops, total: changed.total });
      // Only with the passenger on board is the driver heading for the old destination. Before
      // that, nextStep reads the new one when its turn comes.
      if (ride.status === "On Going Trip") backend.state(taxiTrips).replan?.(ride);
      return c.json({ message: "Changed" });
    });

    api.post("/customer/taxi/switch/payment/:id", async (c) => {
      const ride = rideOf(c);
      const { payment, payment_gateway, payment_card_id } = await read(c, {
        payment: z.enum(["Cash", "Card"]),
        payment_gateway: z.string().optional(),
        payment_card_id: z.string().optional(),
      });
      if (ride.isPaid)
        fail(422, { en: "This ride is paid already.", km: "ដំណើរនេះបានបង់ប្រាក់រួចហើយ។" });
      // Object.assign copies undefined too, so a switch without a gateway or card clears the
      // former ones.
      Object.assign(ride, { payment, payment_type: payment_gateway, payment_card_id });
      return c.json({ message: "Changed" });
    });

    api.post("/customer/taxi/pay/:id", (c) => {
      const ride = rideOf(c);
      if (ride.isPaid || ride.payment !== "Card")
        fail(422, { en: "There is nothing to pay online.", km: "គ្មានអ្វីត្រូវបង់តាមអនឡាញទេ។" });
      return c.json({ taxi_payment_id: paymentIdOf(ride) });
    });

    backend.state(payments).whenPaid.set("taxi", ({ order_id }) => {
      // The order id arrives as text, so ride 42 is matched as "700042".
      const ride = all().find((one) => String(paymentIdOf(one)) === order_id);
      if (!ride) return;
      ride.isPaid = true;
      tell(backend, ride, "TaxiPaid", { en: "Your ride is paid", km: "ដំណើររបស់អ្នកបានបង់ប្រាក់រួច" });
    });
  },
});
