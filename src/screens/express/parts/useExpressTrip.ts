import { queryOptions, useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { ExpressApi } from "../shared/ExpressApi";
import type { ExpressTrip } from "../shared/ExpressTrip";
import { expressKeys } from "./keys";

const tripQuery = (requestId?: Id) =>
  queryOptions({
    queryKey: expressKeys.trip(requestId),
    queryFn: ({ signal }) => ExpressApi.getExpressHistoryDetail(requestId!, signal),
    enabled: requestId !== undefined,
  });

/** A delivery, running or past. What is known of it already shows until the answer comes. */
export const useExpressTrip = (requestId: Id | undefined, known?: Partial<ExpressTrip>) =>
  useQuery({
    ...tripQuery(requestId),
    initialData: known?.drop_off_locations ? (known as ExpressTrip) : undefined,
    initialDataUpdatedAt: 0,
  });
