import { useQuery } from "@tanstack/react-query";

import { taxiKeys } from "@/screens/taxi/shared/keys";
import { TaxiApi } from "@/screens/taxi/shared/TaxiApi";

export const useTaxiStands = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: taxiKeys.stands,
    queryFn: ({ signal }) => TaxiApi.getTaxiStands(signal),
    retry: 1,
    retryDelay: 2000,
    enabled,
  });
