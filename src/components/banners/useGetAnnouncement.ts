/*
 * Loads the announcement for a screen, store or service at the person's delivery address.
 * announcementsQuery holds the cache key, the request and a freshness of five minutes, apart from
 * the hook, so other code can use the same cache entry. The hook adds the address and asks once it
 * has a latitude.
 */
import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { HomeContentApi } from "@/core/api/HomeContentApi";
import type { Place } from "@/core/serviceMenu/getServiceList";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

export interface AnnouncementPlace {
  screen?: "home" | "listing" | "store-detail" | "checkout" | "checkout-payment";
  storeId?: Id;
  serviceId?: Id;
}

export const announcementsQuery = (
  { screen, storeId, serviceId }: AnnouncementPlace,
  place?: Place | null,
) =>
  queryOptions({
    queryKey: ["get-announcement", screen, storeId, place?.latitude, place?.longitude, serviceId],
    queryFn: async ({ signal }) =>
      (await HomeContentApi.getAnnouncement({ screen, storeId, serviceId, place }, signal)).data,
    staleTime: 5 * minute,
  });

/** What people should know on a screen, where they are. */
export function useGetAnnouncement(where: AnnouncementPlace, { enabled = true } = {}) {
  const { deliveryAddress } = useDeliveryAddress();
  // After a change of place or store, the previous answer stays on show until the new one comes,
  // so data can briefly belong to the former key.
  return useQuery({
    ...announcementsQuery(where, deliveryAddress),
    enabled: enabled && !!deliveryAddress?.latitude,
    placeholderData: keepPreviousData,
  });
}
