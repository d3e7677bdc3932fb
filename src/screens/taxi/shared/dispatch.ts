import type { Id } from "@/core/utils/sameId";

type Degrees = number | string;

/** What a ride is booked with. */
export interface RequestParam {
  /** Its code, or "". */
  coupon: string;
  payment: "Cash" | "Card";
  note: string;
  pickup: BookedPlace;
  /** Empty when the person tells the driver where to go. */
  drops: BookedPlace[];
  apply_wallet: boolean;
  payment_type?: string;
  payment_card_id?: Id;
  tip: number;
}

/** The server's search for a driver. */
export interface RideRequest {
  request_id: Id;
  /** Of its events. */
  notification_channel?: string | null;
}

export interface BookedPlace {
  latitude: number;
  longitude: number;
  address?: string | null;
  stand_id?: Id;
  user_addr_id?: Id;
}

/** A driver to whom a request is offered. */
export interface OfferedDriver {
  id: Id;
  latitude: Degrees;
  longitude: Degrees;
  icon?: string | null;
}

export interface DispatchAnswer {
  request_id?: Id;
  /** Absent while nobody is asked. */
  driver_info?: OfferedDriver | null;
  /** All who are asked at once. */
  driver_infos?: OfferedDriver[] | null;
  /** Seconds for which the offer stands. */
  timeout?: number | string | null;
  /** Several drivers are asked at once. */
  challenging?: boolean | null;
}

/** Its titles come in each language. */
export interface CancelReason {
  id: Id;
  title_en?: string | null;
}
