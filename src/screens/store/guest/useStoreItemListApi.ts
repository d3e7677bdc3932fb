/*
 * Loads the goods of one store page by page as a guest. Both ids become strings in the query key,
 * so 1 and "1" share one cached list.
 */
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ItemRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

/** What a store sells, for guests. */
export const useStoreItemListApi = (serviceId: Id, storeId: Id, pageSize: number) =>
  usePagedQuery({
    queryKey: ["explore-item-list", String(serviceId), String(storeId), pageSize],
    // The first page has no link and uses the built path; later pages follow their link, with the
    // same store and page size.
    fetchPage: ({ link }, signal) =>
      request.get<ApiEnvelope<ItemRecord[]>>(link ?? `/api/v1/explore/item/${segment(serviceId)}`, {
        query: { company_id: storeId, per_page: pageSize },
        signal,
        asGuest: true,
      }),
    idOf: ({ id }) => id,
  });
