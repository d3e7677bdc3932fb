/*
 * Fills the query cache with the checkout's addresses ahead of time, once it is enabled and the
 * user is known, and again when the origin of the order changes.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";

import { useUserInfo } from "@/core/user/useUserInfo";
import type { Id } from "@/core/utils/sameId";

import { checkoutAddressesQuery, type OrderOrigin } from "./checkoutAddresses";

/** Has the addresses at hand when the checkout opens. A Cloud is ordered from under its own service. */
export function usePrefetchCheckoutAddress(
  enabled: boolean,
  { cloudServiceId, ...origin }: OrderOrigin & { cloudServiceId?: Id },
) {
  const cache = useQueryClient();
  const userId = useUserInfo()?.id;
  // The rest object is new on each render, so the effect depends on its single values instead.
  const { store_id, service_id, cloud_id, src_latitude, src_longitude } = origin;

  useEffect(() => {
    if (!enabled || userId === undefined) return;
    const place = { src_latitude, src_longitude };
    // With cloud_id 7 and cloudServiceId 3 the query gets cloud_id 7 and service_id 3, and
    // store_id is left out.
    const from = cloud_id
      ? { ...place, cloud_id, service_id: cloudServiceId }
      : { ...place, store_id, service_id };
    void cache.prefetchQuery({ ...checkoutAddressesQuery(userId, from), retry: false });
  }, [
    cache,
    enabled,
    userId,
    store_id,
    service_id,
    cloud_id,
    cloudServiceId,
    src_latitude,
    src_longitude,
  ]);
}
