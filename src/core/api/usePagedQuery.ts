import {
  hashKey,
  type InfiniteData,
  type QueryClient,
  type QueryKey,
  useInfiniteQuery,
  useQueryClient,
} from "@tanstack/react-query";
import { useState } from "react";

import { useOnClose } from "@/core/hooks/useOnClose";
import { useTypedSelector } from "@/core/store";
import { buildPage } from "@/core/utils/buildPage";
import type { Id } from "@/core/utils/sameId";

import { listBody } from "./answers";
import type { ApiEnvelope } from "./ApiEnvelope";

/** Where a page is: lists go on by number, or by the address that the page before it names. */
export interface PageAddress {
  number: number;
  /** The first page has none. */
  link?: string;
}

interface CacheOptions {
  enabled?: boolean;
  /** Milliseconds, as are the others. */
  staleTime?: number;
  gcTime?: number;
  retry?: boolean | number;
  retryDelay?: number;
  refetchOnWindowFocus?: boolean;
  refetchOnReconnect?: boolean;
}

/** Entries without an id are all kept. */
export type IdOf<Entry> = (entry: Entry) => Id | null | undefined;

type EntryOf<Body extends ApiEnvelope<object[]>> = Body["data"][number];

export interface PagedQueryOptions<Body extends ApiEnvelope<object[]>> extends CacheOptions {
  /**
   * With every choice that the list depends on, from the feature's `keys.ts`. The person is added at
   * its end, so invalidate by this key's beginning, as the cache does by default.
   */
  queryKey: QueryKey;
  fetchPage(page: PageAddress, signal: AbortSignal): Promise<Body>;
  idOf: IdOf<EntryOf<Body>>;
}

export interface PagedQuery<Entry, Body = unknown> {
  entries: Entry[];
  /** The first page's answer, for what stands beside its entries. */
  first?: Body;
  /** Why there is no list, or why it couldn't be refreshed. */
  error: Error | null;
  /** Why the next page didn't come. `loadMore` tries again. */
  moreError: Error | null;
  /** There is nothing to show yet, be it that the query waits to be `enabled`. */
  isLoading: boolean;
  isRefreshing: boolean;
  isLoadingMore: boolean;
  /** The entries are those of the former choice, until the new one has answered. */
  isOutdated: boolean;
  hasMore: boolean;
  /** Differs with what is asked for. */
  choice: string;
  /** One page at a time: while anything is loading, nothing else is asked for. */
  loadMore(): void;
  /** Begins anew with the first page. Ends with the answer; a failure is told in `error`. */
  refresh(): Promise<void>;
  /** Asks for what is loaded again, and leaves the person where they are: for a return to the list. */
  reload(): void;
}

type Pages = InfiniteData<unknown>;

/** A list that is opened again begins at its top, and then has one page to ask for, not all. */
function forgetLaterPages(client: QueryClient, queryKey: QueryKey) {
  const query = client.getQueryCache().find<Pages>({ queryKey, exact: true, type: "inactive" });
  if (!query?.state.data || query.state.fetchStatus !== "idle") return;
  const { data, dataUpdatedAt: updatedAt } = query.state;
  const firstOnly = { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) };
  client.setQueryData<Pages>(queryKey, firstOnly, { updatedAt });
}

const firstPage: PageAddress = { number: 1 };

/** The page after this one, if the answer names any. */
function nextPage({ data, links, meta }: ApiEnvelope<unknown[]>, asked: PageAddress) {
  const current_page = meta?.current_page ?? asked.number;
  const number = buildPage({ data: { links, meta: { current_page } } });
  // A server that names a next page after an empty one would be asked for ever.
  return number && data.length ? { number, link: links?.next ?? undefined } : undefined;
}

/** Pages overlap when entries were added at the top meanwhile. */
function entriesOf<Entry>(pages: { data: Entry[] }[], idOf: IdOf<Entry>) {
  const seen = new Set<string>();
  const isNew = (entry: Entry) => {
    const id = idOf(entry);
    return id == null || (!seen.has(String(id)) && seen.add(String(id)));
  };
  return pages.flatMap(({ data }) => data.filter(isNew));
}

/**
 * Whether the server only repeats itself, as one that ignores the page's number does: it would be
 * asked for ever, too. A single such page may come from entries that were added at the top.
 */
const isRepeating = <Entry>(pages: { data: Entry[] }[], idOf: IdOf<Entry>) =>
  pages.length > 2 && entriesOf(pages, idOf).length === entriesOf(pages.slice(0, -2), idOf).length;

/**
 * A list that comes page by page (pagination, infinite scroll), for `PagedList` to show. The newest
 * choice wins, whichever answer comes last.
 */
export function usePagedQuery<Body extends ApiEnvelope<object[]>>({
  queryKey,
  fetchPage,
  idOf,
  ...cache
}: PagedQueryOptions<Body>): PagedQuery<EntryOf<Body>, Body> {
  const client = useQueryClient();
  // The person is part of the key, so that nobody sees another's cached entries.
  const person = useTypedSelector(({ user }) => String(user.info?.id ?? "guest"));
  const key = [...queryKey, person];
  const choice = hashKey(key);

  const options = {
    // It would ask for every loaded page again, each time that the person comes back to the app.
    refetchOnWindowFocus: ({ state }: { state: { data?: Pages } }) =>
      (state.data?.pages.length ?? 0) < 2,
    ...cache,
    queryKey: key,
    initialPageParam: firstPage,
    queryFn: async ({ pageParam, signal }: { pageParam: PageAddress; signal: AbortSignal }) =>
      listBody(await fetchPage(pageParam, signal)),
    getNextPageParam: (body: Body, pages: Body[], asked: PageAddress) =>
      isRepeating(pages, idOf) ? undefined : nextPage(body, asked),
    // A list takes a new array as the sign to look again whether its end is near.
    structuralSharing: false,
  };
  const query = useInfiniteQuery({
    ...options,
    placeholderData: (former, formerQuery) =>
      formerQuery?.queryKey.at(-1) === person ? former : undefined,
  });
  useOnClose(() => forgetLaterPages(client, key));

  const { data, error, isFetchNextPageError, isFetchingNextPage, hasNextPage } = query;
  const [refreshing, setRefreshing] = useState<string>();

  return {
    entries: entriesOf(data?.pages ?? [], idOf),
    first: data?.pages[0],
    error: isFetchNextPageError ? null : error,
    moreError: isFetchNextPageError ? error : null,
    isLoading: query.isPending,
    isRefreshing: refreshing === choice,
    isLoadingMore: isFetchingNextPage,
    isOutdated: query.isPlaceholderData,
    hasMore: hasNextPage,
    choice,

    loadMore() {
      // Without the option a second call would ask for the same page again.
      if (hasNextPage) void query.fetchNextPage({ cancelRefetch: false });
    },

    async refresh() {
      setRefreshing(choice);
      // A next page that is still to come would belong to the old list.
      await client.cancelQueries({ queryKey: key, exact: true });
      await client.infiniteQuery({ ...options, pages: 1, staleTime: 0 }).catch(() => {});
      setRefreshing((current) => (current === choice ? undefined : current));
    },

    reload: () => void query.refetch({ cancelRefetch: false }),
  };
}
