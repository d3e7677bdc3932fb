import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";

import { useLocale } from "@/core/i18n/useLocale";
import type { ItemRecord } from "@/core/store/records";
import { minute } from "@/core/utils/durations";

import { StoreApi } from "../StoreApi";

/** What can be chosen with an item. Its card and its detail ask for it once. */
export function useItemOptions({ item_option_url: url }: ItemRecord, enabled: boolean) {
  const cache = useQueryClient();
  const { locale } = useLocale();
  const options = queryOptions({
    queryKey: ["item-options", url, locale],
    queryFn: ({ signal }) => StoreApi.itemOptionsByLink(url!, signal),
    staleTime: minute,
    // No refetch while somebody is choosing.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
  const query = useQuery({ ...options, enabled: enabled && !!url });
  return { ...query, load: () => cache.fetchQuery(options) };
}
