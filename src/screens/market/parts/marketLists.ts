/*
 * Pairs the keys of the market's categories, provinces, tags and inbox with the MarketApi calls
 * that load them, handing on the signal so that an abandoned request can be aborted.
 */
import { queryOptions } from "@tanstack/react-query";

import { minute } from "@/core/utils/durations";

import { marketKeys } from "./keys";
import { MarketApi } from "./MarketApi";

/**
 * How long unused lists stay cached after their last user unmounts; the inbox keeps the client's
 * default.
 */
const halfAnHour = 30 * minute;

export const categoriesQuery = queryOptions({
  queryKey: marketKeys.categories,
  queryFn: ({ signal }) => MarketApi.getCategory(signal),
  gcTime: halfAnHour,
});

export const provincesQuery = queryOptions({
  queryKey: marketKeys.provinces,
  queryFn: ({ signal }) => MarketApi.getListState(signal),
  gcTime: halfAnHour,
});

export const tagsQuery = queryOptions({
  queryKey: marketKeys.tags,
  queryFn: ({ signal }) => MarketApi.getTag(signal),
  gcTime: halfAnHour,
});

/** What the person is told about ads. */
export const inboxQuery = queryOptions({
  queryKey: marketKeys.inbox,
  queryFn: ({ signal }) => MarketApi.getInbox(signal),
});
