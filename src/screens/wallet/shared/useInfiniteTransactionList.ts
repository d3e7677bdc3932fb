import { usePagedQuery } from "@/core/api/usePagedQuery";
import { walletKeys } from "@/screens/payment/shared/walletBalance";

import { type HistoryFilter, WalletApi } from "./WalletApi";

/** What went into the wallet and out of it, the newest first. */
export const useInfiniteTransactionList = (filter: HistoryFilter) =>
  usePagedQuery({
    queryKey: walletKeys.history(filter),
    fetchPage: ({ number }, signal) =>
      WalletApi.history({ ...filter, page: number > 1 ? number : undefined }, signal),
    // An order and its refund have one number. Some movements have none.
    idOf: ({ order_no, type, amount, date }) =>
      order_no ? [order_no, type, amount, date].join(" ") : undefined,
  });
