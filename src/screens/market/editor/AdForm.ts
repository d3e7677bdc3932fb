import type { CountryCode } from "@/core/api/PhonePrefixApi";
import type { Id } from "@/core/utils/sameId";

import type { MarketPost, MarketPostInput } from "../shared/MarketPost";

/** What the first tab asks. */
export interface AdInfoValue {
  category_id: Id;
  title: string;
  price: string;
  currency: string;
  type: string;
  status: string;
  commercial: string;
  description: string;
  /** Chosen tags, and one that the person writes. */
  tag: string[];
  tagInput: string;
}

/** What the second tab asks. */
export interface AdContactValue {
  contact_name: string;
  phone: string;
  country: CountryCode;
  province_id: Id;
  address: string;
  latitude: string;
  longitude: string;
}

const newInfo: AdInfoValue = {
  category_id: 0,
  title: "",
  price: "",
  currency: "USD",
  type: "new",
  status: "published",
  commercial: "sale",
  description: "",
  tag: [],
  tagInput: "",
};

export const infoOf = (ad?: MarketPost): AdInfoValue =>
  ad
    ? {
        category_id: ad.category_id ?? 0,
        title: ad.title ?? "",
        price: String(ad.price ?? ""),
        currency: ad.currency === "usd" ? "USD" : "KHR",
        type: ad.type ?? newInfo.type,
        status: ad.status ?? newInfo.status,
        // The server words it as a label.
        commercial:
          ad.commercial === "Sale/Rent" ? "both" : (ad.commercial ?? "sale").toLowerCase(),
        description: ad.description ?? "",
        tag: ad.tags ?? [],
        tagInput: "",
      }
    : newInfo;

/** The tab that still lacks something, the first one first. */
export function incompleteTab(info: AdInfoValue, contact: AdContactValue) {
  if (!info.category_id || !info.title || !info.price) return "info";
  const { contact_name, phone, address, province_id } = contact;
  return contact_name && phone && address && province_id ? undefined : "contact";
}

export function toInput(
  { currency, type, tag, tagInput, ...info }: AdInfoValue,
  { country, ...contact }: AdContactValue,
  gallery: Pick<MarketPostInput, "post_gallery" | "delete_gallery">,
): MarketPostInput {
  return {
    ...info,
    ...contact,
    ...gallery,
    currency: currency.toLowerCase(),
    type: type.toLowerCase(),
    phone_code: country.code,
    tag: tagInput ? [...tag, tagInput] : tag,
  };
}
