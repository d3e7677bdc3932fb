/*
 * Shows a delivery from one store: a square map with the banners laid over it, a row for support,
 * and the steps from acceptance to delivery. The order feeds the map and the banners, while the
 * tracking data feeds `Way`, which pairs each fixed step with its entry in the log. The view also
 * hands the call channel of user and order to a socket hook for as long as it is mounted.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { OrderStatusIDs } from "@/core/AppConstants";
import { useCallNotifySocket } from "@/core/sockets/useCallNotifySocket";
import { useUserInfo } from "@/core/user/useUserInfo";

import type { OrderDetail } from "../shared/OrderDetail";
import { Step } from "../shared/Step";
import { logOf, type TrackingData } from "../shared/TrackingData";
import { AcceptedBy } from "./AcceptedBy";
import { DeliveryMap } from "./DeliveryMap";
import { callChannelOf, DriverContact } from "./DriverContact";
import { OrderSteps } from "./OrderSteps";
import { OrderSupport } from "./OrderSupport";
import { ScooterIcon } from "./ScooterIcon";
import { TrackingBanners } from "./TrackingBanners";

interface Props {
  order: OrderDetail;
  trackingData?: TrackingData;
  goBack(): void;
}

/**
 * Constant and outside the component, so it stays the same object across renders.
 */
const edgePadding = { top: 60, right: 40, bottom: 40, left: 40 };

/** An order that a driver brings: the map, and what has happened so far. */
export function OrderTrackingView({ order, trackingData, goBack }: Props) {
  // Serves as both width and height of the map. A fifth of it is kept free at the top, where the
  // banners cover the map: at 400 that makes 80.
  const width = useContentWidth();
  const user = useUserInfo();
  // A hook has to run on each render, so the condition sits in its argument: without
  // `enable_socket` it gets undefined instead of a channel. The user may be missing as well, hence
  // `user?.id`.
  useCallNotifySocket(order.enable_socket ? callChannelOf(user?.id, order) : undefined);
  // The banners come after the map because they are positioned absolutely: later siblings are
  // drawn on top, and the map would otherwise hide them.
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="pb-8">
      <DeliveryMap
        order={order}
        stores={[order.company]}
        width={width}
        height={width}
        mapPadding={{ top: width / 5, right: 10, bottom: 10, left: 10 }}
        edgePadding={edgePadding}
        fitDelay={700}
      />
      <TrackingBanners order={order} width={width} className="absolute inset-x-0 top-0" />
      <View className="flex-row items-center justify-between bg-accent py-1 pr-2 pl-4">
        <TextProximaSoft code="contact_support" />
        <OrderSupport
          order={order}
          store={order.company}
          isCallCentreClosed={trackingData?.call_center_not_available}
        />
      </View>
      <OrderSteps
        order={order}
        trackingData={trackingData}
        title={<TextI18n code="delivery_status_placed" />}
        isJoined
        count={5}
        onCancelled={goBack}
        className="pt-5"
      >
        {trackingData && <Way order={order} trackingData={trackingData} />}
      </OrderSteps>
    </ScrollView>
  );
}

function Way({ order, trackingData }: { order: OrderDetail; trackingData: TrackingData }) {
  // The steps in the order they are shown. There are five, which is the `count` given to
  // `OrderSteps` for its skeleton; change both together, or the list jumps when the tracking
  // arrives. Each `status` is also the React key and must occur once.
  const steps: { status: number; icon: ReactNode; title: ReactNode; extra?: ReactNode }[] = [
    {
      status: OrderStatusIDs.ACCEPTED_BY_STORE,
      icon: <Icon set="Ionicons" name="checkmark" size={20} />,
      title: <TextI18n code="delivery_status_store_accepted" />,
    },
    {
      status: OrderStatusIDs.ACCEPTED_BY_DELIVERY_DRIVER,
      icon: <Icon set="MaterialCommunityIcons" name="motorbike" size={20} />,
      title: <AcceptedBy driverName={trackingData.driver_name} />,
      extra: <DriverContact order={order} phone={trackingData.phone} />,
    },
    {
      status: OrderStatusIDs.ARRIVED_AT_STORE,
      icon: <Icon set="MaterialIcons" name="store" size={20} />,
      title: <TextI18n code="delivery_driver_arrived_store" />,
    },
    {
      status: OrderStatusIDs.PICKED_UP_BY_DELIVERY_DRIVER,
      icon: <ScooterIcon />,
      title: <TextI18n code="delivery_status_driver_picked_up" />,
    },
    {
      status: OrderStatusIDs.DELIVERED,
      icon: <Icon set="MaterialCommunityIcons" name="check-all" size={20} />,
      title: <TextI18n code="delivery_status_delivered" />,
    },
  ];
  // `status` and `extra` are taken out so that the spread passes only icon and title to `Step`. A
  // line leads on from each step but the last: with five entries, index 3 gives 3 < 4 and has one,
  // index 4 doesn't.
  return steps.map(({ status, extra, ...step }, index) => {
    // `extra` hangs on this log, so the buttons to reach the driver appear once a driver has
    // accepted and not before.
    const log = logOf(trackingData.data, status);
    return (
      <Step key={status} {...step} log={log} hasNext={index < steps.length - 1}>
        {log && extra}
      </Step>
    );
  });
}
