import { keepPreviousData, skipToken, useQuery } from "@tanstack/react-query";

import type { Coordinate } from "@/platform/location";

import { taxiKeys } from "./keys";

/** What the taxi service suggests around a point. */
export interface SuggestLocation {
  locations?: Coordinate[];
  polygonCoords?: { coordinate: Coordinate[]; name: string };
  nearestLocation?: Coordinate & { distance: number };
}

/** What the last check of a kind of point has found. */
export const useQuerySuggestLocation = ({ locationType }: { locationType?: string }) =>
  useQuery<SuggestLocation>({
    queryKey: taxiKeys.suggestLocation(locationType),
    queryFn: skipToken,
    placeholderData: keepPreviousData,
  });
