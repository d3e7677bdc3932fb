/*
 * Lists the person's withdrawals page by page, newest fetches going through a paged query whose
 * result the list component draws row by row. Items are told apart by their id both in the query
 * and in the list.
 */
import { View } from "react-native";

import { EmptyWalletTxn } from "@/components/lists/EmptyWalletTxn";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { walletKeys } from "@/screens/payment/shared/walletBalance";

import { WalletApi } from "../shared/WalletApi";
import { WithdrawalHistoryItem } from "./WithdrawalHistoryItem";

const perPage = 15;

/** What the person has asked to be paid out, and what came of it. */
export default function WalletWithdrawalHistoryScreen() {
  const list = usePagedQuery({
    queryKey: walletKeys.withdrawals,
    // The link picks which page to get, and the signal lets a request that is no longer needed be
    // dropped. Each request asks for 15 records.
    fetchPage: ({ link }, signal) => WalletApi.getWithdrawalHistory(link, { perPage }, signal),
    idOf: ({ id }) => id,
  });
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        empty={<EmptyWalletTxn message={<TextProximaSoft code="msg_no_data" />} />}
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="text"
        renderItem={({ item }) => <WithdrawalHistoryItem item={item} />}
      />
    </View>
  );
}
