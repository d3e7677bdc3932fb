/*
 * Shows a number of rings, each started a fixed time after the one before, which grow from nothing
 * to full size. Every ring runs its own animation from 0 to 1 on one shared value, from which both
 * its size and its opacity follow.
 */
import { useEffect } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from "react-native-reanimated";

interface RingProps {
  color: string;
  diameter: number;
  /** Milliseconds that a ring takes to spread. */
  speed: number;
  loop?: boolean;
  pulseStyle?: StyleProp<ViewStyle>;
}

interface Props extends RingProps {
  /** 1 keeps the rings away. */
  state: 0 | 1;
  numPulses: number;
  /** Milliseconds from one ring to the next. */
  duration: number;
  style?: StyleProp<ViewStyle>;
}

/** Rings that spread from a point and fade. */
export function PulseAnimation({ state, numPulses, duration, style, ...ring }: Props) {
  // The key holds `numPulses` and `loop`, so a change of either mounts new rings that start from 0
  // together.
  return (
    <View
      pointerEvents="none"
      style={[{ width: ring.diameter, alignItems: "center", justifyContent: "center" }, style]}
    >
      {state === 0 &&
        Array.from({ length: numPulses }, (_, index) => (
          <Ring key={`${numPulses} ${ring.loop} ${index}`} delay={index * duration} {...ring} />
        ))}
    </View>
  );
}

function Ring({ delay, color, diameter, speed, loop, pulseStyle }: RingProps & { delay: number }) {
  const progress = useSharedValue(0);

  // The delay lies outside the repeat, so it is waited for once and the rings keep their distance
  // in later rounds.
  useEffect(() => {
    const spread = withTiming(1, { duration: speed, easing: Easing.linear });
    progress.set(withDelay(delay, loop ? withRepeat(spread, -1) : spread));
  }, [progress, delay, speed, loop]);

  // A single ring fades from 0.25 to 0, and is gone at the end. A looping one fades only from 0.25
  // to 0.2. While a ring waits for its delay, its scale of 0 hides it.
  const spreading = useAnimatedStyle(() => ({
    opacity: 0.25 + ((loop ? 0.2 : 0) - 0.25) * progress.get(),
    transform: [{ scale: progress.get() }],
  }));

  return (
    <Animated.View
      style={[
        {
          position: "absolute",
          width: diameter,
          height: diameter,
          borderRadius: diameter / 2,
          backgroundColor: color,
        },
        pulseStyle,
        spreading,
      ]}
    />
  );
}
