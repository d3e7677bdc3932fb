/*
 * Draws drivers on the map at their own coordinates, and nothing for a driver without an icon. A
 * nearby driver's marker also turns to its heading and glides to a new position, while that of a
 * driver being offered a ride does neither.
 */
import { CustomMarker } from "@/components/map/CustomMarker";
import { headingOf } from "@/components/map/driverHeading";
import { covertLatLng } from "@/core/utils/LocationUtils";

import type { OfferedDriver } from "../shared/dispatch";
import type { NearbyDriver } from "../shared/nearby";

/**
 * Halves of the icon's width and height: its centre, not its lower edge, marks the position.
 */
const middle = { x: 0.5, y: 0.5 };

/** A free driver on the map. */
export const NearByDrivers = ({ data }: { data: NearbyDriver }) =>
  data.active_vehicle?.TrackingIcon ? (
    <CustomMarker
      coordinate={covertLatLng(data)}
      uri={data.active_vehicle.TrackingIcon}
      anchor={middle}
      rotation={headingOf(data)}
      glide={1000}
    />
  ) : null;

/** One of several drivers who are offered the same ride. */
export const NearbyDriversChallenging = ({ data }: { data: OfferedDriver }) =>
  data.icon ? (
    <CustomMarker coordinate={covertLatLng(data)} uri={data.icon} anchor={middle} />
  ) : null;
