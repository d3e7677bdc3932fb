/*
 * Builds the typed bodies for pricing and for booking a delivery out of one Booking. toEstimate
 * and toDispatch share the helpers for places, drop-offs and common fields, so what is priced and
 * what is booked are described alike; toDispatch adds contacts, parcel details and the order's
 * payment, tip, note and time. The satisfies checks hold the helpers to the request types while
 * keeping their narrower result types.
 */
import type { DropOff, ExpressStop, ExpressVehicle } from "@/core/store/express";
import { pointOf } from "@/core/utils/LocationUtils";
import { toNumber } from "@/core/utils/money";

import type { ExpressDispatchRequest, ExpressEstimateRequest } from "../shared/ExpressApi";

/** What is to be sent, and how. */
export interface Booking {
  pickup: ExpressStop;
  /** Without the way back. */
  dropOffs: DropOff[];
  vehicle: ExpressVehicle;
  isReturning: boolean;
  remark: string;
  coupon?: string;
  applyWallet: boolean;
}

/**
 * One entry of the dispatch's drops; dropFields and stopFields are checked against parts of it.
 */
type Drop = ExpressDispatchRequest["drops"][number];

/** What both requests say of a drop-off. */
function dropFields({ dropoff, extraServiceList }: DropOff, vehicle: ExpressVehicle) {
  // A missing amount counts as 0, which means that no cash is collected.
  const amount = toNumber(dropoff.collectionAmount) ?? 0;
  // Undefined instead of false, so that both cash fields are undefined together and JSON.stringify
  // drops them. An amount of 5 gives true and 5; an amount of 0 gives undefined twice.
  const isCollecting = amount > 0 || undefined;
  return {
    additional: (extraServiceList[vehicle.id] ?? []).map(({ id }) => id),
    is_cash_collection: isCollecting,
    collect_amount: isCollecting && amount,
  } satisfies Partial<Drop>;
}

/**
 * The remark counts only with a return trip: with isReturning false it is sent empty, whatever was
 * typed.
 */
const commonFields = ({ coupon, applyWallet, isReturning, remark }: Booking) =>
  ({
    coupon,
    apply_wallet: applyWallet,
    return_trip: isReturning,
    return_trip_remark: isReturning ? remark : "",
  }) satisfies Partial<ExpressEstimateRequest>;

/**
 * Gives both coordinates in any case: a stop without a point gets empty strings, in the estimate
 * as in the dispatch.
 */
const placeOf = ({ address }: ExpressStop) =>
  pointOf(address) ?? ({ latitude: "", longitude: "" } as const);

/** Where a stop is, and who is there. */
const stopFields = (stop: ExpressStop) =>
  ({
    ...placeOf(stop),
    address: stop.address?.address ?? "",
    phone: stop.contactPhone,
    country_code: "kh",
    user_addr_id: stop.address?.user_addr_id,
  }) satisfies Partial<Drop>;

/** Asks for the price. */
export const toEstimate = (booking: Booking): ExpressEstimateRequest => ({
  pickup: placeOf(booking.pickup),
  drops: booking.dropOffs.map((drop) => ({
    ...placeOf(drop.dropoff),
    ...dropFields(drop, booking.vehicle),
    paid_by_sender: drop.dropoff.payer === "sender",
  })),
  ...commonFields(booking),
});

interface Order extends Pick<ExpressDispatchRequest, "payment" | "note" | "tip_amount"> {
  /**
   * Ends up inside pickup; left undefined when the driver is to come now.
   */
  schedule_date?: string;
}

/** Books it. */
export const toDispatch = (
  booking: Booking,
  { schedule_date, ...order }: Order,
): ExpressDispatchRequest => ({
  ...order,
  ...commonFields(booking),
  favorite_driver_first: true,
  change: "",
  pickup: {
    ...stopFields(booking.pickup),
    contact_name: booking.pickup.contactName,
    schedule_date,
    pickup_location_later: !!booking.pickup.pickup_location_later,
  },
  drops: booking.dropOffs.map((drop): Drop => ({
    ...stopFields(drop.dropoff),
    ...dropFields(drop, booking.vehicle),
    package_type_id: drop.dropoff.itemType?.id,
    name: drop.dropoff.contactName,
    payment_by: drop.dropoff.payer === "sender" ? "Sender" : "Receiver",
    note: drop.dropoff.itemNote,
    drop_location_later: !!drop.dropoff.drop_location_later,
  })),
});
