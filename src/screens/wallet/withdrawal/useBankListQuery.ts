import { useQuery } from "@tanstack/react-query";

import { BankApis } from "./BankApis";

export const useBankListQuery = () =>
  useQuery({ queryKey: ["queryBankList"], queryFn: ({ signal }) => BankApis.list(signal) });
