/*
 * Asks the server for banners at two endpoints and passes both answers through listBody. Both
 * calls turn a filter into query pairs, append those of the place, and hand the place and the
 * abort signal to the request as well. They differ in how positions go out: one joins several
 * under filter[position], the other sends a single position and can ask for a page.
 */
import { listBody } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { type Place, placePairs, toPairs, withPairs } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

import type { Banner, BannerPosition } from "./Banner";

/** What banners are asked for with. */
export interface BannerFilter {
  serviceId?: Id;
  spotlightId?: Id;
  deliveryMethod?: string;
  perPage?: number;
  /**
   * Null counts as no place: it becomes undefined before placePairs sees it.
   */
  location?: Place | null;
}

export interface BannerListBody extends ApiEnvelope<Banner[]> {
  /** Milliseconds for which one of the "top" banners shows; stores between two "listing" ones. */
  interval?: number | null;
  /** "listing" banners beside each other. */
  per_row?: number | null;
}

const getList = async <Body extends ApiEnvelope<Banner[]>>(
  address: string,
  options: { place?: Place | null; signal?: AbortSignal },
) => listBody(await request.get<Body>(address, options));

/**
 * A missing or empty delivery method is asked for as "delivery", so this filter goes out with a
 * value in both calls.
 */
const bannerPairs = ({ serviceId, spotlightId, deliveryMethod }: BannerFilter) => [
  ...toPairs(["filter[delivery_method]", deliveryMethod || "delivery"]),
  ...toPairs(["service_id", serviceId], ["spotlight_id", spotlightId]),
];

export const BannerApi = {
  banners: (
    { filterPosition = [], ...filter }: BannerFilter & { filterPosition?: BannerPosition[] },
    signal?: AbortSignal,
  ) => {
    // Positions share one parameter: ["top", "listing"] is sent as "top,listing".
    const pairs = [
      ...bannerPairs(filter),
      ...toPairs(["filter[position]", filterPosition.join(",")], ["per_page", filter.perPage]),
      ...placePairs(filter.location ?? undefined),
    ];
    return getList<BannerListBody>(withPairs("/api/v1/customer/banner/list", pairs), {
      place: filter.location,
      signal,
    });
  },

  bannersV2: (
    {
      filterPosition,
      page,
      ...filter
    }: BannerFilter & { filterPosition?: BannerPosition; page?: number },
    signal?: AbortSignal,
  ) => {
    const pairs = [
      ...toPairs(["page", page]),
      ...bannerPairs(filter),
      ...toPairs(["position", filterPosition], ["per_page", filter.perPage]),
      ...placePairs(filter.location ?? undefined),
    ];
    return getList<ApiEnvelope<Banner[]>>(withPairs("/api/v1/customer/banner", pairs), {
      place: filter.location,
      signal,
    });
  },
};
