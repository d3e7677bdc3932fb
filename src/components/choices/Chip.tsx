import type { ReactElement } from "react";
import { type Role, type StyleProp, View, type ViewStyle } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Pictogram, type PictogramSource } from "../pictures/Pictogram";
import { TextColor } from "../text/TextColor";
import { TextProximaSoft } from "../text/TextProximaSoft";

interface ChipProps {
  /** A translation key, or a text that shows as it is. */
  label?: string | ReactElement;
  icon?: PictogramSource;
  /** A chip that is neither on nor off is a button. */
  isSelected?: boolean;
  /** While it is chosen. */
  tone?: keyof typeof tones;
  role?: Role;
  onPress?(): void;
  /** Of the pill. */
  style?: StyleProp<ViewStyle>;
  className?: string;
  /** Of the label. */
  color?: string;
  labelClassName?: string;
}

const tones = {
  brand: { box: "border-brand bg-brand", label: "text-brand-foreground" },
  primary: { box: "border-primary bg-primary", label: "text-primary-foreground" },
};

/** A pill that filters a list or is one of several choices. */
export function Chip({
  label,
  icon,
  isSelected,
  tone = "brand",
  role,
  onPress,
  style,
  className,
  color,
  labelClassName,
}: ChipProps) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role={role ?? (isSelected === undefined ? "button" : "checkbox")}
      aria-checked={isSelected}
      className="min-h-11 justify-center"
      onPress={onPress}
    >
      <View
        className={cn(
          "h-10 flex-row items-center justify-center gap-2 rounded-full border border-border px-4",
          isSelected && tones[tone].box,
          className,
        )}
        style={style}
      >
        <TextColor value={isSelected ? tones[tone].label : "text-muted-foreground"}>
          {icon && <Pictogram source={icon} size={16} />}
          {label && (
            <TextProximaSoft numberOfLines={1} color={color} className={labelClassName}>
              {typeof label === "string" ? translate(label) : label}
            </TextProximaSoft>
          )}
        </TextColor>
      </View>
    </TouchableOpacity>
  );
}
