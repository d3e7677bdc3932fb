/*
 * Draws a round back button with a shadow and hands the press to `onPress`; it doesn't navigate by
 * itself. The icon has no text beside it, so the translated label tells screen readers what it
 * does.
 */
import { View } from "react-native";

import { HeaderBackIcon } from "@/components/buttons/HeaderBackIcon";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  onPress?(): void;
  disabled?: boolean;
  /**
   * For the button itself, such as its place over the map; `iconClassName` goes to the arrow.
   */
  className?: string;
  iconClassName?: string;
}

/** The way back from a map that fills the screen. */
export function CircleBackButton({ onPress, disabled, className, iconClassName }: Props) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("back")}
      disabled={disabled}
      onPress={onPress}
      hitSlop={4}
      className={cn("self-start rounded-[25px] bg-background", className)}
      style={StyleHelper.shadow(5)}
    >
      <View className="size-9 items-center justify-center">
        <HeaderBackIcon hasArrow className={iconClassName} style={{ paddingLeft: 0 }} />
      </View>
    </TouchableOpacity>
  );
}
