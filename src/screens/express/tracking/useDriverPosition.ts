import { queryOptions, useQuery } from "@tanstack/react-query";
import { useState } from "react";

import type { DriverPoint } from "@/components/map/DriverMarker";
import { HomeContentApi } from "@/core/api/HomeContentApi";
import type { DriverLocation } from "@/core/api/TrackingApi";
import { useWebSocket } from "@/core/sockets/useWebSocket";
import type { Id } from "@/core/utils/sameId";

import { nextPoint } from "./nextPoint";

const lastLocationQuery = (driverId?: Id) =>
  queryOptions({
    queryKey: ["driver-trip-last-location", String(driverId)],
    queryFn: () => HomeContentApi.getDriverLastLocation({ driverId: driverId! }),
    enabled: driverId !== undefined,
    retry: 5,
    retryDelay: 2000,
  });

/** Where a driver was seen last, before the tracking channel says more. */
const useDriverLastLocation = ({ driverId }: { driverId?: Id }) =>
  useQuery(lastLocationQuery(driverId));

interface Options {
  driverId?: Id;
  channel?: string | null;
}

/** The driver of a running delivery, on the map. */
export function useDriverPosition({ driverId, channel }: Options) {
  const { data: first } = useDriverLastLocation({ driverId });
  const { lastMessageData: frame } = useWebSocket<DriverLocation>(channel);
  const [seen, setSeen] = useState<{ fix?: DriverLocation; point?: DriverPoint }>({});
  // The channel also says things without a fix, which must not bring the first one back.
  const latest = frame ?? (seen.point ? undefined : first);
  if (latest && latest !== seen.fix) setSeen({ fix: latest, point: nextPoint(seen.point, latest) });
  return seen.point;
}
