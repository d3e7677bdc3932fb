import { Text, type TextProps, type TextStyle } from "react-native";

import { translateSync, type TranslationOptions } from "@/core/i18n/I18n";
import type { Code } from "@/core/i18n/TranslationTable";
import { useLocale } from "@/core/i18n/useLocale";

type Props<Key extends string> = Omit<TextProps, "children"> &
  TranslationOptions & {
    code: Code<Key>;
    /** Shown when the translation is empty. */
    fallback?: string;
    textTransform?: TextStyle["textTransform"] | null;
  };

/** A translated text. Inside another text it looks like that; alone it needs a colour. */
export function TextI18n<Key extends string>({
  code,
  params,
  locale,
  fallback,
  textTransform,
  style,
  ...props
}: Props<Key>) {
  const { locale: appLocale } = useLocale();
  const text = translateSync(code, { params, locale: locale ?? appLocale });
  return (
    <Text {...props} style={textTransform ? [style, { textTransform }] : style}>
      {text || fallback}
    </Text>
  );
}
