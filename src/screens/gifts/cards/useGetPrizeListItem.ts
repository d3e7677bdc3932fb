import { usePagedQuery } from "@/core/api/usePagedQuery";

import { PrizeApi } from "./PrizeApi";

/** What a card can be spent on. */
export const useGetPrizeListItem = (linkItem?: string | null) =>
  usePagedQuery({
    queryKey: ["prize-items", linkItem],
    // The assertion holds because the query is disabled without a linkItem, which is also the
    // first page's address.
    fetchPage: ({ link }, signal) => PrizeApi.getPrizeListItem(link ?? linkItem!, signal),
    idOf: ({ id }) => id,
    enabled: !!linkItem,
  });
