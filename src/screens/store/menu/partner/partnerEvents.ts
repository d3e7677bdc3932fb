import { Analytics } from "@/core/analytics/Analytics";
import type { PartnerRedirect, StoreRecord } from "@/core/store/records";
import { openLink } from "@/platform/openLink";

type PartnerEvent =
  | "trelis_store_banner_click"
  | "trelis_store_pop_show"
  | "trelis_store_pop_dismiss"
  | "trelis_store_pop_btn_click"
  | "trelis_store_pop_autoredirect";

/** Reports what people make of the partner's offer. "_hard" names those that may refuse it. */
export function logPartnerEvent(event: PartnerEvent, store: StoreRecord) {
  const { service_slug: service, store_id, trelis_redirect } = store;
  const name = trelis_redirect?.force_redirect ? event : `${event}_hard`;
  const log = (fullName: string, params: object) =>
    Analytics.handleLog(() => Analytics.getInstance()?.logEvent(fullName, params));
  log(name, { service, store_id });
  if (event !== "trelis_store_pop_autoredirect") log(`${name}_${store_id}`, { service });
}

/** Goes on in the partner's app, or where the server says if that can't be opened. */
export async function openPartner({ link, link_fallback }: PartnerRedirect) {
  if (link && !(await openLink(link)) && link_fallback) await openLink(link_fallback);
}
