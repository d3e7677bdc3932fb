import type { PropsWithChildren } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector, PointerType } from "react-native-gesture-handler";

type Props = PropsWithChildren<{
  /** 1 to what comes next, -1 to what was before. */
  onSwipe(step: 1 | -1): void;
}>;

/** How far a finger goes sideways until it means it. */
const enough = 60;

/** Lets a finger turn to the next page of several, beside the buttons that name them. */
export function SwipeArea({ onSwipe, children }: Props) {
  const pan = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-20, 20])
    .failOffsetY([-15, 15])
    .onEnd(({ translationX, pointerType }) => {
      // A mouse that lets go also presses what is below it.
      if (pointerType === PointerType.MOUSE || Math.abs(translationX) < enough) return;
      onSwipe(translationX < 0 ? 1 : -1);
    });
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View className="flex-1">{children}</View>
    </GestureDetector>
  );
}
