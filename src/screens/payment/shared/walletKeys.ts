import { queryClient } from "@/core/queryClient";
import type { HistoryFilter } from "@/screens/wallet/shared/WalletApi";

export const walletKeys = {
  balance: ["useQueryCurrentBalance"],
  histories: ["infiniteQueryTransaction"],
  history: (filter: HistoryFilter) => ["infiniteQueryTransaction", undefined, filter],
  withdrawals: ["wallet-withdrawal-history"],
};

/** For whatever has moved the wallet's money, or may have. Payments through `usePayment` do it. */
export function refreshWallet() {
  for (const queryKey of [walletKeys.balance, walletKeys.histories, walletKeys.withdrawals])
    void queryClient.invalidateQueries({ queryKey });
}
