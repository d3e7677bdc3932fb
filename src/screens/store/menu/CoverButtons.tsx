import type { ComponentProps } from "react";
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";

import { IconButton } from "@/components/buttons/IconButton";

import { MenuButtons } from "./MenuButtons";

interface Props extends ComponentProps<typeof MenuButtons> {
  /** The cover's. */
  height: number;
  scrollY: SharedValue<number>;
  /** How fast they leave: 1 goes with the list. */
  speed: number;
  onBack(): void;
}

/** The way back and what can be done with the store, over the lower edge of its cover. */
export function CoverButtons({ height, scrollY, speed, onBack, ...buttons }: Props) {
  const place = useAnimatedStyle(() => ({
    transform: [{ translateY: -speed * Math.max(0, scrollY.get()) }],
  }));
  return (
    <Animated.View
      pointerEvents="box-none"
      className="absolute inset-x-2 flex-row justify-between"
      style={[{ top: height - 50 }, place]}
    >
      <IconButton set="Ionicons" icon="arrow-back" label="back" look="overlay" onPress={onBack} />
      <MenuButtons {...buttons} />
    </Animated.View>
  );
}
