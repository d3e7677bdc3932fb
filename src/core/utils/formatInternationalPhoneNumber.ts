import { parsePhoneNumberFromString } from "libphonenumber-js";

interface Phone {
  countryCode?: string | null;
  phone?: string | null;
}

/** Apart from `AppUtils`, since it brings the phone numbers of the whole world along. */
export const formatInternationalPhoneNumber = ({ countryCode, phone }: Phone) =>
  parsePhoneNumberFromString(`${countryCode ?? ""}${phone ?? ""}`)?.formatInternational();
