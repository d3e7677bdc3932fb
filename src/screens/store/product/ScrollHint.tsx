/*
 * Draws a small pill that tells the person to scroll for more, and fades it as the page moves. The
 * offset is written by the screen's scroll handler.
 */
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";

import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** More choices stand below. It fades over the first 50 points of scrolling. */
export function ScrollHint({ scrollY }: { scrollY: SharedValue<number> }) {
  const fading = useAnimatedStyle(() => {
    // Pulling the page beyond its top gives a negative offset, which would push the opacity above
    // 1. At 25 the opacity is 0.75.
    const offset = Math.max(0, scrollY.get());
    return { opacity: offset > 50 ? 0 : 1 - offset / 100 };
  });
  return (
    <Animated.View
      className="flex-row items-center gap-1 rounded-full bg-warning px-2 py-0.5"
      style={fading}
    >
      <TextProximaSoft fontSize={11} code="scroll_for_options" className="text-black" />
      <Icon set="Ionicons" name="arrow-down" size={11} className="text-black" />
    </Animated.View>
  );
}
