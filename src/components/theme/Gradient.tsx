import { useId } from "react";
import { StyleSheet } from "react-native";
import Svg, { Defs, LinearGradient, type NumberProp, Rect, Stop } from "react-native-svg";

interface Props {
  from: string;
  to: string;
  fromOpacity?: number;
  toOpacity?: number;
  /** From top to bottom. */
  isVertical?: boolean;
  /** The box's own, at first. */
  width?: NumberProp;
  height?: NumberProp;
}

/** Fills its box from left to right, unless it is vertical. The first child of a box that clips it. */
export function Gradient({
  from,
  to,
  fromOpacity,
  toOpacity,
  isVertical = false,
  width = "100%",
  height = "100%",
}: Props) {
  // In a browser, a hidden screen's gradient of the same name would leave this one blank.
  const id = useId();
  return (
    <Svg
      width="100%"
      height="100%"
      style={StyleSheet.absoluteFill}
      aria-hidden
      pointerEvents="none"
    >
      <Defs>
        <LinearGradient
          id={id}
          x1="0"
          y1="0"
          x2={isVertical ? "0" : "1"}
          y2={isVertical ? "1" : "0"}
        >
          <Stop offset="0" stopColor={from} stopOpacity={fromOpacity} />
          <Stop offset="1" stopColor={to} stopOpacity={toOpacity} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Svg>
  );
}
