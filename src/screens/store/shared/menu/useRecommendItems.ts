import { useQuery } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../StoreApi";

/** A store's best sellers. A menu does without them if they don't come. */
export function useRecommendItems({
  serviceId,
  storeId,
  limit = 10,
}: {
  serviceId: Id;
  storeId: Id;
  limit?: number;
}) {
  const { data, isPending } = useQuery({
    queryKey: ["recommended-items", String(serviceId), String(storeId), limit],
    queryFn: ({ signal }) =>
      StoreApi.findItems(
        serviceId,
        { companyId: storeId, perPage: limit, filter: { isRecommended: "Yes" } },
        signal,
      ),
    retry: false,
  });
  return { items: data?.data ?? [], loading: isPending };
}
