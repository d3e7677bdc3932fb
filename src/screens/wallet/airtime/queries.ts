import { useQuery } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";

import { PhoneTopUpApi } from "./PhoneTopUpApi";

/** Operators, amounts and ways to pay. The form asks for them each time that it comes to the front. */
export const usePredefinedTopUpData = () =>
  useQuery({
    queryKey: ["get-topup-predefined-data"],
    queryFn: ({ signal }) => PhoneTopUpApi.getPredefinedData(signal),
    enabled: false,
    retry: 2,
    retryDelay: (failures) => 3000 * failures,
  });

export const useTopUpHistory = () =>
  usePagedQuery({
    queryKey: ["topup-history-list"],
    fetchPage: ({ link }, signal) => PhoneTopUpApi.getHistory(link, signal),
    idOf: ({ id }) => id,
  });
