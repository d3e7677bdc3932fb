import { useEffect } from "react";

import { CrashReporter } from "@/core/analytics/CrashReporter";

import type { ScheduleDay } from "../estimation";
import { offeredDays } from "./scheduleTimes";
import { TimeSheet, useChosenTime } from "./TimeSheet";

interface Props {
  visible?: boolean;
  schedulesData?: ScheduleDay[];
  isDelivery?: boolean;
  buttonLabel?: string;
  /** Nothing stands for as soon as possible. */
  onChange?(time?: number): void;
  onClose?(): void;
}

/** A time that the store offers. It stays chosen for the next opening. */
export function DeliveryTimePickerModal_Two({
  visible = false,
  schedulesData = [],
  isDelivery = true,
  buttonLabel = "set_schedule",
  onChange,
  onClose,
}: Props) {
  const { reset: _, ...chosen } = useChosenTime();

  const isIncomplete = schedulesData.some(({ except_time }) => !except_time);
  useEffect(() => {
    if (isIncomplete) CrashReporter.recordError("getScheduleTimes", "no except_time");
  }, [isIncomplete]);

  return (
    <TimeSheet
      {...chosen}
      visible={visible}
      title={isDelivery ? "select_delivery_schedule" : "select_pickup_schedule"}
      buttonLabel={buttonLabel}
      days={offeredDays(schedulesData)}
      onConfirm={(time) => onChange?.(time)}
      onClose={() => onClose?.()}
    />
  );
}
