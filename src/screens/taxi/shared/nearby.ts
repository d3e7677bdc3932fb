/*
 * Describes the drivers and taxi stands around a point, and turns the stands into a plain list.
 */
import { entriesOf } from "@/core/api/answers";
import type { Id } from "@/core/utils/sameId";
import type { TaxiStand, TaxiStands } from "@/screens/address/shared/taxiStops/TaxiStopApi";

export interface NearbyDriver {
  id: Id;
  latitude: number | string;
  longitude: number | string;
  bearing?: number | null;
  heading?: number | null;
  active_vehicle?: { TrackingIcon?: string | null } | null;
}

/** What is around a point. */
export interface NearbyAnswer {
  data: NearbyDriver[];
  able_to_dispatch?: boolean;
  /**
   * Holds one `pin_image` for all stands. `standsOf` gives it to those whose own `image` is null
   * or absent.
   */
  pin_points?: Partial<TaxiStands> | null;
}

/** The stands of an answer, each with its picture. */
export const standsOf = ({ pin_points }: Pick<NearbyAnswer, "pin_points">): TaxiStand[] =>
  entriesOf(pin_points?.locations).map((stand) => ({
    ...stand,
    image: stand.image ?? pin_points?.pin_image,
  }));
