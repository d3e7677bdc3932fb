/*
 * Fetches the announcement for a screen, store or service, once a delivery address with a latitude
 * is known.
 */
import { keepPreviousData, useQuery } from "@tanstack/react-query";

import { useDeliveryAddress } from "@/core/hooks/useDeliveryAddress";
import type { Id } from "@/core/utils/sameId";

import { HomeContentApi } from "../shared/HomeContentApi";

export interface AnnouncementPlace {
  screen?: "home" | "listing" | "store-detail" | "checkout" | "checkout-payment";
  storeId?: Id;
  serviceId?: Id;
}

/** What people should know on a screen, where they are. */
export function useGetAnnouncement({ screen, storeId, serviceId }: AnnouncementPlace) {
  const { latitude, longitude } = useDeliveryAddress().deliveryAddress ?? {};
  // The coordinates are part of the key, so a new address asks again, while the former
  // announcement stays until the answer comes. Answers count as fresh for five minutes.
  return useQuery({
    queryKey: ["get-announcement", screen, storeId, latitude, longitude, serviceId],
    queryFn: async ({ signal }) =>
      (await HomeContentApi.getAnnouncement({ screen, storeId, serviceId }, signal)).data,
    enabled: !!latitude,
    staleTime: 300_000,
    placeholderData: keepPreviousData,
  });
}
