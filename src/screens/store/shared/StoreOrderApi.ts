import { segment } from "@/core/api/encode";
import { patience, request } from "@/core/api/request";
import { AppStore } from "@/core/store";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import type { CheckoutItem } from "./cart/cartPrices";
import type { PaymentOption } from "./estimation";

const order = "/api/v1/customer/order";

/** Orders that begin with a payment link carry its reference. */
function hasDeepLinkPayment() {
  const { payment, type } = AppStore.getState().user.payment ?? {};
  return payment && type ? { reference: payment } : undefined;
}

/** What the person has chosen, as far as it changes any order's price. */
export interface EstimateChoices {
  apply_wallet: boolean;
  payment_option: PaymentOption;
  /** The gateway's or the saved card's. */
  payment_type?: string;
  /** The gift card. */
  prize_id?: Id;
  coupon_code?: string;
  /** The membership plan. */
  vantra_id?: Id;
  is_verify_age: boolean;
}

export interface EstimateOrderRequest extends EstimateChoices {
  /** Absent only while there is nothing to ask for. */
  company_id?: Id;
  service_id: Id;
  items: CheckoutItem[];
  /** Places that aren't saved have none. */
  delivery_address_id?: Id;
  latitude?: number | string;
  longitude?: number | string;
  delivery_method: DeliveryMethod;
  /** As `formatWireTime` writes it. */
  scheduled_at?: string;
  eticket?: NonNullable<StoreRecord["using_eticket"]>;
  card_mask?: string;
  /** Absent where the server adds them, or has none; an empty list declines them. */
  taken_free_items?: Id[];
}

/** What only the order itself tells. */
export interface OrderWishes {
  include_utensil: boolean;
  /** The note to the driver. */
  delivery_instruction: string;
  delivery_option_id?: Id;
  /** As the server offers it; "" for none. */
  tip_amount: string;
  /** The banknote that cash is paid with. Absent for the exact amount. */
  change_amount?: number;
}

export interface CheckoutOrderRequest extends EstimateOrderRequest, OrderWishes {
  company_id: Id;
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
  estimateOrder: <Estimation>(body: EstimateOrderRequest, signal?: AbortSignal) =>
    request.post<{ data: Estimation }>(`${order}/estimate`, body, {
      headers: hasDeepLinkPayment(),
      timeout: patience,
      signal,
    }),

  checkout: (body: CheckoutOrderRequest, idempotencyKey?: string) =>
    request.post<{ data: { id: Id } }>(`${order}/checkout`, body, {
      headers: hasDeepLinkPayment(),
      idempotencyKey,
    }),

  rateOrder: ({ order_id, ...rating }: StoreRating) =>
    request.post(`/api/v1/customer/rating/${segment(order_id)}`, rating, { isUnread: true }),

  rateCloudOrder: ({ order_id, ...rating }: CloudRating) =>
    request.post(`/api/v1/customer/cloud/rating/${segment(order_id)}`, rating, { isUnread: true }),

  cancelOrder: (body: { order_id: Id; cancel_reason: string }) =>
    request.post<{ message?: string }>(`${order}/cancel`, body, { isUnread: true }),

  completedOrder: (orderId: Id) =>
    request.post(`${order}/complete/pickup/${segment(orderId)}`, {}, { isUnread: true }),
};
