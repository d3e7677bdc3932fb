import { queryOptions, useQuery } from "@tanstack/react-query";

import { BankApis } from "./BankApis";

const banksQuery = queryOptions({
  queryKey: ["queryBankList"],
  queryFn: ({ signal }) => BankApis.list(signal),
});

export const useBankListQuery = () => useQuery(banksQuery);
