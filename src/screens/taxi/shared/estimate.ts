import type { TaxiVehicle } from "@/core/store/taxi";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import type { TaxiCoupon } from "./TaxiCoupon";

export interface EstimateQuestion {
  pickUp: Coordinate;
  dropOff: Coordinate;
  coupon?: string;
  paymentMethod: "Cash" | "Card";
  paymentType?: string;
  paymentCardId?: string;
  vehicleId?: Id;
  group_id?: Id;
}

/** Its titles and descriptions come in each language. */
export interface TipOffer {
  items?: number[] | null;
}

export interface EstimateAnswer {
  /** The group's vehicles, with their fares. */
  other_vehicle_types?: TaxiVehicle[] | null;
  tip_predefined?: TipOffer | null;
  coupons?: TaxiCoupon[] | null;
}
