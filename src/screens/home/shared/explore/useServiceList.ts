/*
 * Asks for the services open to guests and splits the answer into services and modules, both empty
 * lists until one has come.
 */
import { useQuery } from "@tanstack/react-query";

import { request } from "@/core/api/request";
import { untilAnswered } from "@/core/queryClient";

import { readServices, type ServiceListAnswer } from "../HomeContentApi";

/** What guests may look around in. Every screen asks anew. */
export function useServiceList() {
  const { data, isLoading } = useQuery({
    queryKey: ["explore-service-list"],
    // Passing the signal on lets the query abort the request once no screen uses it.
    queryFn: async ({ signal }) =>
      readServices(
        await request.get<ServiceListAnswer>("/api/v1/explore/service/list", {
          asGuest: true,
          signal,
        }),
      ),
    gcTime: 0,
    refetchInterval: untilAnswered,
  });
  return { services: data?.data ?? [], modules: data?.modules ?? [], loading: isLoading };
}
