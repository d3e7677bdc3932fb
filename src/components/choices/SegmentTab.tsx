import type { ReactElement } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { FitText } from "../text/FitText";
import { TextProximaSoft } from "../text/TextProximaSoft";

export type SegmentLook = "pill" | "underline";

interface Props {
  /** A translation key, or a text that shows as it is. */
  label: string | ReactElement;
  isActive: boolean;
  look?: SegmentLook;
  fontSize?: number;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
  className?: string;
}

/** One of the tabs of `Segments`, for rows that lay them out in their own way. */
export function SegmentTab({
  label,
  isActive,
  look = "underline",
  fontSize = 14,
  onPress,
  style,
  className,
}: Props) {
  const translate = useTranslate();
  const isPill = look === "pill";
  const text = typeof label === "string" ? translate(label) : label;
  // A word that is too long for its tab would break in its middle.
  const isOneLine = isPill || (typeof text === "string" && !text.includes(" "));
  const textColor = isPill
    ? isActive && "text-brand-foreground"
    : isActive
      ? "text-primary"
      : "text-muted-foreground";
  const textLook = { fontSize, className: cn("text-center font-bold", textColor) };
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      aria-selected={isActive}
      className={cn(
        "items-center justify-center",
        isPill ? "rounded-full px-2" : "min-h-11 px-1",
        isPill && isActive && "bg-brand",
        className,
      )}
      style={style}
      hitSlop={{ top: 5, bottom: 5 }}
      onPress={() => !isActive && onPress()}
    >
      {isOneLine ? (
        <FitText {...textLook}>{text}</FitText>
      ) : (
        <TextProximaSoft numberOfLines={2} {...textLook}>
          {text}
        </TextProximaSoft>
      )}
      {!isPill && isActive && (
        <View className="absolute inset-x-0 bottom-0 h-[2.5px] rounded-full bg-brand" />
      )}
    </TouchableOpacity>
  );
}
