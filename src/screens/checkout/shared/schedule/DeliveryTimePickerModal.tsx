import { useState } from "react";

import { inform } from "@/components/overlays/feedback";

import { fixedDays } from "./scheduleTimes";
import { TimeSheet, useChosenTime } from "./TimeSheet";

interface Props {
  visible?: boolean;
  /** Nothing stands for as soon as possible. */
  onChange?(time?: number): void;
  onClose?(): void;
  /** From now to the earliest time. */
  nextMins?: number;
}

const laterToday = 1;

/** A time today or tomorrow, by the phone's own clock. Each opening starts anew. */
export function DeliveryTimePickerModal({
  visible = false,
  onChange,
  onClose,
  nextMins = 60,
}: Props) {
  const [days, setDays] = useState(() => fixedDays(nextMins));
  const [wasVisible, setWasVisible] = useState(visible);
  const { reset, ...chosen } = useChosenTime(laterToday);
  function begin() {
    setDays(fixedDays(nextMins));
    reset();
  }
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) begin();
  }

  function confirm(time?: number) {
    if (!time || time > Date.now()) return onChange?.(time);
    // The phone has rested while the sheet was open.
    begin();
    void inform({ title: "select_schedule", text: "msg_time_passed" });
    return false;
  }
  return (
    <TimeSheet
      {...chosen}
      visible={visible}
      title="select_schedule"
      // Late in the evening today has no time left.
      buttonLabel={days[chosen.choice.day]?.times.length ? "schedule_pickup" : "pick_up_now"}
      days={days}
      onConfirm={confirm}
      onClose={() => onClose?.()}
    />
  );
}
