/*
 * Turns a booking into the bodies of two requests: toEstimate asks for a price and toDispatch
 * books. Both take a drop-off's extras and cash from dropFields, and coupon, wallet and return
 * trip from commonFields, so a change there reaches price and booking alike. They only read the
 * booking and build new objects.
 */
import type { DropOff, ExpressStop, ExpressVehicle } from "@/core/store/express";
import { pointOf } from "@/core/utils/LocationUtils";
import { toNumber } from "@/core/utils/money";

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
 * Sent with each stop of a dispatch; the estimate has no country.
 */
const country_code = "kh";

/** What both requests say of a drop-off. */
function dropFields({ dropoff, extraServiceList }: DropOff, vehicle: ExpressVehicle) {
  // An amount that comes out as null or undefined counts as 0. With 0 the spread below adds
  // neither cash field; with 2.5 it adds is_cash_collection true and collect_amount 2.5.
  const collect_amount = toNumber(dropoff.collectionAmount) ?? 0;
  return {
    additional: (extraServiceList[vehicle.id] ?? []).map(({ id }) => id),
    ...(collect_amount > 0 && { is_cash_collection: true, collect_amount }),
  };
}

/**
 * A remark left over from a return trip that was switched off again goes out as an empty string.
 */
const commonFields = ({ coupon, applyWallet, isReturning, remark }: Booking) => ({
  coupon,
  apply_wallet: applyWallet,
  return_trip: isReturning,
  return_trip_remark: isReturning ? remark : "",
});

/**
 * Stands in for a stop without a point when booking, so both keys are there even if the place is
 * to be told later.
 */
const noPoint = { latitude: "", longitude: "" };

/** Where a stop is, and who is there. */
const placeFields = ({ address, contactPhone }: ExpressStop) => ({
  ...(pointOf(address) ?? noPoint),
  address: address?.address ?? "",
  phone: contactPhone,
  country_code,
  user_addr_id: address && "user_addr_id" in address ? address.user_addr_id : undefined,
});

/** Asks for the price. */
export const toEstimate = (booking: Booking) => ({
  pickup: pointOf(booking.pickup.address),
  drops: booking.dropOffs.map((drop) => ({
    ...pointOf(drop.dropoff.address),
    ...dropFields(drop, booking.vehicle),
    paid_by_sender: drop.dropoff.payer === "sender",
  })),
  ...commonFields(booking),
});

interface Order {
  payment: "Cash" | "Card";
  note: string;
  tip_amount: number;
  /**
   * Belongs to the pickup in the request, so toDispatch takes it out before spreading the other
   * fields at the top level.
   */
  schedule_date?: string;
}

/** Books it. */
export const toDispatch = (booking: Booking, { schedule_date, ...order }: Order) => ({
  ...order,
  ...commonFields(booking),
  favorite_driver_first: true,
  change: "",
  pickup: {
    ...placeFields(booking.pickup),
    contact_name: booking.pickup.contactName,
    schedule_date,
    pickup_location_later: !!booking.pickup.pickup_location_later,
  },
  drops: booking.dropOffs.map((drop) => ({
    ...placeFields(drop.dropoff),
    ...dropFields(drop, booking.vehicle),
    package_type_id: drop.dropoff.itemType?.id,
    name: drop.dropoff.contactName,
    payment_by: drop.dropoff.payer === "sender" ? "Sender" : "Receiver",
    note: drop.dropoff.itemNote,
    drop_location_later: !!drop.dropoff.drop_location_later,
  })),
});
