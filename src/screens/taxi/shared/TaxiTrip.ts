import type { TaxiVehicle } from "@/core/store/taxi";
import type { Id } from "@/core/utils/sameId";

export interface TaxiDriver {
  id: Id;
  fullname?: string | null;
  image?: string | null;
  active_vehicle?: {
    Make?: string | null;
    Model?: string | null;
    Year?: string | null;
    Plate?: string | null;
  } | null;
}

/** The server writes flags as true, 1 or a text. */
type Flag = boolean | number | string | null;

export interface TripStop {
  address?: string | null;
  latitude?: number | string | null;
  longitude?: number | string | null;
}

/** A running trip, or a past one. */
export interface TaxiTrip {
  /** Stars. */
  rating?: number | string | null;
  rating_comment?: string | null;
  allow_rating?: Flag;
  contact_support?: Flag;
  is_finished?: Flag;
  /** Of the pickup. */
  address?: string | null;
  drop_off_locations?: TripStop[] | null;
  total?: number | string | null;
  start_date?: string | null;
  request_id?: Id;
  trip_id?: Id;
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
}
