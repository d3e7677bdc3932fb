/*
 * Holds the form's two value types and the conversions between them and the server's ad. `infoOf`
 * fills the first tab from an ad or from defaults, `incompleteTab` checks both tabs before saving,
 * and `toInput` joins them into one request. The form keeps text as typed, and currency and type
 * are lowered only on the way out.
 */
import type { CountryCode } from "@/core/api/PhonePrefixApi";
import type { Id } from "@/core/utils/sameId";

import type { MarketPost, MarketPostInput } from "../parts/MarketPost";

/** What the first tab asks. */
export interface AdInfoValue {
  /**
   * 0 means that none is chosen yet.
   */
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
  /**
   * May still hold a tag that was typed but not added to `tag`; `toInput` sends it as well.
   */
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

/**
 * `infoOf` hands out this very object for a new ad, so change a copy and never the object itself.
 */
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

/**
 * Turns nulls into form values. "Sale/Rent" becomes "both" and "Rent" becomes "rent", while any
 * currency other than "usd" is shown as KHR.
 */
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
  // The info tab wins when both lack something. Coordinates are not asked for, so an address
  // without them is enough.
  if (!info.category_id || !info.title || !info.price) return "info";
  const { contact_name, phone, address, province_id } = contact;
  return contact_name && phone && address && province_id ? undefined : "contact";
}

/**
 * With `tag` ["phone"] and `tagInput` "new", the request carries ["phone", "new"]; an empty
 * `tagInput` adds nothing.
 */
export const toInput = (
  info: AdInfoValue,
  contact: AdContactValue,
  { post_gallery, delete_gallery }: Pick<MarketPostInput, "post_gallery" | "delete_gallery">,
): MarketPostInput => ({
  category_id: info.category_id,
  province_id: contact.province_id,
  title: info.title,
  price: info.price,
  currency: info.currency.toLowerCase(),
  type: info.type.toLowerCase(),
  commercial: info.commercial,
  description: info.description,
  contact_name: contact.contact_name,
  phone: contact.phone,
  phone_code: Number(contact.country.code),
  latitude: contact.latitude,
  longitude: contact.longitude,
  address: contact.address,
  status: info.status,
  post_gallery,
  delete_gallery,
  tag: info.tagInput ? [...info.tag, info.tagInput] : info.tag,
});
