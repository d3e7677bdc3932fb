import type { ReactElement } from "react";
import { View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TextProximaSoft } from "./TextProximaSoft";

interface Props {
  /** A translation key, or a text that shows as it is. */
  text: string | ReactElement;
  tone?: TagTone;
  /** Places it. */
  className?: string;
}

const tones = {
  plain: { box: "bg-accent", text: "text-accent-foreground" },
  brand: { box: "bg-brand", text: "text-brand-foreground" },
  info: { box: "bg-info", text: "text-info-foreground" },
  success: { box: "bg-success", text: "text-success-foreground" },
  warning: { box: "bg-warning", text: "text-black" },
  danger: { box: "bg-destructive", text: "text-destructive-foreground" },
};
export type TagTone = keyof typeof tones;

/** A word or two about the state or kind of something. What is pressed is a `Chip`. */
export function Tag({ text, tone = "plain", className }: Props) {
  const translate = useTranslate();
  return (
    <View className={cn("self-start rounded-full px-2.5 py-1", tones[tone].box, className)}>
      <TextProximaSoft fontSize="small" className={cn("font-bold", tones[tone].text)}>
        {typeof text === "string" ? translate(text) : text}
      </TextProximaSoft>
    </View>
  );
}
