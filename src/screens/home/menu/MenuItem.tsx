import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";

interface Props {
  icon: ReactNode;
  /** What the icon stands for, for people who listen. */
  label?: string;
  disabled?: boolean;
  onPress(): void;
  /** The cell's place and size. */
  style?: StyleProp<ViewStyle>;
}

/** A cell of the service menu's grid. */
export const MenuItem = ({ icon, label, disabled, onPress, style }: Props) => (
  <View className="items-center justify-center rounded-lg bg-border" style={style}>
    <TouchableOpacity role="button" aria-label={label} disabled={disabled} onPress={onPress}>
      {icon}
    </TouchableOpacity>
  </View>
);
