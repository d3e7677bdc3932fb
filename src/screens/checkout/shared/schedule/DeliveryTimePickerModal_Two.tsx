import { useEffect, useState } from "react";

import { CrashReporter } from "@/core/analytics/CrashReporter";
import type { ScheduleDay } from "@/screens/store/shared/estimation";

import { offeredDays } from "./scheduleTimes";
import { type Choice, TimeSheet } from "./TimeSheet";

interface Props {
  visible?: boolean;
  schedulesData?: ScheduleDay[];
  isDelivery?: boolean;
  /** The order can't come at once: the first time is chosen before the person chooses. */
  isLater?: boolean;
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
  isLater = false,
  buttonLabel = "set_schedule",
  onChange,
  onClose,
}: Props) {
  const [choice, setChoice] = useState<Choice>();
  const days = offeredDays(schedulesData);
  const firstDay = isLater
    ? Math.max(
        0,
        days.findIndex(({ times }) => times.length > 0),
      )
    : 0;

  const isIncomplete = schedulesData.some(({ except_time }) => !except_time);
  useEffect(() => {
    if (isIncomplete) CrashReporter.recordError("getScheduleTimes", "no except_time");
  }, [isIncomplete]);

  return (
    <TimeSheet
      choice={choice ?? { day: firstDay }}
      onChoose={setChoice}
      visible={visible}
      title={isDelivery ? "select_delivery_schedule" : "select_pickup_schedule"}
      buttonLabel={buttonLabel}
      days={days}
      onConfirm={(time) => onChange?.(time)}
      onClose={() => onClose?.()}
    />
  );
}
