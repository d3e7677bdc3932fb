/*
 * Draws a coloured, pressable tile with a translated title at the top and a caller-supplied
 * picture pinned to the bottom right.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  /**
   * Passed on as a translation code and not as finished text, so a tile with another title needs
   * its key added to this union.
   */
  title: "redeem_history" | "how_to_get_tix_point";
  /** Of the tile. */
  color: string;
  bottomIcon: ReactElement;
  onPress(): void;
}

/** A big tile, with its picture in the corner. */
export const ItemMain = ({ title, color, bottomIcon, onPress }: Props) => (
  <TouchableOpacity
    role="button"
    className="h-40 flex-1 overflow-hidden rounded-lg p-2.5"
    style={{ backgroundColor: color }}
    onPress={onPress}
  >
    <TextProximaSoft code={title} fontSize={20} className="pr-4 font-bold text-black" />
    <View className="absolute bottom-2 right-2">{bottomIcon}</View>
  </TouchableOpacity>
);
