import { queryOptions, useQuery } from "@tanstack/react-query";

import type { Place } from "@/core/api/encode";
import type { Locale } from "@/core/AppConstants";
import { useLocale } from "@/core/i18n/useLocale";
import { type Id, sameId } from "@/core/utils/sameId";

import { StoreApi } from "../shared/StoreApi";

interface Question extends Place {
  storeId?: Id;
  serviceId?: Id;
}

const storeQuery = ({ storeId, serviceId, latitude, longitude }: Question, locale: Locale | null) =>
  queryOptions({
    queryKey: ["store-detail", storeId, serviceId, latitude, longitude, locale],
    queryFn: ({ signal }) =>
      StoreApi.getStoreDetail({ storeId: storeId!, serviceId, latitude, longitude }, signal),
    enabled: storeId !== undefined && serviceId !== undefined,
  });

/** A store as it serves a place, under one of its services. */
export function useStoreDetailQuery(question: Question) {
  const { locale } = useLocale();
  return useQuery({
    ...storeQuery(question, locale),
    // What it said for another place will do meanwhile, but not what another store said.
    placeholderData: (former, formerQuery) => {
      const [, formerStore, formerService] = formerQuery?.queryKey ?? [];
      const isSame =
        sameId(formerStore as Id, question.storeId) &&
        sameId(formerService as Id, question.serviceId);
      return isSame ? former : undefined;
    },
  });
}
