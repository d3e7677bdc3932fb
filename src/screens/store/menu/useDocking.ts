import { useState } from "react";
import { type LayoutChangeEvent, useWindowDimensions } from "react-native";
import { useAnimatedStyle, useSharedValue } from "react-native-reanimated";

interface Options {
  /** The height of the picture on top of the page. */
  cover: number;
  /** The height of the bar that stays above everything, below which the menu docks. */
  bar: number;
}

/**
 * A menu that comes up with its page until it fills the screen, and stays there: its categories and
 * its header dock below the bar, while its items go on.
 */
export function useDocking({ cover, bar }: Options) {
  const { width, height } = useWindowDimensions();
  const scrollY = useSharedValue(0);
  /** The height of what stands between the picture and the menu, once it is known. */
  const [between, setBetween] = useState(0);
  const top = cover + between;
  const offset = Math.max(0, top - bar);

  const header = useAnimatedStyle(() => {
    const isDocked = offset > 0 && scrollY.get() >= offset;
    // What can't be seen takes no taps.
    return { opacity: isDocked ? 1 : 0, transform: [{ translateX: isDocked ? 0 : width }] };
  });

  return {
    scrollY,
    /** Where the menu begins on the page. */
    top,
    /** How far the page has scrolled when the menu docks. */
    offset,
    isReady: between > 0,
    onLayoutBetween: ({ nativeEvent }: LayoutChangeEvent) => setBetween(nativeEvent.layout.height),
    /** Of the page: a short category would undock the menu under the finger that chose it. */
    minHeight: offset + height,
    /** Of the header that takes over from the one among the items. */
    header,
  };
}
