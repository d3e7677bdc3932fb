import { queryOptions, useQuery } from "@tanstack/react-query";
import { coerce, number, string, type as shape } from "superstruct";

import { parse } from "@/core/api/answers";
import { request } from "@/core/api/request";
import { queryClient } from "@/core/queryClient";

interface WalletFilter {
  /** What the server is asked for. */
  value: string;
  label: string;
}

export interface WalletBalance {
  /** US dollars, with commas between the thousands. */
  total_amount: string;
  /** What the history can be narrowed to. */
  filter?: { type?: WalletFilter[]; for?: WalletFilter[] } | null;
  allow_withdrawal?: boolean | number | null;
}

export const walletKeys = {
  balance: ["useQueryCurrentBalance"],
  histories: ["infiniteQueryTransaction"],
  history: (filter: object) => ["infiniteQueryTransaction", undefined, filter],
  withdrawals: ["wallet-withdrawal-history"],
};

/** For whatever has moved the wallet's money, or may have. Payments through `usePayment` do it. */
export function refreshWallet() {
  for (const queryKey of [walletKeys.balance, walletKeys.histories, walletKeys.withdrawals])
    void queryClient.invalidateQueries({ queryKey });
}

const balance = shape({ total_amount: coerce(string(), number(), String) });

async function getCurrentBalance(signal?: AbortSignal) {
  const body = await request.get("/api/v1/customer/wallet/current", { signal });
  return parse(balance, body) as WalletBalance;
}

const balanceQuery = queryOptions({
  queryKey: walletKeys.balance,
  queryFn: async ({ signal }) => {
    const { total_amount, filter, allow_withdrawal } = await getCurrentBalance(signal);
    return { balance: total_amount, filterData: filter, allowWithdrawal: !!allow_withdrawal };
  },
});

/** The wallet's balance, as the server writes it: `numberOrZero` of `core/utils/money` counts with it. */
export const useQueryCurrentBalance = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({ ...balanceQuery, enabled });

/** The balance for forms that pay from the wallet. It is asked for anew when the form opens. */
export function useCurrentBalanceApi(options: { enabled?: boolean } = {}) {
  const { data, isFetching, refetch } = useQueryCurrentBalance(options);
  return { ...data, loading: isFetching, reloadBalance: () => void refetch() };
}
