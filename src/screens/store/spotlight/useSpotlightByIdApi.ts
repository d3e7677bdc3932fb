/*
 * Pages through the contents of a spotlight: a page that comes with a link is fetched by that
 * link, and one without is asked for by the spotlight's id.
 */
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../shared/StoreApi";

interface Parameters {
  spotlightId: Id;
  serviceId?: Id;
  latitude?: number;
  longitude?: number;
  perPage?: number;
  deliveryMethod?: DeliveryMethod;
}

/** The stores, or the items, of a spotlight. */
export function useSpotlightByIdApi({ spotlightId, serviceId, perPage = 10, ...rest }: Parameters) {
  const { latitude, longitude, deliveryMethod } = rest;
  const options = { perPage, ...rest };
  // Whatever shapes the request is in the key, so a new address or delivery method loads a list of
  // its own. Ids are keyed as texts, which lets 7 and "7" share one entry.
  return usePagedQuery({
    queryKey: [
      "spotlight-by-id",
      serviceId && String(serviceId),
      String(spotlightId),
      perPage,
      latitude,
      longitude,
      deliveryMethod,
    ],
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.getSpotLightDetailByLink(link, serviceId, options, signal)
        : StoreApi.getSpotLightDetail(spotlightId, serviceId, options, signal),
    idOf: (row) => ("price" in row ? row.id : row.store_id),
  });
}
