import { keepPreviousData, useQuery } from "@tanstack/react-query";

import { taxiKeys } from "./keys";
import { TaxiApi } from "./TaxiApi";
import type { TaxiTrip } from "./TaxiTrip";

/** The running trip, or null. It is only fetched when someone refetches it. */
export const useGetActiveTaxiTrip = (onTrip?: (trip: TaxiTrip) => void) =>
  useQuery({
    queryKey: taxiKeys.activeTrip,
    async queryFn() {
      const trip = await TaxiApi.getCurrentTaxiTrip().catch(() => null);
      if (trip) onTrip?.(trip);
      return trip;
    },
    enabled: false,
    placeholderData: keepPreviousData,
  });
