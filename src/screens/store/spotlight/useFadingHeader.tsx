/*
 * Fades a header's title and background in as the content scrolls. Both are given to the navigator
 * as elements that share one scroll value and one range, so they appear in step, and the opacity
 * follows the scroll without rendering the screen again.
 */
import { useNavigation } from "@react-navigation/native";
import { type ReactNode, useLayoutEffect } from "react";
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CircularBack } from "@/components/buttons/HeaderBack";
import { HeaderText } from "@/components/text/HeaderText";

interface Options {
  title: string;
  scrollY: SharedValue<number>;
  coverHeight: number;
}

/** The screen's transparent header gets its title and its background once the cover has passed. */
export function useFadingHeader({ title, scrollY, coverHeight }: Options) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  useLayoutEffect(() => {
    // With a cover of 300 and a top inset of 44 the fade runs from 206 to 300, so at an offset of
    // 253 the opacity is 0.5.
    const fade = { scrollY, from: coverHeight - (top + 50), to: coverHeight };
    navigation.setOptions({
      headerLeft: () => <CircularBack />,
      headerTitle: () => (
        <Fading {...fade}>
          <HeaderText>{title}</HeaderText>
        </Fading>
      ),
      headerBackground: () => <Fading {...fade} className="flex-1 bg-background" />,
    });
  }, [navigation, title, scrollY, coverHeight, top]);
}

interface FadingProps {
  scrollY: SharedValue<number>;
  from: number;
  to: number;
  className?: string;
  children?: ReactNode;
}

function Fading({ scrollY, from, to, ...props }: FadingProps) {
  // Clamping keeps the opacity between 0 and 1 when the list is pulled past its top or scrolled
  // far beyond the cover.
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [from, to], [0, 1], "clamp"),
  }));
  return <Animated.View {...props} style={fading} />;
}
