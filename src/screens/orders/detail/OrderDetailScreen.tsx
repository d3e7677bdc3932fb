/*
 * Loads one order and picks the view that suits it: Cloud, self-service or a single store. An
 * order handed over in the route's params serves as the first data. Push messages about tracking
 * fetch it again, and the new data flows through the same choice of view. The header title follows
 * the loaded order.
 */
import { useEffect, useEffectEvent } from "react";

import { QueryView } from "@/components/lists/QueryView";
import { HeaderText } from "@/components/text/HeaderText";
import { TextI18n } from "@/components/text/TextI18n";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { ScreenProps } from "@/core/navigation";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";

import { isTrackingEvent } from "../shared/trackingEvents";
import { useOrderDetailApi } from "../shared/useOrderDetailApi";
import { OrderTrackingViewForSelfService } from "../tracking/OrderTrackingViewForSelfService";
import { OrderCloudDetailView } from "./OrderCloudDetailView";
import { OrderDetailView } from "./OrderDetailView";

type Props = ScreenProps<"OrderDetailScreen">;

/** One order with its bill. Another order begins anew. */
const OrderDetailScreen = (props: Props) => (
  <ShownOrder key={String(props.route.params.orderId)} {...props} />
);

export default OrderDetailScreen;

function ShownOrder({ route, navigation }: Props) {
  const { orderId, orderDetail, historyItem } = route.params;
  const close = useCloseScreen();
  // Without an orderDetail in the params the initial data is undefined, and the view waits for the
  // server.
  const { data, view, refetch } = useOrderDetailApi({ orderId }, { initialData: orderDetail });

  // Messages about other events, or without data, are ignored.
  useFirebaseMessagingListener({
    onMessage({ data: message }) {
      if (isTrackingEvent(message?.event)) void refetch();
    },
  });

  // Set also without a number, as the header may still show another order's.
  const cloudOrderNo = data?.cloud_details ? data.order_no : undefined;
  // An effect event sees the current navigation without being a dependency, so the effect below
  // runs again only when the number changes.
  const showTitle = useEffectEvent((orderNo: unknown) =>
    navigation.setOptions({
      // A Cloud order with the number 7 gets " #7" after the translated word. Other orders get the
      // word alone.
      headerTitle: () => (
        <HeaderText>
          <TextI18n code="order" />
          {orderNo ? ` #${String(orderNo)}` : ""}
        </HeaderText>
      ),
    }),
  );
  useEffect(() => showTitle(cloudOrderNo), [cloudOrderNo]);

  return (
    <QueryView query={view}>
      {(order) => {
        // Checked before self_service, so an order with both is shown as a Cloud order. An empty
        // list is truthy and counts as well.
        if (order.cloud_details)
          return <OrderCloudDetailView order={order} historyItem={historyItem} />;
        if (order.self_service)
          return (
            <OrderTrackingViewForSelfService
              order={order}
              historyItem={historyItem}
              goBack={close}
            />
          );
        // Whatever is neither a Cloud nor a self-service order ends up here.
        return <OrderDetailView order={order} historyItem={historyItem} />;
      }}
    </QueryView>
  );
}
