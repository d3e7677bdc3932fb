/*
 * Shows the wallet's movements as a paged list, used both as a short preview and as the full
 * history. The transaction hook supplies the pages and `PagedList` draws them, with a
 * `WalletHistoryCard` for each row. The balance query runs alongside for two reasons: a refresh
 * renews it too, and its `filterData` is passed on to the full history screen. Props decide on the
 * title, the "view all" button and whether further pages load.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { EmptyWalletTxn } from "@/components/lists/EmptyWalletTxn";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useQueryCurrentBalance } from "@/screens/payment/shared/walletBalance";

import { useInfiniteTransactionList } from "../shared/useInfiniteTransactionList";
import type { HistoryFilter } from "../shared/WalletApi";
import { WalletHistoryCard } from "./WalletHistoryCard";

interface Props extends Pick<HistoryFilter, "type" | "filterFor"> {
  /** Shows a title above the rows. */
  isHeader?: boolean;
  /** Shows a button that leads to all of them. */
  isFooter?: boolean;
  /**
   * Also the page size asked of the server, so without infinite scroll it limits how many rows are
   * shown.
   */
  itemPerPage?: number;
  /**
   * Off by default, which keeps the list at its first page.
   */
  isInfiniteScroll?: boolean;
}

/**
 * Takes the place of `loadMore` when infinite scroll is off, so reaching the end fetches nothing.
 * Standing outside the component, it stays the same function between renders.
 */
const noMore = () => {};

/** What went into the wallet and out of it: the latest of it, or everything. */
export function WalletHistoryListingItem({
  isHeader = false,
  isFooter = false,
  itemPerPage = 10,
  isInfiniteScroll = false,
  type,
  filterFor,
}: Props) {
  const navigation = useNavigation();
  const list = useInfiniteTransactionList({ perPage: itemPerPage, type, filterFor });
  const balance = useQueryCurrentBalance();

  // Only the list is awaited, so the refresh ends when the rows are there, however long the
  // balance takes. Both requests start at once.
  async function refresh() {
    void balance.refetch();
    await list.refresh();
  }

  // The title shows while the first page loads and when there are rows, and goes away once the
  // list turns out empty, leaving the empty state by itself. A row's press checks `order_id`
  // again, which also narrows its type for the navigation call.
  return (
    <View className="flex-1">
      {isHeader && (list.isLoading || list.entries.length > 0) && (
        <TextProximaSoft
          role="heading"
          code="recent_transactions"
          fontSize={16}
          className="px-4 pb-2 font-bold"
        />
      )}
      <PagedList
        list={{ ...list, refresh, loadMore: isInfiniteScroll ? list.loadMore : noMore }}
        idOf={() => undefined}
        empty={<EmptyWalletTxn />}
        footer={
          isFooter ? (
            <Button
              title="view_all"
              tone="secondary"
              className="mx-4 mt-1 mb-6"
              onPress={() =>
                navigation.navigate("WalletHistoryScreen", { filter: balance.data?.filterData })
              }
            />
          ) : (
            <View className="h-6" />
          )
        }
        skeleton="text"
        renderItem={({ item }) => (
          <WalletHistoryCard
            item={item}
            handleDetailPress={({ order_id }) =>
              order_id && navigation.navigate("OrderDetailScreen", { orderId: order_id })
            }
          />
        )}
      />
    </View>
  );
}
