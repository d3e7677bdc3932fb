/*
 * Draws a round knob and slides it sideways through a shared value, so the movement needs no new
 * renders.
 */
import { useEffect } from "react";
import { View } from "react-native";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";

import { Icon } from "@/components/pictures/Icon";

/** The knob of `SwipeButton`, which swings until somebody takes it. */
export function ArrowMover({ animating = true }: { animating?: boolean }) {
  const shift = useSharedValue(0);

  useEffect(() => {
    // Setting a plain value also ends a running repeat.
    if (!animating) return shift.set(0);
    shift.set(5);
    // Swings between the 5 set above and -5, a second each way; -1 repeats without end and true
    // reverses.
    shift.set(withRepeat(withTiming(-5, { duration: 1000 }), -1, true));
  }, [animating, shift]);

  const style = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  return (
    <Animated.View style={style}>
      <View className="ml-[13px] size-[45px] items-center justify-center rounded-full bg-white">
        <Icon set="MaterialCommunityIcons" name="chevron-double-right" size={28} color="#000" />
      </View>
    </Animated.View>
  );
}
