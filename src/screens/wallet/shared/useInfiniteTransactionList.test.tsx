/*
 * Tests that the transaction list stays free of repeats when a new movement arrives between the
 * loading of two pages.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";

import { Providers } from "@/navigation/Providers";

import { payFromWallet, payIntoWallet } from "../../../../backend/wallet/wallet";
import { withBackend } from "../../../../jest/withBackend";
import { useInfiniteTransactionList } from "./useInfiniteTransactionList";

const platform = withBackend();

test("each movement shows once, though money moves between two pages", async () => {
  const { backend } = platform;
  const account = backend.accounts.all[0]!;
  // The payment and its refund share this order, so they can be told apart only by more than the
  // order number.
  const order = { id: 7, no: "F-7" };
  const about = { en: "Food order", km: "កុម្ម៉ង់ម្ហូប" };
  payFromWallet(backend, account, 5, about, { order });
  payIntoWallet(backend, account, 5, about, { order });

  await platform.signIn();
  const { result } = renderHook(() => useInfiniteTransactionList({ perPage: 2 }), {
    wrapper: Providers,
  });
  await waitFor(() => expect(result.current.entries).toHaveLength(2));
  // The new top-up becomes the first row and pushes the rest down by one. With two rows to a page,
  // page 2 now starts with the F-7 debit that page 1 already gave.
  payIntoWallet(backend, account, 1, { en: "Top-up", km: "បញ្ចូលប្រាក់" });
  act(result.current.loadMore);
  // Two rows plus two would be four; the repeated debit is dropped, which leaves three.
  await waitFor(() => expect(result.current.entries).toHaveLength(3));
  const types = result.current.entries.map(({ order_no, type }) => `${order_no} ${type}`);
  // Credit and debit must both survive: an id made of the order number alone would merge them.
  expect(types.slice(0, 2)).toEqual(["F-7 Credit", "F-7 Debit"]);
});
