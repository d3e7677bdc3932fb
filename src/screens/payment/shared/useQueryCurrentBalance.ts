import { useQuery } from "@tanstack/react-query";

import { WalletApi } from "@/screens/wallet/shared/WalletApi";

import { walletKeys } from "./walletKeys";

/** The wallet's balance, as the server writes it: `numberOrZero` of `core/utils/money` counts with it. */
export const useQueryCurrentBalance = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: walletKeys.balance,
    queryFn: async ({ signal }) => {
      const { total_amount, filter, allow_withdrawal } = await WalletApi.getCurrentBalance(signal);
      return { balance: total_amount, filterData: filter, allowWithdrawal: !!allow_withdrawal };
    },
    enabled: enabled !== false,
  });
