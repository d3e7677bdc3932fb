/*
 * Picks the touchable that suits the place: BottomSheetButton inside a sheet on Android, React
 * Native's own elsewhere. Both get the role as `accessibilityRole`. SheetTouchable also turns the
 * aria props into an accessibility state, and passes on just the props it lists.
 */
import { useBottomSheetInternal } from "@gorhom/bottom-sheet";
import {
  type AccessibilityRole,
  Platform,
  TouchableOpacity as NativeTouchable,
  type TouchableOpacityProps,
} from "react-native";

import { BottomSheetButton } from "./BottomSheetButton";

/** React Native's own loses its `role` on phones, and its presses in Android's sheets. */
export function TouchableOpacity({ role, ...props }: TouchableOpacityProps) {
  // With `true` the hook returns null outside a sheet, where it would otherwise throw.
  const isInSheet = useBottomSheetInternal(true) !== null;
  const Touchable = isInSheet && Platform.OS === "android" ? SheetTouchable : NativeTouchable;
  // The defaults come before the spread, so a caller's `activeOpacity` wins over 0.7.
  return (
    <Touchable
      activeOpacity={0.7}
      accessibilityRole={role as AccessibilityRole | undefined}
      {...props}
    />
  );
}

/** Names its state in the way that a gesture's button knows. */
const SheetTouchable = ({
  "aria-label": label,
  "aria-busy": busy,
  "aria-checked": checked,
  "aria-selected": selected,
  accessibilityRole,
  activeOpacity,
  disabled,
  hitSlop,
  className,
  style,
  children,
  onPress,
}: TouchableOpacityProps) => (
  <BottomSheetButton
    accessibilityLabel={label}
    accessibilityRole={accessibilityRole}
    accessibilityState={{ busy, checked, selected, disabled: !!disabled }}
    activeOpacity={activeOpacity}
    disabled={!!disabled}
    hitSlop={hitSlop}
    className={className}
    style={style}
    onPress={onPress as (() => void) | undefined}
  >
    {children}
  </BottomSheetButton>
);
