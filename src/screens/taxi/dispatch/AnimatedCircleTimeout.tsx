/*
 * Draws a countdown ring from the wall clock. An interval stores the current time, and share,
 * colour and remaining seconds are derived from it at each render, so a late tick delays the
 * picture but adds no drift.
 */
import { useState } from "react";
import { View } from "react-native";
import { interpolateColor } from "react-native-reanimated";
import Svg, { Circle } from "react-native-svg";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { useInterval } from "@/core/hooks/useInterval";

const { primary, orange, danger } = BaseTheme.colors;
const radius = 37.5;
const circumference = 2 * Math.PI * radius;
const step = 100;

/** A ring that empties within some seconds, and counts them down. */
export function AnimatedCircleTimeout({ timeoutSeconds = 0 }: { timeoutSeconds?: number }) {
  // Fixed at mount. A changed `timeoutSeconds` is still counted from this moment.
  const [start] = useState(() => Date.now());
  const [now, setNow] = useState(start);
  // Capped at the timeout, which also stops the interval. After 15 of 30 seconds the share is 0.5,
  // the dash moves by about 117.8 of 235.6, and 15 is shown.
  const passed = Math.min((now - start) / 1000, timeoutSeconds);
  useInterval(() => setNow(Date.now()), step, passed < timeoutSeconds);

  // A timeout of 0 would divide by zero; it gives a full ring without a number.
  const share = timeoutSeconds ? passed / timeoutSeconds : 0;
  const color = interpolateColor(share, [0, 0.8, 1], [primary, orange, danger]) as string;
  // Rounded up, so 1 stays until the time is over.
  const left = Math.ceil(timeoutSeconds - passed);
  return (
    <View className="absolute inset-0 items-center justify-center">
      <View className="absolute inset-0">
        <Svg width={80} height={80}>
          <Circle
            cx={40}
            cy={40}
            r={radius}
            fill="none"
            stroke={color}
            strokeWidth={5}
            strokeLinecap="round"
            strokeDasharray={`${circumference} ${circumference}`}
            strokeDashoffset={-circumference * share}
          />
        </Svg>
      </View>
      {left > 0 && (
        <TextProximaSoft fontSize={20} color={color} className="absolute bottom-2 font-bold">
          {left}
        </TextProximaSoft>
      )}
    </View>
  );
}
