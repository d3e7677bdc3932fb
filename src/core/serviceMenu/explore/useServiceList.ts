/*
 * Loads the services and modules that guests see, and gives empty lists until there is an answer.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { readServices, type ServiceListAnswer } from "@/core/api/HomeContentApi";
import { request } from "@/core/api/request";
import { askAtOnce } from "@/core/queryClient";

/**
 * With `gcTime` 0 the answer is dropped once no screen uses it. Since retries never end,
 * `failureReason` can already tell of a failed try while `isLoading` is still true.
 */
const guestServicesQuery = queryOptions({
  queryKey: ["explore-service-list"],
  queryFn: async ({ signal }) =>
    readServices(
      await request.get<ServiceListAnswer>("/api/v1/explore/service/list", {
        asGuest: true,
        signal,
      }),
    ),
  gcTime: 0,
  retry: true,
  retryDelay: 6000,
});

/** What guests may look around in. Every screen asks anew, until it is answered. */
export function useServiceList() {
  const { data, isLoading, failureReason } = useQuery(guestServicesQuery);
  return {
    services: data?.data ?? [],
    modules: data?.modules ?? [],
    loading: isLoading,
    error: data ? null : failureReason,
    reload: () => askAtOnce(guestServicesQuery.queryKey),
  };
}
