import { queryOptions, useQuery } from "@tanstack/react-query";

import { queryClient } from "@/core/queryClient";

import { BankApis, type UserBank } from "./BankApis";

const banksQuery = queryOptions({
  queryKey: ["queryBankList"],
  queryFn: ({ signal }) => BankApis.list(signal),
});

export const useBankListQuery = () => useQuery(banksQuery);

/** Keeps the person's account number at a bank, at the server and here. */
export async function saveBank(bank: UserBank) {
  await BankApis.update(bank);
  // A list that is still on its way is older.
  await queryClient.cancelQueries(banksQuery);
  queryClient.setQueryData(banksQuery.queryKey, (banks) =>
    banks?.map((one) => (one.slug === bank.slug ? { ...one, ...bank } : one)),
  );
  void queryClient.invalidateQueries(banksQuery);
}
