import { useQueryClient } from "@tanstack/react-query";

import type { Id } from "@/core/utils/sameId";

import { marketKeys } from "./keys";

/**
 * For after a person has put up, changed, kept or deleted an ad, which the market's home and the
 * screens below show as it was.
 */
export function useRefreshAd() {
  const cache = useQueryClient();
  return (id?: Id) => {
    if (id) void cache.resetQueries({ queryKey: marketKeys.detail(id) });
    void cache.invalidateQueries({ queryKey: marketKeys.ads("recent") });
    void cache.invalidateQueries({ queryKey: marketKeys.featured });
  };
}
