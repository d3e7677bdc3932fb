import { useWindowDimensions } from "react-native";

import { BaseTheme } from "./BaseTheme";
import { Gradient } from "./Gradient";

const { primary, trelisPrimary } = BaseTheme.colors;

/** From our colour to the partner's. The first child of a box that clips it. */
export function BgZorvikTrelis({ width, height = 100 }: { width?: number; height?: number }) {
  const window = useWindowDimensions();
  return (
    <Gradient
      from={primary}
      to={trelisPrimary}
      toOpacity={0.8}
      width={width ?? window.width}
      height={height}
    />
  );
}
