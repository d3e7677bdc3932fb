import { queryOptions } from "@tanstack/react-query";

import { HomeContentApi } from "@/core/api/HomeContentApi";
import type { Id } from "@/core/utils/sameId";

/** The kinds of food, or of goods, that a service's stores sell. Each place keeps them for itself. */
export const cuisinesQuery = (
  place: "cuisine-list" | "queryCuisines",
  { serviceId, isFeatured = false }: { serviceId: Id; isFeatured?: boolean },
) =>
  queryOptions({
    queryKey: [place, String(serviceId), isFeatured],
    queryFn: async ({ signal }) =>
      (await HomeContentApi.getCuisineList({ serviceId, isFeatured }, signal)).data,
  });
