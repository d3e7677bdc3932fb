/*
 * Draws a dashed line out of small views, as many as its box has room for. The first render knows
 * no length and draws no dash; the layout event then stores the box's width or height, and the
 * next render fills it.
 */
import { useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

interface Props {
  axis?: "horizontal" | "vertical";
  /**
   * Must not be 0 together with `dashLength`: the number of dashes is the length divided by their
   * sum.
   */
  dashGap?: number;
  dashLength?: number;
  dashThickness?: number;
  dashColor?: string;
  dashStyle?: StyleProp<ViewStyle>;
  /** Of the line's box, which the dashes fill. */
  style?: StyleProp<ViewStyle>;
}

export function DashedLine({
  axis = "horizontal",
  dashGap = 2,
  dashLength = 4,
  dashThickness = 2,
  dashColor = "#000",
  dashStyle,
  style,
}: Props) {
  const [length, setLength] = useState(0);
  const isRow = axis === "horizontal";
  const dash = isRow
    ? { width: dashLength, height: dashThickness, marginRight: dashGap }
    : { width: dashThickness, height: dashLength, marginBottom: dashGap };
  // Rounded up so that no end stays bare: by default 100 / (2 + 4) gives 17 dashes, 102 long, and
  // the box hides the excess.
  return (
    <View
      style={[{ flexDirection: isRow ? "row" : "column", overflow: "hidden" }, style]}
      onLayout={({ nativeEvent: { layout } }) => setLength(isRow ? layout.width : layout.height)}
    >
      {Array.from({ length: Math.ceil(length / (dashGap + dashLength)) }, (_, index) => (
        <View
          key={index}
          style={[dash, { backgroundColor: dashColor, flexShrink: 0 }, dashStyle]}
        />
      ))}
    </View>
  );
}
