import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { query } from "@/core/api/encode";
import type { Id } from "@/core/utils/sameId";
import type { Banner, BannerPosition } from "@/screens/home/shared/Banner";

interface Place {
  latitude?: number | string | null;
  longitude?: number | string | null;
}

export interface BannerFilter {
  serviceId?: Id;
  spotlightId?: Id;
  deliveryMethod?: string;
  perPage?: number;
  location?: Place | null;
}

const toCoordinates = ({ latitude, longitude }: Place = {}) =>
  latitude && longitude ? { latitude, longitude } : {};

export const StoreApi = {
  banners: async ({
    serviceId,
    spotlightId,
    deliveryMethod = "delivery",
    perPage,
    location,
    filterPosition = [],
  }: BannerFilter & { filterPosition?: BannerPosition[] }) =>
    ApiClient.get<ApiEnvelope<Banner[]>>(
      `/api/v1/customer/banner/list${query({
        "filter[delivery_method]": deliveryMethod,
        service_id: serviceId || undefined,
        spotlight_id: spotlightId || undefined,
        "filter[position]": filterPosition.join(",") || undefined,
        per_page: perPage || undefined,
        ...toCoordinates(location ?? undefined),
      })}`,
      await withAuthorization(),
    ),

  bannersV2: async ({
    page,
    serviceId,
    spotlightId,
    deliveryMethod = "delivery",
    perPage,
    location,
    filterPosition,
  }: BannerFilter & { filterPosition?: BannerPosition; page?: number }) =>
    ApiClient.get<ApiEnvelope<Banner[]>>(
      `/api/v1/customer/banner${query({
        page: page || undefined,
        "filter[delivery_method]": deliveryMethod,
        service_id: serviceId || undefined,
        spotlight_id: spotlightId || undefined,
        position: filterPosition || undefined,
        per_page: perPage || undefined,
        ...toCoordinates(location ?? undefined),
      })}`,
      await withAuthorization(),
    ),
};
