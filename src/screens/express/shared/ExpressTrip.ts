import { type } from "superstruct";

import { entriesOf, id, parse, recordOf } from "@/core/api/answers";
import type { ExpressExtraService, ExpressPackageType } from "@/core/store/express";
import { withReadFlags } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

type Text = string | null;
/** Shown as it comes. */
type Amount = number | string | null;

export interface ExpressDrop {
  latitude?: Amount;
  longitude?: Amount;
  /** Empty while it is to be given later. */
  address?: Text;
  address_remark?: Text;
  landmark?: Text;
  user_addr_id?: Id | null;
  recipient_name?: Text;
  phone?: Text;
  delivered?: boolean;
  /** A date and time, or epoch milliseconds. */
  timestamp?: Amount;
  return_trip?: boolean;
  return_trip_remark?: Text;
  /** Trips may name the type and the extras without their ids. */
  item_type?: Partial<ExpressPackageType> | null;
  delivery_instruction?: Text;
  payment_by_receiver?: boolean;
  fare?: Amount;
  is_cash_collection?: boolean;
  collect_amount?: Amount;
  collection_charge?: Amount;
  template_collection_charge?: Text;
  extra_services: Partial<ExpressExtraService>[];
  /** To share with whoever is to give the address. */
  drop_deeplink?: Text;
}

/** A parcel's way, running or past. */
export interface ExpressTrip {
  request_id: Id;
  ride_no?: Id | null;
  /** Once a driver has accepted. */
  trip_id?: Id | null;
  /** "Pending Location" while an address is missing. */
  trip_status?: Text;
  is_finished?: boolean;
  is_arrived?: boolean;
  allow_rating?: boolean;
  allow_cancel?: boolean;
  contact_support?: boolean;
  rating?: Amount;
  rating_comment?: Text;
  available_to_dispatch?: boolean;
  pickup_location_later?: boolean;
  pickup_deep_link?: Text;
  latitude?: Amount;
  longitude?: Amount;
  address?: Text;
  address_remark?: Text;
  landmark?: Text;
  user_addr_id?: Id | null;
  customer_name?: Text;
  phone?: Text;
  /** These three as "DD/MM/YYYY hh:mm A". */
  requested_date?: Text;
  accept_date?: Text;
  start_date?: Text;
  total?: Amount;
  total_sender_charge?: Amount;
  tip_amount?: Amount;
  pay_by?: Text;
  note?: Text;
  vehicle_types?: { id: Id; name_en?: Text; icon_orange?: Text } | null;
  tracking_channel?: Text;
  driver?: { id: Id; fullname?: Text; phone?: Text; phone_display?: Text } | null;
  drop_off_locations: ExpressDrop[];
}

const flags = [
  "is_finished",
  "is_arrived",
  "allow_rating",
  "allow_cancel",
  "contact_support",
  "available_to_dispatch",
  "pickup_location_later",
] as const;

const dropFlags = [
  "delivered",
  "return_trip",
  "payment_by_receiver",
  "is_cash_collection",
] as const;

/** A row of the history, where one that lacks its id must not take the others away. */
export const readRow = (trip: ExpressTrip): ExpressTrip => ({
  ...withReadFlags(trip, flags),
  drop_off_locations: entriesOf(trip.drop_off_locations).map((drop) => ({
    ...withReadFlags(drop, dropFlags),
    extra_services: entriesOf(drop.extra_services),
  })),
});

export function readTrip(value: unknown) {
  const trip = recordOf<ExpressTrip>(value);
  parse(type({ request_id: id() }), trip);
  return readRow(trip);
}

export const isPending = ({ trip_status }: ExpressTrip) => trip_status === "Pending Location";

/** The server writes it both ways. */
export const isCanceled = (status?: Text) => status === "Canceled" || status === "Cancelled";

/** Whether there is something to follow. */
export const isUnderWay = (trip: ExpressTrip) =>
  !trip.is_finished && !isCanceled(trip.trip_status) && !isPending(trip);
