import { View, type ViewStyle } from "react-native";

/** A thin line. Every prop is a style property of it. */
export const Divider = (style: ViewStyle) => (
  <View className="h-px w-full rounded-[1px] bg-border" style={style} />
);
