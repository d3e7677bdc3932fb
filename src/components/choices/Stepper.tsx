import { View } from "react-native";

import { cn } from "@/core/cn";

import { IconButton } from "../buttons/IconButton";
import { Spinner } from "../layout/tinted";
import { TextProximaSoft } from "../text/TextProximaSoft";

interface Props {
  value: number;
  min?: number;
  max?: number;
  onChange(value: number): void;
  /** At the lowest value the minus becomes a bin, which takes the whole thing away. */
  onRemove?(): void;
  /** Shows a spinner in the number's place, and takes no presses. */
  isBusy?: boolean;
  /** What is counted, for people who listen. */
  label?: string;
  className?: string;
}

const buttonLook = { set: "Ionicons", look: "round", size: 18 } as const;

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
  const isLowest = value <= min;
  return (
    <View role="group" aria-label={label} className={cn("flex-row items-center", className)}>
      {isLowest && onRemove ? (
        <IconButton
          {...buttonLook}
          icon="trash-outline"
          label="remove"
          disabled={isBusy}
          onPress={onRemove}
        />
      ) : (
        <IconButton
          {...buttonLook}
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
      <IconButton
        {...buttonLook}
        icon="add"
        label="increase"
        disabled={isBusy || value >= max}
        onPress={() => onChange(value + 1)}
      />
    </View>
  );
}
