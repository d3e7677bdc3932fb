/*
 * Asks the server for an owed amount and keeps a flag on the device when there is one.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { useQuery } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";

import { PaymentApi } from "./PaymentApi";

async function checkOutstanding() {
  const userId = currentUserId();
  const answer = await PaymentApi.getOutstanding();
  // "2.50" sets the flag; "0" or a missing amount doesn't, nor does an answer arriving after the
  // user changed.
  if (Number(answer.data?.amount) && isStillHere(userId))
    AsyncStorage.setItem(StorageKeys.OUTSTANDING, "1").catch(() => {});
  return answer;
}

/** What the person still owes for earlier rides. */
export const useCheckOutstanding = () =>
  useQuery({
    queryKey: ["check-outstanding"],
    queryFn: checkOutstanding,
    retry: 1,
    retryDelay: 3000,
  });
