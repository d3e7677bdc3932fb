/*
 * Turns the screen's params into one of two bodies: card fields without an amount, or an amount
 * with its purpose. A given `trancactionType` goes into either, but only the second has a default
 * for it.
 */
import type { PaymentRequest } from "@/core/api/payments";
import type { AllParams } from "@/core/navigation";

type Params = AllParams["OnlinePaymentScreen"];

function defaultPurpose({ orderId, vantraId }: Params) {
  if (orderId) return "for_order";
  return vantraId ? "for_vantra" : "for_wallet";
}

/** The body that opens a payment: with a saved card's own fields, or with those of a gateway. */
export function buildGatewayRequest(params: Params): PaymentRequest {
  const { orderId, vantraId, amount, provider, trancactionType, payment_type } = params;
  if (params.has_card || payment_type === "amk")
    return {
      order_id: orderId === undefined ? undefined : String(orderId),
      card_type: params.card_type?.toLowerCase(),
      ctid: params.ctid,
      has_card: params.has_card,
      payment_type: payment_type?.toLowerCase(),
      pwt: params.pwt,
      trans_type: trancactionType,
      pin: params.pin,
    };
  // With no order and a `vantraId` of 7, `order_id` is "7" and the default purpose "for_vantra".
  // With neither, the id is left out and the purpose is "for_wallet".
  const paid = orderId || vantraId;
  return {
    amount,
    order_id: paid ? String(paid) : undefined,
    trans_type: trancactionType || defaultPurpose(params),
    payment_type: payment_type ?? provider?.value,
  };
}
