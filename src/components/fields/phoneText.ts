import parsePhoneNumber, {
  type CountryCode as Short,
  parsePhoneNumberWithError,
  validatePhoneNumberLength,
} from "libphonenumber-js";

import type { CountryCode } from "@/core/api/PhonePrefixApi";
import { AppUtils } from "@/core/utils/AppUtils";

const isNumber = (text: string) => /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?$/i.test(text);

/**
 * What a person typed or a contact holds, without the trunk zeros, what stands between the digits, and
 * the invisible marks that copied numbers often bring along.
 */
export const cleanPhone = (text: string) =>
  text.replace(/[\s\p{Cf}\p{Pd}().]/gu, "").replace(/^0+/, "");

/** Whether a cleaned text may stand in the field: a number no longer than the country's longest. */
export const isPhoneAccepted = (text: string, { short }: CountryCode) =>
  isNumber(text) && validatePhoneNumberLength(text, short as Short) !== "TOO_LONG";

/** The digits that are dialled within the country: what `toShownPhone` shows of the same text. */
export function toNationalNumber(text: string, { short, code }: CountryCode): string {
  const phone = parsePhoneNumber(text, short as Short);
  // A number with another country's dialling code has no national form here.
  if (phone && phone.countryCallingCode !== String(code)) return "";
  return phone?.nationalNumber ?? text.replace(/\D/g, "");
}

/** The country that a text names by its own dialling code, if it begins with one. */
export function countryOf(text: string): CountryCode | undefined {
  const { country: short, countryCallingCode } = parsePhoneNumber(text) ?? {};
  return short && { short, code: Number(countryCallingCode), flag: AppUtils.getFlagEmoji(short) };
}

/** In groups, without the country's own dialling code. */
export function toShownPhone(text: string, { short, code }: CountryCode) {
  if (!text) return "";
  try {
    const phone = parsePhoneNumberWithError(text, short as Short);
    return phone.formatInternational().replace(`+${code}`, "").trim();
  } catch (error) {
    console.log(`Error formatting phone number: ${(error as Error).message}`);
    return text;
  }
}

/** Whether a number, whose parts come without "+" and trunk zeros, has its country's length. */
export const isPhoneComplete = (countryCode: number | string, phone: string) =>
  !!phone && validatePhoneNumberLength(`+${countryCode}${phone}`) === undefined;

/** A stored number with its dialling code, such as "855 12345678", as its country and the rest. */
export function splitPhone(text?: string | null) {
  const {
    country: short,
    countryCallingCode,
    nationalNumber,
  } = parsePhoneNumber(`+${(text ?? "").replace(/\D/g, "")}`) ?? {};
  if (!short || !nationalNumber) return undefined;
  const country: CountryCode = {
    short,
    code: Number(countryCallingCode),
    flag: AppUtils.getFlagEmoji(short),
  };
  return { country, phone: nationalNumber as string };
}

/** "+855 12 345 678", for the record of a person whose number has changed. */
export const formatInternationalPhoneNumber = (text: string) =>
  parsePhoneNumber(text)?.formatInternational() ?? text;
