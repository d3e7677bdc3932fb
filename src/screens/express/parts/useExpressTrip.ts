import { queryOptions, useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { ExpressApi } from "../shared/ExpressApi";
import { type ExpressTrip, isUnderWay } from "../shared/ExpressTrip";
import { expressKeys } from "./keys";

const tripQuery = (requestId?: Id) =>
  queryOptions({
    queryKey: expressKeys.trip(requestId),
    queryFn: ({ signal }) => ExpressApi.getExpressHistoryDetail(requestId!, signal),
    enabled: requestId !== undefined,
  });

/** Messages tell of each step, but not every phone gets them. */
const followPeriod = 30_000;

/**
 * A delivery, running or past. What is known of it already shows until the answer comes.
 * @param isFollowed Keeps up with it while it is under way.
 */
export const useExpressTrip = (
  requestId: Id | undefined,
  known?: Partial<ExpressTrip>,
  isFollowed = false,
) =>
  useQuery({
    ...tripQuery(requestId),
    refetchInterval: ({ state: { data } }) =>
      isFollowed && !!data && isUnderWay(data) && followPeriod,
    initialData: known?.drop_off_locations ? (known as ExpressTrip) : undefined,
    initialDataUpdatedAt: 0,
  });
