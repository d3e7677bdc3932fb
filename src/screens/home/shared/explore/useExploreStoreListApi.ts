import { useEffect, useState } from "react";

import { segment } from "@/core/api/encode";
import type { StoreRecord } from "@/core/store/records";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";

import { useGuestList } from "./useGuestList";

/** The middle of Phnom Penh: the first list doesn't wait for the device's position. */
const cityCentre = { latitude: 11.562742461222625, longitude: 104.9053074046969 };

/** The stores of a service, or of all, that guests may look at. */
export function useExploreStoreListApi(serviceId?: Id, searchValue = "", pageSize = 15) {
  const [position, setPosition] = useState(cityCentre);
  useEffect(() => {
    getCurrentLocation().then(
      ({ latitude, longitude }) => setPosition({ latitude, longitude }),
      () => {},
    );
  }, []);

  const { entries, ...list } = useGuestList<StoreRecord>({
    path: `/api/v1/explore/store/${segment(serviceId ?? 0)}`,
    filters: { "filter[name]": searchValue, per_page: pageSize },
    position,
  });
  return { stores: entries, ...list };
}
