import { type Locale, Languages } from "@/core/AppConstants";

import { en, type Texts } from "./locales/en";

type File = () => Promise<Texts>;

const files: Record<Exclude<Locale, "en">, File> & { en?: File } = {
  fr: async () => (await import("./locales/fr")).fr,
  id: async () => (await import("./locales/id")).id,
  ja: async () => (await import("./locales/ja")).ja,
  km: async () => (await import("./locales/km")).km,
  ko: async () => (await import("./locales/ko")).ko,
  th: async () => (await import("./locales/th")).th,
  vi: async () => (await import("./locales/vi")).vi,
  zh: async () => (await import("./locales/zh")).zh,
};

/** English stands in for a language until its file has come. */
export const TranslationTable: Partial<Record<Locale, Texts>> = Object.fromEntries(
  Languages.map(({ key }) => [key, en]),
);

/** Has the page wait for no other language than the one it shows. Nothing when it is there. */
export function fetchTexts(locale: Locale) {
  if (TranslationTable[locale] !== en) return undefined;
  return files[locale]?.().then(
    (texts) => void (TranslationTable[locale] = texts),
    () => {},
  );
}
