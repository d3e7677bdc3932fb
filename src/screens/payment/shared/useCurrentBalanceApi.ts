import { useQueryCurrentBalance } from "./useQueryCurrentBalance";

/** The balance for forms that pay from the wallet. It is asked for anew when the form opens. */
export function useCurrentBalanceApi(options: { enabled?: boolean } = {}) {
  const { data, isFetching, refetch } = useQueryCurrentBalance(options);
  return { ...data, loading: isFetching, reloadBalance: () => void refetch() };
}
