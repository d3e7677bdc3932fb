import type { Locale } from "@/core/AppConstants";

/** The first and the last letter of a language's own script. */
const scripts: Partial<Record<Locale, [first: number, last: number]>> = {
  en: [0x0000, 0x007f],
  zh: [0x3400, 0x9fbf],
  km: [0x1780, 0x17ff],
};

interface Question {
  text: string;
  locale: Locale;
  /** From 0 to 1. */
  minScore?: number;
}

/** Whether enough of a text is in a language's own letters, and how much of it is. */
export function detectLanguage({ text, locale, minScore = 0 }: Question) {
  const [first, last] = scripts[locale] ?? [Infinity, 0];
  let count = 0;
  for (let index = 0; index < text.length; index++) {
    const letter = text.charCodeAt(index);
    if (letter >= first && letter <= last) count++;
  }
  const score = count && count / text.length;
  return { result: count > 0 && score >= minScore, score };
}
