/*
 * Fetches the people one can donate to, as pages or one by one, through the shared request helper.
 */
import { recordOf, listBody } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

/** Someone to whom people can donate. */
export interface Donee {
  id: Id;
}

export interface DoneeListPage extends ApiEnvelope<Donee[]> {
  /** Online payment providers. */
  payment_list?: object[];
  /** The person's saved cards. */
  card_list?: object[];
}

export const DonationApi = {
  // Both defaults apply even when it is called with no arguments: page 1 with 10 entries. The
  // whole answer goes on to listBody, as payment_list and card_list stand beside the data.
  getDoneeList: async (
    { page = 1, perPage = 10 }: { page?: number; perPage?: number } = {},
    signal?: AbortSignal,
  ) =>
    listBody(
      await request.get<DoneeListPage>("/api/v1/donation/donee/list", {
        query: { page, per_page: perPage },
        signal,
      }),
    ),

  async getDonationDetail(doneeId: Id, signal?: AbortSignal) {
    const path = `/api/v1/donation/donee/detail/${segment(doneeId)}`;
    // Here only the data inside the envelope is passed on.
    const { data } = await request.get<{ data: Donee }>(path, { signal });
    return recordOf<Donee>(data);
  },
};
