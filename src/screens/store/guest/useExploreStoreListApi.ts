import { useEffect, useState } from "react";

import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { StoreRecord } from "@/core/store/records";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";

/** The middle of Phnom Penh: the first list doesn't wait for the device's position. */
const cityCentre = { latitude: 11.562742461222625, longitude: 104.9053074046969 };

/** The stores of a service, or of all, that guests may look at. */
export function useExploreStoreListApi(serviceId: Id = 0, searchValue = "", pageSize = 15) {
  const [position, setPosition] = useState(cityCentre);
  useEffect(() => {
    getCurrentLocation().then(
      ({ latitude, longitude }) => setPosition({ latitude, longitude }),
      () => {},
    );
  }, []);

  return usePagedQuery({
    // A position that comes later doesn't load the list anew.
    queryKey: ["explore-store-list", String(serviceId), searchValue, pageSize],
    fetchPage({ link }, signal) {
      const filters = { "filter[name]": searchValue, per_page: pageSize };
      return request.get<ApiEnvelope<StoreRecord[]>>(
        link ?? `/api/v1/explore/store/${segment(serviceId)}`,
        { query: link ? filters : { ...filters, ...position }, signal, asGuest: true },
      );
    },
    idOf: ({ store_id }) => store_id,
  });
}
