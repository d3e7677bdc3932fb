import { splitPhone } from "@/components/fields/phoneText";
import { type CountryCode, DefaulPhoneCode } from "@/core/api/PhonePrefixApi";

/** A messenger's number, as its field holds it. */
export interface MessengerNumber {
  country: CountryCode;
  phone: string;
  /** As the server has it. Unless the person changes the number, it is sent back in that very form. */
  stored: string;
  isTouched?: boolean;
}

export function readMessenger(stored?: string | null): MessengerNumber {
  const { country = DefaulPhoneCode, phone = "" } = splitPhone(stored) ?? {};
  return { country, phone, stored: stored ?? "" };
}

export function writeMessenger({ country, phone, stored, isTouched }: MessengerNumber) {
  if (!isTouched) return stored;
  return phone.trim() ? `${country.code} ${Number(phone)}` : "";
}
