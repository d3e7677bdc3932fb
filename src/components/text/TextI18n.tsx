import { use } from "react";
import { Text, type TextProps, type TextStyle } from "react-native";

import { cn } from "@/core/cn";
import { translateSync, type TranslationOptions } from "@/core/i18n/I18n";
import type { Code } from "@/core/i18n/TranslationTable";
import { useLocale } from "@/core/i18n/useLocale";

import { TextColor } from "./TextColor";

type Props<Key extends string> = Omit<TextProps, "children"> &
  TranslationOptions & {
    code: Code<Key>;
    /** Shown when the translation is empty. */
    fallback?: string;
    textTransform?: TextStyle["textTransform"] | null;
  };

/** A translated text for the inside of another, or for a place that may stay empty. */
export function TextI18n<Key extends string>({
  code,
  params,
  locale,
  fallback,
  textTransform,
  className,
  style,
  ...props
}: Props<Key>) {
  const { locale: appLocale } = useLocale();
  const text = translateSync(code, { params, locale: locale ?? appLocale });
  return (
    <Text
      {...props}
      className={cn(use(TextColor), className)}
      style={textTransform ? [style, { textTransform }] : style}
    >
      {text || fallback}
    </Text>
  );
}
