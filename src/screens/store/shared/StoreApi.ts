import { listBody } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { request } from "@/core/api/request";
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

/** The conditions that both kinds of banner lists know. */
const toQuery = ({ serviceId, spotlightId, deliveryMethod, perPage, location }: BannerFilter) => ({
  "filter[delivery_method]": deliveryMethod || "delivery",
  service_id: serviceId,
  spotlight_id: spotlightId,
  per_page: perPage,
  ...(location?.latitude &&
    location.longitude && { latitude: location.latitude, longitude: location.longitude }),
});

export const StoreApi = {
  banners: async (
    { filterPosition = [], ...filter }: BannerFilter & { filterPosition?: BannerPosition[] },
    signal?: AbortSignal,
  ) =>
    listBody(
      await request.get<ApiEnvelope<Banner[]>>("/api/v1/customer/banner/list", {
        query: { ...toQuery(filter), "filter[position]": filterPosition.join(",") },
        dropEmpty: true,
        signal,
      }),
    ),

  bannersV2: async (
    {
      filterPosition,
      page,
      ...filter
    }: BannerFilter & { filterPosition?: BannerPosition; page?: number },
    signal?: AbortSignal,
  ) =>
    listBody(
      await request.get<ApiEnvelope<Banner[]>>("/api/v1/customer/banner", {
        query: { page, ...toQuery(filter), position: filterPosition },
        dropEmpty: true,
        signal,
      }),
    ),
};
