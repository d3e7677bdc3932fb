/*
 * Draws a round cart button at the right of its parent, with the quantity in a badge on its
 * corner. It holds no state and reads no cart: the quantity, the height and what a press does all
 * come from the caller.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /**
   * Shown as it comes, without a limit or a check for 0, so a caller that wants no bubble for an
   * empty cart has to leave it out.
   */
  quantity: number;
  /** How far it floats above the screen's lower edge. */
  bottom?: number;
  onPress(): void;
}

/** Floats above a screen, and leads back to where the cart was filled. */
export function CartBubble({ quantity, bottom = 20, onPress }: Props) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("view_cart")}
      hitSlop={{ top: 20, right: 10, bottom: 20, left: 20 }}
      className="absolute right-5 size-[50px] items-center justify-center rounded-full bg-brand"
      style={[StyleHelper.shadow(3, 0.3), { bottom }]}
      onPress={onPress}
    >
      <Icon set="Ionicons" name="cart" size={24} className="text-white" />
      <View className="absolute -top-1 -right-1 min-w-[22px] items-center rounded-full bg-destructive px-1">
        <TextProximaSoft fontSize={14} className="font-bold text-white">
          {quantity}
        </TextProximaSoft>
      </View>
    </TouchableOpacity>
  );
}
