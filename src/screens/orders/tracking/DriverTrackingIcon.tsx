import { type ReactNode, useState } from "react";
import type { ImageSourcePropType } from "react-native";

import { DriverMarker, type DriverPoint } from "@/components/map/DriverMarker";
import { orderPlayback } from "@/components/map/playDriver";
import { useDriverTracking } from "@/components/map/useDriverTracking";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

interface Props {
  /** The order's `tracking_channel`. */
  channel: Id;
  icon?: string | ImageSourcePropType;
  /** The first fix, and the first after each time in the background. */
  onLocationInitiated?(fix: Coordinate): void;
  onMove?(point: DriverPoint): void;
  children?: ReactNode;
}

const reportMissing = (channel: Id) =>
  request
    .post("/api/v1/telegram/mobile/logger", {
      title: "Missing driver location",
      message: JSON.stringify({ channel }, null, 2),
    })
    .catch(() => {});

/** The order's driver on the map. Only this is drawn anew as they move. */
export function DriverTrackingIcon({
  channel,
  icon,
  onLocationInitiated,
  onMove,
  children,
}: Props) {
  const [point, setPoint] = useState<DriverPoint>();
  useDriverTracking({
    channel,
    settings: orderPlayback,
    onLocationInitiated,
    onMissing: () => void reportMissing(channel),
    onMove(next) {
      setPoint(next);
      onMove?.(next);
    },
  });
  return (
    <DriverMarker point={point} icon={icon}>
      {children}
    </DriverMarker>
  );
}
