/*
 * Lays out the tracking of an order that several stores prepare: banners, a map, the ways to reach
 * people, and the list of steps. The map's stores come from the order's `cloud_details`, while the
 * steps of the stores come from `cloud_children` in the tracking data, so the map doesn't depend
 * on tracking having arrived. Without tracking data `Way` isn't built and `OrderSteps` has to fill
 * the gap itself. Nothing here keeps state; `goBack` is handed on as what follows a cancellation.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";
import { OrderStatusIDs } from "@/core/AppConstants";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { dial } from "@/core/utils/dial";

import type { OrderDetail } from "../shared/OrderDetail";
import { Step } from "../shared/Step";
import { logOf, type TrackingData } from "../shared/TrackingData";
import { AcceptedBy } from "./AcceptedBy";
import { DeliveryMap } from "./DeliveryMap";
import { OrderSteps } from "./OrderSteps";
import { OrderSupport } from "./OrderSupport";
import { ScooterIcon } from "./ScooterIcon";
import { TrackingBanners } from "./TrackingBanners";

interface Props {
  order: OrderDetail;
  /**
   * While this is undefined there is no phone box and no `Way`. Support keeps its call button, as
   * only a true `call_center_not_available` takes it away.
   */
  trackingData?: TrackingData;
  goBack(): void;
}

/**
 * Both paddings are constants outside the component, so each render hands the map the same
 * objects.
 */
const edgePadding = { top: 50, right: 30, bottom: 30, left: 30 };
const mapPadding = { top: 10, right: 10, bottom: 10, left: 10 };

/** An order from several stores that one driver brings. */
export function OrderCloudTrackingView({ order, trackingData, goBack }: Props) {
  // Banners and map are both centred, so the 10 taken off leaves 5 on either side. With a content
  // width of 390 they are 380 wide, and the map is 380 * 0.7 = 266 high.
  const width = useContentWidth() - 10;
  const stores = entriesOf(order.cloud_details).map(({ company }) => company);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="gap-3 pt-4 pb-8">
      <TrackingBanners order={order} width={width} borderRadius={8} className="self-center" />
      <View className="self-center overflow-hidden rounded-lg">
        <DeliveryMap
          order={order}
          stores={stores}
          width={width}
          height={width * 0.7}
          mapPadding={mapPadding}
          edgePadding={edgePadding}
        />
      </View>
      <Contacts order={order} trackingData={trackingData} />
      <OrderSteps
        order={order}
        trackingData={trackingData}
        title={<Strong code="delivery_status_placed" />}
        count={4}
        onCancelled={goBack}
        className="pt-2"
      >
        {trackingData && <Way trackingData={trackingData} />}
      </OrderSteps>
    </ScrollView>
  );
}

const Strong = ({ code }: { code: TranslationKey }) => (
  <TextProximaSoft className="font-bold" code={code} />
);

function Contacts({ order, trackingData }: Omit<Props, "goBack">) {
  // This one value shapes the whole row. With a number, the driver's box takes one third and the
  // support box two thirds, its text above its buttons. Without one, support has the row to itself
  // and puts text and buttons side by side. An empty text counts as no number, and `!!` turns it
  // into false so that it isn't rendered itself.
  const phone = trackingData?.phone;
  return (
    <View className="mx-4 flex-row gap-3">
      {!!phone && (
        <View className="flex-1 items-center gap-1 rounded-lg bg-card py-2">
          <TextProximaSoft fontSize="small" code="call_driver" />
          <IconButton
            set="MaterialCommunityIcons"
            icon="phone"
            label="call_driver"
            look="round"
            onPress={() => void dial(phone)}
          />
        </View>
      )}
      <View
        className={
          phone
            ? "flex-2 items-center gap-1 rounded-lg bg-card py-2"
            : "flex-1 flex-row items-center justify-between rounded-lg bg-card px-4 py-2"
        }
      >
        <TextProximaSoft fontSize={phone ? "small" : "normal"} code="contact_support" />
        <OrderSupport order={order} isCallCentreClosed={trackingData?.call_center_not_available} />
      </View>
    </View>
  );
}

/** The stores' own steps stand under their titles, one for each store. */
function Way({ trackingData }: { trackingData: TrackingData }) {
  // Two kinds of log are read below: these belong to the whole order and tell of the driver's
  // acceptance and the delivery, while each store's `status_logs` tell when it accepted and when
  // its part was picked up.
  const logs = trackingData.data;
  const stores = entriesOf(trackingData.cloud_children);
  // Makes one step per store for a single status. It is called twice, so two stores give 2 + 2
  // steps, and with the driver's and the last one 6 in all. The index can serve as key in both
  // lists, since React compares keys only within one array.
  const ofStores = (status: number, icon: ReactNode) =>
    stores.map(({ company_name, status_logs }, index) => (
      <Step key={index} log={logOf(status_logs, status)} icon={icon} title={company_name} />
    ));
  // The steps are drawn whether or not they have happened; only the log given to each differs.
  // Their order is fixed here and isn't sorted by time.
  return (
    <>
      <Separator title="delivery_status_store_accepted" />
      {ofStores(
        OrderStatusIDs.ACCEPTED_BY_STORE,
        <Icon set="Ionicons" name="checkmark" size={20} />,
      )}
      <Separator />
      <Step
        log={logOf(logs, OrderStatusIDs.ACCEPTED_BY_DELIVERY_DRIVER)}
        icon={<Icon set="MaterialCommunityIcons" name="motorbike" size={20} />}
        title={
          <TextProximaSoft className="font-bold">
            <AcceptedBy driverName={trackingData.driver_name} />
          </TextProximaSoft>
        }
      />
      <Separator title="delivery_status_driver_picked_up" />
      {ofStores(OrderStatusIDs.PICKED_UP_BY_DELIVERY_DRIVER, <ScooterIcon />)}
      <Separator />
      <Step
        log={logOf(logs, OrderStatusIDs.DELIVERED)}
        icon={<Icon set="MaterialCommunityIcons" name="check-all" size={20} />}
        title={<Strong code="delivery_status_delivered" />}
      />
    </>
  );
}

/**
 * Without a title this is a bare line that closes a group of stores; with one, the heading of the
 * next group stands below the line.
 */
const Separator = ({ title }: { title?: TranslationKey }) => (
  <View className="mb-4 ml-[122px] border-t border-border">
    {title && (
      <TextProximaSoft role="heading" fontSize="big" numberOfLines={2} className="pt-4 font-bold">
        <TextI18n code={title} />
      </TextProximaSoft>
    )}
  </View>
);
