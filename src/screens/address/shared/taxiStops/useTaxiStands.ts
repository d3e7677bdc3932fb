import { useQuery } from "@tanstack/react-query";

import { TaxiStopApi } from "./TaxiStopApi";

export const useTaxiStands = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ["get-taxi-stands"],
    queryFn: ({ signal }) => TaxiStopApi.getTaxiStands(signal),
    retry: 1,
    retryDelay: 2000,
    enabled,
  });
