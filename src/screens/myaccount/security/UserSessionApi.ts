import { listOf } from "@/core/api/answers";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

/** A device on which the account is signed in. */
export interface UserSession {
  id: Id;
  /** "ios", "android" or "web", in any case. */
  device_type?: string | null;
  device_name?: string | null;
  created_date?: string | null;
}

interface Page {
  data: UserSession[];
  next_page_url?: string | null;
}

export const UserSessionApi = {
  /** @param link The next page's address, as the page before it names it. */
  async getUserSession(link?: string, signal?: AbortSignal) {
    const page = await request.get<Page>(link ?? "/api/v1/user/active/session", { signal });
    // Like other lists, for those who follow the pages.
    return { data: listOf<UserSession>(page.data), links: { next: page.next_page_url } };
  },

  terminateUserSession: (token_ids: Id[]) =>
    request.post("/api/v1/user/terminate/session", { token_ids }, { isUnread: true }),
};
