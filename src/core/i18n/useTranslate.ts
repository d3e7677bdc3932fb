import { translateSync, type TranslationOptions } from "./I18n";
import type { Code } from "./TranslationTable";
import { useLocale } from "./useLocale";

/**
 * `translateSync` for components. Called by itself there, it keeps its first answer: React Compiler
 * can't see that the language has changed.
 */
export function useTranslate() {
  const { locale } = useLocale();
  return <Key extends string>(key: Code<Key>, params?: TranslationOptions["params"]) =>
    translateSync(key, { params, locale });
}
