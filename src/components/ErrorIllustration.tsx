/*
 * Draws an exclamation mark on a dark disc, its dot being the very short second stroke with round
 * ends.
 */
import { Circle, Path, Svg } from "react-native-svg";

import type { DrawingProps } from "./drawnIcons";

export const ErrorIllustration = (props: DrawingProps) => (
  <Svg width={1032.24} height={832.63} viewBox="0 0 1032.24 832.63" {...props}>
    <Circle cx={516} cy={416} r={330} fill="#464353" />
    <Path d="M516 260V460M516 560V570" stroke="#01c1b2" strokeWidth={60} strokeLinecap="round" />
  </Svg>
);
