import { useQuery } from "@tanstack/react-query";

import type { DriverPoint } from "@/components/map/DriverMarker";
import type { DriverLocation } from "@/core/api/TrackingApi";
import { useWebSocket } from "@/core/sockets/useWebSocket";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import { HomeContentApi } from "@/screens/home/shared/HomeContentApi";

/** Where a driver was seen last, before the tracking channel says more. */
const useDriverLastLocation = ({ driverId }: { driverId?: Id }) =>
  useQuery({
    queryKey: ["driver-trip-last-location", String(driverId)],
    queryFn: () => HomeContentApi.getDriverLastLocation({ driverId: driverId! }),
    enabled: driverId !== undefined,
    retry: 5,
    retryDelay: 2000,
  });

function toPoint(fix?: Partial<DriverLocation>): DriverPoint | undefined {
  const point = pointOf(fix);
  return point && { ...point, bearing: fix?.bearing || fix?.heading || 0 };
}

interface Options {
  driverId?: Id;
  channel?: string | null;
}

/** The driver of a running delivery, on the map. */
export function useDriverPosition({ driverId, channel }: Options) {
  const { data: first } = useDriverLastLocation({ driverId });
  const { lastMessageData: frame } = useWebSocket<DriverLocation>(channel);
  return toPoint(frame) ?? toPoint(first);
}
