/*
 * Follows a trip's channel and turns each usable fix into one point, which is kept in state to
 * move the marker and handed to the parent so that the map can react to it.
 */
import { useState } from "react";
import type { ImageSourcePropType } from "react-native";

import { travelHeadingOf } from "@/components/map/driverHeading";
import { DriverMarker, type DriverPoint } from "@/components/map/DriverMarker";
import { directTripPlayback } from "@/components/map/playDriver";
import { useDriverTracking } from "@/components/map/useDriverTracking";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";

interface Props {
  /** The trip's `tracking_channel`. */
  channel: Id;
  icon?: string | null | ImageSourcePropType;
  onMove(point: DriverPoint): void;
}

const glide = 1000;

/** The taxi of a running trip. Without a direction of travel it stays where it is. */
export function DriverTaxiTrackingIcon({ channel, icon, onMove }: Props) {
  const [point, setPoint] = useState<DriverPoint>();
  useDriverTracking({
    channel,
    settings: directTripPlayback,
    onLocationFetched(fix) {
      const bearing = travelHeadingOf(fix);
      const place = pointOf(fix);
      // A fix that lacks either is dropped whole, so the marker and the parent both keep the
      // previous point.
      if (!bearing || !place) return;
      const next = { ...place, bearing, time: fix.time };
      setPoint(next);
      // Called after the check above, so the parent hears of no point that isn't also drawn.
      onMove(next);
    },
  });
  return <DriverMarker point={point} icon={icon} glide={glide} />;
}
