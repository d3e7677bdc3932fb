import { usePagedQuery } from "@/core/api/usePagedQuery";

import { CloudGroupApi, type CloudFilter } from "./CloudGroupApi";

/** The Clouds of a service. Without a `filterTitle` nothing is asked for; an empty one finds all. */
export function useCloudGroupApi({ service_id, filterTitle, latitude, longitude }: CloudFilter) {
  const filter = { service_id, filterTitle, latitude, longitude };
  return usePagedQuery({
    queryKey: ["cloud-kitchen-group", String(service_id), filterTitle, latitude, longitude],
    fetchPage: ({ link }, signal) => CloudGroupApi.getGroupList(filter, { link, signal }),
    idOf: ({ id }) => id,
    enabled: filterTitle !== undefined,
  });
}
