import AsyncStorage from "@react-native-async-storage/async-storage";
import { queryOptions, useQuery } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";
import type { Id } from "@/core/utils/sameId";

import { OutstandingApis, type OutstandingSummary } from "./OutstandingApis";

/** A summary without an amount, or with none to pay, isn't due. */
export const isDue = (
  summary: OutstandingSummary | null | undefined,
): summary is { amount: number | string } => !!summary?.amount;

/** Has the home ask what is due, or not, when it shows again. */
export const markOutstanding = (mayBeDue: boolean) =>
  (mayBeDue
    ? AsyncStorage.setItem(StorageKeys.OUTSTANDING, "1")
    : AsyncStorage.removeItem(StorageKeys.OUTSTANDING)
  ).catch(() => {});

const repeatOnce = { retry: 1, retryDelay: 3000 };

export const outstandingQuery = queryOptions({
  queryKey: ["check-outstanding"],
  async queryFn({ signal }) {
    const answer = await OutstandingApis.checkOutstanding(signal);
    if (isDue(answer.data)) void markOutstanding(true);
    return answer;
  },
  ...repeatOnce,
});

const rideQuery = (id: Id) =>
  queryOptions({
    queryKey: [...outstandingQuery.queryKey, String(id)],
    queryFn: ({ signal }) => OutstandingApis.getOutstandingHistoryDetail(id, signal),
    ...repeatOnce,
  });

/** What the person still owes for earlier rides. */
export const useCheckOutstanding = () => useQuery(outstandingQuery);

/** One ride that wasn't paid in full. */
export const useOutstandingHistoryDetail = (id: Id) => useQuery(rideQuery(id));
