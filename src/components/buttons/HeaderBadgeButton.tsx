/*
 * Wraps a Chip in a View, so that a dot can lie over the corner without taking its presses.
 */
import type { ReactElement } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

import { cn } from "@/core/cn";

import { Chip } from "../choices/Chip";
import { BaseTheme } from "../theme/BaseTheme";

interface Props {
  title?: string | ReactElement;
  icon?: ReactElement;
  onPress?(): void;
  /**
   * Undefined makes the chip a button; true or false makes it a checkbox that is on or off.
   */
  isSelected?: boolean;
  /** Of the title. */
  color?: string;
  /**
   * An inline style on the pill, so it is there whether or not the chip is selected.
   */
  backgroundColor?: string;
  /** Shows a dot at the corner. */
  hasBadge?: boolean;
  /**
   * Of the pill, after `backgroundColor`, so a background in here wins.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Of the outer View, which holds both chip and dot.
   */
  wrapStyle?: StyleProp<ViewStyle>;
  buttonClassName?: string;
  titleClassName?: string;
}

/** A chip in a row, with the distance to the next one. */
export const HeaderBadgeButton = ({
  title,
  backgroundColor,
  hasBadge,
  style,
  wrapStyle,
  buttonClassName,
  titleClassName,
  ...props
}: Props) => (
  <View style={wrapStyle}>
    <Chip
      {...props}
      tone="primary"
      label={title}
      className={cn("mr-2.5 min-w-[70px] gap-2.5 px-[15px]", buttonClassName)}
      labelClassName={titleClassName}
      style={[backgroundColor ? { backgroundColor } : null, style]}
    />
    {hasBadge && (
      <View
        pointerEvents="none"
        className="absolute top-px right-[15px] size-2.5 rounded-full border-2 border-white opacity-70"
        style={{ backgroundColor: BaseTheme.colors.info }}
      />
    )}
  </View>
);
