import { listBody, listOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export interface VantraPlan {
  id: Id;
  name?: string | null;
  /** Dollars. */
  price: string | number;
  description?: string | null;
  available?: boolean | number | null;
  features?: { name?: string | null }[] | null;
}

export interface VantraSubscription {
  name?: string | null;
  description?: string | null;
  starts_at?: string | null;
  ends_at?: string | null;
  features?:
    | { name?: string | null; used?: string | number | null; remian?: string | number | null }[]
    | null;
}

const vantra = "/api/v1/customer/vantra";

/** The membership, which the server keeps. */
export const VantraApi = {
  /** @param link The next page's address, as the page before it names it. */
  getHistory: async (link = `${vantra}/history`, signal?: AbortSignal) =>
    listBody(await request.get<ApiEnvelope<VantraSubscription[]>>(link, { signal })),

  getAllSubscriptionPlans: async (signal?: AbortSignal) =>
    listOf<VantraPlan>((await request.get<{ data: unknown }>(`${vantra}/plan`, { signal })).data),

  /** Whether a subscription may begin, and what the wallet holds for it. */
  checkForSubscription: (id: Id) =>
    request.post<{ wallet?: string | number | null }>(`${vantra}/subscribe/check/${segment(id)}`),

  subscribeWithWalletBalance: (id: Id) => request.post(`${vantra}/subscribe/${segment(id)}`),
};
