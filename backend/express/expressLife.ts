/*
 * Moves deliveries from "Pending" to "Finished" by timed steps. express hands over each one that
 * is ready, nextStep reads from its fields what comes next and after which wait, and running that
 * step changes the fields for the following one. The driver's position is kept in roads under the
 * delivery's channel, and a timer sends it to those who listen. Deliveries that were running from
 * the start are placed and planned only when somebody asks for them.
 */
import type { Bilingual } from "../answers";
import { feature } from "../Backend";
import tracking from "../city/tracking";
import { second } from "../Clock";
import { Plans, type Step } from "../Plans";
import { payIntoWallet } from "../wallet/wallet";
import { drivers } from "../world";
import { cancelDelivery } from "./cancelDelivery";
import { channelOf, type Delivery, type Drop, isOver, isRunning, noOf } from "./Delivery";
import parcels from "./express";
import { kindOf } from "./offers";

/** What the sender hears on the way, by the names that the app knows. */
const events = {
  DriverActiveEvent: {
    en: "Your driver is on the way to collect your delivery.",
    km: "អ្នកដឹកកំពុងធ្វើដំណើរមកយកអីវ៉ាន់របស់អ្នក។",
  },
  DriverArrivedEvent: {
    en: "Your driver has arrived at the collection location.",
    km: "អ្នកដឹកបានមកដល់កន្លែងយកអីវ៉ាន់ហើយ។",
  },
  TripWasStart: { en: "Your parcels are on their way.", km: "អីវ៉ាន់របស់អ្នកកំពុងដឹកជូន។" },
  ExpressEndTrip: { en: "Everything is delivered.", km: "អីវ៉ាន់ទាំងអស់បានដឹកដល់ហើយ។" },
} satisfies Record<string, Bilingual>;

/** Lets couriers fetch parcels and bring them, on real streets. */
export default feature({
  start(backend) {
    const { accounts, actions, clock } = backend;
    const { deliveries, whenReady } = backend.state(parcels);
    const { roads } = backend.state(tracking);

    function tell(delivery: Delivery, event: keyof typeof events) {
      const { request_id, language = "en" } = delivery;
      const account = accounts.ownerOf(delivery);
      if (!account) return;
      const notification = {
        title: { en: "Express delivery", km: "ដឹកជញ្ជូនរហ័ស" }[language],
        body: events[event][language],
      };
      // The event travels as JSON text in a single field, unlike that of a cancellation by the
      // office, whose fields are sent one by one.
      const message = JSON.stringify({ event, request_id });
      backend.pushTo(account, { notification, data: { message } });
    }

    /** Somebody nearby with the right vehicle. */
    function findDriver({ vehicleId, request_id }: Delivery) {
      const kind = kindOf(vehicleId);
      const able = drivers.filter(({ vehicle }) => vehicle === kind);
      // The remainder gives a delivery the same driver each time: id 14 among 3 drivers takes
      // index 2. If nobody has the right vehicle, the remainder by 0 is NaN, which finds nothing,
      // and the first driver of all steps in.
      return able[request_id % able.length] ?? drivers[0];
    }

    /** The place of a stop that a driver is sent to, which has one by then. */
    const placeOf = ({ latitude = 0, longitude = 0 }: Delivery["pickup"]) => ({
      latitude,
      longitude,
    });

    function accept(delivery: Delivery) {
      delivery.status = "Active";
      delivery.acceptedAt = clock.now;
      delivery.driver = findDriver(delivery);
      const { latitude, longitude } = placeOf(delivery.pickup);
      // The driver starts a short way to the north-west of the pickup, well under a kilometre off,
      // so that there is a way to drive. This position must exist before nextStep asks roads for
      // the drive there.
      roads.place(channelOf(delivery), {
        latitude: latitude + 0.006,
        longitude: longitude - 0.005,
      });
      tell(delivery, "DriverActiveEvent");
    }

    /** The cash that the driver has taken for the sender. */
    function handOver(delivery: Delivery, { collect_amount = 0 }: Drop) {
      const account = accounts.ownerOf(delivery);
      const no = noOf(delivery);
      const text = { en: `Cash collected for ${no}`, km: `ប្រាក់ប្រមូលសម្រាប់ ${no}` };
      // Called for every drop. One without cash to collect pays in 0.
      if (account) payIntoWallet(backend, account, collect_amount, text);
    }

    /** Until the driver comes, who leaves early for a pickup at a chosen time. */
    const waitFor = ({ schedule_date }: Delivery) =>
      Math.max(
        8 * second,
        schedule_date ? Date.parse(schedule_date) - clock.now - 600 * second : 0,
      );

    // The order of the checks matters, since "Active" covers both the way to the pickup and the
    // loading, and only arrivedAt tells them apart. Nothing is returned for a delivery that is
    // unpaid, lacks an address or is over.
    function nextStep(delivery: Delivery): Step | undefined {
      const channel = channelOf(delivery);
      const drop = delivery.drops.find(({ deliveredAt }) => !deliveredAt);
      // For a pickup in 30 minutes the driver sets out after 20, which is 1800 - 600 = 1200
      // seconds. Without a date, or with one that is close, it takes 8 seconds.
      if (delivery.status === "Pending" && !delivery.isUnpaid)
        return { wait: waitFor(delivery), run: () => accept(delivery) };
      if (delivery.status === "Active" && !delivery.arrivedAt)
        return {
          wait: roads.drive(channel, placeOf(delivery.pickup), 60),
          // From here on isCancelable says no, because the driver is at the door.
          run() {
            delivery.arrivedAt = clock.now;
            tell(delivery, "DriverArrivedEvent");
          },
        };
      // The driver has arrived, and these 15 seconds are for loading.
      if (delivery.status === "Active")
        return {
          wait: 15 * second,
          run() {
            delivery.status = "delivering";
            tell(delivery, "TripWasStart");
          },
        };
      if (delivery.status !== "delivering" || !drop) return undefined;
      return {
        wait: roads.drive(channel, placeOf(drop)),
        // The drop is marked first, because the check for the end and the search for the next drop
        // both go by deliveredAt. With two drops, the first leaves the status at "delivering" and
        // tells that the parcels are on their way, and the second ends the trip.
        run() {
          drop.deliveredAt = clock.now;
          handOver(delivery, drop);
          if (delivery.drops.every(({ deliveredAt }) => deliveredAt)) delivery.status = "Finished";
          tell(delivery, isOver(delivery) ? "ExpressEndTrip" : "TripWasStart");
        },
      };
    }

    const plans = new Plans<Delivery>(clock, {
      isOver,
      nextStep,
      // Takes the driver off the roads once the delivery has ended.
      onEnd: (delivery) => roads.leave(channelOf(delivery)),
    });
    // From now on, begin in express passes each delivery on to these plans.
    whenReady.push(plans.plan);

    /** Those that were there from the start wait until somebody looks. */
    const wake = (delivery: Delivery) => {
      // One that is planned already must be left alone: placing it again would throw its driver
      // back to the pickup.
      if (!isRunning(delivery) || plans.has(delivery)) return;
      const { latitude, longitude } = placeOf(delivery.pickup);
      roads.place(channelOf(delivery), { latitude, longitude });
      plans.plan(delivery);
    };

    // The tracking channel tells where the driver is to whoever listens.
    clock.every(2 * second, () => {
      for (const delivery of deliveries.filter(isRunning)) {
        const channel = channelOf(delivery);
        // With nobody listening nothing is sent, and a delivery from the start is not woken
        // either.
        if (!backend.channels.members(channel).size) continue;
        wake(delivery);
        const fix = roads.whereIs(channel);
        // The direction is sent under both names, bearing and heading.
        if (fix) backend.channels.send(channel, { ...fix, heading: fix.bearing });
      }
    });

    /** The last place where a driver was seen, by the driver's id. */
    backend.app.get("/api/v1/trip/:driver/location", (c) => {
      backend.account(c);
      // A driver may have several running deliveries, and the latest in the list counts.
      const running = deliveries.findLast(
        (delivery) =>
          isRunning(delivery) && String(delivery.driver?.person.id) === c.req.param("driver"),
      );
      // Has to come before the position is read, since a delivery from the start has none until it
      // is placed.
      if (running) wake(running);
      const fix = running && roads.whereIs(channelOf(running));
      return fix ? c.json({ ...fix, heading: fix.bearing }) : c.json({ message: "Not found" }, 404);
    });

    actions.set("The newest parcel moves on", () => {
      // Being planned covers those that still wait for a driver, which isRunning leaves out.
      const newest = deliveries.findLast((delivery) => plans.has(delivery) || isRunning(delivery));
      if (!newest) return;
      wake(newest);
      plans.hurry(newest);
    });

    actions.set("The office cancels the newest parcel", () => {
      // Takes any that isn't over, even one that lacks an address or whose parcels are already on
      // their way.
      const newest = deliveries.findLast((delivery) => !isOver(delivery));
      if (!newest) return;
      cancelDelivery(backend, newest);
      // Done after the status has changed, because the plans judge by isOver and nextStep, and
      // both now say that nothing is left to do.
      plans.plan(newest);
      const title = { en: "Delivery cancelled", km: "ការដឹកត្រូវបានបោះបង់" };
      const body = { en: "No driver is free right now, sorry.", km: "សូមអភ័យទោស គ្មានអ្នកដឹកទំនេរទេ។" };
      const { language = "en", request_id } = newest;
      // Carries data only, without the notification that tell adds.
      backend.pushTo(accounts.ownerOf(newest)!, {
        data: {
          event: "TripCancelByAdmin",
          request_id: String(request_id),
          vTitle: title[language],
          Message: body[language],
        },
      });
    });
  },
});
