import { type as shape } from "superstruct";

import { id, listBody, parse, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { patience, request } from "@/core/api/request";
import type { CloudGroup } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";
import type {
  CheckoutOrderRequest,
  EstimateChoices,
  OrderWishes,
} from "@/screens/store/shared/StoreOrderApi";

export interface CloudFilter {
  latitude?: number | string;
  longitude?: number | string;
  filterTitle?: string;
  service_id?: Id;
}

/** What is ordered from one of the stores. */
export type CloudOrderPart = Pick<
  CheckoutOrderRequest,
  "company_id" | "service_id" | "items" | "taken_free_items"
>;

export interface CloudEstimateRequest
  extends
    EstimateChoices,
    Pick<CheckoutOrderRequest, "delivery_address_id" | "latitude" | "longitude" | "scheduled_at"> {
  /** The Cloud. Absent only while there is nothing to ask for. */
  group_id?: Id;
  service_id?: Id;
  orders: CloudOrderPart[];
}

export interface CloudCheckoutRequest
  extends Omit<CloudEstimateRequest, "coupon_code" | "vantra_id" | "is_verify_age">, OrderWishes {
  /** The estimate's. */
  reference_key: string;
}

const groups = "/api/v1/customer/store/cloud/group";
const orders = "/api/v1/customer/order/cloudkitchen";

/** Groups of stores, and orders from several of them at once. */
export const CloudGroupApi = {
  /** @param link The next page's address, as the page before it names it. */
  async getGroupList(
    filter: CloudFilter,
    { link, signal }: { link?: string; signal?: AbortSignal },
  ) {
    const { latitude, longitude, filterTitle, service_id } = filter;
    const query = { latitude, longitude, "filter[title]": filterTitle, service_id };
    return listBody(
      await request.get<ApiEnvelope<CloudGroup[]>>(link ?? groups, {
        query,
        dropEmpty: true,
        signal,
      }),
    );
  },

  async getDetailById(cloudId: Id, signal?: AbortSignal) {
    const path = `${groups}/${segment(cloudId)}`;
    const { data } = await request.get<{ data: CloudGroup }>(path, { signal });
    // The cart groups the stores' lines by the Cloud's id.
    parse(shape({ id: id() }), data);
    return recordOf<CloudGroup>(data);
  },

  estimate: <Estimation>(body: CloudEstimateRequest, signal?: AbortSignal) =>
    request.post<{ data: Estimation }>(`${orders}/estimate`, body, {
      timeout: patience,
      signal,
    }),

  checkout: (body: CloudCheckoutRequest, idempotencyKey?: string) =>
    request.post<{ data: { id: Id } }>(`${orders}/checkout`, body, { idempotencyKey }),
};
