/*
 * Reads the delivery history page by page through usePagedQuery. Statuses and page size are both
 * part of the key, because the request depends on them and their results must not mix.
 */
import { usePagedQuery } from "@/core/api/usePagedQuery";

import { expressKeys } from "../parts/keys";
import { ExpressApi } from "../shared/ExpressApi";

interface Query {
  /** All when empty. */
  statuses: string[];
  perPage: number;
}

/** What the person has sent, for a `PagedList`. */
export const useExpressHistoryListApi = ({ statuses, perPage }: Query) =>
  usePagedQuery({
    queryKey: [...expressKeys.history, JSON.stringify({ statuses, perPage })],
    fetchPage: ({ link }, signal) => ExpressApi.getExpressHistory(statuses, perPage, link, signal),
    idOf: ({ request_id }) => request_id,
  });
