import AsyncStorage from "@react-native-async-storage/async-storage";
import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";

const storedViewQuery = (key: string) =>
  queryOptions({
    queryKey: ["stored-view", key],
    queryFn: () => AsyncStorage.getItem(key).catch(() => null),
    staleTime: Infinity,
  });

/**
 * How a menu's items are shown, which the device remembers. Nothing until it has been read; the
 * first view stands for everything that isn't one.
 */
export function useStoredView<View extends string>(key: string, views: readonly View[]) {
  const cache = useQueryClient();
  const query = storedViewQuery(key);
  const { data: stored } = useQuery(query);
  return {
    view: stored === undefined ? undefined : (views.find((view) => view === stored) ?? views[0]),
    choose(next: View) {
      cache.setQueryData(query.queryKey, next);
      AsyncStorage.setItem(key, next).catch(() => {});
    },
  };
}

/** The columns of layout three, and of a Cloud's items. */
export const columnViews = {
  key: "@service_sidebar_viewType",
  views: ["1", "2", "3"] as const,
};
