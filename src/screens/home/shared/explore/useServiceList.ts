import { useQuery } from "@tanstack/react-query";

import ApiClient from "@/core/api/ApiClient";
import { untilAnswered } from "@/core/queryClient";

import type { ServiceListAnswer } from "../HomeContentApi";

/** What guests may look around in. Every screen asks anew. */
export function useServiceList() {
  const { data, isLoading } = useQuery({
    queryKey: ["explore-service-list"],
    queryFn: async () =>
      (await ApiClient.get<ServiceListAnswer>("/api/v1/explore/service/list")).data,
    gcTime: 0,
    refetchInterval: untilAnswered,
  });
  return { services: data?.data ?? [], modules: data?.modules ?? [], loading: isLoading };
}
