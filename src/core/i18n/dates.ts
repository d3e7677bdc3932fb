import dayjs from "dayjs";
import "dayjs/locale/fr";
import "dayjs/locale/id";
import "dayjs/locale/ja";
import "dayjs/locale/km";
import "dayjs/locale/ko";
import "dayjs/locale/th";
import "dayjs/locale/vi";
import "dayjs/locale/zh-cn";

import type { Locale } from "@/core/AppConstants";

// The library's own lets the morning last until one o'clock.
Object.assign(dayjs.Ls.km!, { meridiem: (hour: number) => (hour < 12 ? "ព្រឹក" : "ល្ងាច") });

const otherNames: Partial<Record<string, string>> = { kh: "km", zh: "zh-cn", ch: "zh-cn" };

/** What the date library calls a language, also by the codes of older records. */
function localeOf(language: string) {
  const name = otherNames[language] ?? language;
  return name in dayjs.Ls ? name : "en";
}

/** Makes the language that of every date that names none. */
export const setDateLocale = (locale: Locale) => void dayjs.locale(localeOf(locale));

export const formatDate = (date: dayjs.ConfigType, format: string, language: string) =>
  dayjs(date).locale(localeOf(language)).format(format);

/** A time as requests carry it: the phone's own, in Latin digits whatever the language. */
export const formatWireTime = (time: dayjs.ConfigType) =>
  formatDate(time, "YYYY-MM-DD HH:mm:ss", "en");
