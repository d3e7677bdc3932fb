/*
 * Draws one pressable line with an optional icon, a label and a mark that shows whether it is
 * chosen. The row never changes its own state: it reports the press, and the parent decides what
 * checked becomes.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /** A radio is one of several, a checkbox stands for itself. */
  role: "radio" | "checkbox";
  /** A translation key or a text. */
  label: string;
  /**
   * A 30 px column is set aside only when an icon is given, so a row without one starts its label
   * further left.
   */
  icon?: ReactElement;
  checked: boolean;
  onPress(): void;
}

/**
 * Indexed by role and then by state: a checked radio gives "radio-button-on", an unchecked
 * checkbox "square-outline". The const assertion keeps the names as literals for the icon's typed
 * name.
 */
const marks = {
  radio: { on: "radio-button-on", off: "radio-button-off" },
  checkbox: { on: "checkbox-outline", off: "square-outline" },
} as const;

/** A choice of the filter sheet. */
export function OptionRow({ role, label, icon, checked, onPress }: Props) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role={role}
      aria-checked={checked}
      className="min-h-11 flex-row items-center gap-2"
      onPress={onPress}
    >
      {icon && <View className="w-[30px] items-center">{icon}</View>}
      <TextProximaSoft fontSize={16} className={cn("flex-1 py-1", checked && "font-bold")}>
        {translate(label)}
      </TextProximaSoft>
      <Icon
        set="Ionicons"
        name={marks[role][checked ? "on" : "off"]}
        size={23}
        className={checked ? "text-brand" : "text-muted-foreground/50"}
      />
    </TouchableOpacity>
  );
}
