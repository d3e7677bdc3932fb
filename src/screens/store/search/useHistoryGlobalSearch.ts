/*
 * Keeps the last search terms in the query cache and in device storage. The cache is filled from
 * storage once and then stays fresh, so adding a term writes the new list to both.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";
import { JSONParse } from "@/core/utils/CoreUtils";

const most = 5;

const historyQuery = queryOptions({
  queryKey: ["search-history"],
  async queryFn() {
    const stored = await AsyncStorage.getItem(StorageKeys.GLOBAL_SEARCH_HISTORY);
    const terms: unknown = JSONParse(stored, []);
    // Stored text may parse to something else than a list of strings; what doesn't fit is dropped.
    return Array.isArray(terms) ? terms.filter((term) => typeof term === "string") : [];
  },
  staleTime: Infinity,
});

/** What the person searched for last, the newest first. */
export function useHistoryGlobalSearch() {
  const client = useQueryClient();
  const { data: globalSearchHistory = [] } = useQuery(historyQuery);
  return {
    globalSearchHistory,
    async addNewGlobalSearchHistory(term: string) {
      const known = await client.ensureQueryData(historyQuery).catch(() => []);
      // Searching "tea" with ["rice", "tea"] known gives ["tea", "rice"]; a sixth term pushes the
      // oldest out.
      const terms = [term, ...known.filter((other) => other !== term)].slice(0, most);
      client.setQueryData(historyQuery.queryKey, terms);
      await AsyncStorage.setItem(StorageKeys.GLOBAL_SEARCH_HISTORY, JSON.stringify(terms)).catch(
        () => {},
      );
    },
  };
}
