import { deviceInfo } from "@/platform/deviceInfo";

import type { UserInfo } from "../store/user";
import type { Id } from "../utils/sameId";
import { listOf, recordOf } from "./answers";
import { segment } from "./encode";
import { request } from "./request";

/** A content page of the server, such as the terms. Its titles and names come in each language. */
export interface Page {
  id?: Id;
  /** A fixed English name, by which the app finds the page. */
  page_name?: string | null;
  title?: string | null;
  title_en?: string | null;
  link?: string | null;
  image?: string | null;
}

/** The signed-in person's record, with what only the profile tells. */
export interface Profile extends UserInfo {
  /** The phone's dialling code, as the answer to a change gives it. */
  phoneCode?: string | null;
  register_date?: string | null;
  register_date_raw?: string | null;
}

export interface ProfileChange {
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
  /** The phone's dialling code, as digits. */
  code?: string;
  device_type?: string;
  whatsapp?: string;
  telegram?: string;
  job?: string;
  gender?: string;
  country_id?: Id;
  birth_date?: string;
}

export interface Consent {
  action: "accept" | "decline" | "dismiss";
  utm_source?: string;
  consent_type: string;
}

const profile = "/api/v1/customer/me/profile";

async function save(body: object) {
  const answer = await request.post<{ data: Profile; message?: string }>(profile, body);
  return { data: recordOf<Profile>(answer.data), message: answer.message };
}

export const ProfileApi = {
  getMyProfile: async (signal?: AbortSignal) =>
    recordOf<Profile>((await request.get<{ data: Profile }>(profile, { signal })).data),

  /** Changes what is given, and nothing else. */
  updateProfile: ({ phone, code, ...fields }: ProfileChange) =>
    save({ ...fields, phone_number: phone, country_code: code, provider: "users" }),

  /** @param avatar As a data address. */
  updateAvatar: (avatar: string) => save({ avatar }),

  getPages: async (signal?: AbortSignal) =>
    listOf<Page>((await request.get<{ data: Page[] }>("/api/v1/pages/list", { signal })).data),

  async getPageById(id: Id, signal?: AbortSignal) {
    const path = `/api/v1/pages/detail/${segment(id)}`;
    return recordOf<Page>((await request.get<{ data: Page }>(path, { signal })).data);
  },

  /** Agrees to the terms, or says what the person thinks of sharing their data with the partner. */
  async agreeTerms(answer?: Consent) {
    const body = { ...answer, device_uuid: await deviceInfo.uniqueId() };
    return request.post("/api/v1/agreement", body, { isUnread: true });
  },
};
