import { infiniteQueryOptions, useInfiniteQuery, useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";

import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import { type ChatPage, DriverChatApi, type TripChatMessage } from "../shared/DriverChatApi";

/** Nothing for the first page. */
type PageParam = { type: "next" | "prev"; key: Id } | undefined;

const fetchPage = (channel: string, page: PageParam, signal: AbortSignal) => {
  if (!page) return DriverChatApi.getLatest(channel, signal);
  const { type, key } = page;
  return type === "next"
    ? DriverChatApi.getOlder(channel, key, signal)
    : DriverChatApi.getNewer(channel, key, signal);
};

const conversationQuery = (channel: string) =>
  infiniteQueryOptions({
    queryKey: [`chat_trip_${channel}`],
    queryFn: ({ pageParam, signal }) => fetchPage(channel, pageParam, signal),
    initialPageParam: undefined as PageParam,
    getNextPageParam: ({ next }): PageParam => (next ? { type: "next", key: next } : undefined),
    getPreviousPageParam(_, pages): PageParam {
      const newest = pages.find(({ messages }) => messages.length)?.messages[0];
      return newest && { type: "prev", key: newest.id };
    },
    gcTime: minute,
    // Asked for as a whole again, such as in another language, it would begin with the newest page,
    // and have lost what is older.
    staleTime: "static",
  });

/** The same for a message that was stored twice, as its first answer got lost. */
const keyOf = ({ id, created_by, extra }: TripChatMessage) =>
  extra?.tmp_id ? `${created_by}-${extra.tmp_id}` : String(id);

/** Newest first. A message may come twice when two pages were asked for at once. */
function flatten(pages: ChatPage[] = []) {
  const found = new Map<string, TripChatMessage>();
  for (const message of pages.flatMap((page) => page.messages))
    if (!found.has(keyOf(message))) found.set(keyOf(message), message);
  return [...found.values()];
}

/** What the service has stored of a chat. It is asked for one page at a time (single flight). */
export function useConversation(channel: string) {
  const client = useQueryClient();
  const conversation = conversationQuery(channel);
  const isRunning = useRef(false);
  const wanted = useRef(new Set<"newer" | "older">());

  const query = useInfiniteQuery({
    ...conversation,
    // Only what is new is asked for, and only by `fetchNewMessage`.
    refetchOnMount: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

  const hasMessages = () =>
    client.getQueryData(conversation.queryKey)?.pages.some(({ messages }) => messages.length);
  const fetchNewer = () => (hasMessages() ? query.fetchPreviousPage() : query.refetch());

  /** However often something is asked for while an answer is on its way, it is fetched once after it. */
  async function fetch(kind: "newer" | "older") {
    wanted.current.add(kind);
    if (isRunning.current) return;
    isRunning.current = true;
    for (const next of wanted.current) {
      wanted.current.delete(next);
      // oxlint-disable-next-line no-await-in-loop -- One after the other is the point.
      await (next === "newer" ? fetchNewer() : query.fetchNextPage());
    }
    isRunning.current = false;
  }

  return {
    messages: flatten(query.data?.pages),
    isLoading: query.isPending,
    /** Why there is nothing to show. */
    error: query.data ? null : query.error,
    isLoadingOlder: query.isFetchingNextPage,
    olderError: query.isFetchNextPageError ? query.error : null,

    fetchNewMessage: () => fetch("newer"),
    fetchOlder() {
      if (query.hasNextPage) void fetch("older");
    },
  };
}
