/*
 * Builds a public link to a store or to one of its items and hands it to the share sheet with a
 * short message. Both kinds start from the same store path and end in shareLink.
 */
import { segment } from "@/core/api/encode";
import { SHARE_STORE_BASE_URL } from "@/core/AppConfig";
import type { ItemRecord, StoreRecord } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";
import { share } from "@/platform/share";

/**
 * Each slug is encoded by itself, so a slash within one can't split the path.
 */
const pathOf = ({ service_slug, company_slug }: StoreRecord) =>
  `/${segment(service_slug ?? "")}/${segment(company_slug ?? "")}`;

/** Offers something by its page's path. Whoever closes the share sheet has changed their mind. */
export function shareLink(name: string | null | undefined, invitation: string, path: string) {
  const url = SHARE_STORE_BASE_URL + path;
  const message = `Here's ${name ?? ""} on Zorvik. ${invitation}, AppLink :${url}`;
  return share({ title: "App link", message, url }).catch(() => {});
}

export const shareStore = (store: StoreRecord) =>
  shareLink(store.company_name, "Checkout what they have!", pathOf(store));

export function shareItem(store: StoreRecord, item: ItemRecord) {
  const name = AppUtils.getLocaleField(item, "name", undefined, item.name_en);
  // Falls back to the plain id when the encrypted one is missing or empty.
  const id = segment(item.encrypted_id || item.id);
  return shareLink(name, "Checkout it now!", `${pathOf(store)}?item_id=${id}`);
}
