import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import { segment } from "@/core/api/encode";
import type { Id } from "@/core/utils/sameId";

/** A parcel's way, running or past. */
export interface ExpressTrip {
  ride_no?: string | null;
}

export const ExpressApi = {
  getExpressHistoryDetail: async (requestId: Id) =>
    ApiClient.get<{ data: ExpressTrip }>(
      `/api/v1/customer/express/detail/${segment(requestId)}`,
      await withAuthorization(),
    ),
};
