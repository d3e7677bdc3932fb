import { recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

/** A parcel's way, running or past. */
export interface ExpressTrip {
  ride_no?: string | null;
}

export const ExpressApi = {
  async getExpressHistoryDetail(requestId: Id, signal?: AbortSignal) {
    const path = `/api/v1/customer/express/detail/${segment(requestId)}`;
    const { data } = await request.get<{ data: ExpressTrip }>(path, { signal });
    return recordOf<ExpressTrip>(data);
  },
};
