import { useMutation } from "@tanstack/react-query";

import { OddAnswer } from "@/core/api/answers";
import type { Locale } from "@/core/AppConstants";
import { locales } from "@/core/i18n/I18n";
import { useLocale } from "@/core/i18n/useLocale";
import { HomeContentApi } from "@/screens/home/shared/HomeContentApi";

import { detectLanguage } from "./detectLanguage";

/** A page in its place is no translation. */
function readText(answer: unknown) {
  if (typeof answer !== "string" || /^\s*<(!doctype|html)/i.test(answer))
    throw new OddAnswer("no text");
  return answer;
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
