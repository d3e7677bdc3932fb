import { useRef, useState } from "react";

import { getDirectionsV2, type RoadQuestion } from "@/core/api/RoadApi";
import { decodeForDirectionV2, pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";

/** The road between the points of a ride, for `MapViewDirections`. */
export function useVahallaRoutes() {
  const [data, setData] = useState<Coordinate[]>();
  const [isFetched, setIsFetched] = useState(false);
  const asked = useRef(0);
  const shown = useRef(0);

  /** Resolves once the road shows. A failure leaves the last one. */
  const queryFromTwoLocation = async ({ coordinates, ...vehicle }: RoadQuestion) => {
    const question = ++asked.current;
    const points = coordinates.filter((point) => pointOf(point));
    const answer = await getDirectionsV2({ coordinates: points, ...vehicle }).catch(
      () => undefined,
    );
    // In a race of questions, an older answer must not replace a newer one.
    if (!answer || question < shown.current) return;
    shown.current = question;
    setIsFetched(true);
    setData(decodeForDirectionV2(answer.data?.shapes));
  };

  const resetRouteWays = () => {
    shown.current = ++asked.current;
    setData([]);
  };

  return { data, isFetched, queryFromTwoLocation, resetRouteWays };
}
