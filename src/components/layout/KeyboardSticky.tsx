/*
 * Keeps a footer above the keyboard by growing an empty animated view beneath its children. The
 * keyboard's events set a shared value, which drives the spacer's height, and a state, which
 * chooses the bottom padding. Both events are the "will" kind, which iOS sends and Android does
 * not, so elsewhere the spacer stays at 0.
 */
import { type PropsWithChildren, useEffect, useState } from "react";
import { Keyboard, type StyleProp, View, type ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

type Props = PropsWithChildren<{
  style?: StyleProp<ViewStyle>;
  className?: string;
  /** The footer stays where it is. */
  disabled?: boolean;
}>;

/** A footer that rises with an iPhone's keyboard. On Android `KeyboardRoom` lifts the whole page. */
export function KeyboardSticky({ children, disabled, className, style }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [keyboardIsUp, setKeyboardIsUp] = useState(false);
  const height = useSharedValue(0);
  const spacer = useAnimatedStyle(() => ({ height: height.get() }));

  useEffect(() => {
    const moveTo = (target: number) => height.set(withTiming(target, { duration: 200 }));
    const subscriptions = [
      Keyboard.addListener("keyboardWillShow", ({ endCoordinates }) => {
        moveTo(disabled ? 0 : endCoordinates.height);
        setKeyboardIsUp(true);
      }),
      Keyboard.addListener("keyboardWillHide", () => {
        moveTo(0);
        setKeyboardIsUp(false);
      }),
    ];
    // Runs on unmount and whenever `disabled` changes, so that no listener with the old value
    // stays behind.
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [disabled, height]);

  // With an inset of 34 the padding is 34, and 10 once the keyboard covers that edge; an inset of
  // 0 gives 10 as well.
  return (
    <View
      className={className}
      style={[style, { paddingTop: 0, paddingBottom: keyboardIsUp ? 10 : bottom || 10 }]}
    >
      {children}
      <Animated.View style={spacer} />
    </View>
  );
}
