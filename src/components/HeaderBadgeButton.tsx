/*
 * Draws a rounded button from an optional icon and title, with an optional dot over its corner.
 * The outer view holds the button and the dot side by side, so the dot is placed against that view
 * and lets presses through. Selection changes the classes of both the button and the title, and is
 * also announced to people who listen.
 */
import type { ReactElement } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

import { cn } from "@/core/cn";

import { Row } from "./Row";
import { TextProximaSoft } from "./TextProximaSoft";
import { BaseTheme } from "./theme/BaseTheme";
import { TouchableOpacity } from "./TouchableOpacity";

interface Props {
  /**
   * An empty title leaves out the text element altogether, for a pill with an icon alone.
   */
  title?: string | ReactElement;
  icon?: ReactElement;
  onPress?(): void;
  isSelected?: boolean;
  /** Of the title. */
  color?: string;
  /**
   * Goes into the inline style, and only when it is set, so otherwise the classes decide the
   * background.
   */
  backgroundColor?: string;
  /** Shows a dot at the corner. */
  hasBadge?: boolean;
  /**
   * Comes last in the button's style list, so it can replace the height, padding or margin set
   * there.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * For the outer view, and so it moves the dot along with the button.
   */
  wrapStyle?: StyleProp<ViewStyle>;
  buttonClassName?: string;
  titleClassName?: string;
}

/** A pill that filters a list or starts something small. */
export const HeaderBadgeButton = ({
  title,
  icon,
  onPress,
  isSelected,
  color,
  backgroundColor,
  hasBadge,
  style,
  wrapStyle,
  buttonClassName,
  titleClassName,
}: Props) => (
  <View style={wrapStyle}>
    <TouchableOpacity
      role="button"
      aria-selected={isSelected}
      hitSlop={{ top: 2, bottom: 2 }}
      onPress={onPress}
      className={cn(
        "border border-border",
        isSelected && "border-primary bg-primary",
        buttonClassName,
      )}
      style={[
        {
          height: 40,
          paddingHorizontal: 15,
          marginRight: 10,
          borderRadius: 100,
          justifyContent: "center",
        },
        backgroundColor ? { backgroundColor } : null,
        style,
      ]}
    >
      <Row center style={{ minWidth: 40, gap: 10 }}>
        {icon}
        {title ? (
          <TextProximaSoft
            color={color}
            className={cn(
              "text-center text-muted-foreground",
              isSelected && "text-primary-foreground",
              titleClassName,
            )}
          >
            {title}
          </TextProximaSoft>
        ) : null}
      </Row>
    </TouchableOpacity>
    {hasBadge && (
      <View
        pointerEvents="none"
        style={{
          position: "absolute",
          top: -1,
          right: 5,
          width: 10,
          height: 10,
          borderRadius: 5,
          borderWidth: 2,
          borderColor: "white",
          backgroundColor: BaseTheme.colors.info,
          opacity: 0.7,
        }}
      />
    )}
  </View>
);
