/*
 * Turns a drag to the right into a confirmed action. The shared value drag holds the knob's offset
 * and also drives the fading of both texts, so they follow the finger without a React render. The
 * state isOpen decides where the knob rests: the gesture or the accessibility action sets it, and
 * the end of loading clears it. While it is set, neither of the two can fire again.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { ArrowMover } from "./ArrowMover";

interface Props {
  /** Translation keys or texts, both. */
  title?: string;
  releaseMessage?: string;
  /** The bar goes back to its start when this ends. */
  loading?: boolean;
  /**
   * The outer width, margins included. Without it the content width is used.
   */
  width?: number;
  onSwipeCompleted(): void;
}

const margin = 15;
/**
 * Width of the knob, taken off the bar's width to get how far it can travel.
 */
const knob = 71;

/** Confirms what can't be undone: the knob has to be dragged over most of the bar. */
export function SwipeButton({
  title = "order_collected",
  releaseMessage = "Release to complete",
  loading = false,
  width,
  onSwipeCompleted,
}: Props) {
  const translate = useTranslate();
  const contentWidth = useContentWidth();
  const { bottom } = useSafeAreaInsets();
  // With 390 available, the bar is 360 wide and the knob can travel 289.
  const barWidth = (width ?? contentWidth) - 2 * margin;
  const end = barWidth - knob;
  const drag = useSharedValue(0);
  const [isHeld, setIsHeld] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  // The previous value of loading, kept so that a render can notice the change. Setting state
  // during render makes React render again at once, before the old state is painted.
  const [wasLoading, setWasLoading] = useState(loading);
  if (loading !== wasLoading) {
    setWasLoading(loading);
    // Only the step from true to false closes the bar. A caller whose action never raises loading
    // leaves it open.
    if (!loading) setIsOpen(false);
  }

  useEffect(() => {
    // Runs for a new width too, so an open knob moves along to the new end.
    drag.set(withTiming(isOpen ? end : 0, { duration: 200 }));
  }, [isOpen, end, drag]);

  // Shared by the swipe and the accessibility action, so both lead to the same state and the same
  // call.
  const open = () => {
    setIsOpen(true);
    onSwipeCompleted();
  };

  // The callbacks set React state and call the caller's function, so they have to run on the JS
  // thread. Movement within 8 points sideways doesn't start the drag.
  const pan = Gesture.Pan()
    .runOnJS(true)
    .enabled(!isOpen)
    .activeOffsetX([-8, 8])
    .onStart(() => setIsHeld(true))
    .onUpdate(({ translationX }) => drag.set(Math.max(0, Math.min(translationX, end))))
    .onEnd(({ translationX }) => {
      // Measured against the whole bar, not the travel: on a bar of 360, more than 216 confirms.
      // Anything less, or a drag to the left, slides back to the start.
      if (translationX > barWidth * 0.6) open();
      else drag.set(withTiming(0, { duration: 200 }));
    })
    .onFinalize(() => setIsHeld(false));

  const knobStyle = useAnimatedStyle(() => ({ transform: [{ translateX: drag.get() }] }));
  // The title is gone after a quarter of the bar, at 90 of 360. The clamp keeps it at zero beyond
  // that.
  const titleStyle = useAnimatedStyle(() => ({
    opacity: interpolate(drag.get(), [0, barWidth / 4], [1, 0], "clamp"),
  }));

  return (
    <GestureDetector gesture={pan}>
      <View
        accessible
        role="button"
        aria-label={translate(title)}
        aria-busy={loading}
        accessibilityActions={[{ name: "activate" }]}
        onAccessibilityAction={isOpen ? undefined : open}
        className="h-[59px] justify-center overflow-hidden rounded-full bg-brand"
        style={{ width: barWidth, marginHorizontal: margin, marginBottom: bottom || margin }}
      >
        <Animated.View className="absolute inset-x-0 items-center" style={titleStyle}>
          <Label text={translate(title)} />
        </Animated.View>
        <View
          className="absolute inset-y-0 left-0 items-center justify-center"
          style={{ width: end }}
        >
          {loading ? (
            <Spinner className="text-[#fafafa]" />
          ) : (
            <ReleaseMessage text={translate(releaseMessage)} drag={drag} end={end} />
          )}
        </View>
        <Animated.View style={[{ width: knob }, knobStyle]}>
          <ArrowMover animating={!isHeld && !isOpen} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const Label = ({ text }: { text: string }) => (
  <TextProximaSoft
    fontSize={21}
    numberOfLines={1}
    adjustsFontSizeToFit
    className="font-bold text-[#fafafa]"
  >
    {text}
  </TextProximaSoft>
);

function ReleaseMessage({
  text,
  drag,
  end,
}: {
  text: string;
  drag: SharedValue<number>;
  end: number;
}) {
  // Comes in as the title goes: with a travel of 289, opacity is 0.3 at about 58, 0.9 at about 260
  // and 1 at the end.
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(drag.get(), [0, end * 0.2, end * 0.9, end], [0, 0.3, 0.9, 1]),
  }));
  return (
    <Animated.View style={style}>
      <Label text={text} />
    </Animated.View>
  );
}
