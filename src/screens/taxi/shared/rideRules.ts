import { entriesOf } from "@/core/api/answers";
import { TaxiStatus } from "@/core/AppConstants";

import type { TaxiTrip, TripStop } from "./TaxiTrip";

/** Leads to the live trip. Every other ride leads to its bill. */
export const isLive = ({ is_finished, trip_status, active_dropoff }: TaxiTrip) =>
  !is_finished && trip_status !== TaxiStatus.TAXI_CANCEL && !!active_dropoff;

/** A running ride that the server has ended without saying so. */
export const hasEnded = ({ trip_status, active_dropoff }: TaxiTrip) =>
  trip_status === TaxiStatus.TAXI_ACTIVE && !active_dropoff;

export const isCompleted = ({ is_finished, trip_status }: TaxiTrip) =>
  !!is_finished && trip_status !== TaxiStatus.TAXI_CANCEL;

interface Ends {
  pickup?: TripStop;
  drop?: TripStop;
}

const endsOf = ({ address, latitude, longitude, drop_off_locations }: TaxiTrip): Ends => ({
  pickup: { address, latitude, longitude },
  drop: entriesOf(drop_off_locations).at(-1),
});

/** Only the driver was told where to go. Where rides need a destination, the next one asks for it. */
const untold: TripStop = { latitude: 0, longitude: 0 };

const toParams = (ride: TaxiTrip, { pickup, drop = untold }: Ends) => ({
  pickup,
  drops: [drop],
  vehicle: ride.vehicle_types,
});

/** The same ride again, for the taxi's home. */
export const rebook = (ride: TaxiTrip) => toParams(ride, endsOf(ride));

/** The way back, from where the ride has ended. There is none when that isn't known. */
export function rebookReturn(ride: TaxiTrip) {
  const { pickup, drop } = endsOf(ride);
  return drop && toParams(ride, { pickup: drop, drop: pickup });
}
