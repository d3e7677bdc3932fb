import { type PropsWithChildren, useEffect, useEffectEvent } from "react";
import { Pressable, type StyleProp, type ViewStyle } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  SlideInUp,
  SlideOutUp,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** Milliseconds. A banner shown `FOREVER` stays until it is dismissed. */
export const DURATIONS = { FOREVER: 0, SHORT: 3000, NORMAL: 5000, LONG: 10_000 } as const;

export interface BannerProps {
  title: string;
  body: string;
  onPress?(): void;
  onDismiss?(): void;
}

interface Props extends Pick<BannerProps, "onPress" | "onDismiss"> {
  duration: number;
  /** The card. */
  style: StyleProp<ViewStyle>;
}

/** Slides in below the status bar, and goes when it is flung upwards or its time is over. */
export function NotificationBanner({
  duration,
  style,
  onPress,
  onDismiss,
  children,
}: PropsWithChildren<Props>) {
  const { top } = useSafeAreaInsets();
  const drag = useSharedValue(0);
  const dragged = useAnimatedStyle(() => ({ transform: [{ translateY: drag.get() }] }));
  const dismiss = useEffectEvent(() => onDismiss?.());

  useEffect(() => {
    if (!duration) return;
    const timer = setTimeout(() => dismiss(), duration);
    return () => clearTimeout(timer);
  }, [duration]);

  const fling = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetY([-8, 8])
    .onUpdate(({ translationY }) => drag.set(Math.min(0, translationY)))
    .onEnd(({ translationY, velocityY }) => {
      if (translationY < -40 || velocityY < -500) onDismiss?.();
      else drag.set(withSpring(0));
    });

  return (
    <Animated.View
      entering={SlideInUp.duration(250)}
      exiting={SlideOutUp.duration(200)}
      pointerEvents="box-none"
      style={{ position: "absolute", insetInline: 0, top: top + 10, alignItems: "center" }}
    >
      <GestureDetector gesture={fling}>
        <Animated.View role="alert" aria-live="polite" style={[style, dragged]}>
          <Pressable
            role={onPress && "button"}
            focusable={!!onPress}
            className="flex-row items-center gap-3 px-4 py-3"
            onPress={onPress}
          >
            {children}
          </Pressable>
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}
