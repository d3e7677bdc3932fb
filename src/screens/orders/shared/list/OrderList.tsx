/*
 * Shows the order history as cards and handles rating and support for them, while opening an order
 * is left to the caller. Each row from the list is first replaced by its version in `ratings`, if
 * there is one, and then given to `OrderListItem`. Rating sets `rated`, which `OrderRatingModal`
 * receives; its `onRated` writes the changed order back under the same id. Calls go through a
 * dialog here, and chats through `openChat`.
 */
import { type ComponentProps, useState } from "react";
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { Skeleton } from "@/components/lists/Skeleton";
import { useRowState } from "@/components/lists/useRowState";
import type { PagedQuery } from "@/core/api/usePagedQuery";
import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { useOrderSupportChat } from "@/screens/chat/shared/useOrderSupportChat";

import type { HistoryItem } from "../HistoryItem";
import { OrderRatingModal } from "../rating/OrderRatingModal";
import { OrderListItem, type OrderPresses } from "./OrderListItem";

type Props = OrderPresses &
  Pick<ComponentProps<typeof PagedList<HistoryItem>>, "header" | "footer" | "empty"> & {
    /** What `useOrderHistoryListApi` gives. */
    list: PagedQuery<HistoryItem>;
  };

/** Orders with all that can be done about them: to open, to rate and to ask for help. */
export function OrderList({ list, onPress, onOrderNoPress, ...parts }: Props) {
  const openChat = useOrderSupportChat();
  const ratings = useRowState<HistoryItem>(list.first);
  // The whole order, as the dialog needs it, or undefined while none is being rated.
  const [rated, setRated] = useState<HistoryItem>();
  const [isCalling, setIsCalling] = useState(false);
  return (
    <>
      <PagedList
        {...parts}
        list={list}
        idOf={({ id }) => id}
        contentContainerStyle={{ padding: 12 }}
        ItemSeparatorComponent={Gap}
        skeleton={<CardSkeleton />}
        renderItem={({ item }) => {
          // The list's own row isn't altered by a rating made here, so the changed order has to
          // come first. The card, the rating dialog and the chat then all work from the same
          // version.
          const order = ratings.get(item.id) ?? item;
          return (
            <OrderListItem
              item={order}
              onPress={onPress}
              onOrderNoPress={onOrderNoPress}
              onRate={() => setRated(order)}
              onCallSupport={() => setIsCalling(true)}
              onChat={() =>
                openChat({
                  order_no: order.order_no,
                  store: { name: order.company_name, phone: order.company_phone },
                })
              }
            />
          );
        }}
      />
      <OrderRatingModal
        order={rated}
        onRated={(order) => void ratings.change(order.id, order, async () => {})}
        onRequestClose={() => setRated(undefined)}
      />
      <CallSupportModal visible={isCalling} onRequestClose={() => setIsCalling(false)} />
    </>
  );
}

/**
 * Defined outside `OrderList` to stay the same component between renders; one created inline would
 * be mounted anew each time.
 */
const Gap = () => <View className="h-2.5" />;

/**
 * Imitates the outline of an order's card, with the picture beside two lines of text. Its bottom
 * margin matches the height of `Gap`.
 */
const CardSkeleton = () => (
  <View className="mb-2.5 gap-3 rounded-xl bg-card p-3">
    <View className="flex-row gap-3">
      <Skeleton className="size-14" />
      <View className="flex-1 gap-2">
        <Skeleton className="h-4 w-3/5" />
        <Skeleton className="h-3 w-4/5" />
      </View>
    </View>
    <Skeleton className="h-3 w-2/5" />
    <Skeleton className="h-3 w-full" />
  </View>
);
