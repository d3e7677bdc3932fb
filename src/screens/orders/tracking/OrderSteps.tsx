/*
 * Frames the history of a delivery. The first step is built from the order alone, and what comes
 * after it is the cancelled step, the caller's children or a skeleton. The state of the cancel
 * dialog is kept here too: the pill in the first step opens it, and a success is passed on to the
 * caller.
 */
import { type PropsWithChildren, type ReactNode, useState } from "react";
import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { cn } from "@/core/cn";

import type { OrderDetail } from "../shared/OrderDetail";
import { isCancelled } from "../shared/orderEnd";
import { Step } from "../shared/Step";
import type { TrackingData } from "../shared/TrackingData";
import { CancelledStep } from "./CancelledStep";
import { CancelPill } from "./CancelPill";
import { CancelReasonModal } from "./CancelReasonModal";
import { StepsSkeleton } from "./StepsSkeleton";

type Props = PropsWithChildren<{
  order: OrderDetail;
  trackingData?: TrackingData;
  /** What the first step is called. */
  title: ReactNode;
  /** A line leads from each step to the next. */
  isJoined?: boolean;
  /** How many steps follow. */
  count: number;
  onCancelled(): void;
  className?: string;
}>;

/** What has happened to a delivery since it was ordered, which can be cancelled here. */
export function OrderSteps({
  order,
  trackingData,
  title,
  isJoined,
  count,
  onCancelled,
  className,
  children,
}: Props) {
  // Closing the dialog only resets this flag; `onCancelled` runs on success alone.
  const [isCancelling, setIsCancelling] = useState(false);
  // Cancellation is checked first, so a cancelled order shows its end even before there is
  // tracking data. Only an order that still stands falls back to the skeleton.
  return (
    <>
      <View role="list" className={cn("px-4", className)}>
        <Step
          log={{ timestamp: order.timestamp, date_time: order.order_date }}
          icon={<Icon set="Ionicons" name="timer" size={20} />}
          title={title}
          hasNext={isJoined}
          right={!!trackingData?.cancelable && <CancelPill onPress={() => setIsCancelling(true)} />}
        />
        {isCancelled(order.status_code) ? (
          <CancelledStep order={order} trackingData={trackingData} />
        ) : trackingData ? (
          children
        ) : (
          <StepsSkeleton count={count} />
        )}
      </View>
      <CancelReasonModal
        visible={isCancelling}
        order={order}
        onRequestClose={() => setIsCancelling(false)}
        onSuccess={onCancelled}
      />
    </>
  );
}
