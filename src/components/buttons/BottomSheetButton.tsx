import { Platform, Pressable, type StyleProp, type ViewStyle } from "react-native";
import { Pressable as GesturePressable, type PressableProps } from "react-native-gesture-handler";
import { withUniwind } from "uniwind";

type Props = Omit<PressableProps, "style"> & {
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  className?: string;
};

// On Android a sheet's own gestures keep touches from ordinary buttons.
const Touchable =
  Platform.OS === "android" ? GesturePressable : (Pressable as typeof GesturePressable);

/** A button that also works inside sheets and other views that are dragged. */
export const BottomSheetButton = withUniwind(
  ({ activeOpacity = 0.8, disabled, onPress, style, ...props }: Props) => (
    <Touchable
      accessibilityRole="button"
      accessibilityState={{ disabled: disabled ?? false }}
      {...props}
      disabled={disabled}
      onPress={disabled ? undefined : onPress}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  ),
);
