import { keepPreviousData, useQuery, type UseQueryOptions } from "@tanstack/react-query";
import { useState } from "react";

import { useOnFocus } from "@/core/hooks/useOnFocus";
import { parseErrorSync } from "@/core/utils/ErrorUtils";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

export type EstimateOptions<Estimation = OrderEstimation> = Partial<
  Pick<UseQueryOptions<Estimation>, "enabled" | "retryDelay">
>;

interface Question<Estimation> extends EstimateOptions<Estimation> {
  name: "estimate-order" | "estimate-cloud-order" | "estimate-express";
  /** The whole request: whatever changes in it asks again, and the same request asks once. */
  body: object;
  ask(signal: AbortSignal): Promise<Estimation>;
  retries: number;
  /** Another request begins without the former answer. */
  startsEmpty?: boolean;
}

/** Asks the server for a price. No answer outlives the screen that shows it. */
export function useEstimate<Estimation extends object = OrderEstimation>({
  name,
  body,
  ask,
  retries,
  startsEmpty = false,
  ...options
}: Question<Estimation>) {
  const query = useQuery({
    queryKey: [name, body],
    queryFn: ({ signal }) => ask(signal),
    gcTime: 0,
    staleTime: 0,
    placeholderData: startsEmpty ? undefined : keepPreviousData,
    // A refusal speaks of the order itself: asking again changes nothing.
    retry: (failures, failure) => failures < retries && parseErrorSync(failure).status !== 422,
    ...options,
  });
  const { data, error, isFetched, isFetching, isPlaceholderData, refetch } = query;
  // Money may have been put into the wallet meanwhile, or an order refused for what it holds.
  useOnFocus(() => {
    if (query.isFetched && options.enabled !== false) void refetch({ cancelRefetch: false });
  });
  const [known, setKnown] = useState<Estimation>();
  if (data && data !== known) setKnown(data);
  return {
    /**
     * While another is on its way, the former one; also where that was refused, for without its
     * offers nobody could take the choice back.
     */
    estimation: data ?? (error && !startsEmpty ? known : undefined),
    errors: { http: error },
    isLoading: isFetching,
    /** The price that shows is a former one: the next is on its way, or was refused. */
    isOutdated: isFetching || !!error,
    reload: () => void refetch(),
    /** Whether the estimate that shows is the answer to this very request. */
    isCurrent: isFetched && !!data && !isPlaceholderData,
  };
}
