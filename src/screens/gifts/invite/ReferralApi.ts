/*
 * Fetches the referral programme and the people who joined through it. Both calls pass the abort
 * signal on and shape the answer with the shared helpers, so screens receive records and not raw
 * responses.
 */
import { listBody, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export interface ReferralProgramme {
  image?: string | null;
  title?: string | null;
  steps?: { title?: string | null; description?: string | null }[] | null;
  referal_message?: string | null;
  /** The person's own link. */
  deeplink?: string | null;
}

/** Someone who came through that link. */
export interface Referee {
  /**
   * The one field that must be present: the friends list uses it as its key, while the others are
   * checked or simply shown.
   */
  id: Id;
  image?: string | null;
  fullname?: string | null;
  phone?: string | null;
  register_date_raw?: string | null;
}

export const ReferralApi = {
  // The programme sits under data in the answer, so that part is taken out before recordOf gets
  // it.
  GetInviteFriendListInstruction: async (signal?: AbortSignal) =>
    recordOf<ReferralProgramme>(
      (await request.get<{ data: unknown }>("/api/v1/referral/customer", { signal })).data,
    ),

  /** @param page Nothing for the first one. */
  GetInviteFriendList: async (page: number | undefined, signal?: AbortSignal) =>
    listBody(
      await request.get<ApiEnvelope<Referee[]>>("/api/v1/customer/referee", {
        query: { page },
        signal,
      }),
    ),
};
