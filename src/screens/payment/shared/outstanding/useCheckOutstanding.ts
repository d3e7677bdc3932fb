import AsyncStorage from "@react-native-async-storage/async-storage";
import { useQuery } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";

import { paymentKeys } from "../keys";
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

/** What the person still owes for earlier rides. */
export const useCheckOutstanding = () =>
  useQuery({
    queryKey: paymentKeys.outstanding,
    async queryFn({ signal }) {
      const answer = await OutstandingApis.checkOutstanding(signal);
      if (isDue(answer.data)) void markOutstanding(true);
      return answer;
    },
    retry: 1,
    retryDelay: 3000,
  });
