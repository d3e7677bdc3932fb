import { useEffect, useEffectEvent } from "react";

import { HeaderText } from "@/components/HeaderText";
import { QueryView } from "@/components/QueryView";
import { TextI18n } from "@/components/TextI18n";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import type { ScreenProps } from "@/core/navigation";
import { useBackPress } from "@/platform/useBackPress";

import type { OrderDetail } from "../shared/OrderDetail";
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
  const { orderId, backToHome, order: opened } = route.params;
  const { view, order, ...live } = useLiveOrder(orderId);

  const goBack = () => {
    if (backToHome) navigation.navigate("HomeScreen");
    else navigation.goBack();
  };
  useBackPress(true, goBack);

  const showTitle = useEffectEvent(() =>
    navigation.setOptions({
      headerTitle: () => (
        <OrderTitle
          order={order}
          onPress={() =>
            navigation.navigate("OrderDetailScreen", {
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
    <QueryView query={view}>
      {(loaded) => {
        const props = { ...live, order: loaded, goBack };
        if (loaded.cloud_details) return <OrderCloudTrackingView {...props} />;
        if (loaded.self_service)
          return <OrderTrackingViewForSelfService {...props} historyItem={opened} />;
        return <OrderTrackingView {...props} canCancel={!!opened} />;
      }}
    </QueryView>
  );
}

const OrderTitle = ({ order, onPress }: { order?: OrderDetail; onPress(): void }) =>
  order?.self_service ? (
    <HeaderText code="order_for_pickup" />
  ) : (
    <TouchableOpacity role="link" hitSlop={10} onPress={onPress}>
      <HeaderText className="text-info">
        <TextI18n code="order" />
        {` #${order?.order_no ?? ""}`}
      </HeaderText>
    </TouchableOpacity>
  );
