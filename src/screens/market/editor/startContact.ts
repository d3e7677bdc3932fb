import { splitPhone } from "@/components/fields/phoneText";
import { entriesOf } from "@/core/api/answers";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import type { AddressBook } from "@/core/store/records";
import type { UserInfo } from "@/core/store/user";
import { dialingCodeOf } from "@/screens/myaccount/shared/dialingCodeOf";

import type { MarketPost } from "../parts/MarketPost";
import type { AdContactValue } from "./AdForm";

const nationalOf = (phone?: string | null) => (phone ?? "").replace(/\s/g, "").replace(/^0+/, "");

/** The dialling code stays, also where the number doesn't tell which of its countries it is. */
const countryWith = (code: number) =>
  code === DefaulPhoneCode.code ? DefaulPhoneCode : { short: "", code, flag: "" };

/** An ad's own contact, or for a new one that of the person. */
export function startContact(ad: MarketPost | undefined, user: UserInfo | undefined) {
  const phone = nationalOf(ad ? ad.phone : user?.phone);
  const [saved] = entriesOf(user?.addresses);
  const place = ad ?? (saved && { ...saved, address: saved.address_display });
  const code = ad?.phone_code || dialingCodeOf(user);
  return {
    contact_name: (ad ? ad.contact_name : user?.fullname) ?? "",
    phone,
    country: splitPhone(`${code}${phone}`)?.country ?? countryWith(Number(code)),
    province_id: ad?.province_id ?? 0,
    address: place?.address ?? "",
    latitude: String(place?.latitude ?? ""),
    longitude: String(place?.longitude ?? ""),
  } satisfies AdContactValue;
}

/**
 * Where the person lives, for a new ad if their own record doesn't say it. What they tell their
 * drivers of it isn't for everybody.
 */
export function savedPlace(addresses: AddressBook["data"]) {
  const saved = addresses?.home ?? addresses?.work ?? addresses?.others?.find(Boolean);
  return (
    saved && {
      address: saved.address ?? "",
      latitude: String(saved.latitude ?? ""),
      longitude: String(saved.longitude ?? ""),
    }
  );
}
