import { segment } from "../api/encode";
import { request } from "../api/request";
import type { Agreement } from "../api/SettingsApi";
import type { ItemRecord, StoreRecord } from "../store/records";
import type { Id } from "../utils/sameId";

/** What a promotion link leads to. Its titles are read with `AppUtils.getLocaleField`. */
export interface PromotionDetail {
  title?: string | null;
  service_id?: Id | null;
  spotlight_id?: Id | null;
  company?: StoreRecord | null;
  items?: ItemRecord[] | null;
  item?: ItemRecord | null;
  category?: object | null;
  search?: string | null;
  type?: "search_store" | "search_item" | "donee_detail" | null;
  donee_id?: Id | null;
  agreement?: Agreement | null;
  utm_source?: string | null;
}

export const PromotionApi = {
  getPromotionDetail: (id: string) =>
    request.get<{ data?: PromotionDetail | null }>(`/api/v1/customer/promotion/${segment(id)}`),

  /** The promotion code of an invitation stands for the inviting friend's referral code. */
  getPromotionDetailInviteFriend: (code: string) =>
    request.get<{ data?: { ref_code?: string | null } | null }>(
      `/api/v1/explore/customer/promotion/${segment(code)}`,
      { asGuest: true },
    ),
};
