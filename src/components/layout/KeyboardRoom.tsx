import type { PropsWithChildren } from "react";
import { KeyboardAvoidingView, Platform } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";

/**
 * Android draws the keyboard over pages that reach to the screen's edge, as all do: in here they end
 * above it. On iPhones each footer rises by itself.
 */
export const KeyboardRoom = ({ children }: PropsWithChildren) =>
  Platform.OS === "android" ? (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      {/* Above the keyboard there is no system bar to keep clear of. */}
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </KeyboardAvoidingView>
  ) : (
    children
  );
