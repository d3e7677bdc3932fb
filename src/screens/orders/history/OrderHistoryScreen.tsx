/*
 * Lists past orders with a search by store name, and opens an order's tracking or its detail when
 * pressed. The search text is trimmed and deferred, then goes into the list's filters together
 * with the route's own. A push message about an order does two things independently: it reloads
 * the histories at once, and it shows a notice as soon as the person is free. The empty list tells
 * a search without a match from a person without orders, and only the latter is offered a way to
 * start one.
 */
import { useIsFocused } from "@react-navigation/native";
import { useDeferredValue, useState } from "react";

import { SearchField } from "@/components/fields/SearchField";
import { EmptyState } from "@/components/lists/EmptyState";
import { inform } from "@/components/overlays/feedback";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useIsGone } from "@/core/hooks/useIsGone";
import type { ScreenProps } from "@/core/navigation";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { untilFree } from "@/core/user/engaged";
import type { PushMessage } from "@/platform/push";

import type { HistoryItem } from "../shared/HistoryItem";
import { OrderList } from "../shared/list/OrderList";
import { reloadOrderHistories } from "../shared/reloadOrderHistories";
import { pushedOrderId } from "../shared/trackingEvents";
import { useOrderHistoryListApi } from "../shared/useOrderHistoryListApi";

type Props = ScreenProps<"OrderHistoryScreen">;

/**
 * Anything falsy, such as null or 0, becomes an empty string, so that the || in textsOf can fall
 * through to the next text.
 */
const text = (value: unknown) => (value ? String(value) : "");

/** What a message about an order says. One about a cancelled order has its texts the other way round. */
function textsOf({ data }: PushMessage) {
  const vTitle = text(data?.vTitle);
  const Message = text(data?.Message);
  // An order number wins as the title in both cases: with order_no 57 it is "#57", and the text
  // that would have been the title is left out.
  const orderNo = data?.order_no ? `#${text(data.order_no)}` : "";
  if (data?.event !== "CancelOrderEvent") return { title: orderNo || vTitle, text: Message };
  return { title: orderNo || Message, text: vTitle };
}

/** All that the person has ordered, or what they have from one service. */
export default function OrderHistoryScreen({ route, navigation }: Props) {
  const [search, setSearch] = useState("");
  // React may draw the typed text first and let the filter follow, so typing isn't held up by the
  // list.
  const filterStoreName = useDeferredValue(search.trim());
  // The list is enabled only while this screen has the focus.
  const list = useOrderHistoryListApi(
    { ...route.params, filterStoreName },
    { enabled: useIsFocused() },
  );

  const isGone = useIsGone();
  async function tell(message: PushMessage) {
    // Such as over a PIN, for this screen may lie below others.
    await untilFree();
    // The screen may have gone during the wait, and then nothing is shown.
    if (!isGone()) await inform(textsOf(message));
  }
  useFirebaseMessagingListener({
    onMessage(message) {
      // Messages that carry no order id are none of this screen's business.
      if (!pushedOrderId(message, ["iOrderId"])) return;
      void tell(message);
      void reloadOrderHistories();
    },
  });

  const paramsOf = (order: HistoryItem) => ({ orderId: order.id, orderNo: order.order_no });
  // The row goes along, so the detail has something to start from before its own fetch.
  const showDetail = (order: HistoryItem) =>
    navigation.navigate("OrderDetailScreen", { ...paramsOf(order), historyItem: order });

  return (
    <OrderList
      list={list}
      header={
        <SearchField
          value={search}
          placeholder="search_by_store_name"
          isBusy={list.isOutdated}
          className="pb-3"
          onChangeText={setSearch}
        />
      }
      footer={
        list.hasMore ? undefined : (
          <TextProximaSoft className="py-4 text-center text-muted-foreground" code="all" />
        )
      }
      empty={
        filterStoreName ? (
          <EmptyState text="no_match_ads" />
        ) : (
          <EmptyState
            text="msg_no_current_order"
            action={{
              title: "start_order_now",
              onPress: () => navigation.navigate("HomeScreen", { screen: "HomeTabScreen" }),
            }}
          />
        )
      }
      onPress={(order) =>
        order.tracking
          ? navigation.navigate("OrderTrackingScreen", { ...paramsOf(order), order })
          : showDetail(order)
      }
      onOrderNoPress={showDetail}
    />
  );
}
