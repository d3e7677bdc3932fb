import type { PropsWithChildren } from "react";
import { Platform, View } from "react-native";
import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context";

/**
 * Android's navigation bar lies over the app, and its buttons over whatever stands there: the content
 * ends above it. An iPhone has only a thin line there, under which lists may pass.
 */
export function SystemBarRoom({ children }: PropsWithChildren) {
  const insets = useSafeAreaInsets();
  if (Platform.OS === "ios") return children;
  return (
    <View className="flex-1" style={{ marginBottom: insets.bottom }} pointerEvents="box-none">
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}
