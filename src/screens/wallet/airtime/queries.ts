import { useQuery, useQueryClient } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";

import { PhoneTopUpApi } from "./PhoneTopUpApi";

/** Operators, amounts and ways to pay. The form asks for them each time that it comes to the front. */
export function usePredefinedTopUpData() {
  const cache = useQueryClient();
  const queryKey = ["get-topup-predefined-data"];
  const { data, failureReason, refetch } = useQuery({
    queryKey,
    queryFn: ({ signal }) => PhoneTopUpApi.getPredefinedData(signal),
    enabled: false,
    retry: 2,
    retryDelay: (failures) => 3000 * failures,
  });
  return {
    data,
    /** Why there is nothing yet. The query goes on trying. */
    error: data ? null : failureReason,
    refetch,
    /** For "try again". `askAtOnce` passes over queries that never fetch by themselves. */
    async reload() {
      await cache.cancelQueries({ queryKey });
      await refetch();
    },
  };
}

export const useTopUpHistory = () =>
  usePagedQuery({
    queryKey: ["topup-history-list"],
    fetchPage: ({ link }, signal) => PhoneTopUpApi.getHistory(link, signal),
    idOf: ({ id }) => id,
  });
