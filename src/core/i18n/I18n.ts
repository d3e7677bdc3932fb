import AsyncStorage from "@react-native-async-storage/async-storage";

import { Languages, type Locale } from "@/core/AppConstants";
import { AppStore } from "@/core/store";

import { type Code, fetchTexts, TranslationTable } from "./TranslationTable";

type Param = string | number | (string | number)[] | null | undefined;

export interface TranslationOptions {
  /** Fill the `{name}` places. A text that begins with "@" stands for the key after it. */
  params?: Record<string, Param> | null;
  locale?: Locale | null;
}

export const defaultLocale: Locale = "km";

/** The languages in which a driver's message may be written. */
export const locales = ["en", "km", "zh"] as const;

/** A key may come from the server, and then be anything. */
const lookUp = (code: string | null | undefined, locale: Locale | null): string => {
  const key = String(code ?? "");
  const texts: Record<string, string> | undefined = locale ? TranslationTable[locale] : undefined;
  return texts && Object.hasOwn(texts, key) ? texts[key]! : key;
};

function fill(key: string, locale: Locale | null, params: TranslationOptions["params"]) {
  let text = lookUp(key, locale);
  for (const [name, param] of Object.entries(params ?? {})) {
    const value =
      typeof param === "string" && param.startsWith("@") ? lookUp(param.slice(1), locale) : param;
    text = text.replaceAll(`{${name}}`, () => String(value ?? ""));
  }
  return text;
}

/** The text in the app's language, or the key itself when there is none. */
export function translateSync<Key extends string>(
  key: Code<Key>,
  options: TranslationOptions | null = {},
) {
  if (!options) return "";
  return fill(key, options.locale ?? AppStore.getState().application.locale, options.params);
}

/** The language that the user chose last, also before the store knows it. */
export async function currentLocale(): Promise<Locale> {
  const stored = await AsyncStorage.getItem("locale").catch(() => null);
  return Languages.find(({ key }) => key === stored)?.key ?? defaultLocale;
}

/** Like `translateSync`, but right from the app's first moment, and in every language. */
export async function translate<Key extends string>(
  key: Code<Key>,
  { params, locale }: TranslationOptions = {},
) {
  const language = locale || (await currentLocale());
  await fetchTexts(language);
  return fill(key, language, params);
}

/**
 * @public
 * @alias
 */
export const t = translate;
