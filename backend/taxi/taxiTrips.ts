/*
 * Moves each running ride through its stages: the driver goes to the pickup, waits, drives to the
 * destination, and the ride is finished and paid. nextStep chooses the stage from the ride's
 * status and arrivedAt, and gives Plans a wait and an action that changes those two. The ride
 * objects are shared with taxiRides, so other features see each change. The replan function in the
 * state is filled in by start, and taxiTripChanges calls it when the destination changes on the
 * way.
 */
import type { Bilingual } from "../answers";
import { feature } from "../Backend";
import tracking from "../city/tracking";
import { second } from "../Clock";
import { Plans, type Step } from "../Plans";
import { balanceOf, payFromWallet } from "../wallet/wallet";
import { type Position, place } from "../world";
import { isRunning, type Ride, totalOf } from "./Ride";
import taxiRides, { tell } from "./taxiRides";

const news = {
  DriverArrivedEvent: { en: "Your driver has arrived", km: "អ្នកបើកបររបស់អ្នកបានមកដល់ហើយ" },
  DriverOnGoingTripEvent: { en: "Your ride has begun", km: "ដំណើររបស់អ្នកបានចាប់ផ្ដើម" },
  TaxiEndTrip: { en: "You have arrived", km: "អ្នកបានមកដល់គោលដៅហើយ" },
  TaxiChangePrice: { en: "The price of your ride has changed", km: "តម្លៃដំណើររបស់អ្នកបានផ្លាស់ប្ដូរ" },
  TripCancelByAdmin: {
    en: "Your driver's vehicle has broken down. Please book another ride.",
    km: "យានជំនិះរបស់អ្នកបើកបរបានខូច។ សូមកក់ដំណើរថ្មី។",
  },
} satisfies Record<string, Bilingual>;

/** The tracking service's name for a ride's driver. */
const channelOfDriver = ({ driver }: Ride) => `driver-${driver?.driver.person.id}`;

/** Drives passengers from the acceptance to their destination, on real streets. */
export default feature({
  seed: () => ({
    /** Sends the driver on from where they are, after a change of the way. */
    replan: undefined as ((ride: Ride) => void) | undefined,
  }),

  start(backend, state) {
    const { actions, clock } = backend;
    const { rides, whenRunning } = backend.state(taxiRides);
    const { roads } = backend.state(tracking);

    const report = (ride: Ride, event: keyof typeof news) =>
      tell(backend, ride, event, news[event]);

    // A balance equal to the price is enough. With less, the ride turns into a cash ride and
    // isPaid stays as it was; it is set only after the wallet has been charged.
    function payByWallet(ride: Ride) {
      const account = backend.accounts.ownerOf(ride)!;
      const amount = totalOf(ride);
      // The driver takes cash from whoever has too little by now.
      if (amount > balanceOf(backend, account)) return void (ride.payment = "Cash");
      payFromWallet(backend, account, amount, { en: "Taxi ride", km: "ជិះតាក់ស៊ី" });
      ride.isPaid = true;
    }

    function finish(ride: Ride) {
      // Whoever told the driver where to go has a destination in the end.
      if (!ride.drops.length) ride.drops = [destinationOf(ride)];
      ride.status = "Finished";
      // Settled before the report, so the payment is already decided when the passenger hears of
      // the arrival. Rides by card aren't charged here; they are paid through the pay route.
      if (ride.payment === "wallet") payByWallet(ride);
      report(ride, "TaxiEndTrip");
    }

    function nextStep(ride: Ride): Step {
      const channel = channelOfDriver(ride);
      // Has to be tested before arrivedAt, which stays set for the rest of the ride and would lead
      // back to the boarding step.
      if (ride.status === "On Going Trip")
        return { wait: roads.drive(channel, destinationOf(ride), 120), run: () => finish(ride) };
      if (ride.arrivedAt)
        return {
          wait: 12 * second,
          // Boarding takes 12 seconds. The new status makes the following step the drive to the
          // destination.
          run() {
            ride.status = "On Going Trip";
            report(ride, "DriverOnGoingTripEvent");
          },
        };
      return {
        wait: roads.drive(channel, ride.pickup, 45),
        run() {
          // Marks the arrival without touching the status; toTrip derives is_arrived from it.
          ride.arrivedAt = clock.now;
          report(ride, "DriverArrivedEvent");
        },
      };
    }

    const plans = new Plans<Ride>(clock, {
      // Lets a ride that was ended elsewhere, such as by a cancellation, drop out of its plan.
      isOver: (ride) => !isRunning(ride),
      nextStep,
      onEnd(ride) {
        const channel = channelOfDriver(ride);
        // The driver may have taken the next passenger already.
        if (!plans.subjects().some((other) => channelOfDriver(other) === channel))
          roads.leave(channel);
      },
    });
    state.replan = plans.plan;
    whenRunning.push((ride) => {
      // The driver is put on the map before the plan sends them anywhere. Without a driver, the
      // pickup serves as the starting point.
      roads.place(channelOfDriver(ride), ride.driver ?? ride.pickup);
      plans.plan(ride);
    });

    // Whoever follows a shared ride hears of each move.
    clock.every(2 * second, () => {
      for (const ride of plans.subjects()) {
        const fix = roads.whereIs(channelOfDriver(ride));
        // The bearing goes out twice, as bearing and as heading. Channels without a known position
        // are skipped.
        if (fix) backend.channels.send(channelOfDriver(ride), { ...fix, heading: fix.bearing });
      }
    });

    // Takes the last running ride in the list, or undefined when none is running.
    const newest = () => rides.findLast(isRunning);
    actions.set("The newest taxi ride moves on", () => plans.hurry(newest()!));
    actions.set("The newest taxi ride gets dearer", () => {
      const ride = newest();
      if (!ride) return;
      ride.total += 0.5;
      report(ride, "TaxiChangePrice");
    });
    actions.set("The office cancels the newest taxi ride", () => {
      const ride = newest();
      if (!ride) return;
      ride.status = "Canceled";
      // The status must change before this call, because isOver reads it.
      plans.plan(ride);
      tell(backend, ride, "TripCancelByAdmin", news.TripCancelByAdmin, {
        vTitle: { en: "Ride cancelled", km: "ដំណើរត្រូវបានបោះបង់" }[ride.language ?? "en"],
      });
    });
  },
});

/**
 * The last drop is the destination, and the Royal Palace stands in when the passenger has named
 * none. The functions above may use this constant because they run only after the module has
 * loaded.
 */
const destinationOf = ({ drops }: Ride): Position => drops.at(-1) ?? place("Royal Palace");
