/*
 * Decides which of three views shows an order and keeps the title in the header up to date.
 * `useLiveOrder` supplies the order, its tracking data and the functions that reload them;
 * `QueryView` passes the loaded order to the view that fits. A failure of the tracking alone is
 * reported above the view, which stays in place. The views share one `goBack`, which leaves for
 * the home screen or closes this one.
 */
import { useEffect, useEffectEvent } from "react";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { HeaderText } from "@/components/text/HeaderText";
import { TextI18n } from "@/components/text/TextI18n";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { openAbove, type ScreenProps } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import { OrderCloudTrackingView } from "./OrderCloudTrackingView";
import { OrderTrackingView } from "./OrderTrackingView";
import { OrderTrackingViewForSelfService } from "./OrderTrackingViewForSelfService";
import { useLiveOrder } from "./useLiveOrder";

type Props = ScreenProps<"OrderTrackingScreen">;

/** Follows an order to the door. Another order begins anew, with a map of its own. */
const OrderTrackingScreen = (props: Props) => (
  <TrackedOrder key={String(props.route.params.orderId)} {...props} />
);

export default OrderTrackingScreen;

function TrackedOrder({ route, navigation }: Props) {
  const { orderId, orderNo, backToHome, order: opened } = route.params;
  const close = useCloseScreen();
  // What isn't named here is collected in `live` and spread into the views, so a field added to
  // the hook's result reaches them as well.
  const { view, order, trackingError, ...live } = useLiveOrder(orderId);

  const goBack = () => {
    if (backToHome) navigation.navigate("HomeScreen");
    else close();
  };

  // Reads the current values without making them dependencies; the effect below runs again only
  // for another `order`. On the first run there may be none yet, and the number from the route
  // stands in.
  const showTitle = useEffectEvent(() =>
    navigation.setOptions({
      headerTitle: () => (
        <OrderTitle
          orderNo={order?.order_no ?? orderNo}
          isPickup={!!order?.self_service}
          onPress={() =>
            openAbove("OrderDetailScreen", {
              orderDetail: order,
              historyItem: opened,
              orderId,
            })
          }
        />
      ),
    }),
  );
  useEffect(() => showTitle(), [order]);

  return (
    <>
      {/* Otherwise the steps would seem to be on their way for ever. */}
      {order && trackingError && (
        <LoadError isInline error={trackingError} onRetry={() => void live.reloadTrackingData()} />
      )}
      <QueryView query={view}>
        {(loaded) => {
          // The checks run from special to general. An order with `cloud_details` gets the Cloud
          // view even if `self_service` is set, and one with neither counts as a delivery from a
          // single store.
          const props = { ...live, order: loaded, goBack };
          if (loaded.cloud_details) return <OrderCloudTrackingView {...props} />;
          if (loaded.self_service)
            return <OrderTrackingViewForSelfService {...props} historyItem={opened} />;
          return <OrderTrackingView {...props} />;
        }}
      </QueryView>
    </>
  );
}

interface TitleProps {
  orderNo?: Id | null;
  isPickup: boolean;
  onPress(): void;
}

/**
 * Until the order has loaded `isPickup` is false, so a pickup too starts out with the link.
 * Without a number the " #" is left out along with it.
 */
const OrderTitle = ({ orderNo, isPickup, onPress }: TitleProps) =>
  isPickup ? (
    <HeaderText code="order_for_pickup" />
  ) : (
    <TouchableOpacity role="link" hitSlop={10} onPress={onPress}>
      <HeaderText className="text-info">
        <TextI18n code="order" />
        {orderNo ? ` #${orderNo}` : ""}
      </HeaderText>
    </TouchableOpacity>
  );
