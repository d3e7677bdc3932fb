/*
 * Shows a driver from two sources: a single query for the first position, then the channel's
 * messages. The latest message with a place is kept in `lastFix` and takes precedence over the
 * query from then on. Only such messages reach `onMove`.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import type { ImageSourcePropType } from "react-native";

import { headingOf } from "@/components/map/driverHeading";
import { DriverMarker, type DriverPoint } from "@/components/map/DriverMarker";
import { type DriverLocation, getCurrentLocationByChannel } from "@/core/api/TrackingApi";
import { useWebSocket } from "@/core/sockets/useWebSocket";
import { pointOf } from "@/core/utils/LocationUtils";

interface Props {
  channel: string;
  icon?: string | null | ImageSourcePropType;
  /** Not for the place where the driver is first seen. */
  onMove(point: DriverPoint): void;
}

const toPoint = (fix?: DriverLocation): DriverPoint | undefined => {
  const place = pointOf(fix);
  return place && fix && { ...place, bearing: headingOf(fix) };
};

const firstFixQuery = (channel: string) =>
  queryOptions({
    queryKey: ["queryCurrentLocationByChannel", channel],
    // Null stands for a channel without locations, as a query may not resolve with undefined.
    queryFn: async () => (await getCurrentLocationByChannel({ channel })).locations?.[0] ?? null,
    gcTime: 0,
  });

/** A driver who is followed by the tracking channel's own messages. */
export function DriverTrackingIconUsingWebsocket({ channel, icon, onMove }: Props) {
  const first = useQuery(firstFixQuery(channel));
  const { lastMessageData } = useWebSocket<DriverLocation>(channel);
  // Set during rendering; the comparison with `lastFix` ends the repeated render once the message
  // is kept.
  const [lastFix, setLastFix] = useState<DriverLocation>();
  // A message without a place leaves the driver at the last one.
  if (lastMessageData && lastMessageData !== lastFix && pointOf(lastMessageData))
    setLastFix(lastMessageData);
  const moved = toPoint(lastFix);

  const follow = useEffectEvent(() => {
    if (moved) onMove(moved);
  });
  // `toPoint` builds a new object at each render, so the numbers are compared instead. A message
  // that repeats the same place and bearing doesn't call `onMove` again.
  useEffect(() => follow(), [moved?.latitude, moved?.longitude, moved?.bearing]);

  return <DriverMarker point={moved ?? toPoint(first.data ?? undefined)} icon={icon} />;
}
