/*
 * Loads the taxi stands through TaxiApi as a cached query, retrying once after two seconds.
 */
import { useQuery } from "@tanstack/react-query";

import { TaxiApi } from "@/screens/taxi/shared/TaxiApi";

export const useTaxiStands = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ["get-taxi-stands"],
    queryFn: async () => (await TaxiApi.getTaxiStands()).data,
    retry: 1,
    retryDelay: 2000,
    enabled,
  });
