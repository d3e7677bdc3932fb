import { useQuery } from "@tanstack/react-query";

import { taxiKeys } from "./keys";
import { TaxiApi } from "./TaxiApi";

/**
 * The running trip, or null when there is none. It is only fetched when someone refetches it; when
 * that fails, the trip that was known stays.
 */
export const useGetActiveTaxiTrip = () =>
  useQuery({
    queryKey: taxiKeys.activeTrip,
    queryFn: ({ signal }) => TaxiApi.getCurrentTaxiTrip(signal),
    enabled: false,
  });
