import { useQuery } from "@tanstack/react-query";

import { WalletApi } from "./WalletApi";

const queryKey = ["useQueryCurrentBalance"];

/** The wallet's balance. Whatever moves its money invalidates `useQueryCurrentBalance.queryKey`. */
export const useQueryCurrentBalance = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey,
    queryFn: async ({ signal }) => {
      const { total_amount, filter, allow_withdrawal } = await WalletApi.getCurrentBalance(signal);
      return { balance: total_amount, filterData: filter, allowWithdrawal: !!allow_withdrawal };
    },
    enabled: enabled !== false,
  });

useQueryCurrentBalance.queryKey = queryKey;

/** The balance as a number, in which commas stand between the thousands. */
export const readBalance = (balance: string | null | undefined) =>
  Number((balance ?? "").replaceAll(",", "")) || 0;
