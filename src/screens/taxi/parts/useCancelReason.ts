import AsyncStorage from "@react-native-async-storage/async-storage";
import { queryOptions, useQuery } from "@tanstack/react-query";

import { listOf } from "@/core/api/answers";
import { StorageKeys } from "@/core/AppConstants";
import { JSONParse } from "@/core/utils/CoreUtils";

import type { CancelReason } from "../shared/dispatch";
import { TaxiApi } from "../shared/TaxiApi";

/** The reasons that were offered last, for when the server can't be reached. */
async function readKept() {
  const text = await AsyncStorage.getItem(StorageKeys.CANCEL_REASON).catch(() => null);
  const kept = JSONParse(text, null);
  return Array.isArray(kept) ? listOf<CancelReason>(kept) : [];
}

const cancelReasonsQuery = queryOptions({
  queryKey: ["get-taxi-cancel-reason"],
  async queryFn({ signal }) {
    try {
      const reasons = await TaxiApi.getCancelReason(signal);
      const text = JSON.stringify(reasons);
      void AsyncStorage.setItem(StorageKeys.CANCEL_REASON, text).catch(() => {});
      return reasons;
    } catch {
      return readKept();
    }
  },
  retry: false,
  staleTime: 0,
});

/** Why a ride may be cancelled. Without an answer they are those of the last time, or none. */
export function useCancelReason() {
  const { data, refetch, isPending } = useQuery(cancelReasonsQuery);
  return { cancelReasons: data ?? [], refetchCancelReason: refetch, isLoading: isPending };
}
