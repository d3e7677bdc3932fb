import { keepPreviousData, useQuery } from "@tanstack/react-query";

import { TaxiApi } from "./TaxiApi";
import type { TaxiTrip } from "./TaxiTrip";

/** The running trip, or null. It is only fetched when someone refetches it. */
export const useGetActiveTaxiTrip = (onTrip?: (trip: TaxiTrip) => void) =>
  useQuery({
    queryKey: ["queryActiveTaxiTrip"],
    async queryFn() {
      const answer = await TaxiApi.getCurrentTaxiTrip().catch(() => undefined);
      const trip = answer?.data.data ?? null;
      if (trip) onTrip?.(trip);
      return trip;
    },
    enabled: false,
    placeholderData: keepPreviousData,
  });
