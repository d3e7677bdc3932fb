import { splitPhone } from "@/components/phoneText";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import type { AddressBook } from "@/core/store/records";
import type { UserInfo } from "@/core/store/user";
import { formatDisplayAddress } from "@/core/utils/LocationUtils";

import type { MarketPost } from "../shared/MarketPost";
import type { AdContactValue } from "./AdForm";

const nationalOf = (phone?: string | null) => (phone ?? "").replace(/\s/g, "").replace(/^0+/, "");

/** An ad's own contact, or for a new one that of the person. */
export function startContact(
  ad: MarketPost | undefined,
  user: UserInfo | undefined,
  addresses: AddressBook["data"],
): AdContactValue {
  if (ad) {
    const phone = nationalOf(ad.phone);
    const known = ad.phone_code ? splitPhone(`${ad.phone_code}${phone}`) : undefined;
    return {
      contact_name: ad.contact_name ?? "",
      phone,
      country: known?.country ?? splitPhone(user?.phone_display)?.country ?? DefaulPhoneCode,
      province_id: ad.province_id ?? 0,
      address: ad.address ?? "",
      latitude: String(ad.latitude ?? ""),
      longitude: String(ad.longitude ?? ""),
    };
  }
  const home = addresses?.home ?? addresses?.work ?? addresses?.others?.find(Boolean);
  return {
    contact_name: user?.fullname ?? "",
    phone: nationalOf(user?.phone),
    country: splitPhone(user?.phone_display)?.country ?? DefaulPhoneCode,
    province_id: 0,
    address: home ? formatDisplayAddress(home) : "",
    latitude: String(home?.latitude ?? ""),
    longitude: String(home?.longitude ?? ""),
  };
}
