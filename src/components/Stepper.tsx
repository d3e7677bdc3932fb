/*
 * Shows a number between two round buttons and asks the parent to change it. It keeps no state: a
 * press hands the next value to the parent, and the number moves once the parent passes it back.
 * The limits and the busy flag decide which buttons take presses.
 */
import { View } from "react-native";

import { cn } from "@/core/cn";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Icon, type IconName } from "./Icon";
import { TextProximaSoft } from "./TextProximaSoft";
import { Spinner } from "./tinted";
import { TouchableOpacity } from "./TouchableOpacity";

interface Props {
  value: number;
  /**
   * The minus stops here. Zero unless given.
   */
  min?: number;
  /**
   * The plus stops here; without it there is no upper limit.
   */
  max?: number;
  /**
   * Gets the new value, not the difference: at 3, the plus sends 4.
   */
  onChange(value: number): void;
  /** At the lowest value the minus becomes a bin, which takes the whole thing away. */
  onRemove?(): void;
  /** Shows a spinner in the number's place, and takes no presses. */
  isBusy?: boolean;
  /** What is counted, for people who listen. */
  label?: string;
  className?: string;
}

/** A small number that goes up and down by one. */
export function Stepper({
  value,
  min = 0,
  max = Infinity,
  onChange,
  onRemove,
  isBusy = false,
  label,
  className,
}: Props) {
  // Also true below the minimum, so a value out of range cannot sink further. With a minimum of 1
  // and a value of 1, the left button is the bin if there is a remove handler, and otherwise a
  // disabled minus.
  const isLowest = value <= min;
  return (
    <View role="group" aria-label={label} className={cn("flex-row items-center", className)}>
      {isLowest && onRemove ? (
        <StepButton icon="trash-outline" label="remove" disabled={isBusy} onPress={onRemove} />
      ) : (
        <StepButton
          icon="remove"
          label="decrease"
          disabled={isBusy || isLowest}
          onPress={() => onChange(value - 1)}
        />
      )}
      <View className="min-w-8 items-center">
        {isBusy ? (
          <Spinner size={18} />
        ) : (
          <TextProximaSoft fontSize="big" aria-live="polite" className="font-bold">
            {value}
          </TextProximaSoft>
        )}
      </View>
      <StepButton
        icon="add"
        label="increase"
        disabled={isBusy || value >= max}
        onPress={() => onChange(value + 1)}
      />
    </View>
  );
}

interface StepButtonProps {
  icon: IconName<"Ionicons">;
  label: TranslationKey;
  disabled: boolean;
  onPress(): void;
}

/**
 * The touch area is larger than the circle drawn inside it. Its label is a translation key, unlike
 * the stepper's own, which is spoken as given.
 */
function StepButton({ icon, label, disabled, onPress }: StepButtonProps) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate(label)}
      disabled={disabled}
      className={cn("size-11 items-center justify-center", disabled && "opacity-30")}
      onPress={onPress}
    >
      <View className="size-8 items-center justify-center rounded-full border border-border bg-card">
        <Icon set="Ionicons" name={icon} size={18} />
      </View>
    </TouchableOpacity>
  );
}
