/*
 * Draws a pin with its shadow and a pulse, and lifts or lowers it when the owner calls
 * `toggleState`. The owner receives that handle through `onRef` once the component has mounted.
 * One call writes the state twice: to a shared value, which drives the pin and the shadow, and to
 * React state, which `PulseAnimation` takes as a prop.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from "react-native-reanimated";

import { BaseTheme } from "@/components/theme/BaseTheme";

import { PulseAnimation } from "./PulseAnimation";

/** 1 while the map is moved under the pin. */
export type PinState = 0 | 1;

export interface PinHandle {
  toggleState(state: PinState): void;
}

interface Props {
  /**
   * Side of the square box. The pin and its shadow keep their own sizes and are only placed by it.
   */
  size?: number;
  /** Called once, with what lifts the pin and sets it down. */
  onRef?(pin: PinHandle): void;
}

const { primary, white } = BaseTheme.colors;

/** The pin over the middle of a map. Its foot stands on the middle of its box. */
export function AnimatedMarker({ size = 40, onRef }: Props) {
  const [state, setState] = useState<PinState>(0);
  const lifted = useSharedValue<PinState>(0);
  // A negative y is up: the lifted pin springs to 5 above its place.
  const rise = useDerivedValue(() => withSpring(-5 * lifted.get(), { mass: 4, stiffness: 30 }));
  // Goes between 0 and 1. The pin and the shadow both read it, so they change in step.
  const shrink = useDerivedValue(() => withTiming(lifted.get()));

  // As an effect event it stays out of the dependencies, so a new `onRef` doesn't cause another
  // call.
  const start = useEffectEvent(() =>
    onRef?.({
      toggleState(next) {
        lifted.set(next);
        setState(next);
      },
    }),
  );
  useEffect(() => {
    start();
  }, []);

  // Lifted, the scales multiply: 0.7 of the width, and 0.7 × 1.1 = 0.77 of the height.
  const pin = useAnimatedStyle(() => ({
    transform: [
      { translateY: rise.get() },
      { scale: 1 - 0.3 * shrink.get() },
      { scaleY: 1 + 0.1 * shrink.get() },
    ],
  }));
  const shadow = useAnimatedStyle(() => {
    // An ellipse 12 wide and 6 high at rest, 8 by 4 when lifted. The margins are minus half of
    // each side, which keeps it centred while it shrinks.
    const height = 6 - 2 * shrink.get();
    return { width: height * 2, height, marginTop: -height / 2, marginLeft: -height };
  });

  return (
    <View pointerEvents="none" style={{ width: size, height: size }}>
      <PulseAnimation
        state={state}
        color={primary}
        numPulses={2}
        diameter={100}
        speed={2000}
        duration={1500}
        style={{ position: "absolute", left: size / 2 - 50, top: size / 2 }}
      />
      <Animated.View
        style={[
          { position: "absolute", left: "50%", top: "50%", borderRadius: 6 },
          { backgroundColor: "rgba(0, 0, 0, 0.5)" },
          shadow,
        ]}
      />
      <Animated.View
        style={[
          { position: "absolute", left: size / 2 - 13, bottom: size / 2, alignItems: "center" },
          { transformOrigin: "bottom" },
          pin,
        ]}
      >
        <View style={disc(26, primary)}>
          <View style={disc(14, white)} />
        </View>
        <View
          style={{
            width: 2,
            height: 22,
            borderRadius: 10,
            marginTop: -1,
            backgroundColor: primary,
          }}
        />
      </Animated.View>
    </View>
  );
}

/**
 * Half the side as radius makes a circle, and its child is centred: 14 inside 26 leaves a ring of
 * 6.
 */
const disc = (diameter: number, backgroundColor: string) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
  backgroundColor,
  alignItems: "center" as const,
  justifyContent: "center" as const,
});
