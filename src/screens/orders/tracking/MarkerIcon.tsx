import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

interface Props {
  icon: ReactNode;
  circleStyle?: StyleProp<ViewStyle>;
}

/** The pin under a store and a customer. It is white on every map. */
export const MarkerIcon = ({ icon, circleStyle }: Props) => (
  <View className="items-center">
    <View
      className="size-[30px] items-center justify-center rounded-full border border-black/15 bg-white"
      style={circleStyle}
    >
      {icon}
    </View>
    <View className="h-2.5 w-0.5 bg-black" />
  </View>
);
