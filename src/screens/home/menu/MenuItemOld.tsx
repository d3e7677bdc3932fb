/*
 * Draws a pressable cell with an icon above a label of up to three lines, which is also the
 * button's spoken name. The caller supplies the icon and any fading.
 */
import type { ReactNode } from "react";
import { Platform, type StyleProp, type TextStyle, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  icon: ReactNode;
  label?: string;
  /**
   * Comes after the cell's own margin in the style list, so a margin given here would win.
   */
  labelStyles?: StyleProp<TextStyle>;
  disabled?: boolean;
  onPress(): void;
}

/**
 * On an iPad the label grows from 12 to 24 and its vertical margin from 5 to 20.
 */
const isPad = Platform.OS === "ios" && Platform.isPad;

/** A service in the rows of the menu: four fit beside each other. */
export const MenuItemOld = ({ icon, label, labelStyles, disabled, onPress }: Props) => (
  <View className="w-1/4 px-[3.5px]">
    <TouchableOpacity
      role="button"
      aria-label={label}
      disabled={disabled}
      className="mt-2.5 items-center rounded-[10px]"
      onPress={onPress}
    >
      <View className="min-h-10 justify-center">{icon}</View>
      <TextProximaSoft
        fontSize={isPad ? 24 : 12}
        fontWeight="600"
        textAlign="center"
        numberOfLines={3}
        className="text-muted-foreground"
        style={[{ marginVertical: isPad ? 20 : 5 }, labelStyles]}
      >
        {label}
      </TextProximaSoft>
    </TouchableOpacity>
  </View>
);
