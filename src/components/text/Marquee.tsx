import { type PropsWithChildren, useState } from "react";
import { View } from "react-native";
import Animated from "react-native-reanimated";

interface Props {
  /** Milliseconds for one pass; by default it moves at a pace that people can read at. */
  duration?: number;
  /** Between the end of the content and its next start. */
  gap?: number;
}

const pixelsPerSecond = 45;

/** One line that passes by without end. Where there is room for all of it, it stands still. */
export function Marquee({ duration, gap = 50, children }: PropsWithChildren<Props>) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const isMoving = length > room;
  const pass = length + gap;
  const moving = {
    animationName: {
      from: { transform: [{ translateX: 0 }] },
      to: { transform: [{ translateX: -pass }] },
    },
    animationDuration: duration || (pass / pixelsPerSecond) * 1000,
    animationTimingFunction: "linear",
    animationIterationCount: "infinite",
  } as const;

  return (
    <View
      className="flex-1 overflow-hidden"
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
    >
      {/* Wide enough that no line breaks. */}
      <Animated.View className="w-[10000px] flex-row" style={[{ gap }, isMoving && moving]}>
        <View onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}>{children}</View>
        {isMoving && <View aria-hidden>{children}</View>}
      </Animated.View>
    </View>
  );
}
