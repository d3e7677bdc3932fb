/*
 * Draws a box with a flap on a pale disc; props are spread last, so a caller's size replaces the
 * default one.
 */
import { Circle, Path, Rect, Svg } from "react-native-svg";

import type { DrawingProps } from "./drawnIcons";

export const EmptyListIllustration = (props: DrawingProps) => (
  <Svg width={820.16} height={780.81} viewBox="0 0 820.16 780.81" {...props}>
    <Circle cx={410} cy={390} r={330} fill="#e9edf0" />
    <Rect x={240} y={330} width={340} height={260} rx={20} fill="#01c1b2" />
    <Path d="M240 350L410 440L580 350" stroke="#47e6b1" strokeWidth={20} fill="none" />
  </Svg>
);
