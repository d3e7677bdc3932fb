/*
 * Draws a muted box that fades to and fro; the caller gives its size by `className` or `style`.
 */
import type { StyleProp, ViewStyle } from "react-native";
import Animated from "react-native-reanimated";

import { cn } from "@/core/cn";

/** Stands where something will be, in its size, until that has loaded. */
export const Skeleton = ({
  className,
  style,
}: {
  className?: string;
  style?: StyleProp<ViewStyle>;
}) => (
  <Animated.View
    aria-hidden
    className={cn("rounded-md bg-muted", className)}
    style={[style, breathing]}
  />
);

/**
 * One way takes 900 ms and `alternate` runs it back, so a full breath lasts 1.8 seconds.
 */
const breathing = {
  animationName: { from: { opacity: 0.7 }, to: { opacity: 0.35 } },
  animationDuration: 900,
  animationTimingFunction: "ease-in-out",
  animationDirection: "alternate",
  animationIterationCount: "infinite",
} as const;
