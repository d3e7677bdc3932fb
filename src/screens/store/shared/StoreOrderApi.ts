import { segment } from "@/core/api/encode";
import { patience, request } from "@/core/api/request";
import { AppStore } from "@/core/store";
import type { Id } from "@/core/utils/sameId";

const order = "/api/v1/customer/order";

/** Orders that begin with a payment link carry its reference. */
function hasDeepLinkPayment() {
  const { payment, type } = AppStore.getState().user.payment ?? {};
  return payment && type ? { reference: payment } : undefined;
}

interface OrderRatingPayload<Stores> {
  order_id: Id;
  /** 1 to 5 stars. */
  rate_to_driver: number;
  rate_to_store: Stores;
  comment_on_driver: string;
  is_black_list: boolean;
}

type StoreRating = OrderRatingPayload<number> & { comment_on_store: string };
type CloudRating = OrderRatingPayload<{ company_id: Id; rating: number; comment: string }[]>;

/** Orders from one store. */
export const StoreOrderApi = {
  estimateOrder: <Estimation>(body: object, signal?: AbortSignal) =>
    request.post<{ data: Estimation }>(`${order}/estimate`, body, {
      headers: hasDeepLinkPayment(),
      timeout: patience,
      signal,
    }),

  checkout: (body: object) =>
    request.post<{ data: { id: Id } }>(`${order}/checkout`, body, {
      headers: hasDeepLinkPayment(),
    }),

  rateOrder: ({ order_id, ...rating }: StoreRating) =>
    request.post(`/api/v1/customer/rating/${segment(order_id)}`, rating),

  rateCloudOrder: ({ order_id, ...rating }: CloudRating) =>
    request.post(`/api/v1/customer/cloud/rating/${segment(order_id)}`, rating),

  cancelOrder: (body: { order_id: Id; cancel_reason: string }) =>
    request.post<{ message?: string }>(`${order}/cancel`, body),

  completedOrder: (orderId: Id) => request.post(`${order}/complete/pickup/${segment(orderId)}`),
};
