import { StyleSheet, useWindowDimensions } from "react-native";
import Svg, { Defs, LinearGradient, Rect, Stop } from "react-native-svg";

import { BaseTheme } from "./BaseTheme";

const { primary, trelisPrimary } = BaseTheme.colors;

/** From our colour to the partner's. The first child of a box that clips it. */
export function BgZorvikTrelis({ width, height = 100 }: { width?: number; height?: number }) {
  const window = useWindowDimensions();
  return (
    <Svg
      width="100%"
      height="100%"
      style={StyleSheet.absoluteFill}
      aria-hidden
      pointerEvents="none"
    >
      <Defs>
        <LinearGradient id="zorvik-trelis" x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor={primary} />
          <Stop offset="1" stopColor={trelisPrimary} stopOpacity={0.8} />
        </LinearGradient>
      </Defs>
      <Rect width={width ?? window.width} height={height} fill="url(#zorvik-trelis)" />
    </Svg>
  );
}
