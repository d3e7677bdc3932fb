import { useState } from "react";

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
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) {
      setDays(fixedDays(nextMins));
      reset();
    }
  }
  return (
    <TimeSheet
      {...chosen}
      visible={visible}
      title="select_schedule"
      // Late in the evening today has no time left.
      buttonLabel={days[chosen.choice.day]?.times.length ? "schedule_pickup" : "pick_up_now"}
      days={days}
      onConfirm={(time) => onChange?.(time)}
      onClose={() => onClose?.()}
    />
  );
}
