import { useMutation } from "@tanstack/react-query";

import { OddAnswer } from "@/core/api/answers";
import { HomeContentApi } from "@/core/api/HomeContentApi";
import type { Locale } from "@/core/AppConstants";
import { locales } from "@/core/i18n/I18n";
import { useLocale } from "@/core/i18n/useLocale";
import { JSONParse } from "@/core/utils/CoreUtils";

import { detectLanguage } from "./detectLanguage";

/** The text itself, or one in JSON's quotes. A page or a record in its place is no translation. */
function readText(answer: string) {
  const value = JSONParse(answer, answer);
  if (typeof value === "object" || /^\s*<(!doctype|html)/i.test(answer))
    throw new OddAnswer("no text");
  return typeof value === "string" ? value : answer;
}

interface Question {
  text: string;
  /** The app's language, if absent. */
  toLocale?: Locale;
  minScore?: number;
}

/** Offers to translate a text that has letters of another language. */
export function useDetectedTranslation({ text, toLocale, minScore = 0 }: Question) {
  const { locale } = useLocale();
  const target = toLocale ?? locale ?? "km";
  const { mutateAsync, isPending, data } = useMutation({
    mutationFn: async () => readText(await HomeContentApi.translate({ text, tl: target })),
  });
  return {
    shouldTranslate: locales.some(
      (locale) => locale !== target && detectLanguage({ text, locale, minScore }).result,
    ),
    translate: mutateAsync,
    translating: isPending,
    translation: data,
  };
}
