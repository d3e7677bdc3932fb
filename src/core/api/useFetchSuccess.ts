import type { UseQueryResult } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";

/** Hands over each answer that came while the component was there, and none from the cache. */
export function useFetchSuccess<Data>(
  { data, dataUpdatedAt, isFetchedAfterMount }: UseQueryResult<Data>,
  onSuccess?: (data: NonNullable<Data>) => void,
) {
  const succeed = useEffectEvent(() => data && onSuccess?.(data));

  useEffect(() => {
    if (isFetchedAfterMount) succeed();
  }, [dataUpdatedAt, isFetchedAfterMount]);
}
