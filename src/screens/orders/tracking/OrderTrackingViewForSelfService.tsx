/*
 * Shows an order that the customer fetches: a map of the store, the pickup time, instructions,
 * facts and bill, with a bar to swipe when it has been collected. Most of it follows from the
 * order's status, which is turned into a number once and then decides on map, instructions and
 * cancelling. Tracking data is optional and adds only whether the order can be cancelled and
 * whether support can be called. Help isn't drawn in the view itself but placed in the header of
 * the screen around it.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { OrderStatusIDs } from "@/core/AppConstants";
import { useSubmit } from "@/core/hooks/useSubmit";
import { pointOf } from "@/core/utils/LocationUtils";

import { ReOrderButton } from "../detail/ReOrderButton";
import type { HistoryItem } from "../shared/HistoryItem";
import type { OrderDetail } from "../shared/OrderDetail";
import { isOver } from "../shared/orderEnd";
import type { TrackingData } from "../shared/TrackingData";
import { CancelReasonModal } from "./CancelReasonModal";
import { HowToPickUp } from "./HowToPickUp";
import { OrderSupport } from "./OrderSupport";
import { PickupBill } from "./PickupBill";
import { PickupFacts } from "./PickupFacts";
import { StoreMap } from "./StoreMap";
import { SwipeButton } from "./SwipeButton";
import { TrackingBanners } from "./TrackingBanners";
import { useCompletedOrder } from "./useCompletedOrder";

const { ORDER_PLACED, ACCEPTED_BY_STORE, READY_TO_PICKUP, DELIVERED } = OrderStatusIDs;
const { PAYMENT_NOT_INITIATED, PENDING, DECLINED_BY_STORE } = OrderStatusIDs;

/** The statuses during which the map shows the store. */
const onMap: number[] = [
  PAYMENT_NOT_INITIATED,
  ORDER_PLACED,
  ACCEPTED_BY_STORE,
  READY_TO_PICKUP,
  DECLINED_BY_STORE,
];

interface Props {
  order: OrderDetail;
  /** Absent where the order is only shown, not followed. */
  trackingData?: TrackingData;
  /**
   * Its only use is `allow_reorder`; without the item there is no button to order again.
   */
  historyItem?: Partial<HistoryItem>;
  reloadTrackingData?(): Promise<unknown>;
  reloadOrderDetail?(): void;
  goBack(): void;
}

/** An order that the customer collects: where, when and how, and the swipe that ends it. */
export function OrderTrackingViewForSelfService({
  order,
  trackingData,
  historyItem,
  reloadTrackingData,
  reloadOrderDetail,
  goBack,
}: Props) {
  const width = useContentWidth();
  // Covers the pull to refresh only: `isBusy` drives the spinner while `refresh` runs.
  const refreshing = useSubmit();
  const [isCancelling, setIsCancelling] = useState(false);
  const { isCompleting, handleCompletedOrder } = useCompletedOrder();
  useSupportInHeader(order, trackingData);

  // `includes` and `===` compare strictly, so a status that came as a text would match nothing
  // without this. A missing one becomes NaN, which equals none of the statuses.
  const status = Number(order.status_code);
  const isDelivered = status === DELIVERED;
  const isWaiting = !isOver(status);
  const store = order.company;
  // Undefined for a status outside `onMap`, such as DELIVERED, or where the store yields no point;
  // either way the map is left out.
  const place = onMap.includes(status) ? pointOf(store) : undefined;
  // Two statuses are enough by themselves, so cancelling is offered there even without tracking
  // data. In any other status the tracking data has to allow it.
  const canCancel =
    !!trackingData?.cancelable || status === PAYMENT_NOT_INITIATED || status === PENDING;

  // Reloads the tracking first, then the order. The `catch` matters: a failed tracking request
  // would otherwise end the function before the order is reloaded. Where no `reloadTrackingData`
  // is given, `?.` skips the `catch` too. The order's reload isn't awaited, so the spinner lasts
  // as long as the tracking takes.
  async function refresh() {
    await reloadTrackingData?.().catch(() => {});
    reloadOrderDetail?.();
  }

  // The swipe bar stands beside the `ScrollView` and not in it, so it stays in place while the
  // content scrolls.
  return (
    <>
      <ScrollView
        className="flex-1"
        contentContainerClassName="pb-8"
        refreshControl={
          <RefreshControl
            refreshing={refreshing.isBusy}
            onRefresh={() => void refreshing.submit(refresh)}
          />
        }
      >
        <TrackingBanners order={order} width={width} />
        {store && place && <StoreMap store={store} point={place} width={width} />}
        <View className="gap-4 p-4">
          {!!order.pickup_at && (
            <View className="items-center gap-1">
              <TextProximaSoft className="text-muted-foreground" code="pickup_time" />
              <TextProximaSoft fontSize={24} className="text-center font-bold text-destructive">
                {order.pickup_at}
              </TextProximaSoft>
              {isWaiting && <Paragraph className="text-center" code="pickup_instruction" />}
            </View>
          )}
          {isWaiting && <HowToPickUp />}
          <PickupFacts
            order={order}
            onCancel={canCancel ? () => setIsCancelling(true) : undefined}
          />
          <PickupBill order={order} isDelivered={isDelivered} />
          {!!historyItem?.allow_reorder && <ReOrderButton order={order} />}
        </View>
      </ScrollView>
      {!!order.can_complete_order && (
        <SwipeButton
          releaseMessage="remove_finger"
          loading={isCompleting}
          onSwipeCompleted={() => handleCompletedOrder(order.order_id)}
        />
      )}
      <CancelReasonModal
        visible={isCancelling}
        order={order}
        onRequestClose={() => setIsCancelling(false)}
        onSuccess={goBack}
      />
    </>
  );
}

/** The hosting screen's header offers help. Support can only be called about a running order. */
function useSupportInHeader(order: OrderDetail, trackingData?: TrackingData) {
  const navigation = useNavigation();
  // Missing tracking data counts as closed, so the header offers only the chat until it is there.
  const isCallCentreClosed = !trackingData || !!trackingData.call_center_not_available;
  // Sees the latest order and flag whenever it runs, so the effect decides only when the header is
  // set anew.
  const show = useEffectEvent(() =>
    navigation.setOptions({
      headerRight: () => (
        <OrderSupport order={order} store={order.company} isCallCentreClosed={isCallCentreClosed} />
      ),
    }),
  );
  // Runs again for a new order or when the call centre opens or closes. The cleanup comes before
  // each new run and on unmounting, so no button for a former order is left in the header.
  useEffect(() => {
    show();
    // Another order may be next in this screen.
    return () => navigation.setOptions({ headerRight: undefined });
  }, [order, isCallCentreClosed, navigation]);
}
