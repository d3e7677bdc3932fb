import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";

import { PhoneTopUpApi } from "./PhoneTopUpApi";

const predefinedQuery = queryOptions({
  queryKey: ["get-topup-predefined-data"],
  queryFn: ({ signal }) => PhoneTopUpApi.getPredefinedData(signal),
  retry: 2,
  retryDelay: (failures) => 3000 * failures,
});

/** Operators, amounts and ways to pay. The form asks for them each time that it comes to the front. */
export function usePredefinedTopUpData() {
  const cache = useQueryClient();
  const { data, failureReason, refetch } = useQuery({ ...predefinedQuery, enabled: false });
  return {
    data,
    /** Why there is nothing yet. The query goes on trying. */
    error: data ? null : failureReason,
    refetch,
    /** For "try again". `askAtOnce` passes over queries that never fetch by themselves. */
    async reload() {
      await cache.cancelQueries(predefinedQuery);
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
