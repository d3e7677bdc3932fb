import type { Locale } from "@/core/AppConstants";
import { translateSync } from "@/core/i18n/I18n";

/** With two decimals; what is no number stays as it is. */
export const formatPrice = <Value>(value: Value) =>
  typeof value === "number" ? value.toFixed(2) : value;

/** A fee of the server's, which may hold its "$" already, or say "Free". */
export const toDollars = (fee: number | string) =>
  /^[\d.]/.test(String(fee)) ? `$${fee}` : String(fee);

/** How many have done something: "12,999". A text stays as it is. */
export const formatCount = (count: number | string) =>
  typeof count === "number" ? count.toLocaleString("en-US") : count;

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
