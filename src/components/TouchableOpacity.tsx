import {
  type AccessibilityRole,
  TouchableOpacity as NativeTouchable,
  type TouchableOpacityProps,
} from "react-native";

/** React Native's own loses its `role` on phones. */
export const TouchableOpacity = ({ role, ...props }: TouchableOpacityProps) => (
  <NativeTouchable
    activeOpacity={0.7}
    accessibilityRole={role as AccessibilityRole | undefined}
    {...props}
  />
);
