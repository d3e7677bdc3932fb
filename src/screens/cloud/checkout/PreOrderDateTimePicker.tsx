/*
 * Offers the times between two limits on a wheel in a sheet that slides in from below, and hands
 * the chosen one to the caller in epoch milliseconds. The outer component only opens and closes
 * the sheet; the inner one holds the selection and is keyed by visible, so that it is mounted
 * afresh when the sheet opens.
 */
import { useState } from "react";
import { View } from "react-native";
import { SlideInDown } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { Wheel } from "@/components/choices/Wheel";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";
import { timesBetween } from "@/screens/checkout/shared/schedule/scheduleTimes";

interface Props {
  visible: boolean;
  /** Epoch milliseconds. */
  minDate?: number;
  maxDate?: number;
  /**
   * Missing or 0, like either limit, it leaves the wheel without times.
   */
  stepMn?: number;
  displayFormat?: string;
  buttonTitle?: string;
  /** Nothing where no time is offered. */
  onChange(time?: number): void;
  onRequestClose(): void;
}

/** The time of an order that must be placed in advance. Each opening starts with the first one. */
export const PreOrderDateTimePicker = ({ visible, ...props }: Props) => (
  <BackdropModal
    visible={visible}
    entering={SlideInDown.duration(250)}
    className="justify-end"
    onClose={props.onRequestClose}
  >
    <Times key={String(visible)} {...props} />
  </BackdropModal>
);

function Times({
  minDate,
  maxDate,
  stepMn,
  displayFormat = "DD-MMM, hh:mm A",
  buttonTitle = "set_schedule",
  onChange,
  onRequestClose,
}: Omit<Props, "visible">) {
  const { locale } = useLocale();
  const { bottom } = useSafeAreaInsets();
  // A place in times, not a time itself.
  const [selected, setSelected] = useState(0);
  const times = minDate && maxDate && stepMn ? timesBetween(minDate, maxDate, stepMn) : [];
  return (
    <View
      className="mx-auto w-full max-w-2xl gap-4 rounded-t-2xl border-t border-border bg-popover px-4 pt-4"
      style={{ paddingBottom: bottom + 16 }}
    >
      <SheetTitle title="select_schedule" className="px-0" />
      <Wheel
        label="select_schedule"
        options={times.map((time) =>
          AppUtils.formatDateWithLocale(time, displayFormat, { locale }),
        )}
        selected={selected}
        onSelect={setSelected}
      />
      <Button
        title={buttonTitle}
        tone="brand"
        onPress={() => {
          // Closing goes before the answer, so that the caller's close handler can't undo what its
          // onChange sets.
          onRequestClose();
          // Without times this reads place 0 of an empty list, and onChange gets undefined.
          onChange(times[selected]);
        }}
      />
    </View>
  );
}
