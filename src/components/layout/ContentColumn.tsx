import type { PropsWithChildren } from "react";
import { View } from "react-native";

import { useContentWidth } from "./useContentWidth";

/** A whole screen's content, which stays a column in a wide window. */
export const ContentColumn = ({ children }: PropsWithChildren) => (
  <View className="flex-1 items-center bg-background">
    {/* The keyboard's focus would scroll what is only hidden, and take the whole screen along. */}
    <View className="flex-1 overflow-hidden web:overflow-clip" style={{ width: useContentWidth() }}>
      {children}
    </View>
  </View>
);
