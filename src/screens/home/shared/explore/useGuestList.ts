import { useInfiniteQuery } from "@tanstack/react-query";
import { useState } from "react";

import { listBody } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { request } from "@/core/api/request";
import { firstMessage } from "@/core/utils/ErrorUtils";
import type { Coordinate } from "@/platform/location";

interface Source {
  path: string;
  /** Every page repeats them, and a change of them loads the list anew. */
  filters: Record<string, string | number>;
  /** Only tells the first page from where to look. */
  position?: Coordinate;
}

/** A list for people without an account. Each screen loads its own. */
export function useGuestList<Entry extends object>({ path, filters, position }: Source) {
  const { data, error, isFetching, hasNextPage, fetchNextPage } = useInfiniteQuery({
    queryKey: ["guest-list", path, filters],
    initialPageParam: "",
    async queryFn({ pageParam: next, signal }) {
      const query = next ? filters : { ...filters, ...position };
      return listBody(
        await request.get<ApiEnvelope<Entry[]>>(next || path, { query, asGuest: true, signal }),
      );
    },
    getNextPageParam: ({ links }) => links?.next || undefined,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

  // What was found last stays while something else is looked for, and when that fails.
  const [shown, setShown] = useState(data);
  if (data && data !== shown) setShown(data);
  const [seenError, setSeenError] = useState<Error | null>(null);

  return {
    entries: shown?.pages.flatMap((page) => page.data) ?? [],
    loading: isFetching,
    hasNext: hasNextPage,
    errorMsg: error && error !== seenError ? firstMessage(error) : undefined,
    loadMoreData() {
      // Without the option a second call would ask for the same page again.
      if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
    },
    clearErrorMsg: () => setSeenError(error),
  };
}
