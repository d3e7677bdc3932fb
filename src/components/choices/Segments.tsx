import { type StyleProp, View, type ViewStyle } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { Option } from "./Chips";
import { type SegmentLook, SegmentTab } from "./SegmentTab";

interface Props<Value extends string | number> {
  options: readonly Option<Value>[];
  value: NoInfer<Value>;
  /** Not called for the segment that is chosen already. */
  onChange(value: NoInfer<Value>): void;
  look?: SegmentLook;
  fontSize?: number;
  /** What is switched here, for people who listen: a translation key or a text. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  className?: string;
}

/** A switch between a few views that share the width. */
export function Segments<Value extends string | number>({
  options,
  value,
  onChange,
  look = "pill",
  fontSize,
  label,
  style,
  className,
}: Props<Value>) {
  const translate = useTranslate();
  return (
    <View
      role="tablist"
      aria-label={label && translate(label)}
      className={cn(
        "flex-row",
        look === "pill" ? "h-12 rounded-full bg-card p-0.5" : "border-b border-border",
        className,
      )}
      style={style}
    >
      {options.map((option) => (
        <SegmentTab
          key={option.value}
          label={option.label}
          look={look}
          fontSize={fontSize}
          isActive={option.value === value}
          className="flex-1"
          onPress={() => onChange(option.value)}
        />
      ))}
    </View>
  );
}
