import { segment } from "@/core/api/encode";
import { SHARE_STORE_BASE_URL } from "@/core/AppConfig";
import type { ItemRecord, StoreRecord } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";
import { share } from "@/platform/share";

const addressOf = ({ service_slug, company_slug }: StoreRecord) =>
  `${SHARE_STORE_BASE_URL}/${segment(service_slug ?? "")}/${segment(company_slug ?? "")}`;

/** Whoever closes the share sheet has changed their mind. */
const offer = (name: string | null | undefined, invitation: string, url: string) =>
  share({
    title: "App link",
    message: `Here's ${name ?? ""} on Zorvik. ${invitation}, AppLink :${url}`,
    url,
  }).catch(() => {});

export const shareStore = (store: StoreRecord) =>
  offer(store.company_name, "Checkout what they have!", addressOf(store));

export function shareItem(store: StoreRecord, item: ItemRecord) {
  const name = AppUtils.getLocaleField(item, "name", undefined, item.name_en);
  const id = segment(item.encrypted_id || item.id);
  return offer(name, "Checkout it now!", `${addressOf(store)}?item_id=${id}`);
}
