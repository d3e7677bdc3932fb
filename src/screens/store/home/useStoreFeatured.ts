/*
 * Fetches the stores of several groups at once, one cached query for each group, and returns the
 * groups with their stores and loading state added.
 */
import { queryOptions, useQueries } from "@tanstack/react-query";

import type { Place } from "@/core/api/encode";
import type { DeliveryMethod } from "@/core/store/CartActions";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import type { FilterSet } from "../filter/filterSet";
import { StoreApi } from "../shared/StoreApi";

/** A group of stores that a service's home shows. */
export interface StoreFeature {
  /** In the request's path. */
  key: string;
  /** The key of its heading. */
  code: string;
  title: string;
  /** What finds all its stores. */
  filterName: Partial<FilterSet>;
}

interface Parameters {
  serviceId: Id;
  location?: Place;
  deliveryMethod?: DeliveryMethod;
  storeFeature: StoreFeature[];
}

const cacheTime = 5 * minute;

/**
 * The first part of the key, such as "store-feauturenew", must keep matching the pattern in
 * useStoreHomeController, or a refresh would pass these groups by. The place and the delivery
 * method are in the key too, so changing either asks anew.
 */
const featureQuery = (
  feature: string,
  { serviceId, location, deliveryMethod }: Omit<Parameters, "storeFeature">,
) =>
  queryOptions({
    queryKey: [
      `store-feauture${feature}`,
      String(serviceId),
      JSON.stringify(location),
      deliveryMethod,
    ],
    queryFn: async ({ signal }) =>
      (
        await StoreApi.getStoresFeatured(
          { serviceId, data: location, deliveryMethod, feature },
          signal,
        )
      ).data,
    staleTime: cacheTime,
    gcTime: cacheTime,
  });

/** The stores of each group. */
export function useStoreFeatured({ storeFeature, ...where }: Parameters) {
  const results = useQueries({
    queries: storeFeature.map(({ key }) => featureQuery(key, where)),
  });
  // useQueries answers in the order of its queries, so the index pairs each group with its result.
  // A group that failed has an empty list and isn't loading.
  return storeFeature.map((feature, index) => ({
    ...feature,
    stores: results[index]?.data ?? [],
    isLoading: !!results[index]?.isLoading,
  }));
}
