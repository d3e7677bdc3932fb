import { queryOptions, useQuery } from "@tanstack/react-query";

import type { PagedQuery } from "@/core/api/usePagedQuery";
import type { ItemRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";
import { within } from "@/core/utils/within";

import type { ItemListBody } from "../catalogueRecords";
import { StoreApi } from "../StoreApi";

/** Menus show nothing before, for the best sellers come first. */
const patience = 4000;

interface Question {
  serviceId: Id;
  storeId: Id;
  limit?: number;
}

const bestSellersQuery = ({ serviceId, storeId, limit = 10 }: Question) =>
  queryOptions({
    queryKey: ["recommended-items", String(serviceId), String(storeId), limit],
    async queryFn({ signal }) {
      const filter = { isRecommended: "Yes" };
      const query = { companyId: storeId, perPage: limit, filter };
      const found = await within(patience, StoreApi.findItems(serviceId, query, signal));
      if (!found) throw new Error("The best sellers took too long");
      return found;
    },
    retry: false,
  });

/** A store's best sellers. A menu does without them if they don't come. */
export function useRecommendItems(question: Question) {
  const { data, isPending } = useQuery(bestSellersQuery(question));
  return {
    items: data?.data ?? [],
    loading: isPending,
    /** The menu's other items wait for those above them, so that nothing moves under the finger. */
    before: (list: PagedQuery<ItemRecord, ItemListBody>) =>
      isPending ? { ...list, entries: [], isLoading: true } : list,
  };
}
