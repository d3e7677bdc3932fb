import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import { query, segment } from "@/core/api/encode";
import type { Id } from "@/core/utils/sameId";

/** Someone to whom people can donate. */
export interface Donee {
  id: Id;
}

interface DoneeList {
  data: Donee[];
  /** Online payment providers. */
  payment_list?: object[];
  /** The person's saved cards. */
  card_list?: object[];
}

export const DonationApi = {
  getDoneeList: async ({ page = 1, perPage = 10 }: { page?: number; perPage?: number } = {}) =>
    ApiClient.get<DoneeList>(
      `/api/v1/donation/donee/list${query({ page, per_page: perPage })}`,
      await withAuthorization(),
    ),

  getDonationDetail: async (doneeId: Id) =>
    ApiClient.get<{ data: Donee }>(
      `/api/v1/donation/donee/detail/${segment(doneeId)}`,
      await withAuthorization(),
    ),
};
