import { useQuery } from "@tanstack/react-query";

import ApiClient from "@/core/api/ApiClient";

import type { ServiceMenuItem } from "../ServiceMenuItem";

interface Answer {
  data?: ServiceMenuItem[];
  modules?: ServiceMenuItem[];
}

/** What guests may look around in. Every screen asks anew. */
export function useServiceList() {
  const { data, isLoading } = useQuery({
    queryKey: ["explore-service-list"],
    queryFn: async () => (await ApiClient.get<Answer>("/api/v1/explore/service/list")).data,
    gcTime: 0,
  });
  return { services: data?.data ?? [], modules: data?.modules ?? [], loading: isLoading };
}
