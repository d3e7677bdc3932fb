/*
 * Draws a box with an optional label, both inside one press target. A press sends the opposite of
 * `checked` to `onChange`, and the look follows only when the parent passes a new `checked`.
 */
import type { ReactElement } from "react";
import { type Insets, type StyleProp, View, type ViewStyle } from "react-native";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Icon } from "../pictures/Icon";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { BaseTheme } from "../theme/BaseTheme";

interface Props {
  /**
   * Left out, it counts as false, so a press asks for true.
   */
  checked?: boolean;
  onChange?(checked: boolean): void;
  disabled?: boolean;
  /**
   * A string is drawn as text that turns to weight 600 while checked; an element is drawn as it
   * is.
   */
  label?: string | ReactElement;
  /**
   * "left" reverses the row and also moves its content to `flex-end`, because the end of a
   * reversed row is where a plain row starts. Both layouts so begin at the same edge.
   */
  labelPos?: "left" | "right";
  /** A circle instead of a square. */
  round?: boolean;
  /**
   * Sizes the mark alone; the box stays 24 by 24 unless `radioStyle` changes it.
   */
  checkSize?: number;
  /** Colour of the mark while unchecked. */
  iconCheckColor?: string;
  /**
   * Comes after the box's own style, so its values win, even over the colours that show `checked`.
   */
  radioStyle?: StyleProp<ViewStyle>;
  /**
   * Wins in the same way over the row's layout, such as the gap of 15.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
  /** Of the label. True stands for 1. */
  flex?: boolean | number;
  /**
   * Replaces the default of 10 on each side as a whole; a side left out isn't filled in from it.
   */
  hitSlop?: Insets;
}

const { primary, lightGrey } = BaseTheme.colors;

/** The screen holds whether it is checked. */
export function CheckBox({
  checked = false,
  onChange,
  disabled,
  label,
  labelPos = "right",
  round,
  checkSize = 20,
  iconCheckColor = "transparent",
  radioStyle,
  wrapperStyle,
  flex,
  hitSlop = { top: 10, bottom: 10, left: 10, right: 10 },
}: Props) {
  // For the label, `Number(flex)` turns true into 1 and keeps a number as it is. Without `flex`
  // the label may only shrink, so a long text wraps instead of pushing past the row.
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={checked}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={() => onChange?.(!checked)}
      style={[
        {
          flexDirection: labelPos === "left" ? "row-reverse" : "row",
          justifyContent: labelPos === "left" ? "flex-end" : "flex-start",
          alignItems: "center",
          gap: 15,
          paddingBottom: 15,
        },
        wrapperStyle,
      ]}
    >
      <View
        style={[
          {
            width: 24,
            height: 24,
            borderWidth: 2,
            borderRadius: round ? 100 : 2,
            borderColor: checked ? primary : lightGrey,
            backgroundColor: checked ? primary : "transparent",
            alignItems: "center",
            justifyContent: "center",
          },
          radioStyle,
        ]}
      >
        <Icon
          set="Ionicons"
          name="checkmark"
          size={checkSize}
          color={checked ? "#fafafa" : iconCheckColor}
        />
      </View>
      {label ? (
        <View style={flex ? { flex: Number(flex) } : { flexShrink: 1 }}>
          {typeof label === "string" ? (
            <TextProximaSoft fontWeight={checked ? "600" : "normal"}>{label}</TextProximaSoft>
          ) : (
            label
          )}
        </View>
      ) : null}
    </TouchableOpacity>
  );
}
