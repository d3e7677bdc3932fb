import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";

import { IconButton } from "@/components/buttons/IconButton";

interface Props {
  scrollY: SharedValue<number>;
  /** How far it can scroll before it reaches the cross. Without it, it stands beside the cross. */
  way?: number;
  onPress(): void;
}

/** At the lower right of an item's picture. It fades before it comes below the cross. */
export function ShareButton({ scrollY, way, onPress }: Props) {
  const fading = useAnimatedStyle(() => {
    const opacity = way === undefined ? 1 : Math.max(0, Math.min(1, (way - scrollY.get()) / 40));
    return { opacity, pointerEvents: opacity ? "auto" : "none" };
  });
  return (
    <Animated.View
      className={way === undefined ? "absolute right-17 bottom-3" : "absolute right-3 bottom-3"}
      style={fading}
    >
      <IconButton
        set="Ionicons"
        icon="share-social-outline"
        label="share"
        look="overlay"
        onPress={onPress}
      />
    </Animated.View>
  );
}
