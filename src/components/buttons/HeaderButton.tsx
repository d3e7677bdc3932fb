import type { ReactElement } from "react";
import type { StyleProp, ViewStyle } from "react-native";

import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Icon, type IconName } from "../pictures/Icon";
import { TextI18n } from "../text/TextI18n";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { TouchableOpacity } from "./TouchableOpacity";

interface Props<Key extends string> {
  icon?: IconName<"Ionicons">;
  /** In place of the icon. */
  otherIcon?: ReactElement;
  /** A translation key, or a text that is ready. */
  label?: Code<Key> | ReactElement;
  /** Puts the label beside the icon, not below it. */
  isRow?: boolean;
  /** Leaves the label to people who listen. */
  isIconOnly?: boolean;
  fontSize?: number;
  iconSize?: number;
  disabled?: boolean;
  onPress?(): void;
  style?: StyleProp<ViewStyle>;
}

/** A way on, as an icon with a word. */
export const HeaderButton = <Key extends string>({
  icon,
  otherIcon,
  label,
  isRow = false,
  isIconOnly = false,
  fontSize = 12,
  iconSize = 20,
  disabled = false,
  onPress,
  style,
}: Props<Key>) => {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="button"
      aria-label={typeof label === "string" ? translate(label as string) : undefined}
      disabled={disabled}
      className="items-center justify-center gap-1.5"
      style={[isRow && { flexDirection: "row" }, disabled && { opacity: 0.3 }, style]}
      onPress={onPress}
    >
      {otherIcon ?? (icon && <Icon set="Ionicons" name={icon} size={iconSize} />)}
      {isIconOnly ? null : typeof label === "string" ? (
        <TextProximaSoft fontSize={fontSize} allowFontScaling>
          <TextI18n code={label as string} textTransform="capitalize" />
        </TextProximaSoft>
      ) : (
        label
      )}
    </TouchableOpacity>
  );
};
