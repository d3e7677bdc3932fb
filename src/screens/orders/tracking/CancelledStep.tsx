/*
 * Shows the refused final step of an order, with its translated status as the title and the reason
 * for cancelling beneath. The log entry is looked up by the order's status code. An order without
 * a status gets an empty title.
 */
import { Icon } from "@/components/pictures/Icon";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { OrderDetail } from "../shared/OrderDetail";
import { Step } from "../shared/Step";
import { logOf, type TrackingData } from "../shared/TrackingData";

interface Props {
  order: OrderDetail;
  trackingData?: TrackingData;
}

/** Why the order ends here. */
export function CancelledStep({ order, trackingData }: Props) {
  const translate = useTranslate();
  return (
    <Step
      isRefused
      log={logOf(trackingData?.data, order.status_code)}
      icon={<Icon set="Ionicons" name="close" size={20} />}
      title={order.status ? translate(order.status) : ""}
      description={order.cancel_reason}
    />
  );
}
