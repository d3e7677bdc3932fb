import { useQuery } from "@tanstack/react-query";

import { minute } from "@/core/utils/durations";

import { marketKeys } from "./keys";
import { MarketApi } from "./MarketApi";

const halfAnHour = 30 * minute;

export const useMarketCategories = () =>
  useQuery({
    queryKey: marketKeys.categories,
    queryFn: ({ signal }) => MarketApi.getCategory(signal),
    gcTime: halfAnHour,
  });

export const useMarketProvinces = () =>
  useQuery({
    queryKey: marketKeys.provinces,
    queryFn: ({ signal }) => MarketApi.getListState(signal),
    gcTime: halfAnHour,
  });

export const useMarketTags = () =>
  useQuery({
    queryKey: marketKeys.tags,
    queryFn: ({ signal }) => MarketApi.getTag(signal),
    gcTime: halfAnHour,
  });

/** What the person is told about ads. */
export const useMarketInbox = (retries: { retry?: number; retryDelay?: number } = {}) =>
  useQuery({
    queryKey: marketKeys.inbox,
    queryFn: ({ signal }) => MarketApi.getInbox(signal),
    ...retries,
  });
