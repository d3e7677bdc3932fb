/*
 * Lays out one way to pay as a radio button with icon, title and description, and leaves room for
 * something beside it. `DefaultSwitch` is made for that place. Neither part keeps state: both show
 * what they are given and report presses to the caller.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Toggle } from "@/components/fields/Toggle";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

interface Props {
  icon: IconName<"Ionicons">;
  /**
   * Used as a translation code, unlike `description`, which is shown as it stands.
   */
  title: "online_payment" | "cash_on_delivery" | "wallet";
  description?: string;
  isChosen: boolean;
  /**
   * Dims the pressable part and blocks its press, but leaves `right` as it is.
   */
  disabled?: boolean;
  /**
   * Placed beside the pressable part and not inside it, so using a switch here doesn't also choose
   * the row. `false` or null leaves the place empty.
   */
  right?: ReactNode;
  onPress(): void;
}

/** One of the ways to pay for an order. */
export const WayRow = ({
  icon,
  title,
  description,
  isChosen,
  disabled = false,
  right,
  onPress,
}: Props) => (
  <View className="flex-row items-center gap-3 pr-3">
    <TouchableOpacity
      role="radio"
      aria-checked={isChosen}
      disabled={disabled}
      className={cn(
        "min-h-14 min-w-0 flex-1 flex-row items-center gap-3 py-2 pl-3",
        disabled && "opacity-50",
      )}
      onPress={onPress}
    >
      <Icon
        set="Ionicons"
        name={icon}
        size={24}
        className={isChosen ? "text-brand" : "text-muted-foreground"}
      />
      <View className="min-w-0 flex-1">
        <TextProximaSoft
          code={title}
          fontSize="big"
          className={isChosen ? "font-bold text-brand" : ""}
        />
        {!!description && (
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {description}
          </TextProximaSoft>
        )}
      </View>
    </TouchableOpacity>
    {right}
  </View>
);

/**
 * Spread onto `Toggle` unchanged, so these names have to stay those of its props.
 */
interface DefaultSwitchProps {
  isOn: boolean;
  onChange(isOn: boolean): void;
}

/** Remembers the chosen way for the next order. */
export const DefaultSwitch = (props: DefaultSwitchProps) => (
  <View className="max-w-2/5 flex-row items-center gap-2">
    <TextProximaSoft
      code="make_as_default"
      fontSize="small"
      className="shrink text-right text-muted-foreground"
    />
    <Toggle label="make_as_default" {...props} />
  </View>
);
