import type { ConfigType } from "dayjs";

import { formatDate } from "@/core/i18n/dates";
import { AppStore } from "@/core/store";

import { atob, btoa } from "./base64";

const appLocale = () => AppStore.getState().application.locale;

/**
 * The text that a server record holds in a language, such as `name_en`; with an empty field name,
 * the text under the language itself. No language falls back to English.
 */
function getLocaleField(
  record: object,
  field: string,
  locale: string | null | undefined,
  fallback: string,
): string;
function getLocaleField(
  record: object | null | undefined,
  field: string,
  locale?: string | null,
  fallback?: string | null,
): string | undefined;
function getLocaleField(
  record: object | null | undefined,
  field: string,
  locale?: string | null,
  fallback?: string | null,
) {
  if (!record) return undefined;
  const texts = record as Partial<Record<string, string | null>>;
  const language = locale || appLocale();
  // In Indonesian that is also where records keep their id.
  const isByLanguage = language !== "id" || "en" in record;
  const own = language
    ? texts[`${field}_${language}`] || (isByLanguage && texts[language])
    : undefined;
  const olderName = { km: "kh", zh: "ch" }[language ?? ""];
  return own || (olderName && texts[`${field}_${olderName}`]) || (fallback ?? undefined);
}

/** Whether every word of the query occurs in the text. */
function matchFullText(query = "", text = "") {
  const searched = text.toLowerCase();
  return text !== "" && query.split(" ").every((word) => searched.includes(word.toLowerCase()));
}

/** Shows a phone's digits as phone fields do: "+855 (0)12 345 678". */
function formatPhone(code = "", phone = "") {
  if (!phone) return phone;
  const national = phone.replace(/^0/, "");
  const groups = [`(0)${national.slice(0, 2)}`, national.slice(2, 5), national.slice(5, 9)];
  return [code, ...groups].filter(Boolean).join(" ");
}

/** The digits back from what the user made of a text that `formatPhone` had shown. */
function reverseFormatedPhone(code = "", text = "") {
  // "+855 (0" is what is left when the last digit is deleted.
  if (!text || text.length === code.length + 3) return "";
  const digits = text.replace(code, "").replace(/[ ()]/g, "");
  return digits.startsWith("0") || digits.length <= 7 ? digits : `0${digits}`;
}

/** The national digits of a Cambodian number that was pasted or is shown. */
function formatPhoneNumber(text: string) {
  const phone = text.replaceAll(" ", "");
  if (!phone.includes("+855") && !phone.includes("(0)")) return phone;
  return phone.replace("+855", "").replace("(0)", "0").replaceAll("-", "");
}

function formatCardNumber(text?: string | null) {
  return (text ?? "").replace(/\W/g, "").replace(/.{4}(?=.)/g, "$& ");
}

/** Only its form: the server knows which addresses there are. */
function isEmailValid(text = "") {
  return /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);
}

function formatDateWithLocale(
  date: ConfigType,
  format: string,
  { locale }: { locale?: string | null } = {},
) {
  return formatDate(date, format, locale || appLocale() || "en");
}

/** The flag of a two-letter country code: its letters as regional indicators. */
function getFlagEmoji(countryCode: string) {
  const toIndicator = (letter: string) => String.fromCodePoint(127397 + letter.charCodeAt(0));
  return countryCode.toUpperCase().replace(/./g, toIndicator);
}

export const AppUtils = {
  getLocaleField,
  matchFullText,
  formatPhone,
  reverseFormatedPhone,
  formatPhoneNumber,
  formatCardNumber,
  isEmailValid,
  formatDateWithLocale,
  getFlagEmoji,
  btoa,
  atob,
};
