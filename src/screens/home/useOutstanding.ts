/*
 * Wraps the query for what is owed and decides, when the home gains focus or the amount changes,
 * whether to ask again.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";

import { StorageKeys } from "@/core/AppConstants";
import { useCheckOutstanding } from "@/screens/payment/shared/outstanding/useCheckOutstanding";

/** What the person owes. Someone who has ever owed is asked about whenever the home shows. */
export function useOutstanding() {
  const isFocused = useIsFocused();
  const { data, isLoading, refetch } = useCheckOutstanding();
  // A missing or unreadable amount counts as 0.
  const amount = Number(data?.data?.amount) || 0;

  useEffect(() => {
    if (!isFocused) return;
    // A known debt needs no look into storage. A failed read counts as no mark, so nothing is
    // asked.
    const hasOwed = amount
      ? Promise.resolve("1")
      : AsyncStorage.getItem(StorageKeys.OUTSTANDING).catch(() => null);
    void hasOwed.then((mark) => {
      if (mark === "1") void refetch();
    });
  }, [isFocused, amount, refetch]);

  return { data: data?.data, isLoading, refetch };
}
