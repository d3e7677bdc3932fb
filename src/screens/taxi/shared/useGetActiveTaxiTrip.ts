import { useQuery } from "@tanstack/react-query";

import { taxiKeys } from "./keys";
import { TaxiApi } from "./TaxiApi";
import type { TaxiTrip } from "./TaxiTrip";

/**
 * The running trip, or null when there is none. It is only fetched when someone refetches it; when
 * that fails, the trip that was known stays.
 */
export const useGetActiveTaxiTrip = (onTrip?: (trip: TaxiTrip) => void) =>
  useQuery({
    queryKey: taxiKeys.activeTrip,
    async queryFn({ signal }) {
      const trip = await TaxiApi.getCurrentTaxiTrip(signal);
      if (trip) onTrip?.(trip);
      return trip;
    },
    enabled: false,
  });
