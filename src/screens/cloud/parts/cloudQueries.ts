/*
 * Holds the queries behind a single Cloud: one for its own record, one for the paged list of its
 * stores. Both pass the query's abort signal on, so a request can be cancelled once its result is
 * no longer wanted.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { Id } from "@/core/utils/sameId";
import { StoreApi } from "@/screens/store/shared/StoreApi";

import { CloudGroupApi } from "./CloudGroupApi";

/**
 * The id becomes a string in the key, so 7 and "7" share one cache entry. A failed request is
 * repeated once, after two seconds, before the error is reported.
 */
const cloudGroupQuery = (id: Id) =>
  queryOptions({
    queryKey: ["get_cloud_group_by_id", String(id)],
    queryFn: ({ signal }) => CloudGroupApi.getDetailById(id, signal),
    retry: 1,
    retryDelay: 2000,
  });

export const useGetCloudGroupById = (id: Id) => useQuery(cloudGroupQuery(id));

interface Question {
  groupId?: Id;
  latitude?: number;
  longitude?: number;
}

/** The stores of a Cloud. */
export function useCloudGroupDetailApi(
  { groupId, latitude, longitude }: Question,
  options: { enabled?: boolean } = {},
) {
  const query = { latitude, longitude, perPage: 15, filter: { cloudGroupId: groupId } };
  return usePagedQuery({
    queryKey: ["cloud-kitchen-group-detail", String(groupId), latitude, longitude],
    // The first page is searched for by the query; later ones follow the link that the page before
    // them gave.
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.globalSearchNextPage(link, query, signal)
        : StoreApi.globalSearch(query, signal),
    idOf: ({ store_id }) => store_id,
    ...options,
  });
}
