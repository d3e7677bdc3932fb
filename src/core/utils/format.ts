import type { Locale } from "@/core/AppConstants";
import { translateSync } from "@/core/i18n/I18n";

/** With two decimals; what is no number stays as it is. */
export const formatPrice = <Value>(value: Value) =>
  typeof value === "number" ? value.toFixed(2) : value;

/** "350 m", "1.2 km", "24 km" */
export function formatDistance(metres: number) {
  if (metres < 995) return `${Math.round(metres / 10) * 10} m`;
  const kilometres = metres / 1000;
  return `${kilometres < 9.95 ? Number(kilometres.toFixed(1)) : Math.round(kilometres)} km`;
}

/**
 * "25 mins", "1 h 20 mins". Components give the language of `useLocale`, or React Compiler would
 * keep the text of the former one.
 */
export function formatMinutes(minutes: number, locale?: Locale | null) {
  const whole = Math.round(minutes);
  const hours = Math.floor(whole / 60);
  const parts = [
    hours > 0 && `${hours} ${translateSync("hours_short", { locale })}`,
    (whole % 60 > 0 || hours === 0) && `${whole % 60} ${translateSync("mins", { locale })}`,
  ];
  return parts.filter(Boolean).join(" ");
}
