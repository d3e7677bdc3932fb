import type { Locale } from "@/core/AppConstants";

import { useLocale } from "./useLocale";

/** The texts that a screen brings along, by their ids, in the app's language. */
export function useTranslations<Id extends string>({
  locales,
}: {
  locales: Record<Id, Record<Locale, string>>;
}) {
  const locale = useLocale().locale || "en";
  const texts = Object.entries<Record<Locale, string>>(locales);
  return Object.fromEntries(texts.map(([id, text]) => [id, text[locale]])) as Record<Id, string>;
}
