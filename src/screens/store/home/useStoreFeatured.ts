import { useQueries } from "@tanstack/react-query";

import type { Place } from "@/core/api/encode";
import type { DeliveryMethod } from "@/core/store/CartActions";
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

const cacheTime = 300_000;

/** The stores of each group. */
export function useStoreFeatured({
  serviceId,
  location,
  deliveryMethod,
  storeFeature,
}: Parameters) {
  const results = useQueries({
    queries: storeFeature.map(({ key: feature }) => ({
      queryKey: [
        `store-feauture${feature}`,
        String(serviceId),
        JSON.stringify(location),
        deliveryMethod,
      ],
      queryFn: async ({ signal }: { signal: AbortSignal }) =>
        (
          await StoreApi.getStoresFeatured(
            { serviceId, data: location, deliveryMethod, feature },
            signal,
          )
        ).data,
      staleTime: cacheTime,
      gcTime: cacheTime,
    })),
  });
  return storeFeature.map((feature, index) => ({
    ...feature,
    stores: results[index]?.data ?? [],
    isLoading: !!results[index]?.isLoading,
  }));
}
