import { type PropsWithChildren, useEffect, useEffectEvent } from "react";
import { Pressable, type StyleProp, type ViewStyle } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  SlideInUp,
  SlideOutUp,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** Milliseconds. A banner shown `FOREVER` stays until it is dismissed. */
export const DURATIONS = { FOREVER: 0, SHORT: 3000, NORMAL: 5000, LONG: 10_000 } as const;

export interface BannerProps {
  title: string;
  body: string;
  /** A newer banner lies over this one, and would let its texts through. */
  isCovered?: boolean;
  onPress?(): void;
  onDismiss?(): void;
}

interface Props extends Omit<BannerProps, "title" | "body"> {
  duration: number;
  /** The card. */
  style: StyleProp<ViewStyle>;
}

/** Slides in below the status bar, and goes when it is flung upwards or its time is over. */
export function NotificationBanner({
  duration,
  style,
  isCovered = false,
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
    .onUpdate(({ translationY }) => drag.set(Math.min(translationY, translationY / 8)))
    .onEnd(({ translationY, velocityY }) => {
      if (translationY < -40 || velocityY < -500) onDismiss?.();
      else drag.set(withTiming(0, { duration: 150 }));
    });

  return (
    <Animated.View
      entering={SlideInUp.duration(250)}
      exiting={SlideOutUp.duration(200)}
      aria-hidden={isCovered}
      pointerEvents={isCovered ? "none" : "box-none"}
      style={[place, { top: top + 10 }]}
    >
      <GestureDetector gesture={fling}>
        <Animated.View
          role="alert"
          aria-live="polite"
          style={[style, fading, { opacity: isCovered ? 0 : 1 }, dragged]}
        >
          <Pressable
            role={onPress && "button"}
            tabIndex={onPress ? 0 : -1}
            className="flex-row items-center gap-3 px-4 py-3"
            // In a browser the end of a drag is a press, too.
            onPress={() => drag.get() === 0 && onPress?.()}
          >
            {children}
          </Pressable>
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

/** Open sheets are drawn after the app, but lie below. */
const place = { position: "absolute", left: 0, right: 0, zIndex: 1, alignItems: "center" } as const;
const fading = { transitionProperty: "opacity", transitionDuration: 200 } as const;
