import { recordOf } from "@/core/api/answers";
import type { TaxiVehicle, TaxiVehicleGroup } from "@/core/store/taxi";
import { withReadFlags } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

export interface TaxiDriver {
  id: Id;
  fullname?: string | null;
  image?: string | null;
  rating?: number | string | null;
  phone_display?: number | string | null;
  active_vehicle?: {
    Make?: string | null;
    Model?: string | null;
    Year?: string | null;
    Plate?: string | null;
    /** The vehicle on the map. */
    TrackingIcon?: string | null;
  } | null;
}

/** Shown as it comes. */
type Amount = number | string | null;

export interface TripStop {
  address?: string | null;
  latitude?: number | string | null;
  longitude?: number | string | null;
}

/** What a ride costs. */
export interface TripBill {
  total_distance?: Amount;
  total_fare?: Amount;
  parking_fee?: Amount;
  platform_fee?: Amount;
  surge_price?: Amount;
  /** Before discounts. */
  original_total?: Amount;
  coupon_discount?: Amount;
  promotion_discount?: Amount;
  plan_offer?: Amount;
  plan_offer_title?: string | null;
  tip?: Amount;
  total?: Amount;
  total_currencies?: { usd?: Amount; khr?: Amount; exchange_rate?: Amount } | null;
}

/** How a ride is paid, and whether that can be changed. */
interface TripPayment {
  pay_by?: string | null;
  payment_gateway?: string | null;
  payment_card_id?: Id | null;
  /** What there is to know about the chosen way. */
  payment_warning?: string | null;
  is_paid?: boolean;
  /** It is to be paid online now. */
  allow_pay?: boolean;
  can_change_payment?: boolean;
}

/** A running trip, or a past one. */
export interface TaxiTrip extends TripBill, TripPayment {
  /** Stars. */
  rating?: number | string | null;
  rating_comment?: string | null;
  allow_rating?: boolean;
  contact_support?: boolean;
  is_finished?: boolean;
  /** Of the pickup. */
  address?: string | null;
  drop_off_locations?: TripStop[] | null;
  start_date?: string | null;
  request_id?: Id;
  trip_id?: Id;
  /** The number that people read. */
  ride_no?: Id | null;
  service_id?: Id | null;
  /** One of `TaxiStatus`. */
  trip_status?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** Absent once nothing is left to follow on the map. */
  active_dropoff?: object | null;
  is_arrived?: boolean;
  /** Whether the driver may call through the app. */
  enable_socket?: boolean;
  driver?: TaxiDriver | null;
  vehicle_types?: TaxiVehicle | null;
  vehicle_group?: TaxiVehicleGroup | null;
  /** The passenger's, for the driver. */
  note?: string | null;
  drop_off_address?: string | null;
  drop_off_latitude?: number | string | null;
  drop_off_longitude?: number | string | null;
  /** The road as it was driven. */
  waypoints_route?: TripStop[] | null;
  /** The road to the destination is known. */
  allow_route?: boolean;
  /** Of its events. */
  notification_channel?: string | null;
  /** Of the driver's position and chat. */
  tracking_channel?: string | null;
  calling_channel?: string | null;
  can_cancel?: boolean;
  can_change_drop?: boolean;
  can_rating?: boolean;
  disable_support?: boolean;
  disable_sharing?: boolean;
  /** Lets others follow the ride. */
  share_tracking_link?: string | null;
}

const flags = [
  "is_paid",
  "allow_pay",
  "can_change_payment",
  "allow_rating",
  "contact_support",
  "is_finished",
  "is_arrived",
  "enable_socket",
  "allow_route",
  "can_cancel",
  "can_change_drop",
  "can_rating",
  "disable_support",
  "disable_sharing",
] as const;

export const readRide = (value: unknown) => withReadFlags(recordOf<TaxiTrip>(value), flags);
