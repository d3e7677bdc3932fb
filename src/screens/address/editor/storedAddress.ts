import { countryOf } from "@/components/fields/phoneText";
import { type CountryCode, DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import type { DeliveryAddress } from "@/core/store/records";

/** Older addresses keep the building apart: it becomes the note, unless there is one. */
export function foldBuilding(address: DeliveryAddress): DeliveryAddress {
  const building = address.building_no?.trim();
  if (!building) return address;
  return { ...address, building_no: "", landmark: address.landmark?.trim() || building };
}

export const withoutZeros = (phone?: string | null) => phone?.replace(/^0+/, "") ?? "";

/** The country in which a saved phone number is shown. */
export function phoneCountryOf({
  country_code,
  phone,
}: Partial<DeliveryAddress> = {}): CountryCode {
  if (!country_code || !phone) return DefaulPhoneCode;
  const code = country_code.replace("+", "");
  const country = countryOf(`+${code}${withoutZeros(phone)}`);
  return country ?? { short: "", code: Number(code), flag: "" };
}

/** The dialling code, a blank and the number without zeros; other texts stay as they are. */
export function toWhatsapp(stored?: string | null) {
  const [, code = "855", number = ""] = /^(?:(\d+) )?(\d*)$/.exec(stored ?? "") ?? [];
  return stored && !number ? stored : `${code} ${Number(number)}`;
}
